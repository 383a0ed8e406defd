/*
 * Hands out gems and tickets once per flag. Each public method returns false when its flag is
 * already set; otherwise Give sets the flag, awards the money and saves, all inside one
 * UserStateUtil.InOneWrite, and returns true.
 */
namespace Game.Tutorial;

/// <summary>What the guide gives away. Each gift is written together with its flag, so it comes once whenever the game ends.</summary>
internal static class StarterGifts
{
    public const int TourGems = 25;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static ProgressionSettings Settings => GameData.Instance.ProgressionSettings;

    /// <summary>False when they were given before.</summary>
    public static bool GiveGems() => !Data.ClaimedTutorialGems
        && Give(EventCurrencies.Gem, Settings.NewUserGems, "TutorialStarter", () => Data.ClaimedTutorialGems = true);

    public static bool GiveTickets() => !Data.ClaimedTutorialTickets
        && Give(EventCurrencies.Ticket, Settings.NewUserTickets, "HandyHintTickets", () => Data.ClaimedTutorialTickets = true);

    /// <summary>
    /// The pattern also fails when there is no migration state, and then nothing is given.
    /// </summary>
    public static bool GiveTourGems() => Data.ProgressionMigrationUserstate is { ClaimedTourGems: false } tour
        && Give(EventCurrencies.Gem, TourGems, "ProgressionMigrationTour", () => tour.ClaimedTourGems = true);

    private static bool Give(EventCurrencies currency, int amount, string source, Action mark)
    {
        UserStateUtil.InOneWrite(() =>
        {
            // The flag is set before the award, so any save that the award itself causes already
            // carries it.
            mark();
            var gift = MoneyGift.Name([new EventReward(currency, amount)], Data.OnceInALife(source));
            RewardManager.Instance.AwardVarious(gift, source, AnalyticsInterface.GetNewLinkID(), Data);
            UserStateUtil.WriteDataToDiskAndServer(Data);
        });
        return true;
    }
}
