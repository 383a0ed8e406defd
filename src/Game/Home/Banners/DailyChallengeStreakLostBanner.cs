/// <summary>Offers to buy a lost streak back.</summary>
public sealed class DailyChallengeStreakLostBanner : BaseBanner
{
    public required Text DaysString { get; init; }

    /// <summary>"day" or "days".</summary>
    public required Text DaysWord { get; init; }

    /// <summary>
    /// Kept from Init so that a click offers back the same count that the card shows.
    /// </summary>
    public int OldStreakCount { get; private set; }

    /// <summary>
    /// Number and word come from the same count and must change together; the one-argument Init at
    /// the end decides whether clicks are reported.
    /// </summary>
    public void Init(int oldStreakCount, bool inCarousel)
    {
        OldStreakCount = oldStreakCount;
        DaysString.Number = oldStreakCount;
        DaysWord.Key = DailyChallengeController.DayWord(oldStreakCount);
        Init(inCarousel);
    }

    public override void OnClick()
    {
        PopupManager.Instance?.ShowRecoverStreakPopup(OldStreakCount);
        SendClickAnalytics();
    }
}
