using BrastelApi;
using BrastelApi.Happenings;

/// <summary>Rounds one after the other over a map, whose last node is the goal.</summary>
public sealed class JourneysMatchEventMethods() : MatchEventMethods(typeof(MapEventConfiguration), "journey")
{
    public static JourneysMatchEventMethods Get() => World.Current.Get<JourneysMatchEventMethods>();

    public static string GetTranslatedNameForTheme(JourneysTheme theme) => theme switch
    {
        JourneysTheme.Halloween => Texts.Get("themed_set_prefix_halloween"),
        > JourneysTheme.None and < JourneysTheme.Halloween => Texts.Get($"journey_theme_{theme}".ToLowerInvariant()),
        _ => "",
    };

    public bool HasUserState(QvPrivateUserStateData data, HappeningData happening) => data.JourneysProgressUserStates.ContainsKey(happening.Id!);

    /// <summary>The player's progress, made when it is missing.</summary>
    public MapProgressUserState GetCreateJourneysProgressUserState(HappeningData happening, bool writeMissingToServer) =>
        GetOrCreate(Data.JourneysProgressUserStates, happening.Id!, happening, writeMissingToServer);

    /// <summary>The goal's rewards were taken, and the journey doesn't begin again.</summary>
    public bool IsCompleted(HappeningData happening) => Map(happening) is { NeverEnding: false } && Stored(happening)?.TotalMapCompletions > 0;

    /// <summary>The player stands at the goal and has not yet taken its rewards.</summary>
    public bool IsGoalUnclaimed(HappeningData happening) =>
        Map(happening)?.RoundConfigurations.Count - 1 is { } goal && Stored(happening) is { } progress
        && progress.RoundsCompleted >= goal && !progress.EventRoundsRewarded.Contains(goal);

    /// <summary>Completes the journey, or lets one that never ends begin again. Nothing happens unless the goal is unclaimed.</summary>
    /// <returns>What was added to the unclaimed rewards, for <see cref="RewardManager.PayUnclaimed"/>.</returns>
    public List<EventReward> ClaimCompletionRewards(HappeningData happening)
    {
        if (!IsGoalUnclaimed(happening))
        {
            return [];
        }

        var (map, progress) = (Map(happening)!, Stored(happening)!);
        progress.TotalMapCompletions++;
        progress.EventRoundsRewarded.Add(map.RoundConfigurations.Count - 1);
        if (map.NeverEnding)
        {
            progress.ResetRounds();
        }

        var rewards = map.GetEventCompletionRewards();
        Data.TotalJourneysEventsCompleted++;
        EventPrizes.Keep(rewards);
        StatsManager.Instance.Send<JourneyCompletedStatTransaction>(stats => stats.JourneyEventsCompleted += StatisticEntry.CreateOne());
        RefreshHappeningsCache();
        return rewards;
    }

    /// <summary>Puts the player back to the start; what was completed and seen is remembered.</summary>
    public void ResetMap(HappeningData happening)
    {
        GetCreateJourneysProgressUserState(happening, writeMissingToServer: false).ResetRounds();
        UserStateUtil.WriteDataToDisk(Data);
    }

    public bool SeenJourneyPopupOnce(HappeningData happening) => Stored(happening)?.LastPopupPushTime > 0;

    public bool ShouldShowJourneyPopup(HappeningData happening) =>
        Stored(happening) is not { LastPopupPushTime: > 0 and var last }
        || TimeSpan.FromTicks(ServerTimeUtil.GetServerTime().Ticks - last).TotalHours >= Map(happening)?.HoursBetweenPopups;

    public void SetJourneyPopupShown(HappeningData happening)
    {
        GetCreateJourneysProgressUserState(happening, writeMissingToServer: false).LastPopupPushTime = ServerTimeUtil.GetServerTime().Ticks;
        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    /// <summary>The path of the template of the journey's toast, if the game has one for its theme.</summary>
    public string? LoadToastPrefab(HappeningData happening) =>
        Map(happening) is { Theme: not JourneysTheme.None and var theme } && $"Journeys/Toasts/JourneyToast_{theme}" is var path
        && Templates.Has(path)
            ? path
            : null;

    public override (string Title, string Body) GetTranslatedNotificationTexts(
        HappeningData happening, HappeningsNotifications.Notification notification) =>
        (Texts.Get(notification.TitleKey), Texts.Get(notification.BodyKey, GetTranslatedNameForTheme(Map(happening)?.Theme ?? default)));

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    [Awaits(Feature.EventScreens,
        "then a toast for each active one; ShowJourneyPopup and SetJourneyPopupShown for the first that ShouldShowJourneyPopup")]
    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (CanDisplayPopups())
        {
            base.TriggerHomeScenePopups(refreshBefore);
        }
    }

    public override void DeleteExpiredData(IReadOnlyCollection<string> currentIDs) => DeleteExpired(Data.JourneysProgressUserStates, currentIDs);

    protected override bool ActiveRequirementsMet(HappeningData happening) => !IsCompleted(happening);

    protected override bool ClaimedRequirementsMet(HappeningData happening) => IsCompleted(happening);

    private static MapProgressUserState? Stored(HappeningData happening) => Data.JourneysProgressUserStates.GetValueOrDefault(happening.Id!);

    private MapEventConfiguration? Map(HappeningData happening) => GetEventContent<MapEventConfiguration>(happening);
}
