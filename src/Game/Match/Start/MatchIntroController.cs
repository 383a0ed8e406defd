using Kov.Core.Tracking;

namespace MatchIntro;

/// <summary>
/// Gets a match ready while a tip is shown: loads its language and its scene, gives it its board and letters, and lays
/// the opening over the scene before it lets the scene in.
/// </summary>
public sealed class Controller : SceneComponent
{
    private const float ShortestWait = 3;
    private const float ShortestWaitToGoOn = 1;
    private const float LettersAsked = 0.3f;

    private MatchReport report = null!;

    public required Text LoadingText { get; init; }

    public required SceneObject TipsPanel { get; init; }

    /// <summary>Called when there is no tip to make room for.</summary>
    public required Action WithoutTip { get; init; }

    protected override void Start()
    {
        if (Global.Model.getInstance().currentMatchReport is not { } current)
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
            TipsPanel.Active = false;
            WithoutTip();
        }

        AdManager.Instance.LoadInterstitial();
        Run(LoadLevel());
    }

    private IEnumerable<Wait?> LoadLevel()
    {
        var dictionary = DictionaryManager.getInstance();
        dictionary.InitializeDictionary(report.DictionaryCode);
        var scene = Stage.Scenes.Load(SceneNames.Match, hold: true);
        var skipsIntro = report.RoundData1.Count > 0;
        yield return Wait.Seconds(skipsIntro ? ShortestWaitToGoOn : ShortestWait);
        yield return Wait.Until(() => scene.Progress >= 0.9f && (dictionary.DictionaryReady || dictionary.DictionaryFailed));
        if (dictionary.DictionaryFailed)
        {
            MatchController.getInstance().LeaveUnreadyMatch();
            yield break;
        }

        if (report.IsDailyChallenge)
        {
            dictionary.SelectDailyChallengeWord(LettersOfRunningChallenge());
            while (dictionary.IsWorking)
            {
                yield return Wait.Seconds(LettersAsked);
            }

            if (dictionary.DailyChallengeLetters == null)
            {
                MatchController.getInstance().LeaveUnreadyMatch();
                yield break;
            }
        }

        ConfigureMatch(skipsIntro);
        yield return Wait.Seconds(skipsIntro ? 0 : SpawnIntro());
        scene.MayActivate = true;
    }

    /// <summary>A challenge that was begun keeps its letters, whatever the day's word is by now.</summary>
    private string? LettersOfRunningChallenge() =>
        report.LetterSequences is [{ Count: > 6 } first, ..] ? string.Concat(first.Take(7)) : null;

    private void ConfigureMatch(bool skipsIntro)
    {
        var shared = Global.Model.getInstance();
        var configuration = shared.CurrentEventConfig!;
        if (!report.HasBoard)
        {
            report.AddBoardRowsToReport(
                configuration,
                shared.SwapSettings.UseMultipleLetterSequences,
                DictionaryManager.getInstance().DailyChallengeLetters,
                UserStateUtil.Data.CompletedGameTutorial);
            SaveDataManager.Instance.SaveActiveMatches(shared.activeMatchReports);
        }

        ReportStart(configuration, skipsIntro);
    }

    [Awaits(Feature.Rooms, "friend, recorded and the opponent's id")]
    private void ReportStart(EventConfigurationBase configuration, bool skipsIntro)
    {
        var board = string.Concat(report.BoardRows!.Select(row => row.TileTypes.Count));
        var (opponent, startCode) = (report.Opponent.ToString(), report.AnalyticsGameStartState.ToString());
        if (report.CumulativeMatchTime > 0)
        {
            TrackingApi.Trackgame_continued(board, false, false, opponent, "0", startCode);
        }
        else
        {
            AnalyticsInterface.Instance.OnGameBegun(Global.Model.getInstance().CurrentHappeningData, configuration, report);
            TrackingApi.Trackgame_started(board, false, false, opponent, "0", startCode);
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
