namespace Global;

/// <summary>The settings document "MoreGamesPopupSettings".</summary>
public sealed class MoreGamesPopupSettings
{
    /// <summary>While the opponent thinks, other matches are offered.</summary>
    public bool ShowMoreGamesPopup { get; set; } = true;
}
