using Backend;
using BrastelApi.Happenings;

namespace Game.Home;

/// <summary>Stored matches, as the home screen finds them: some go on at once, and some never can.</summary>
internal static class LeftMatches
{
    private static GameModel Shared => GameModel.getInstance();

    private static MatchController Matches => MatchController.getInstance();

    /// <summary>Goes on with the guide's challenge. Until it is over a match against the bot can be no other.</summary>
    public static bool ResumeTutorialMatch()
    {
        var id = EventController.getInstance().StandardBotEventConfiguration.EventName ?? "";
        var isRunning = Shared.activeMatchReports.TryGetValue(id, out var report) && report != Matches.Troubled;
        if (isRunning)
        {
            Matches.ContinueBotMatch(id, StartLocation.Tutorial, StartState.Continue);
        }

        return isRunning;
    }

    /// <summary>Deletes one challenge of an earlier day.</summary>
    public static void CheckMatchReportsForOngoingDailyChallenge()
    {
        var (id, report) = Shared.activeMatchReports.FirstOrDefault(match =>
            match.Value.Version >= MatchReport.MinimumVersion
            && DailyChallengeController.GetInstance().IsExpiredDailyChallengeId(match.Key));
        if (id != null)
        {
            Log.Info($"[Controller]: Deleting old daily challenge: {id}");
            Matches.DeleteMatchReport(report, id);
        }
    }

    /// <summary>
    /// True when an interrupted match goes on. A match counts as orphaned only by what the service has said in this run:
    /// rooms and happenings that never loaded prove nothing.
    /// </summary>
    public static bool CheckMatchReportsForOngoingEventMatches()
    {
        var areHappeningsKnown = ConnectionManager.HasConnection && QuintleHappeningsMethods.Get() is { Initialised: true };
        var orphans = new List<(string Id, MatchReport Report)>();
        foreach (var (id, report) in Shared.activeMatchReports)
        {
            var isReadable = report.Version >= MatchReport.MinimumVersion;
            var hasRoom = report.IsOfflineMatch || QvBackend.getInstance()?.GetRoom(report.RoomId) != null;
            if (isReadable && hasRoom && report != Matches.Troubled && Resume(id))
            {
                return true;
            }

            var lacksRoom = !hasRoom && QvBackend.getInstance() is { HasRefreshed: true };
            if (lacksRoom)
            {
                Log.Warning("Deleting match report for non-existent pvp room " + id);
            }

            if (lacksRoom || !isReadable || (areHappeningsKnown && report.IsMatchTypeEvent && EventOf(id) == null))
            {
                orphans.Add((id, report));
            }
        }

        foreach (var (id, report) in orphans)
        {
            TellIfOver(id, report);
            Matches.DeleteMatchReport(report, id);
        }

        return false;
    }

    /// <summary>A match that was left half-way ends with its event.</summary>
    private static void TellIfOver(string id, MatchReport report)
    {
        if (report.UnseenResult == null
            && QuintleHappeningsMethods.Get() is { } happenings
            && happenings.GetHappeningWIthID(id) is { } happening
            && HappeningsTimeUtil.IsInRewardPeriod(happening)
            && happenings.GetMethodsOwner(happening)?.GetEventContent<EventConfigurationBase>(happening) is { } rules)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_match_over", EventUtil.GetName(rules)));
        }
    }

    private static bool Resume(string id)
    {
        // Later in a run only trouble leads home from it, and would again. Then it has a card.
        if (Shared.FreshStart && id == EventController.getInstance().StandardBotEventConfiguration.EventName)
        {
            Matches.ContinueBotMatch(id, StartLocation.GameLaunch, StartState.Continue);
            return true;
        }

        if (EventOf(id) is var (methods, running))
        {
            ResumeOngoingEventMatch(methods, running);
            return true;
        }

        return false;
    }

    /// <summary>The running event whose match is kept under the id.</summary>
    private static (MatchEventMethods Methods, HappeningData Happening)? EventOf(string id)
    {
        foreach (var methods in new MatchEventMethods[] { LeaderboardMatchEventMethods.Get(), JourneysMatchEventMethods.Get() })
        {
            if (methods.GetActiveHappenings().FirstOrDefault(happening => happening.Id == id) is { } running)
            {
                return (methods, running);
            }
        }

        return null;
    }

    private static void ResumeOngoingEventMatch(EventMethodsBase methods, HappeningData happening)
    {
        Matches.SetEvent(methods.GetEventContent<EventConfigurationBase>(happening), happening);
        Matches.ContinueEvent(happening.Id!, StartLocation.GameLaunch, StartState.Continue);
        TutorialManager.Instance.SetFastForwardCurrentHint();
    }
}
