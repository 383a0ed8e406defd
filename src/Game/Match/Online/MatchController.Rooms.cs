using Backend;
using MorlenConnector;
using MorlenMultiplayer;

namespace Global;

/// <summary>
/// The starts that need a room. Each opens the intro at once, which waits for the room. An answer belongs to the report
/// that asked for it, whatever the player does by then.
/// </summary>
public sealed partial class MatchController
{
    private const int MostUnmatchedRooms = 5;

    /// <summary>The player is known, with their level.</summary>
    public bool Initialized { get; internal set; }

    private static QvBackend Rooms => QvBackend.getInstance()!;

    private static EventConfigurationBase PvpRules => EventController.getInstance().StandardPvpEventConfiguration;

    public void RefreshBackend() => QvBackend.getInstance()?.Refresh();

    public QvRoom? GetCurrentRoom() => RoomOf(Shared.currentMatchReport);

    internal static QvRoom? RoomOf(MatchReport? report) =>
        report is { IsOfflineMatch: false, RoomId: { } id } ? QvBackend.getInstance()?.GetRoom(id) : null;

    public QvPlayer? GetMyPlayer() => GetCurrentRoom()?.GetMyPlayerPayload();

    public QvPlayer? GetOpponent() => GetCurrentRoom() is { } room && room.HasOtherSide() ? room.GetOpponentPlayerPayload() : null;

    public QvRoom? GetReceivedInvite(IParticipant participant) =>
        Rooms.GetAllReceivedInvites().Find(invite => invite.OtherPlayer()?.UserId == participant.UserId && !invite.IsFinished());

    /// <summary>Against a recording that is about as good as the player; the first one is easier.</summary>
    public void StartRandomInstantMatch(StartLocation startLocation, StartState startState) =>
        StartRecordingMatch(OpponentStrength.NextAim(), startLocation, startState);

    public void StartRecordingMatch(int quality, StartLocation startLocation, StartState startState)
    {
        var report = MakePvpReport(startState, seed: -1, isInstant: true);
        Log.Info($"[{nameof(MatchController)}]: StartRandomRecordingMatch, desiredQuality: {quality}");
        Open(new(report, PvpRules), startLocation);
        Rooms.FindRecordedGame(LanguageText(report), quality, answer => RoomArrived(report, answer), RoomReports.RecipeFor(PvpRules));
    }

    public void StartOrRejoinInstantMatch(StartLocation startLocation, StartState startState)
    {
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_STARTED_INSTANT_MATCH);
        var open = Rooms.GetAllCurrentRooms().Find(room =>
            room.IsRecordedGame() && !room.IsFinished() && room.GetClientParameter(RoomParameter.EventType) == null);
        if (open != null)
        {
            RejoinRoom(open, startLocation, startState);
        }
        else
        {
            StartRandomInstantMatch(startLocation, startState);
        }
    }

    public void RejoinRoom(QvRoom room, StartLocation startLocation, StartState startState)
    {
        Log.Info($"Rejoining room {room.Id}");
        if (Shared.activeMatchReports.TryGetValue(room.Id, out var stored) && RoomReports.Agree(stored, room))
        {
            Open(new(stored, PvpRules), startLocation);
        }
        else if (GenerateMatchReport(room) is { } rebuilt)
        {
            rebuilt.AnalyticsGameStartState = startState;
            Open(new(rebuilt, PvpRules), startLocation);
        }
        else
        {
            ShowMatchError(Unreadable);
        }
    }

    /// <summary>For a room that this machine has no report of; null when the room can't be read.</summary>
    public MatchReport? GenerateMatchReport(QvRoom room)
    {
        Log.Info("existing matchdata NOT found. reconstructing.");
        var report = MakeReport(
            PvpRules, MatchType.standAloneOnline, 0, OpponentType.Human, RoomReports.LanguageOf(room), room.IsRecordedGame());
        if (!RoomReports.TakeOver(report, room))
        {
            return null;
        }

        MatchReportUtil.AddH2HPlayedRounds(report, room.MyRounds(), room.TheirRounds());
        AddMatchReport(room.Id, report);
        return report;
    }

    /// <summary>Against whoever asks for the same in this language, now or later.</summary>
    public void StartRandomAsyncMatch(StartLocation startLocation, StartState startState)
    {
        if (Rooms.GetAllCurrentUnmatchedRooms().Count >= MostUnmatchedRooms)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("random_match_limit_reached"));
            return;
        }

        var report = MakePvpReport(startState, MatchReportUtil.GetSimpleSeed());
        Open(new(report, PvpRules), startLocation);
        Rooms.StartSimpleTwoPlayerMatchmaking(
            LanguageText(report),
            App.Current.Version,
            report.MasterSeed,
            MyUserId,
            rankingOffset: 0,
            answer => RoomArrived(report, answer, goals: "social_startclassic"),
            RoomReports.RecipeFor(PvpRules));
    }

    /// <param name="rematchReport">A rematch is played in the language of the match before it.</param>
    public void SendChallenge(
        IParticipant opponent,
        StartLocation startLocation,
        StartState startState,
        MatchReport? rematchReport = null,
        JustForYouItem? suggestion = null)
    {
        var report = MakePvpReport(startState, MatchReportUtil.GetSimpleSeed(), rematchReport?.DictionaryCode);
        if (suggestion != null)
        {
            report.AnalyticsJFYName = suggestion.LabelID;
            report.AnalyticsJFYOpponentStat = suggestion.OpponentStat;
            report.AnalyticsJFYPlayerStat = suggestion.OurStat;
        }

        Open(new(report, PvpRules), startLocation);
        Rooms.CreateNewFriendGame(
            LanguageText(report),
            App.Current.Version,
            opponent,
            report.MasterSeed,
            MyUserId,
            startState.ToString(),
            answer => RoomArrived(report, answer, goals: ["social_startclassic", "social_startfriends"]),
            RoomReports.RecipeFor(PvpRules));
    }

    public void AcceptRoomInvite(QvRoom room, StartLocation startLocation, StartState startState)
    {
        Log.Info($"Accepting room {room.Id}");
        if (!Duels.Invites.Exists(invite => invite.Id == room.Id))
        {
            // It was taken back while something stood before the match, as a question about its language.
            Tell(Texts.Get("match_declined", LocalProfileManager.Instance.GetDisplayUserFromOpponentInRoom(room).DisplayName));
            return;
        }

        var report = MakePvpReport(startState, 0, RoomReports.LanguageOf(room));
        if (!RoomReports.TakeOver(report, room))
        {
            ShowMatchError(Unreadable);
            return;
        }

        if (room.IsJustForYou())
        {
            GameShell.getInstance().JFYResetConsecutiveRejections();
        }

        AddMatchReport(room.Id, report);
        Open(new(report, PvpRules), startLocation);
        if (!room.IsFinished())
        {
            room.AcceptInvite(RoomPost.MyState, answer => RoomArrived(report, answer));
        }
    }

    public void DeclineRoomInvite(QvRoom room) => Invitations.Decline(room);

    /// <summary>Nobody can play against a player who hasn't come so far yet.</summary>
    internal void BackendRefreshed()
    {
        if (Initialized && ConnectionManager.HasConnection && !IsUnlocked())
        {
            Rooms.GetAllReceivedInvites().ForEach(DeclineRoomInvite);
        }
    }

    /// <summary>To be called when the round stands in the report.</summary>
    public void SendRound(QvRound round, bool shouldSkipRecording) => Post?.SendRound(round, shouldSkipRecording);

    /// <summary>Rounds that were played here and are not in the room, as after a power cut.</summary>
    public void SendMissingRounds() => Post?.SendMissingRounds();

    /// <summary>The same for all matches: whoever waits for a word needn't wait until its player opens the match again.</summary>
    internal void SendAllMissingRounds()
    {
        foreach (var report in Shared.activeMatchReports.Values.Where(report => report is { IsOfflineMatch: false, CompletionType: CompletionType.incomplete }))
        {
            if (Rooms.GetRoom(report.RoomId) is { } room && RoomReports.Agree(report, room))
            {
                new RoomPost(report).SendMissingRounds();
            }
        }
    }

    public void ResignBeforeOpponentJoined() => Post?.Resign(_ => { });

    public void ResignDuringActiveGame(Action<QvRoom> resigned) => Post?.Resign(resigned);

    public void LogResignationNow() => Resignations.LogNow();

    private static RoomPost? Post => Shared.currentMatchReport is { IsOfflineMatch: false } report ? new RoomPost(report) : null;

    private static string LanguageText(MatchReport report) => LocaleUtil.GetDictionaryCodeAsString(report.DictionaryCode);

    private MatchReport MakePvpReport(StartState startState, int seed, DictionaryCode? language = null, bool isInstant = false)
    {
        var report = MakeReport(PvpRules, MatchType.standAloneOnline, seed, OpponentType.Human, language, isInstant);
        report.AnalyticsGameStartState = startState;
        return report;
    }

    /// <summary>A journey's round against a recording; its report is kept under the event's id as soon as it has a room.</summary>
    private void FindRecordingForEvent(
        string eventId, MatchReport report, EventConfigurationBase configuration, int quality) => Rooms.FindEventRecordedGame(
        LanguageText(report),
        quality,
        QVEventType.Journey,
        answer => RoomArrived(report, answer, eventId),
        RoomReports.RecipeFor(configuration));

    /// <param name="keptAs">The event's id, for a match of an event; others are kept under the room's.</param>
    /// <param name="goals">The tracked statistics that the start counts for.</param>
    private void RoomArrived(MatchReport report, MorlenResult<QvRoom> answer, string? keptAs = null, params string[] goals)
    {
        if (answer.HasError() || !RoomReports.TakeOver(report, answer.Result))
        {
            MatchFailed(report, answer.Error ?? Unreadable, answer.GetError<ServerError>()?.ServerMessage);
            return;
        }

        if (!Shared.activeMatchReports.ContainsValue(report) && report.CompletionType == CompletionType.incomplete)
        {
            Shared.activeMatchReports[keptAs ?? report.RoomId!] = report;
        }

        SaveDataManager.Instance.SaveActiveMatches(Shared.activeMatchReports);
        if (goals.Length > 0)
        {
            Array.ForEach(goals, goal => StatsManager.Instance.UpdateTrackedStat(goal, 1, UserStateUtil.Data));
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        }
    }
}
