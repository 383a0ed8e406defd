namespace Global;

/// <summary>
/// The settings document "PlayerOrderSetting". Where the opponent plays first, the player gets other letters.
/// </summary>
public sealed class PlayerOrderSetting
{
    /// <summary>The bot opens each round of a journey.</summary>
    public bool OpponentPlaysFirstJourneysTobiro { get; set; }

    /// <summary>A recorded opponent opens each round.</summary>
    public bool OpponentPlaysFirstInstants { get; set; }
}
