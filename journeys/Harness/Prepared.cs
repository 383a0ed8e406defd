using Base;
using BrastelApi;
using Game;
using Global;

namespace Journeys;

/// <summary>A player who has played before and is past the tutorial, so that a journey needn't earn what it needs.</summary>
public sealed record Prepared
{
    public int Level { get; init; } = 1;

    /// <summary>Without it, as of gems and coins, what the service gives every new player.</summary>
    public int? Tickets { get; init; }

    public int? Gems { get; init; }

    public int? Coins { get; init; } = 70;

    public LocaleUtil.LOCALE Language { get; init; } = LocaleUtil.LOCALE.en_GB;

    /// <summary>Off for a player who still gets the tips of the first matches.</summary>
    public bool KnowsAllTips { get; init; } = true;

    /// <summary>On for a player whom the daily reward greets at home, once their level has opened it.</summary>
    public bool GetsDailyReward { get; init; }

    /// <summary>Where the game opens.</summary>
    public string Scene { get; init; } = SceneNames.Home;

    /// <summary>Changes the player's own document last of all, before it is saved.</summary>
    public Action<QvPrivateUserStateData>? Document { get; init; }

    /// <summary>The player's earlier visit, without a screen: it leaves an account at the service and a data folder.</summary>
    internal void Visit(QuintleGame game, string name)
    {
        var line = game.Service!;
        var user = line.Client.Root.Get<UserMethods>()!;
        KovCenterTool.PrivacyManager.HasAcceptedTermsOfService = true;
        user.OnRegistrationRequired += () => user.RequestAutoRegister(acceptedTermsOfService: true);
        Settle();

        user.RequestUpdateUsername(name);
        Fill(Purse.Tickets, Tickets);
        Fill(Purse.Gems, Gems);
        Fill(Purse.Coins, Coins);
        Settle();

        if (game.World.Get<Log>().Errors.FirstOrDefault() is { } error)
        {
            throw new JourneyException($"{name} can't be prepared: {error}");
        }

        void Settle()
        {
            line.Step();
            HeadlessPlayer.While(() => line.IsWaiting && App.Current.NetworkReachable, line.Step);
        }
    }

    private static void Fill(Purse purse, int? amount)
    {
        var missing = (int)(amount - purse.Amount ?? 0);
        _ = missing < 0 ? purse.Spend(-missing, "Prepared") : purse.Give(missing, "Prepared");
    }

    /// <summary>Before the game starts. Being the newer ones, they reach the service at the login.</summary>
    internal void WriteDocuments()
    {
        var data = UserStateUtil.Data;
        data.CompletedGameTutorial = data.CompletedTobiroChallengeTutorial = data.CompletedCurrencyTutorial = true;
        data.CompletedMenuMatchTutorial = data.CompletedProgressionRoadTutorial = data.CompletedNotificationTutorial = true;
        data.ClaimedTutorialGems = data.ClaimedTutorialTickets = data.ClaimedStarterCoinsNew = true;
        data.SelectedLanguageFirstTime = data.ChangedNameFromGuest = true;
        data.Preferences.PlayerLocale = Language;
        data.TotalGamesPlayed = 1;
        data.CurrentLevel = data.LastLevelCashedOut = UserStateUtil.PublicData.PublicLevel = Level;
        UserStateUtil.PublicData.ChatPermissionLevel = Level >= ChatController.GetUnlockLevel() ? 1 : -1;
        data.CashedOutLevels = [.. Enumerable.Range(1, Level)];
        QvUserStateValidation.ValidatePrivateData(data);
        foreach (var counters in KnowsAllTips ? data.HandyHints.Values.ToList() : [])
        {
            counters["currentLevel"] = counters["currentValue"] = -1;
        }

        data.SurveyData[GameData.Instance.SurveyConfig.SurveyId] = new() { SurveyComplete = true };
        WhatsNewController.Instance.SaveDisplayedAllWhatsNewSettings();
        var (gifts, now) = (GameData.Instance.SeasonalBundleTable, Clock.Current.UtcNow);
        data.SeasonalBundlesRedeemed = [.. gifts.BundlesAt(now).Concat(gifts.BundlesAt(now.AddYears(1))).Select(gift => gift.BundleID).Distinct()];
        Document?.Invoke(data);
        UserStateUtil.WriteDataToDisk(data, force: true);
        UserStateUtil.WriteDataToDisk(UserStateUtil.PublicData);
    }
}
