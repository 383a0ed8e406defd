/// <summary>The kind of game as the rules for advertisements see it.</summary>
public enum InterstitialGameType
{
    None = 0,
    Showdown = 1,
    Blitz = 2,
    Highscore = 3,
    Totaliser = 4,
    Instant = 5,
    Classic = 6,
    DailyChallenge = 7,
    Journey = 8,
    RuruVeze = 9,
}
