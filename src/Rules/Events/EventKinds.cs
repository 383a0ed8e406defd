namespace Global;

public enum EventGameType
{
    Standard = 0,
    Leaderboard = 1,
    Ladder = 2,
    Solo = 3,
    Journey = 4,
    DailyChallenge = 5,
    MiniGames = 6,
}

/// <summary>How a round of a journey is played.</summary>
public enum GamePlayType
{
    None = 0,
    ScoreTarget = 1,
    Bot = 2,
    Instant = 3,
    Classic = 4,
    MiniGame = 5,
}

public enum SwapTypes
{
    /// <summary>So many swaps in each round.</summary>
    Round = 0,

    /// <summary>So many swaps in the whole game.</summary>
    Game = 1,

    /// <summary>No swaps, but hints.</summary>
    Hint = 2,
}

public enum TimeLimitTypes
{
    None = 0,
    Game = 1,
    Round = 2,
}

public enum LeaderBoardTypes
{
    None = 0,
    BestScore = 1,
    AdditiveScore = 2,
    Collection = 3,
}
