/// <summary>A suggested opponent, with the one thing in which they are like the player.</summary>
/// <param name="LabelID">The term of that reason.</param>
/// <param name="Delta">How far apart the two are in it.</param>
public sealed record JustForYouItem(string ItemID, DisplayUser Opponent, string LabelID, int OpponentStat, int Delta, int OurStat)
{
    public enum LoadStatus
    {
        /// <summary>The answer is still to come.</summary>
        Placeholder = 0,
        Valid = 1,

        /// <summary>Nobody was found for this place.</summary>
        Empty = 2,
    }

    /// <summary>From 1 to 3.</summary>
    public int BackgroundIndex { get; init; } = 1;

    public LoadStatus LoadState { get; init; }
}
