/*
 * Runs the step between choosing a match and playing it. Start takes the current report, then two
 * coroutines follow each other: StartChecks waits until an online match has its room, and
 * LoadLevel holds the match's scene back while the dictionary loads, the report is completed and
 * saved, and the opening is laid on top. They share that report and the timer that Frame counts
 * up. The match is left instead when no room comes in time, the dictionary fails, or a daily
 * challenge gets no letters.
 */
using Backend;
using Kov.Core.Tracking;
using MatchMain;

namespace MatchIntro;

/// <summary>
/// Gets a match ready while a tip is shown: loads its language and its scene, gives it its board and letters, and lays
/// the opening over the scene before it lets the scene in.
/// </summary>
public sealed class Controller : SceneComponent
{
    /// <summary>
    /// Both shortest waits are measured on the timer that has run since the first frames, so time
    /// spent on the room or on loading counts towards them.
    /// </summary>
    private const float ShortestWait = 3;
    private const float ShortestWaitToGoOn = 1;
    private const float LongestWaitForRoom = 20;
    private const float LettersAsked = 0.3f;

    private MatchReport report = null!;
    private float timer;

    public required Text LoadingText { get; init; }

    public required SceneObject TipsPanel { get; init; }

    /// <summary>Called when there is no tip to make room for.</summary>
    public required Action WithoutTip { get; init; }

    protected override void Start()
    {
        // Without a report no coroutine starts. The other methods use the field without a null
        // check, so they may only be reached past this point.
        if (CurrentMatch.Report is not { } current)
        {
            Log.Warning("[MatchIntro.Controller]: there is no match to play");
            return;
        }

        report = current;
        SlidesScript.getInstance().CloseAllSlides();
        LoadingText.Content = Translations
            .Get(report.MatchType == MatchType.eventOffline ? "loading_text" : "connecting_to_game")
            .ToUpperInvariant();
        if (!UserStateUtil.Data.CompletedGameTutorial)
        {
            // LoadLevel reads this flag later: a hidden panel also cuts the shortest wait from 3
            // seconds to 1.
            TipsPanel.Active = false;
            WithoutTip();
        }

        AdManager.Instance.LoadInterstitial();
        Run(StartChecks());
    }

    protected override void Frame() => timer += Clock.Current.FrameTime;

    /// <summary>
    /// Asked anew at each use, so that the loop in StartChecks notices a room that turns up between
    /// two frames.
    /// </summary>
    private static QvRoom? Room => MatchController.getInstance().GetCurrentRoom();

    private IEnumerable<Wait?> StartChecks()
    {
        // Comes before the wait for the room, so that the dictionary need not wait for an
        // opponent. LoadLevel checks how it went.
        DictionaryManager.getInstance().InitializeDictionary(report.DictionaryCode);
        while (!report.IsOfflineMatch && Room == null)
        {
            if (timer > LongestWaitForRoom)
            {
                MatchController.getInstance().LeaveMatchWithoutRoom();
                yield break;
            }

            yield return null;
        }

        Run(LoadLevel());
    }

    private IEnumerable<Wait?> LoadLevel()
    {
        var dictionary = DictionaryManager.getInstance();
        var scene = Stage.Scenes.Load(SceneNames.Match, hold: true);
        // A report with a round of its own, or a finished room, means a match that was already
        // under way: it gets the short wait, no opening, and the start state Continue.
        var skipsIntro = report.RoundData1.Count > 0 || Room?.IsFinished() == true;
        var hasTipToRead = !skipsIntro && TipsPanel.Active;
        // If the room came at 2.4 seconds, a tip stays for 0.6 more; without a tip there is
        // nothing left to wait for.
        yield return Wait.Until(() => timer >= (hasTipToRead ? ShortestWait : ShortestWaitToGoOn));
        // The held scene counts as ready at 0.9. What remains happens after MayActivate is set at
        // the end.
        yield return Wait.Until(() => scene.Progress >= 0.9f && dictionary.IsLoadingOver);
        if (dictionary.DictionaryFailed)
        {
            MatchController.getInstance().LeaveUnreadyMatch();
            yield break;
        }

        if (report.IsDailyChallenge)
        {
            // A first sequence of seven or more letters is passed on as its first seven in one
            // string; anything shorter passes null.
            dictionary.SelectDailyChallengeWord(LettersOfRunningChallenge());
            while (dictionary.IsWorking)
            {
                yield return Wait.Seconds(LettersAsked);
            }

            // The work can end without letters. This has to be caught here, because ConfigureMatch
            // builds the board from them.
            if (dictionary.DailyChallengeLetters == null)
            {
                MatchController.getInstance().LeaveUnreadyMatch();
                yield break;
            }
        }

        // Must come before MayActivate, so that the match's scene finds a report that has its
        // board.
        ConfigureMatch(skipsIntro);
        // SpawnIntro runs before the wait begins, so the opening is already up while its seconds
        // pass and covers the change of scene.
        yield return Wait.Seconds(skipsIntro ? 0 : SpawnIntro());
        TestRefreshRequirements(Room);
        scene.MayActivate = true;
    }

    /// <summary>Only a person's rounds are worth asking for.</summary>
    private static void TestRefreshRequirements(QvRoom? room)
    {
        // No room is treated like a recorded opponent: nobody is playing at the other end, so the
        // refresh pauses.
        if (room == null || room.IsRecordedGame())
        {
            QvBackend.getInstance()?.PauseAutomaticRefresh();
        }
        else
        {
            QvBackend.getInstance()?.UnpauseAutomaticRefresh();
        }
    }

    /// <summary>A challenge that was begun keeps its letters, whatever the day's word is by now.</summary>
    private string? LettersOfRunningChallenge() =>
        report.LetterSequences is [{ Count: > 6 } first, ..] ? string.Concat(first.Take(7)) : null;

    private void ConfigureMatch(bool skipsIntro)
    {
        if (Room is { } room && room.OtherPlayer() is { } opponent)
        {
            MatchReportUtil.AddMissedRounds(report, room.TheirRounds());
            FriendsListController.Instance.NewOnlineStatusCheckList([opponent.UserId]);
            JustForYouController.GetInstance().RefreshAll();
        }

        var shared = GameModel.getInstance();
        var configuration = shared.CurrentEventConfig!;
        // A board is dealt once. A match that is taken up again keeps the rows in its report.
        if (!report.HasBoard)
        {
            report.AddBoardRowsToReport(
                configuration,
                shared.SwapSettings.UseMultipleLetterSequences,
                DictionaryManager.getInstance().DailyChallengeLetters,
                UserStateUtil.Data.CompletedGameTutorial);
        }

        // It thinks for a while, which nobody notices here.
        if (report.Opponent == OpponentType.Bot && report.RoundData2.Count < report.BoardRows!.Count)
        {
            // Needs the board, so it follows the step above. With 3 of 5 rounds present, the whole
            // list is replaced by what Play returns; with all 5 it is left alone.
            report.RoundData2 = BotRounds.Play(report);
        }

        Collectibles.LayOut(report);
        // Saving waits until board, bot rounds and collectibles are settled, so that they needn't
        // be made again for a match taken up later.
        SaveDataManager.Instance.SaveActiveMatches(shared.activeMatchReports);
        ReportStart(configuration, skipsIntro);
    }

    private void ReportStart(EventConfigurationBase configuration, bool skipsIntro)
    {
        // The number of tile types in each row, joined without separators: rows with 2, 0 and 3
        // give "203".
        var board = string.Concat(report.BoardRows!.Select(row => row.TileTypes.Count));
        var (opponent, startCode) = (report.Opponent.ToString(), report.AnalyticsGameStartState.ToString());
        var (id, isFriend, isRecorded) = TrackedOpponent.Current;
        // Time played decides here, not skipsIntro. A match left during its first round is tracked
        // as continued, yet still gets its opening.
        if (report.CumulativeMatchTime > 0)
        {
            TrackingApi.Trackgame_continued(board, isFriend, isRecorded, opponent, id, startCode);
        }
        else
        {
            AnalyticsInterface.Instance.OnGameBegun(GameModel.getInstance().CurrentHappeningData, configuration, report);
            TrackingApi.Trackgame_started(board, isFriend, isRecorded, opponent, id, startCode);
        }

        AnalyticsInterface.Instance.OnGameStart(
            configuration, report, skipsIntro ? StartState.Continue : report.AnalyticsGameStartState);
        if (UserStateUtil.Data.TotalGamesPlayed == 3)
        {
            AttributionManager.Instance.PostUniqueEvent("Second game started");
        }
    }

    /// <summary>Shows who plays or what is played. Returns the seconds until the match's scene may come in below.</summary>
    private float SpawnIntro()
    {
        var overlays = MatchOverlayController.Instance!;
        // The first fitting case wins, so a multiplayer match shows its own opening even before
        // the tutorial is completed.
        if (report.IsMultiPlayerMatch)
        {
            overlays.SpawnMultiplayerIntro();
        }
        else if (!UserStateUtil.Data.CompletedGameTutorial)
        {
            overlays.SpawnTutorialIntro();
        }
        else if (report.IsDailyChallenge)
        {
            overlays.SpawnDailyChallengeIntro();
            return 2;
        }
        else if (report.EventGameType == EventGameType.Journey)
        {
            overlays.SpawnJourneysIntro();
        }
        else
        {
            overlays.SpawnSingleplayerIntro();
        }

        return 1;
    }
}
