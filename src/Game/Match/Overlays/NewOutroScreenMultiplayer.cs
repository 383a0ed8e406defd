/*
 * Shows both players' results, the best word and the rivalry, and offers the next match.
 * Initialize fetches the room, lets the base class read the report, sets up panel and buttons, and
 * then starts OutroSequence itself. The animation later calls the badge methods. A click on the
 * new game button runs through StartNewGame, perhaps an advert, and DoRematch into Leave, which
 * lets only one way out begin.
 */
using Backend;
using Game.Match.Overlays;
using MatchMain;

/// <summary>Closes a match against a person or the bot.</summary>
public sealed class NewOutroScreenMultiplayer : NewOutroScreenBase
{
    /// <summary>
    /// Fetched once in Initialize and shared with the offer; null when there is no current room,
    /// which also turns off the opponent's statistics button.
    /// </summary>
    private QvRoom? room;
    /// <summary>
    /// Set by SetupButtons, which must run before StartNewGame or DoRematch can.
    /// </summary>
    private NextMatchOffer next = null!;

    public required PlayerResult Player { get; init; }

    public required PlayerResult Opponent { get; init; }

    public required BestWordPanel BestWord { get; init; }

    /// <summary>Says who gave up, or what decided between equal scores.</summary>
    public required Text Note { get; init; }

    public required Button NewGameButton { get; init; }

    public required OpponentButtons OpponentButtons { get; init; }

    public required RivalryPill RivalryPill { get; init; }

    /// <summary>Over the two faces.</summary>
    public required ButtonArea PlayerStatsButton { get; init; }

    public required ButtonArea OpponentStatsButton { get; init; }

    /// <summary>
    /// The new game button may start an advert too, so it rests along with the home button.
    /// </summary>
    protected override IEnumerable<SceneObject> LeavingButtons => [HomeButton.Object, NewGameButton.Object];

    public override void Initialize()
    {
        room = MatchController.getInstance().GetCurrentRoom();
        base.Initialize();
        var person = room?.OtherPlayer() is { } other ? LocalProfileManager.Instance.GetDisplayUserFromRoomParticipant(other) : null;
        SetupBestWord();
        SetupButtons(person);
        // Result is null when the results are only looked at again, and then no rivalry is shown.
        if (Result != null && Report.StatUpdateConditions && room?.LiveOpponent() is { } rival)
        {
            UpdateRivalries(FinishedDuel.Of(Report, rival));
        }

        OutroSequence();
    }

    public override void OutroSequence()
    {
        var people = LocalProfileManager.Instance;
        ShowVerdict(PlayerWon, "outro_you_won");
        Player.Show(people.GetLocalDisplayUser(), Report.TotalScore1, PlayerWon);
        Player.ShowFeats(IsRecord, Report.HasRoldo1);
        Opponent.Show(people.GetDisplayUserForCurrentMatch(), Report.TotalScore2, !PlayerWon);
        Opponent.Box.Y = Player.Box.Y;
        // The pill is moved by the player's height, not set to it, so this method should run once
        // per screen.
        RivalryPill.Box.Y += Player.Box.Y;
        // Can only take the crown away: when the player gave up, the opponent goes without one
        // although Show was told of a win.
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
        // Without a connection the click ends here and the results stay open. Offline matches skip
        // the check.
        if (next.NeedsService && !ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        // Once an advert has begun, the next click goes straight to the rematch, so an advert that
        // never reports back can't block the way.
        if (!IsInterstitialFailCatch && AdManager.Instance.InterstitialVideoSettings.PlayInterstitialOnRematch)
        {
            PlayInterstitial([InterstitialPlacement.AfterMatch, InterstitialPlacement.BeforeMatch], _ => DoRematch());
        }
        else
        {
            DoRematch();
        }
    }

    public void DoRematch() => Leave(next.Start);

    protected override void LeavingForHome()
    {
        // Runs from GoToDefaultScene before the home scene loads, while the points are still there
        // to be tagged. The tag is set before the popup opens.
        if (!EventAnnouncements.Current.IsWithheld
            && RewardManager.Instance.IsUnclaimed(new EventReward(EventCurrencies.GlobalLeaderboardPoint, Report.TotalScore1)))
        {
            Player.Points.Object.Tag = TutorialTerms.TAG_AREA_OUTRO_PLAYER_SCORE;
            PopupManager.Instance?.ShowGlobalLeaderboardScoreAwardPopup();
        }
    }

    /// <summary>The service has the numbers, and may have answered before this screen came.</summary>
    private void UpdateRivalries(FinishedDuel duel)
    {
        var rivalries = Rivalries.Current;
        if (rivalries.RecordWith(duel) is { } known)
        {
            Show(known);
            return;
        }

        // Only when no record is known yet. The event also reports other duels, so each booking is
        // compared with this one.
        rivalries.Booked += WhileAlive<FinishedDuel, UserVersusInfo>((booked, record) =>
        {
            if (booked == duel)
            {
                Show(record);
            }
        });

        void Show(UserVersusInfo record) => Run(ShowRivalry(record));
    }

    /// <summary>The chat may still cover the result, which shall be seen before the badges that it brings.</summary>
    private IEnumerable<Wait?> ShowRivalry(UserVersusInfo record)
    {
        yield return Wait.While(() => SlidesScript.IsSlideOpen);
        RivalryPill.ShowRivalWinsWhenReady(record, PlayerWon, Rivalries.Current.ShowNewBadges);
    }

    private void SetupBestWord()
    {
        var board = MatchModel.getInstance();
        var (mine, theirs) = (board.GetBestScoringLine(true), board.GetBestScoringLine(false));
        // Equal scores go to the player: 30 against 30 shows the player's word. If only the
        // opponent has a line, the comparison with null is false and theirs is shown. With no line
        // at all, or an empty word, the panel is hidden below.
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
    private void SetupButtons(DisplayUser? person)
    {
        OpponentButtons.Show(person);
        OpponentStatsButton.Interactable = room != null;
        PlayerStatsButton.Clicked += () => MatchScreen.getInstance()?.PlayerStatsClicked();
        OpponentStatsButton.Clicked += () => MatchScreen.getInstance()?.OpponentStatsClicked();
        // Replaces the value that base.Initialize set from another tutorial flag, so it has to
        // come after that call.
        ReviewGameButton.Object.Active = Data.CompletedMenuMatchTutorial;
        next = new NextMatchOffer(Report, room);
        if (next.IsMade)
        {
            NewGameButton.Text.Key = next.Term;
            NewGameButton.Clicked += StartNewGame;

            // The chat opens over the result, and may end with a block.
            SlidesScript.getInstance().LastSlideUnloaded += WhileAlive(() =>
            {
                // IsMade is worked out anew, so a block made in the chat counts. OfferOnlyHome
                // hides the home button, which keeps a later closing of the chat from adding the
                // home handler twice.
                if (HomeButton.Object.Active && !next.IsMade)
                {
                    // Otherwise one click would both start a game and lead home.
                    NewGameButton.Clicked -= StartNewGame;
                    OpponentButtons.Show(person);
                    OfferOnlyHome();
                }
            });
            return;
        }

        OfferOnlyHome();
    }

    /// <summary>
    /// Adds a click handler each time, so it must run at most once per screen.
    /// </summary>
    private void OfferOnlyHome()
    {
        LeadHome(NewGameButton);
        HomeButton.Object.Active = false;
    }

    private void ShowNote()
    {
        var timedOut = Report.CompletionType == CompletionType.serverTimeOut;
        if (OpponentResignedOrTimedOut)
        {
            Note.Key = timedOut ? "opponent_timeout" : "opponent_resigned";
        }
        else if (PlayerResignedOrTimedOut)
        {
            Note.Key = timedOut ? "you_timed_out" : "you_resigned_text";
        }
        else if (Report.TotalScore1 == Report.TotalScore2 && MatchModel.getInstance().HasBetterLines != null)
        {
            Note.Key = "outro_tiebreak";
        }
    }

    private void ShowFullCard(bool ofWinner)
    {
        // If the player lost, the winner's badge is the opponent's (true against false) and the
        // loser's is the player's (false against false).
        var isPlayer = ofWinner == PlayerWon;
        if (isPlayer ? Report.HasRoldo1 : Report.HasRoldo2)
        {
            (isPlayer ? Player : Opponent).ShowFullCard(Report.RoldoBonus);
        }
    }
}
