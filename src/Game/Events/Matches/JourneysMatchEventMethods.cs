using BrastelApi;
using BrastelApi.Happenings;
using Game.Maps;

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

    public bool HasUserState(QvPrivateUserStateData data, HappeningData happening) =>
        data.JourneysProgressUserStates.ContainsKey(happening.Id!);

    /// <summary>The player's progress, made when it is missing.</summary>
    public MapProgressUserState GetCreateJourneysProgressUserState(HappeningData happening, bool writeMissingToServer) =>
        GetOrCreate(Data.JourneysProgressUserStates, happening.Id!, happening, writeMissingToServer);

    /// <summary>The goal's rewards were taken, and the journey doesn't begin again.</summary>
    public bool IsCompleted(HappeningData happening) =>
        Map(happening) is { NeverEnding: false } && Stored(happening)?.TotalMapCompletions > 0;

    /// <summary>The player stands at the goal and has not yet taken its rewards.</summary>
    public bool IsGoalUnclaimed(HappeningData happening) =>
        Stored(happening)?.RoundsCompleted >= Map(happening)?.RoundConfigurations.Count - 1 && !IsCompleted(happening);

    /// <summary>Completes the journey, or lets one that never ends begin again. Nothing happens unless the goal is unclaimed.</summary>
    /// <returns>As <see cref="OwedPrize.Claim"/>.</returns>
    public Promise<List<EventReward>> ClaimCompletionRewards(HappeningData happening)
    {
        if (!IsGoalUnclaimed(happening))
        {
            return Promise<List<EventReward>>.Resolved([]);
        }

        var (map, progress) = (Map(happening)!, Stored(happening)!);
        progress.TotalMapCompletions++;
        progress.EventRoundsRewarded.Add(map.RoundConfigurations.Count - 1);
        if (map.NeverEnding)
        {
            progress.ResetRounds();
        }

        Data.TotalJourneysEventsCompleted++;
        var claim = PrizeClaims.Claim($"{happening.Id}/{progress.TotalMapCompletions}", map.GetEventCompletionRewards());
        StatsManager.Instance.Send<JourneyCompletedStatTransaction>(stats => stats.JourneyEventsCompleted += StatisticEntry.CreateOne());
        RefreshHappeningsCache();
        return claim;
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
        || TimeSpan.FromTicks(ServerTimeUtil.GetServerTime().Ticks - last).Duration().TotalHours >= Map(happening)?.HoursBetweenPopups;

    public void SetJourneyPopupShown(HappeningData happening)
    {
        GetCreateJourneysProgressUserState(happening, writeMissingToServer: false).LastPopupPushTime = ServerTimeUtil.GetServerTime().Ticks;
        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    /// <summary>The path of the template of the journey's toast, which takes its picture from the theme.</summary>
    public string? LoadToastPrefab(HappeningData happening) => Map(happening) == null ? null : JourneysToastLook.Path;

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (CanDisplayPopups())
        {
            base.TriggerHomeScenePopups(refreshBefore);
            GiveWhatWasNotFetched();
            TryShowStartedPopupForActiveHappenings();
        }
    }

    /// <summary>Opens the map, as the journey's popup and its toast do.</summary>
    public void OpenFromHome(HappeningData happening)
    {
        MatchController.getInstance().SetEvent(Map(happening), happening);
        EventController.getInstance().EventPanelClicked(happening, Map(happening), "HomeScreenToast");
    }

    public override void DeleteExpiredData(IReadOnlyCollection<string> currentIDs) =>
        DeleteExpired(Data.JourneysProgressUserStates, currentIDs);

    protected override bool ActiveRequirementsMet(HappeningData happening) => !IsCompleted(happening);

    protected override bool ClaimedRequirementsMet(HappeningData happening) => IsCompleted(happening);

    private static MapProgressUserState? Stored(HappeningData happening) =>
        Data.JourneysProgressUserStates.GetValueOrDefault(happening.Id!);

    /// <summary>After a new level, or when the journey has ended meanwhile, the player never saw the map on which it waits.</summary>
    private void GiveWhatWasNotFetched()
    {
        var over = GetAvailableHappenings().Where(HappeningsTimeUtil.IsInRewardPeriod).ToList();
        if (PopupManager.Instance is { } popups && !popups.HasPopupTypeActive(PopupTypes.ChallengeComplete))
        {
            foreach (var reached in GetActiveHappenings().Concat(over).Where(IsGoalUnclaimed))
            {
                popups.ShowChallengeCompletePopup(reached, Map(reached)!);
            }
        }

        foreach (var journey in over)
        {
            if (Stored(journey) is { } progress && Map(journey) is { } map)
            {
                new MapVisit(journey, map, progress).GivePrizesLeft();
            }
        }
    }

    /// <summary>Each journey has its toast, but only one at a time comes forward, and none whose goal is reached.</summary>
    private void TryShowStartedPopupForActiveHappenings()
    {
        foreach (var happening in GetActiveHappenings())
        {
            ToastsContainer.Instance?.GetManager<JourneysToastsManager>()?.GetOrCreateToastForHappening(happening);
        }

        if (GetActiveHappenings().FirstOrDefault(one => ShouldShowJourneyPopup(one) && !IsGoalUnclaimed(one)) is { } due)
        {
            PopupManager.Instance?.ShowJourneyPopup(due);
            SetJourneyPopupShown(due);
        }
    }

    private MapEventConfiguration? Map(HappeningData happening) => GetEventContent<MapEventConfiguration>(happening);
}
