/// <summary>Counts, and things that happened once.</summary>
public sealed partial class SaveDataManager
{
    /// <summary>
    /// The strings are keys in the local store: under a changed key the stored value is no longer
    /// found and the count begins at its initial value again. WipeAllData resets none of these
    /// fields.
    /// </summary>
    private readonly SavedValue<int> swapsBought = new("SwapsBought", 0);
    private readonly SavedValue<int> usedSwaps = new("UsedSwaps", 0);
    private readonly SavedValue<int> totalAdsWatched = new("TotalAdsWatched", 0);
    private readonly SavedValue<int> leaderboardEntriesWithTickets = new("EnteredLeaderboardWithTicket", 0);
    private readonly SavedValue<int> shopOpenedCount = new("ShopOpenedCount", 0);
    private readonly SavedValue<int> quintleCount = new("QuintleCount", 0);
    private readonly SavedValue<float> timeSpentInApp = new("TimeSpentInApp", 0);
    private readonly SavedValue<bool> ratedGame = new("RatedGame", false);
    private readonly SavedValue<bool> followedBirthdayPopup = new("FollowedKovBirthdaySocialPopup", false);
    private readonly SavedValue<TimeSpan> localTimeOffset = new("LocalTimeOffset", TimeSpan.Zero);

    public int SwapsBought => swapsBought.Value;

    /// <summary>
    /// UserStateUtil reads this before it writes the private document: above 250, with a current
    /// level of 1, it reports a reset to analytics.
    /// </summary>
    public int UsedSwaps => usedSwaps.Value;

    public int TotalAdsWatched => totalAdsWatched.Value;

    public int LeaderboardEntriesWithTickets => leaderboardEntriesWithTickets.Value;

    public int ShopOpenedCount => shopOpenedCount.Value;

    /// <summary>Whole cards that the player has filled.</summary>
    public int QuintleCount => quintleCount.Value;

    /// <summary>In seconds.</summary>
    public float TimeSpentInApp => timeSpentInApp.Value;

    public bool RatedGame => ratedGame.Value;

    public bool FollowedKovBirthdaySocialPopup => followedBirthdayPopup.Value;

    /// <summary>How far the service's clock was ahead when it was last heard.</summary>
    public TimeSpan LocalTimeOffset => localTimeOffset.Value;

    /// <summary>
    /// Takes the new total, not an increase: with 4 stored, passing 1 leaves 1.
    /// </summary>
    public void SaveSwapBought(int amount) => swapsBought.Save(amount);

    public void SaveUsedSwap(int amount) => usedSwaps.Save(amount);

    public void SaveTotalAdsWatched(int amount)
    {
        totalAdsWatched.Save(amount);
        // Just the exact totals 1 and 15 post an event, so going from 14 straight to 16 posts
        // none, while saving 15 twice calls PostUniqueEvent twice.
        if (amount is 1 or 15)
        {
            AttributionManager.Instance.PostUniqueEvent(amount == 1 ? "1 ad watched" : "15 ads in total watched");
        }
    }

    public void SaveEnteredLeaderboardWithTicket(int amount) => leaderboardEntriesWithTickets.Save(amount);

    public void SaveShopOpenedCount(int amount) => shopOpenedCount.Save(amount);

    public void SaveQuintleCount(int amount) => quintleCount.Save(amount);

    /// <summary>Counts in memory; <see cref="SaveTimeSpentInApp"/> writes it now and then.</summary>
    public void UpdateTimeSpentInApp(float seconds) => timeSpentInApp.Hold(TimeSpentInApp + seconds);

    /// <summary>
    /// Writes the total that Hold has built up in memory; seconds added since the last call are
    /// lost if the game ends without another.
    /// </summary>
    public void SaveTimeSpentInApp() => timeSpentInApp.Save(TimeSpentInApp);

    /// <summary>
    /// Takes no argument, as the flag goes from false to true and no method here sets it back.
    /// </summary>
    public void SaveRatedGame() => ratedGame.Save(true);

    public void SaveFollowedKovBirthdaySocialPopup() => followedBirthdayPopup.Save(true);

    public void SaveLocalTimeOffset(TimeSpan offset) => localTimeOffset.Save(offset);
}
