/// <summary>Celebrates a badge's new level against one opponent.</summary>
public sealed class RivalryBadgePopup : PopUp
{
    /// <summary>
    /// Matches the moment in "Appear" when the badge is largest, so that confetti and music meet
    /// it.
    /// </summary>
    private const float LandsAfter = 0.35f;
    /// <summary>
    /// Longer than the 0.57 seconds of "Disappear", so the popup closes only after the clip has
    /// ended.
    /// </summary>
    private const float LeavesAfter = 0.75f;
    private const int FinestTune = 5;

    private int level;
    private bool isLeaving;

    public required Text BadgeName { get; init; }

    public required Text BadgeLevel { get; init; }

    public required Text BadgeOpponent { get; init; }

    public required Picture BadgeImage { get; init; }

    public required Button DismissButton { get; init; }

    public required Particles Confetti { get; init; }

    /// <summary>Has the clips "Appear" and "Disappear".</summary>
    public required ClipPlayer Clips { get; init; }

    /// <summary>
    /// Has to run before FirstShown, which picks the tune by the level. Call it once for a popup:
    /// each call adds another click handler and reports the level again.
    /// </summary>
    public void Initialize(RivalryBadgeInfo badgeInfo, string opponentName)
    {
        level = badgeInfo.CurrentLevel;
        BadgeName.Content = $"{badgeInfo.BadgeName} · {Texts.Number(badgeInfo.CurrentValue)}";
        BadgeLevel.Translate("stats_rivalry_popup_level", level);
        BadgeOpponent.Translate("stats_rivalry_popup_opponent", Text.AsTyped(opponentName));
        BadgeImage.Name = badgeInfo.Sprites?.RivalryBadgeLarge ?? "";
        DismissButton.Clicked += HopAway;
        AnalyticsInterface.Instance.OnRivalryBadgeLevelUp(badgeInfo);
    }

    /// <summary>
    /// Closes at once, without the clip that the button plays.
    /// </summary>
    public override void EscapeClicked() => DismissPopup();

    protected override void FirstShown()
    {
        Clips.Play("Appear");
        After(LandsAfter, () =>
        {
            Confetti.Burst(36);
            // Tunes are numbered from 0: level 1 plays 0, level 4 plays 3, and level 6 or higher
            // plays 5.
            AudioManager.instance?.PlaySound($"RivalryBadgeMusicLevel{Math.Clamp(level - 1, 0, FinestTune)}");
        });
    }

    private void HopAway()
    {
        // Further clicks during the wait are ignored, or each would restart the clip and plan
        // another dismissal.
        if (!isLeaving)
        {
            isLeaving = true;
            Clips.Play("Disappear");
            After(LeavesAfter, DismissPopup);
        }
    }
}
