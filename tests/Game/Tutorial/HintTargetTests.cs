using Engine;
using Game.Tests.Events;
using Game.Tests.Match;
using Game.Tutorial;
using Global;
using Journeys;
using static TutorialTerms;

namespace Game.Tests.Tutorial;

/// <summary>Each hint finds what it names on its screen, and ends when that is pressed.</summary>
public sealed class HintTargetTests
{
    private static readonly Dictionary<string, Action<TestGame>> Screens = new()
    {
        [HINT_CLAIM_REWARDS] = Home,
        [HINT_CLAIM_EVENT_REWARDS] = Home,
        [HINT_SHOP_GEMS] = Home,
        [HINT_SHOP_DUST] = Home,
        [HINT_EDIT_PROFILE] = Home,
        [HINT_UNLOCKED_TILES] = Home,
        [HINT_VIEW_STATS] = Home,
        [HINT_QUINTLE_METER] = InMatch,
        [HINT_WILDCARD_BUTTON] = InMatch,
        [HINT_FULL_SWAPS] = InMatch,
        [HINT_MORE_GAMES] = WaitingForOpponent,
        [HINT_NEW_RESULT] = FinishedMatch,
        [HINT_RIVALRIES_PROFILE] = ChallengedByRival,
        [HINT_RIVALRIES_PROFILE_CONTINUED] = ChallengedByRival,
        [HINT_LEADERBOARD_TICKETS] = OnEventPage,
        [HINT_FIRST_CARD_PACK] = game => Win(game, () => RewardManager.Instance.AwardVarious(
            [new(EventCurrencies.CardPackRare, 1)], "Test", "", UserStateUtil.Data, autoOpenLootboxes: false)),
        [HINT_FIRST_TILE_UNLOCK] = game => Win(game, () => RewardManager.Instance.AwardSingleTileback(
            new(EventCurrencies.TileBack, 1, "Galaxy"), "Test", "", showPopup: true)),
    };

    public static TheoryData<string> Hints => new(HandyHints.Pointing.Keys);

    [Theory]
    [MemberData(nameof(Hints))]
    public void A_hint_frames_its_target_and_lets_go(string name)
    {
        using var game = new TestGame(EventGame.Tuesday, new() { Level = 12 }, table =>
        {
            if (name is HINT_SHOP_GEMS or HINT_SHOP_DUST)
            {
                table.EditSetting("ShopGiftBoxes", boxes => boxes["Enabled"] = false);
            }
        });
        Screens[name](game);
        game.Player.Enter();
        var (hint, tutorial, screen) = (HandyHints.Pointing[name], TutorialManager.Instance, ScreenBlockerManager.getInstance());
        Assert.True(hint.CanBegin);

        tutorial.DisplayHint(name);
        game.Wait(1.6f);
        game.Player.Picture(name);
        Assert.Equal(hint.Tag, screen.Highlight.Adjuster.Target?.Owner!.Tag);
        Assert.False(tutorial.FastForwardsCurrentHint);
        var popup = PopupManager.Instance!.CurrentPopupType;
        game.Player.Press(Key.Escape);
        Assert.Equal((true, popup), (tutorial.IsHandyHintRunning, PopupManager.Instance.CurrentPopupType));

        for (var clicks = 0; tutorial.IsHandyHintRunning; clicks++)
        {
            Assert.InRange(clicks, 0, 3);
            var wayBack = screen.IsBlocking ? null : Find.Tag(TAG_AREA_BACK_BUTTON)?.Box;
            game.Player.Tap((screen.OpenArea ?? wayBack)?.CanvasMiddle ?? new(-365, 655));
            game.Wait(1.6f);
        }

        Assert.False(screen.IsBlocking || screen.IsDimmed || tutorial.FastForwardsCurrentHint);
        Assert.Empty(game.Errors);
    }

    private static void Home(TestGame game)
    {
        game.GoTo(SceneNames.Home);
        game.Wait(1);
    }

    private static void InMatch(TestGame game) => new MatchTable(game: game).StartBotMatch();

    private static Duellist InDuel(TestGame game)
    {
        var (me, other) = (new Duellist(game.Player), Duellist.Join(game.Table, "Kim"));
        other.Challenge(me.Id);
        me.Accept();
        me.AwaitTurn();
        other.AwaitTurn();
        return other;
    }

    private static void WaitingForOpponent(TestGame game)
    {
        InDuel(game);
        new Duellist(game.Player).PlayRound();
        game.Player.Until("other games are offered", () => Find.Tag(TAG_AREA_MORE_GAMES) != null, 40);
    }

    private static void FinishedMatch(TestGame game)
    {
        var other = InDuel(game);
        game.Player.Enter();
        Home(game);
        other.GiveUp();
        game.Player.Until("the result waits", () => Find.Tag(TAG_AREA_VIEW_RESULTS_BUTTON) != null);
        game.Wait(1);
    }

    private static void ChallengedByRival(TestGame game)
    {
        Home(game);
        var rival = Duellist.Join(game.Table, "Kim");
        var (rivalsId, myId) = (rival.Id, new Duellist(game.Player).Id);
        SaveDataManager.Instance.UserVersusInfos[rivalsId] = new() { UserID = rivalsId, Username = "Kim#1234", YourWins = 1 };
        rival.Challenge(myId);
        game.Player.Until("the challenge lies first", () => Find.Tag(TAG_AREA_OPPONENT_PROFILE) != null);
    }

    private static void OnEventPage(TestGame game)
    {
        game.Player.AwaitEvents();
        Home(game);
        var events = LeaderboardMatchEventMethods.Get();
        var happening = events.Active(QVEventType.Highscore);
        HomeScreen.getInstance()!.ShowEvent(happening, events.GetEventContent<EventConfigurationBase>(happening), "Test", true, false);
    }

    private static void Win(TestGame game, Action award)
    {
        Home(game);
        award();
        game.Wait(3);
    }
}
