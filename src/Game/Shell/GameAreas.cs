using BrastelApi;
using BrastelApi.Happenings;
using Game.Start;
using MorlenConnector;

namespace Global;

/// <summary>Who takes part in a running game. Keep it a list: a line an area.</summary>
internal static class GameAreas
{
    /// <summary>Each subscribes to the events that it needs, and hears of them in this order.</summary>
    public static IEnumerable<Action<GameEvents>> InOrder =>
    [
        GameModel.Join,
        StandingAside.Join,
        DuelsArea.Join,
        FriendsListController.Join,
        DynamicLinkReceiver.Join,
        ImageUploader.Join,
        JustForYouController.Join,
        EventController.Join,
        QuintleHappeningsMethods.Join,
        StatsManager.Join,
        MatchMain.Rivalries.Join,
        MatchMain.BestScores.Join,
        AdManager.Join,
        CrossPromoManager.Join,
        WildcardController.Join,
        ProgressionManager.Join,
        RewardManager.Join,
        OwedBook.Join,
        CampaignsController.Join,
        PvPChestController.Join,
        DailyRewardController.Join,
        DailyTasksController.Join,
        SeasonalRewardController.Join,
        TutorialManager.Join,
        WhatsNewController.Join,
    ];

    /// <summary>The game's own modules of the service's client, which keep their data in the store passed in.</summary>
    public static IEnumerable<BrastelMethods> Modules(IPersistence files) =>
    [
        new QvUserStateModule(files),
        new MultiplayerModule(),
        new HappeningsMethods(new HappeningsPersistedData(files)),
        new QuintleHappeningsMethods(),
        new Kov.Core.Tracking.TrackingSettingsMethods(),
    ];
}
