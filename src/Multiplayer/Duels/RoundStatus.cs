namespace MorlenMultiplayer.RoundBased;

/// <summary>How a duel stands for the player.</summary>
public enum RoundStatus
{
    NextRoundPlayable = 0,
    WaitingForOpponent = 1,
    Finished = 2,
    Declined = 3,
}

public enum PlayerStatus
{
    Active = 0,
    Resigned = 1,
    TimedOut = 2,

    /// <summary>Invited, and not there yet.</summary>
    None = 3,
}

/// <summary>A played round. Its number is its place in the list.</summary>
public sealed record Round<TRoundPayload>(TRoundPayload RoundPayload);
