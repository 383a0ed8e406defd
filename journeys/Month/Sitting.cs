/*
 * Plays one visit as a loop of small moves: GoOnUntil asks a condition, lets GoOn answer what is
 * in front, waits 0.2 and asks again. GoHome and LookAround are that loop with different
 * conditions, and Do puts GoHome after each pastime, so that the next one starts from home.
 * Meanwhile the Witness collects popups and prizes; GoHome hands the popups to the diary, while
 * the announced prizes stay until Person.Leave has checked them. Popups, slides and user data are
 * read through statics, so the player is entered before a move begins.
 */
using Engine;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>Somebody at the open game, who answers whatever comes up: popups, the guide, adverts, a turn, a result.</summary>
internal sealed class Sitting
{
    /// <summary>
    /// Counted in moves, not time: with 0.2 after each, a goal fails after at least 1500 × 0.2 =
    /// 300 of waiting, plus whatever the moves themselves wait.
    /// </summary>
    private const int Patience = 1500;

    // The answers that are better than Escape.
    private static readonly string[] Answers =
    [
        "PickName", "TypeMyOwn", "Gift/Claim", "UseTiles", "GotIt", "CollectionPopup/Continue", "GlobalLeaderboardIntroPopup/Continue",
        "LeaderboardFinishedPopup/Claim", "GlobalLeaderboardEndedPopup/Claim", "JourneysCompletedPopup/Continue",
    ];

    private readonly Person person;
    private readonly Pupil pupil;
    private readonly Hand hand;
    /// <summary>
    /// GoOn looks for a result at each move; comparing with this one keeps the same result from
    /// being counted twice.
    /// </summary>
    private SceneObject? lastResult;

    public Sitting(Person person, Player player)
    {
        (this.person, Player, pupil, hand) = (person, player, new Pupil(player), new Hand(player));
        // The witness notes popups in LateFrame, so it has to be in this player's own stage. A
        // sitting that was put to sleep is reused by Person.Arrive, which avoids a second witness
        // there.
        player.Stage.Scenes.Keep(new SceneObject(nameof(Witness)) { Witness });
    }

    public Player Player { get; }

    public Witness Witness { get; } = new();

    /// <summary>The opponent is at the table too, and worth waiting for.</summary>
    public bool IsLive { get; set; }

    public Person Person => person;

    public bool IsInMatch => Player.Enter().Stage.Scenes.Active == SceneNames.Match;

    private static bool IsGuided => ScreenBlockerManager.HasInstance && ScreenBlockerManager.getInstance().IsBlocking;

    /// <summary>The match is over, and its result can be left.</summary>
    public bool IsAtResult => IsInMatch && Player.Sees("Outro") != null && Can(WayFromResult);

    private string WayFromResult => Player.Sees("OutroHome") != null ? "OutroHome" : "OutroNewGame";

    private bool IsBusy => PopupManager.IsPopupOpen || IsGuided || Player.Sees("Advert") != null;

    /// <summary>A locked tab has a button to play too.</summary>
    private static bool IsOnHomeTab => HomeModel.getInstance().currentView == HomeTab.home;

    /// <summary>
    /// Until both tutorials are through, home doesn't count as free even if Play can be tapped, so
    /// GoHome takes a newcomer through the guide first.
    /// </summary>
    private bool IsHome => !IsBusy && !SlidesScript.IsSlideOpen && IsOnHomeTab
        && UserStateUtil.Data.CompletedMenuMatchTutorial && !TutorialManager.Instance.IsGuiding && Can("Play");

    /// <summary>Whether that is on the screen with nothing over it.</summary>
    public bool Can(string what) => Player.Sees(what) is { } thing && Player.IsOpen(thing);

    public bool TryTap(string what)
    {
        // Asked before the tap, because afterwards the thing may be gone; the result says whether
        // a tap was made.
        var can = Can(what);
        if (can)
        {
            Player.Tap(what);
        }

        return can;
    }

    public void Do(params Action<Sitting>[] pastimes)
    {
        foreach (var pastime in pastimes)
        {
            Player.Enter();
            pastime(this);
            GoHome();
        }
    }

    /// <summary>Until the home screen has been left alone for a moment.</summary>
    public void GoHome()
    {
        var calm = 0;
        // Four free looks in a row are needed: calm goes 1, 2, 3, 4, and a popup at the third look
        // sets it back to 0. Something that follows a moment after the last popup is thus still
        // answered.
        GoOnUntil("the home screen is free", () => (calm = IsHome ? calm + 1 : 0) > 3);
        Player.Expect("what was won is handed over at once", UserStateUtil.Data.UnclaimedMatchRewards.Count == 0);
        person.Diary.CameHome(Witness.Popups);
        Witness.Popups.Clear();
    }

    /// <summary>
    /// The condition is asked once before each move, so it may count its own calls, and if it holds
    /// at the start no move is made.
    /// </summary>
    public void GoOnUntil(string what, Func<bool> isSo, bool staysOnPage = false)
    {
        Player.Enter();
        for (var moves = 0; !isSo(); moves++)
        {
            Player.Expect(what, moves < Patience);
            GoOn(staysOnPage);
            Player.Wait(0.2f);
        }
    }

    /// <summary>Answers what comes up, until a tab or page has been left alone for a moment.</summary>
    public void LookAround()
    {
        var calm = 0;
        // Five looks in a row here. An open page isn't busy, and staysOnPage keeps GoOn from
        // closing it or going back to the home tab.
        GoOnUntil("nothing is in the way", () => (calm = IsBusy ? 0 : calm + 1) > 4, staysOnPage: true);
    }

    public void GoOn(bool staysOnPage = false)
    {
        Player.Enter();
        // Comes before the answers, since one of them may leave the result.
        ReadResult();
        if (Player.Sees("Advert") != null)
        {
            Player.WatchAdvert();
            person.Diary.Count("adverts");
        }
        else if (PopupManager.IsPopupOpen)
        {
            AnswerPopup();
        }
        else if (IsGuided || !UserStateUtil.Data.CompletedGameTutorial)
        {
            // Also without a blocker on the screen, as long as the game tutorial isn't completed.
            pupil.Follow();
        }
        else if (IsInMatch)
        {
            GoOnInMatch();
        }
        else if (Find.First<ProgressionRoadSlide>() != null)
        {
            // Has to be asked before the general case of an open slide, which would leave the road
            // with its prizes unclaimed.
            WalkRoad();
        }
        else if (!staysOnPage && SlidesScript.IsSlideOpen)
        {
            LeavePage();
        }
        else if (!staysOnPage && Player.Stage.Scenes.Active == SceneNames.Home && !IsOnHomeTab)
        {
            TryTap("HomeTab");
        }
    }

    /// <summary>Under the guide's eyes a page doesn't hear Escape.</summary>
    private void LeavePage()
    {
        if (!TryTap(TutorialTerms.TAG_AREA_BACK_BUTTON))
        {
            Player.Press(Key.Escape);
        }
    }

    private void AnswerPopup()
    {
        var popup = PopupManager.Instance!.CurrentPopup!;
        Player.Wait(0.35f);
        // During the wait the popup may have closed or given way to another; that one is left to
        // the next move.
        if (PopupManager.Instance.CurrentPopup != popup)
        {
            return;
        }

        if (popup.Get<DailyRewardPopup>() is { } days && days.DayItems.FirstOrDefault(day => day.TodayState.Active) is { } today)
        {
            // Only today's part is noted, because the popup shows the other days too.
            Witness.Note("DailyReward", today.Object);
        }

        if (Can("Pencil") || Can("Typing/Use"))
        {
            TryTap("Pencil");
            // The field may have been open already, with no pencil to tap. It is emptied so that
            // the name isn't added to what stands there.
            Player.Sees("Typing")!.Find<TextField>()!.Value = "";
            Player.Type(person.Name);
            Player.Tap("Typing/Use");
        }
        else if (PopupManager.Instance.CurrentPopupType == PopupTypes.CampaignPopup && popup.Find("Accept") is { } accept
            && accept.Find<Text>()?.Content is "Claim" or "Free" && Player.IsOpen(accept))
        {
            // Noted before the tap, which may change the popup. An offer with any other label than
            // Claim or Free doesn't come here, but goes on to the general answers.
            Witness.Note("Offer", popup.Find("Step") ?? popup);
            Player.Tap(accept);
            person.Diary.Count("free offers");
            Player.Wait(3);
        }
        else if (!Answers.Any(TryTap))
        {
            // Any stops at the first answer that could be tapped, so this is reached only when
            // none of them could.
            new CommonSense(Player).GoOn();
        }
    }

    private void GoOnInMatch()
    {
        if (Player.Sees("Outro") != null)
        {
            TryTap(WayFromResult);
        }
        else if (Player.Sees("WildcardConfirmation/Use") != null)
        {
            Player.Press(Key.Escape);
        }
        else if (Hand.IsMyTurn)
        {
            PlayRound();
        }
        else if (MatchModel.getInstance().amWaitingForOpponent && !IsLive && Can("MenuButton"))
        {
            // With a live opponent no branch applies, and the loop simply waits at the table.
            new Duellist(Player).GoHome();
        }
    }

    /// <summary>Gives way to every tip that comes in between, and takes the word up again afterwards.</summary>
    private void PlayRound()
    {
        var isChallenge = Hand.Report.EventGameType == EventGameType.DailyChallenge;
        // Next excludes its upper end: a wit of 6 gives 4, 5 or 6 letters, and a wit of 3 gives 2,
        // 2 or 3 because of the Max. It is drawn anew at each move, so an interrupted word may
        // come back as another.
        var word = WordRobot.BestWord(isChallenge ? TileCanvasScript.RackSize : Math.Max(2, person.Dice.Next(person.Wit - 2, person.Wit + 1)));
        if (Hand.Word != "")
        {
            // Letters left from an interrupted try go first; the word itself is spelled in a later
            // move.
            TryTap("ShuffleClear");
        }
        else if (!isChallenge && HopesForBetter(word) && TryTap("Swap"))
        {
            Player.Wait(0.6f);
        }
        else if (word == "")
        {
            // There is none, and no swap either.
            new CommonSense(Player).GoOn();
        }
        else if (word.All(TryLetter) && Hand.Word == word && !PopupManager.IsPopupOpen && !IsGuided)
        {
            // All stops at the first covered letter. The word is laid only if it is complete and
            // nothing has come up over it; otherwise its letters are cleared by the next move.
            hand.Lay();
        }
    }

    /// <summary>
    /// No word or one letter always asks for a swap, two or three letters do so in half the cases
    /// and only while RoundData1 has one entry, and four or more never do.
    /// </summary>
    private bool HopesForBetter(string word) =>
        word.Length < 2 || (word.Length < 4 && Hand.Report.RoundData1.Count == 1 && person.Dice.Next(2) == 0);

    private bool TryLetter(char letter)
    {
        var tile = hand.InTray(letter).Object;
        if (!Player.IsOpen(tile))
        {
            return false;
        }

        hand.Spell($"{letter}");
        return true;
    }

    private void ReadResult()
    {
        // Waits until the way out can be tapped, which is also what GoOnInMatch needs, so the
        // result is read before it is left.
        if (IsInMatch && Player.Sees("Outro") is { } result && result != lastResult && Can(WayFromResult))
        {
            lastResult = result;
            Witness.NoteResult();
            person.Diary.Played(Hand.Report);
        }
    }

    private void WalkRoad()
    {
        var rung = Find.All<LadderLevelItem>().FirstOrDefault(rung => rung.Card.ClaimButton.Object.ActiveInScene);
        if (rung != null && Player.IsOpen(rung.Card.ClaimButton.Object))
        {
            Witness.Note("Road", rung.CurrencyItem.Object);
            Player.Tap(rung.Card.ClaimButton.Object);
            Player.Wait(0.5f);
        }
        else if (UserStateUtil.Data.CashedOutLevels.Contains(UserStateUtil.Data.CurrentLevel))
        {
            // Until the current level is cashed out nothing is tapped, and the next move looks for
            // a claim button again.
            TryTap("Road/Close");
        }
    }
}
