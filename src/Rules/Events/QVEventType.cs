namespace Global;

/// <summary>The kinds of timed events.</summary>
public enum QVEventType
{
    None = 0,
    Highscore = 1,
    Showdown = 2,
    Blitz = 3,
    Totaliser = 4,
    Solo = 5,
    Journey = 6,
    MiniGame = 7,
}
