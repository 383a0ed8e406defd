namespace KOV.Quintle.Popups;

/// <summary>A tile back for a streak of daily challenges, whose days it counts up.</summary>
public sealed class DailyChallengeTileUnlockedPopupController : TileUnlockedPopupController
{
    private const float CountSeconds = 2.2f;

    public required Text DaysCount { get; init; }

    protected override void FirstShown()
    {
        base.FirstShown();
        Object.Count(0, UserStateUtil.Data.DailyChallengeStreak, CountSeconds, TickUp);
    }

    private void TickUp(float days) => DaysCount.Content = $"{MathF.Round(days):0}";
}
