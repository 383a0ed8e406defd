/*
 * Puts parts of the user's progress back to their start, or all of it at once. The smaller resets
 * change the private document inside Write, which then saves it to disk and server. ResetUserstate
 * goes further: it resigns from rooms, asks for consent, and runs ResetAndQuit as a coroutine that
 * spends the currencies, replaces both documents and quits. That order matters, because each stage
 * waits for the server queue before the next one begins.
 */
using BrastelApi;
using Kov.Core.Utils;

namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class ResetOptions : OptionGroup
{
    // Far enough ahead to win against the copy of any other machine.
    private const int VersionLead = 1000;
    /// <summary>
    /// Counted from one deadline, so the two waits in ResetAndQuit share these ten seconds.
    /// </summary>
    private const double LongestWaitForService = 10;

    [Category("Resets CAUTION")]
    public void ResetUserstate()
    {
        // Rooms are left before the question is shown, so Cancel stops only the reset of the data.
        var rooms = new RoomOptions();
        rooms.ResignAndLeaveRecordingRooms();
        rooms.ResignAndLeavePvpRooms();
        // Without a popup manager nobody can be asked, and the reset starts at once.
        if (Popups is not { } popups)
        {
            Begin();
            return;
        }

        HidePanel();
        popups.ShowGenericYesNoPopup(
            "Are you sure you want to reset your userstate?", "Yes", "Cancel", Begin, popups.DismissPopup, forceShow: true);

        void Begin() => CoroutineRunner.Run(ResetAndQuit());
    }

    public void ResetEventProgress() => Write(data => (data.JourneysProgressUserStates, data.LeaderboardEventUserStates) = ([], []));

    /// <summary>
    /// Leaving the room needs the active event, but the stored state is replaced whether or not
    /// there is one.
    /// </summary>
    public void ResetCollectionUserstate()
    {
        var events = CollectionEventMethods.Get();
        if (events.HasActiveHappening(out var happening))
        {
            events.GetHappeningRoom(happening)?.Leave(_ => Log.Warning("Left collection happenings room"));
        }

        Write(data => data.CollectionUserState = new());
    }

    public void ResetGlobalLeaderboardUserstate() => Write(data => data.GlobalLeaderboardUserState = new());

    public void ResetCampaignUserState() => Write(data => data.CampaignData = new());

    public void ResetTileProgression()
    {
        Write(_ => TileOptions.SetOwned(false));
        // The tileback in use lies in the public document, which Write does not save, so it is
        // changed and written separately.
        UserStateUtil.PublicData.CurrentTileback = RewardTerms.TILEBACK_CLASSIC_ID;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
    }

    public void ResetUserVersusInfo()
    {
        SaveDataManager.Instance.SaveUserVersusInfos([]);
        SaveDataManager.Instance.SaveOldUserVersusInfos([]);
    }

    public void ResetSeenWhatsNewPopups() => WhatsNewController.Instance.ClearAllSeenIDs(writeToServer: true);

    public void ResetHints() => Write(data =>
    {
        // ToList copies the keys, because the loop writes hint data back while it runs and a
        // dictionary must not gain entries while it is enumerated.
        foreach (var hint in data.HandyHints.Keys.ToList())
        {
            data.SetHandyHintData(hint, TutorialTerms.COUNTER_LEVEL, 0);
            data.SetHandyHintData(hint, TutorialTerms.COUNTER_VALUE, 0);
        }
    });

    public void ResetTimedGoals() => Write(data =>
    {
        StatsManager.Instance.SetNewTimedGoal(TrackedStatType.TimedGoalSocial, data);
        StatsManager.Instance.SetNewTimedGoal(TrackedStatType.TimedGoalGameplay, data);
    });

    /// <summary>
    /// The stats are emptied before the validation is forced, so it works on the empty set, and
    /// Write saves its outcome.
    /// </summary>
    public void ResetAllTrackedStats() => Write(data =>
    {
        data.TrackedStatsUserstates = [];
        StatsManager.Instance.MigrateAndValidate(forceValidation: true);
    });

    public void ResetCashedOutLevels() => Write(data => data.CashedOutLevels = []);

    public void ResetDailyTasks() => CalendarOptions.ResetTasksAt(Clock.Current.LocalNow.AddDays(-2));

    public void ResetDailyReward() =>
        Write(data => (data.DailyRewardLastClaimDate, data.DailyRewardNextClaimDate, data.DailyRewardStreak) = (null, null, 0));

    public void ResetGamesPlayedCounters() => Write(data =>
        data.TotalGamesPlayed = data.TotalClassicGamesPlayed = data.TotalInstantGamesPlayed = data.TotalJourneysEventsCompleted = 0);

    public void ResetAllTileAndShardProgress() => Write(data =>
    {
        TileOptions.SetOwned(false);
        // Comes after SetOwned(false), so the classic tileback ends as owned whatever that call
        // did to it.
        data.Unlockables[RewardTerms.TILEBACK_CLASSIC_ID] = true;
    });

    /// <summary>
    /// Each yield hands control back to the runner until its wait is over. The steps after a wait
    /// rely on it: the purchases must have settled before the documents are replaced, and the
    /// documents should be sent before the program quits.
    /// </summary>
    private IEnumerable<Wait?> ResetAndQuit()
    {
        SpinnerCanvasScript.Instance?.ShowSpinner();
        yield return Wait.Seconds(3);

        // A purchase that ends books itself in the document, so the new one comes after it.
        var deadline = Clock.Current.RealTime + LongestWaitForService;
        new CurrencyOptions().ResetAllCurrencies();
        yield return Wait.Until(IsAllSaid);

        SpinnerCanvasScript.Instance?.ShowSpinner();
        ResetUserVersusInfo();
        // The versions are read here, after the purchases, and raised by the lead: 42 becomes
        // 1042. The new documents keep only this version and Writes, and all else falls back to
        // the defaults of their classes.
        var (own, shared) = (Data.UserstateVersion + VersionLead, UserStateUtil.PublicData.UserstateVersion + VersionLead);
        UserStateUtil.WriteDataToDiskAndServer(new QvPrivateUserStateData { UserstateVersion = own, Writes = Data.Writes }, force: true);
        UserStateUtil.WriteDataToDiskAndServer(new QvPublicUserStateData { UserstateVersion = shared, Writes = UserStateUtil.PublicData.Writes });
        yield return Wait.Until(IsAllSaid);
        App.Current.QuitAsked = true;

        // True when nothing is awaited and no request is out, when there is no queue, or when the
        // deadline has passed. The last case lets the reset go on and quit even if the server does
        // not answer.
        bool IsAllSaid() => Clock.Current.RealTime > deadline
            || Brastel.Instance?.QueueExecutor is not { } queue || (!queue.IsWaitingForAnswer && queue.GetRequestsOut() == 0);
    }
}
