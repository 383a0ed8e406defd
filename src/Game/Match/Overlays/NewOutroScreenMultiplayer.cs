using Game.Match.Overlays;
using MatchMain;

/// <summary>Closes a match against a person or the bot.</summary>
[Awaits(Feature.Rooms, "recorded means bot; a new game only against the bot")]
public sealed class NewOutroScreenMultiplayer : NewOutroScreenBase
{
    public required OutroGround Ground { get; init; }

    public required PlayerResult Player { get; init; }

    public required PlayerResult Opponent { get; init; }

    public required BestWordPanel BestWord { get; init; }

    /// <summary>Stands where the rewards would be.</summary>
    public required MatchRewards NoRewards { get; init; }

    /// <summary>Says who gave up, or what decided between equal scores.</summary>
    public required Text Note { get; init; }

    public required Button NewGameButton { get; init; }

    protected override IEnumerable<SceneObject> LeavingButtons => [HomeButton.Object, NewGameButton.Object];

    /// <summary>The bot answers at once, as a recorded game does.</summary>
    protected override bool IsRecording => Report.Opponent == OpponentType.Bot;

    private static bool IsJourney => Configuration?.EventGameType == EventGameType.Journey;

    private bool OffersNewGame => Data.CompletedMenuMatchTutorial && !IsJourney && Report.Opponent == OpponentType.Bot;

    public override void Initialize()
    {
        base.Initialize();
        CountPlayedGame();
        UpdateStats();
        SetupCollectionEventRewards();
        SetupGlobalLeaderboardPointRewards();
        SetupBestWord();
        SetupButtons();
        NoRewards.Object.Active = MatchRewards.Count == 0;
        NoRewards.SetRewardsInactive(PlayerResignedOrTimedOut, Report.Opponent, Report.MatchType);
        OutroSequence();
        if (IsJourney)
        {
            AttributionManager.Instance.PostEventToAttributionAndAppEvents("Played journey event");
        }
    }

    public override void OutroSequence()
    {
        var people = LocalProfileManager.Instance;
        Ground.Show(PlayerWon);
        Title.Key = PlayerWon ? "outro_you_won" : LosersTitle;
        Headlines.Fit(Title, largest: 1);
        Player.Show(people.GetLocalDisplayUser(), Report.TotalScore1, PlayerWon);
        Opponent.Show(people.GetDisplayUserForCurrentMatch(), Report.TotalScore2, !PlayerWon);
        Opponent.Crown.Active &= !PlayerResignedOrTimedOut;
        var header = MainCanvasScript.getInstance();
        Player.FlyFrom(header?.PlayerAvatar);
        Opponent.FlyFrom(header?.OpponentAvatar);
        ShowNote();
        base.OutroSequence();
    }

    public override void ActivateWinnersQuintleBadge() => ShowFullCard(ofWinner: true);

    public override void ActivateLosersQuintleBadge() => ShowFullCard(ofWinner: false);

    public void StartNewGame()
    {
        if (!IsInterstitialFailCatch && AdManager.Instance.InterstitialVideoSettings.PlayInterstitialOnRematch)
        {
            PlayInterstitial([InterstitialPlacement.AfterMatch, InterstitialPlacement.BeforeMatch], DoRematch);
        }
        else
        {
            DoRematch();
        }
    }

    public void DoRematch() => Leave(() =>
    {
        AnalyticsInterface.Instance.OnFindNewRandomMatch();
        MatchController.getInstance().StartBotMatch(Report.DictionaryCode, StartLocation.OutroScreen, StartState.Random);
    });

    private void CountPlayedGame()
    {
        if (Report.CompletionType is not (CompletionType.pointsVictory or CompletionType.tiebreakerVictory))
        {
            return;
        }

        if (IsRecording)
        {
            Data.TotalInstantGamesPlayed++;
        }
        else
        {
            Data.TotalClassicGamesPlayed++;
        }

        if (Report.MatchType != MatchType.standAloneOffline && TellsHowWellThePlayerPlays())
        {
            MatchController.getInstance().AddScoreToAverages(PlayerWon ? Report.TotalScore1 : -Report.TotalScore1);
        }

        UserStateUtil.WriteDataToDisk(Data);
    }

    /// <summary>The first games are made easy, and say little.</summary>
    private static bool TellsHowWellThePlayerPlays() =>
        Configuration is MapEventConfiguration { EventGameType: EventGameType.Journey } journey
            ? journey.UpdateAverageScore
            : Data.TotalInstantGamesPlayed > Global.Model.getInstance().OnboardingSettings.InstantFirstGamesScoreTargets.Length;

    private void SetupCollectionEventRewards()
    {
        var events = CollectionEventMethods.Get();
        if (PlayerResignedOrTimedOut
            || Configuration?.EventGameType != EventGameType.Standard
            || events.GetActiveEventContent<CollectionEventContent>() is not { } content)
        {
            return;
        }

        var collected = MatchMain.Model.getInstance().scoreLines1
            .Where(line => line.IsUsed)
            .Sum(line => line.collectibles.Take(line.word?.Length ?? 0).Sum());
        var reward = new EventReward(EventCurrencies.Collectable, collected);
        RewardStrip.SetupCollectionEventRewards(content, reward, PlayerWon);
        if (reward.Amount >= 1)
        {
            Data.UnclaimedMatchRewards.Add(reward);
        }
    }

    private void SetupGlobalLeaderboardPointRewards()
    {
        if (GlobalLeaderboardEventMethods.Get().HasActiveHappening()
            && !PlayerResignedOrTimedOut
            && !OpponentResignedOrTimedOut
            && Report.EventGameType == EventGameType.Standard
            && Report.TotalScore1 >= 1)
        {
            RewardStrip.SetupGlobalLeaderboardPointRewards(Report.TotalScore1);
            Data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.GlobalLeaderboardPoint, Report.TotalScore1));
        }
    }

    private void SetupBestWord()
    {
        var board = MatchMain.Model.getInstance();
        var (mine, theirs) = (board.GetBestScoringLine(true), board.GetBestScoringLine(false));
        var isMine = theirs == null || mine?.score >= theirs.score;
        if ((isMine ? mine : theirs) is not { word.Length: > 0 } best)
        {
            BestWord.Object.Active = false;
            return;
        }

        var opponent = LocalProfileManager.Instance.GetDisplayUserForCurrentMatch();
        var tileBack = isMine ? UserStateUtil.PublicData.CurrentTileback : opponent.PublicWriteData?.CurrentTileback;
        BestWord.Show(
            best.word,
            best.score,
            board.GetRoundMultiplier(best.roundNum),
            RewardUtil.GetUnlockable(tileBack)?.Style ?? TileStyle.Classic,
            isMine ? null : opponent);
    }

    /// <summary>Where no other game is offered, the large button leads home.</summary>
    private void SetupButtons()
    {
        if (OffersNewGame)
        {
            NewGameButton.Clicked += StartNewGame;
            return;
        }

        NewGameButton.Text.Key = "match_home";
        NewGameButton.Icon = "signs/house-fill";
        NewGameButton.Clicked += Button_HomeClick;
        HomeButton.Object.Active = false;
    }

    private void ShowNote()
    {
        Note.Box.CopyFrom(VersusOutroLook.NoteBesideCrown(onTheRight: !PlayerWon));
        var timedOut = Report.CompletionType == CompletionType.serverTimeOut;
        if (OpponentResignedOrTimedOut)
        {
            Note.Key = timedOut ? "opponent_timeout" : "opponent_resigned";
        }
        else if (PlayerResignedOrTimedOut)
        {
            Note.Key = timedOut ? "you_timed_out" : "you_resigned_text";
        }
        else if (Report.TotalScore1 == Report.TotalScore2)
        {
            Note.Key = "outro_tiebreak";
        }
    }

    private void ShowFullCard(bool ofWinner)
    {
        var isPlayer = ofWinner == PlayerWon;
        if (isPlayer ? Report.HasRoldo1 : Report.HasRoldo2)
        {
            (isPlayer ? Player : Opponent).ShowFullCard(Report.RoldoBonus);
        }
    }
}
