/*
 * Plays the social side of the game as Robin: searching and adding friends, answering challenges,
 * blocking, and the cards that show all this. The constructor joins Robin to a new QuickTable, and
 * the tests bring in opponents, either with a running game through Duellist.Join or as a bare
 * account through Register. The taps go through Robin's player, and a test then waits with Until
 * for what the screen or the controllers should show. The static instances belong to the game that
 * was entered last, so a test that has touched another player's game enters Robin's again before
 * it uses them.
 */
using BrastelApi;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Social;

public sealed class FriendScreensTests : IDisposable
{
    private readonly QuickTable table = new();
    private readonly Duellist me;
    private readonly Player robin;

    public FriendScreensTests()
    {
        me = Duellist.Join(table, "Robin");
        robin = me.Player;
    }

    public void Dispose() => table.Dispose();

    /// <summary>
    /// "beginner" and "friend" fall to the default of the switch and search for Kim's full name
    /// with its tag, which fits one account. "Kim#" has an empty tag and therefore fits both Kims.
    /// </summary>
    [Theory]
    [InlineData("self", "We couldn’t find that player.")]
    [InlineData("self by name", "We couldn’t find that player.")]
    [InlineData("unknown", "We couldn’t find that player.")]
    [InlineData("beginner", "Kim is still learning the game.")]
    [InlineData("namesake", "Several people are called Kim")]
    [InlineData("friend", "You are friends already.")]
    public void ASearchThatLeadsNowhereSaysWhyAndIsOfferedAgain(string whom, string told)
    {
        table.OpenMatchesAtLevel2();
        // Matches open at level 2, so level 1 makes Kim a beginner and level 3 leaves the other
        // cases free of that reason.
        var kim = Duellist.Join(table, "Kim", new Prepared { Level = whom == "beginner" ? 1 : 3 });
        table.Register("Kim");
        me.Follow(whom == "friend" ? [kim.Id] : []);
        robin.Tap("SocialTab");
        me.Search(whom switch { "self" => robin.Account.PlayerName!.ToUpperInvariant(), "self by name" => "Robin#", "unknown" => "Nobody#1", "namesake" => "Kim#", _ => kim.Player.Account.PlayerName! });

        robin.Until("the reason is told", () => robin.Reads(told));
        robin.Tap("Continue");
        robin.Until("the search is back", () => robin.Sees("NameField") != null);
        Assert.Null(robin.Sees("Found"));
        // The popup comes back with the typed name still in it, so that the player can correct it.
        Assert.NotEmpty(Find.First<AddFriendsPopup>()!.NameField.Value);
    }

    [Fact]
    public void WhoeverIsBlockedBecomesNoFriendBeforeThatEnds()
    {
        var kim = table.Register("Kim");
        robin.Enter();
        Complaints.Block(kim);
        // Nothing waits for the answer to the block. The search and the tap on Add follow at once,
        // so the refusal must not depend on the block having been confirmed.
        robin.Tap("SocialTab");
        me.Search("Kim#");
        robin.Tap("Found/Add");

        robin.Until("the reason is told", () => robin.Reads("You have blocked this player."));
        Assert.Empty(FriendsListController.Instance.FriendUserIds);
    }

    [Fact]
    public void AChallengeThatIsTakenBackWhileItsLanguageIsInQuestionOpensNoMatch()
    {
        // Kim's language differs from Robin's, which makes Accept ask a question first. The test
        // needs that pause to let the challenge disappear behind the open popup.
        var kim = Duellist.Join(table, "Kim", Duellist.Prepared with { Language = LocaleUtil.LOCALE.de });
        kim.Challenge(me.Id);
        me.TapCard("ChallengeCard", "Accept");
        robin.Until("the language is in question", () => robin.Reads("German"));
        kim.AwaitTurn();
        kim.GiveUp();
        // Continuing before Robin's game has dropped the invitation would test an ordinary
        // acceptance instead.
        robin.Until("the challenge is gone", () => me.Rooms.GetAllReceivedInvites().Count == 0);

        // The popup has outlived its challenge. Going on must end with a message at Home and not
        // in a match scene.
        robin.Tap(robin.Stage.Root.Find<GameInDifferentLanguagePopup>()!.ContinueButton.Object);

        robin.Until("the reason is told", () => robin.Reads("Kim can’t play this time."));
        Assert.Equal(SceneNames.Home, robin.Stage.Scenes.Active);
    }

    [Fact]
    public void CardsTellPlayersOfOneNameApartAndAWordThatIsStillToBeSent()
    {
        // One Kim is challenged and another one challenges, so two cards with the same name stand
        // at Home and just the tags can tell them apart.
        me.Challenge(table.Register("Kim"));
        me.AwaitTurn();
        Duellist.Join(table, "Kim").Challenge(me.Id);
        me.AwaitInvite();
        // The service stops before the round is played, so the word cannot leave and the card has
        // to say that it is waiting.
        table.StopService();
        me.PlayRound();
        robin.Tap("HomeButton");

        robin.Until("the word waits", () => robin.Reads("Sending…"));
        // Distinct makes this a test of the tags: two cards that both read the same "Kim #…" would
        // count as one.
        Assert.Equal(2, robin.Stage.Root.FindAll<Text>().Select(text => text.Content).Where(name => name.StartsWith("Kim #")).Distinct().Count());
        table.StartService();
        robin.Until("it has arrived", () => robin.Reads("Kim’s move"), 60);
    }

    [Fact]
    public void ADeclinedChallengeLeadsHomeWithItsReasonAndWithoutTheTipsOfTheMatch()
    {
        // Kim must not know the tips yet, or none would appear. The tip has to be on screen before
        // Robin declines, since the test is about its being taken away.
        var kim = Duellist.Join(table, "Kim", Duellist.Prepared with { KnowsAllTips = false });
        kim.Challenge(me.Id);
        kim.Player.Until("an idle player gets a tip", () => kim.Player.Reads("Make a word"), 120);
        robin.Tap("ChallengeCard/Reject");
        robin.Tap("Decline");

        kim.Player.Until("the reason is told", () => kim.Player.Reads("Robin can’t play this time."));
        // A short wait after the message gives a tip that is still due the chance to show itself.
        kim.Player.Wait(0.5f);
        Assert.False(kim.Player.Reads("Make a word"));
    }

    [Fact]
    public void WhoChallengesSomebodyTooOftenIsToldWhyItGoesNoFurther()
    {
        var kimId = table.Register("Kim");
        // Uses up the number of invitations that one player may send. Each round waits for Robin's
        // turn before going home, so every challenge has opened its match before the next one is
        // made.
        for (var sent = 0; sent < Service.Limits.InvitationsFromOne; sent++)
        {
            me.Challenge(kimId);
            me.AwaitTurn();
            me.GoHome();
        }

        // This is the one beyond the limit. It must be answered with the reason and leave Robin at
        // Home.
        me.Matches.SendChallenge(new MorlenMultiplayer.UserIdParticipant(kimId), StartLocation.SocialScreen, StartState.Regular);
        robin.Until("the reason is told", () => robin.Reads("Too many matches are open."));
        Assert.Equal(SceneNames.Home, robin.Stage.Scenes.Active);
    }

    [Fact]
    public void SomebodyWhoHasTakenAnotherNameSinceTheMatchCanBeAdded()
    {
        var kim = Duellist.Join(table, "Kim");
        // The id is Kim's but the name is not, as if Kim had been renamed since. The request can
        // succeed only if it goes by the id.
        var asMet = new DisplayUser { ID = kim.Id, Username = "Guest#0001" };
        robin.Enter();
        FriendsListController.Instance.SendFavouriteRequestUsingDisplayUser(asMet, "OutroScreenAdd");
        robin.Until("Kim is a friend", () => FriendsListController.Instance.FriendUserIds.Contains(asMet.ID));
    }

    [Fact]
    public void AFriendCountsOnceUnderWhateverName()
    {
        var kim = Duellist.Join(table, "Kim");
        var (id, formerName) = (kim.Id, kim.Player.Account.PlayerName!);
        robin.Enter();
        UserStateUtil.Data.UniqueFriendsMade.Add(formerName); // As older documents have it.
        me.Follow([id]);
        // The rename must be sent from Kim's game, so that game is entered first. The Until below
        // goes back to Robin's.
        kim.Player.Enter();
        Brastel.Instance!.Get<UserMethods>()!.RequestUpdateUsername("Mika");
        robin.Until("the friend's new name has come", () =>
        {
            // The list is fetched again at each check, because the new name is read from it. The
            // pattern also demands exactly one friend with a name.
            FriendsListController.Instance.RefreshFriendsList();
            return FriendsListController.Instance.FriendList.Friends is [{ Username: { } name }] && name != formerName;
        });

        // The entry under the former name has given way to the id. Had it stayed beside the id,
        // Kim would count as two friends.
        Assert.Equal([$"{id}"], UserStateUtil.Data.UniqueFriendsMade);
    }

    [Fact]
    public void ABadgeFollowsWhoeverLeavesTheResultAtOnce()
    {
        var kim = Duellist.Join(table, "Kim");
        me.Challenge(kim.Id);
        kim.Accept();
        me.PlayRound();
        kim.PlayRound();
        kim.AwaitTurn();
        // Kim gives up when both have played a round, which hands Robin the win that the badge
        // needs.
        kim.GiveUp();
        robin.Until("the win is counted", () => SaveDataManager.Instance.UserVersusInfos.Count == 1, 60);
        // Robin leaves as soon as the win is recorded, without waiting for anything the result
        // screen may still show. The badge must then turn up at Home.
        Find.First<NewOutroScreenMultiplayer>()!.Button_HomeClick();

        robin.Until("the badge comes at home", () => robin.Stage.Scenes.Active == SceneNames.Home && robin.Sees("RivalryBadgePopup") != null);
    }

    [Fact]
    public void DecliningForGoodEndsTheChallengeAndBlocksTheChallenger()
    {
        var kim = Duellist.Join(table, "Kim");
        var kimId = kim.Id;
        // Kim is followed first, so that the block has a friendship to end and the empty list of
        // friends below means something.
        me.Follow(kimId);
        kim.Challenge(me.Id);
        robin.Tap("ChallengeCard/Reject");
        robin.Tap("Block");
        robin.Until("the card is gone", () => robin.Sees("ChallengeCard") == null);
        // The second gives a late popup time to open before the test claims that there is none.
        robin.Wait(1);

        Assert.Equal([kimId], Brastel.Instance!.Get<UserMethods>()!.CorePlayerData.GetBlockedUsers());
        Assert.False(PopupManager.IsPopupOpen);
        robin.Tap("SocialTab");
        robin.Wait(1);
        Assert.Empty(Cards("Friends"));
    }

    [Fact]
    public void WhoIsBlockedIsListedOnceTheServiceIsBack()
    {
        var kim = table.Register("Kim");
        robin.Enter();
        Complaints.Block(kim);
        robin.Wait(0.5f);
        table.StopService();
        // The page must be opened while the game knows it is offline. Opened sooner, it might
        // still try to load in the usual way.
        robin.Until("the game notices", () => !ConnectionManager.HasConnection);
        SlidesScript.getInstance().ShowUnblockPlayers();
        robin.Wait(0.5f);

        table.StartService();
        // Nobody opens the page again after the connection returns: it has to fill itself.
        robin.UntilConnected();
        robin.Until("the list", () => robin.Sees("BlockedPlayer") != null);
    }

    [Fact]
    public void AChallengeInAnotherLanguageAsksFirstAndIsPlayedInThatLanguage()
    {
        Duellist.Join(table, "Kim", Duellist.Prepared with { Language = LocaleUtil.LOCALE.sv }).Challenge(me.Id);
        me.TapCard("ChallengeCard", "Accept");
        robin.Until("the language is named", () => robin.Reads("A match in Swedish"));
        robin.Tap("Confirm");
        me.AwaitTurn();

        Assert.Equal(DictionaryCode.sv, me.Report.DictionaryCode);
    }

    /// <summary>
    /// With more than a day left no time is shown. Hours and minutes are cut, not rounded, so 18.5
    /// hours read "18h" and 40.5 minutes "40m", but 30 seconds read "1m" and not "0m".
    /// </summary>
    [Theory]
    [InlineData(25 * 3600, null)]
    [InlineData(18.5 * 3600, "18h")]
    [InlineData(40.5 * 60, "40m")]
    [InlineData(30, "1m")]
    public void ACardShowsTheTimeOfItsLastDay(double secondsLeft, string? shown)
    {
        var kim = Duellist.Join(table, "Kim");
        me.Challenge(kim.Id);
        kim.Accept();
        me.AwaitTurn();
        // Moves the clock so that exactly secondsLeft remain. With 48 hours to go, for example,
        // the case of 18.5 hours skips 29.5. The halves leave room for the moments that pass
        // before the card is read, which would otherwise tip it to the next lower number.
        table.Skip(me.Rooms.GetAllCurrentRooms().Single().GetTimeoutTime() - Base.Clock.Current.LocalNow - TimeSpan.FromSeconds(secondsLeft));
        me.GoHome();
        me.AwaitCard("RoomMatch", "Your move");

        // Hours and minutes have separate labels. Whichever is in sight is read, and null stands
        // for neither.
        Assert.Equal(shown, (robin.Sees("RoomMatch/HoursLeft") ?? robin.Sees("RoomMatch/MinutesLeft"))?.Find<Text>()!.Content);
    }

    [Fact]
    public void FiveOpponentsAreSuggestedTheNewestFirstAndOneWhoIsAddedMakesRoom()
    {
        var kim = Duellist.Join(table, "Kim");
        var (kimId, kimsName) = (kim.Id, kim.Player.Account.PlayerName);
        long[] others = [.. Enumerable.Range(1, 5).Select(i => table.Register($"Zoe{i}"))];
        robin.Enter();
        // Index supplies the days: id 0 gets 0, Kim gets 1 and the five Zoes get 2 to 6. Id 0 has
        // the newest record of all and must still not be suggested.
        foreach (var (daysAgo, id) in new[] { 0, kimId }.Concat(others).Index())
        {
            var name = id == kimId ? kimsName : $"Z{id}#1";
            SaveDataManager.Instance.UserVersusInfos[id] =
                new() { UserID = id, Username = name, LastPlayedDate = new() { Date = new DateTime(2026, 6, 10).AddDays(-daysAgo) } };
        }

        robin.Tap("SocialTab");
        robin.Wait(1);
        Assert.Equal([kimId, .. others[..4]], Cards("Met"));

        robin.Tap("Met/Chip");
        // Deny turns down what the popup asks, not the friendship: Kim is listed under Friends
        // afterwards, and the fifth Zoe moves up into the free place.
        robin.Tap("Deny");
        robin.Wait(1);
        Assert.Equal(others, Cards("Met"));
        Assert.Equal([kimId], Cards("Friends"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendsCardShowsTheWinsThatTheServiceHasCounted(bool hasWrongRecord)
    {
        var kim = Duellist.Join(table, "Kim");
        if (hasWrongRecord)
        {
            var id = kim.Id;
            robin.Enter();
            // Robin's own record claims 4999 wins for both sides. The card must show the service's
            // 4999 to 4998 all the same.
            SaveDataManager.Instance.UserVersusInfos[id] = new() { UserID = id, YourWins = 4999, TheirWins = 4999 };
        }

        Win(kim, me.Id, 4998);
        Win(me, kim.Id, 4999);
        me.Follow(kim.Id);

        robin.Tap("SocialTab");
        robin.Until("the card knows both", () => robin.Reads("<b>4999</b> : 4998"));

        // Reports wins from the winner's own game, which is why that game is entered first. The
        // wait lets the transaction go out before the next call enters another game.
        static void Win(Duellist winner, long rivalId, int wins)
        {
            winner.Player.Enter();
            StatsManager.Instance.Send<MatchEndRivalStatTransaction>(
                stats => (stats.MigratedStats, stats.Wins) = (StatisticEntry.CreateOne(), StatisticEntry.Create(wins)),
                rivalId);
            winner.Player.Wait(0.5f);
        }
    }

    [Fact]
    public void AFriendWhoComesOnlineMovesNoCardUntilTheListIsOpenedAgain()
    {
        var zoe = Duellist.Join(table, "Zoe");
        var zoesId = zoe.Id;
        var zoesFolder = table.Kill(zoe.Player);
        var annsId = table.Register("Ann");
        // Zoe's game has been ended, and five minutes later she no longer counts as online. Both
        // friends are then offline and Ann comes first.
        table.Skip(TimeSpan.FromMinutes(5));
        me.Follow(annsId, zoesId);
        robin.Tap("SocialTab");
        robin.Wait(2);
        Assert.Equal([annsId, zoesId], Cards("Friends"));

        // The same data folder brings Zoe back with her old account, so zoesId still names her.
        Duellist.Join(table, "Zoe", dataFolder: zoesFolder);
        robin.Enter();
        FriendsListController.Instance.UpdateAllOnlineStatuses(force: true);
        robin.Until("Zoe is online", () => FriendsListController.Instance.GetOnlineStatus(zoesId, requestIfMissing: false));
        // Even a refresh with the new status known must keep the order while the tab is open, so
        // that no card moves under the player's finger. Leaving the tab and returning sorts anew
        // and puts Zoe first.
        FriendsListController.Instance.RefreshFriendsList();
        robin.Wait(1);
        Assert.Equal([annsId, zoesId], Cards("Friends"));

        robin.Tap("areaHomeTab");
        robin.Wait(1);
        robin.Tap("SocialTab");
        robin.Wait(1);
        Assert.Equal([zoesId, annsId], Cards("Friends"));
    }

    [Fact]
    public void NobodyLooksOnlineToWhoHasNoConnection()
    {
        var kim = Duellist.Join(table, "Kim").Id;
        me.Follow(kim);
        robin.Tap("SocialTab");
        robin.Until("Kim is online", SeesKim);

        table.StopService();
        robin.Until("Kim is out of reach", () => !SeesKim(), 60);
        table.StartService();
        robin.Until("Kim is back", SeesKim, 130);

        // Reads just what Robin's game already knows. With requestIfMissing set, the polling
        // itself would ask the service and could hide that the game does not update by itself.
        bool SeesKim() => FriendsListController.Instance.GetOnlineStatus(kim, requestIfMissing: false);
    }

    [Fact]
    public void AListThatIsHiddenWhileItIsDrawnIsDrawnWholeWhenItIsBack()
    {
        var ids = Enumerable.Range(0, 7).Select(number => table.Register($"Friend {number}")).ToArray();
        robin.Tap("SocialTab");
        robin.Wait(1);
        me.Follow(ids);
        var list = Find.First<FriendTileHolder>()!.Object;
        // At least one card but not all seven: this proves that the list is drawn over several
        // steps and that the next line hides it in the middle of that.
        Assert.InRange(Cards("Friends").Count, 1, 6);

        list.Active = false;
        robin.Wait(0.1f);
        list.Active = true;
        robin.Wait(0.5f);
        // Order sorts the shown ids, so the test demands that all are there and not where they
        // stand. It relies on Register handing out rising ids.
        Assert.Equal(ids, Cards("Friends").Order());
    }

    [Fact]
    public void NamesAreShownAsTyped()
    {
        // A name that would turn bold and red if a text took it for markup.
        const string Typed = "<b>Kim</b><color=#FF0000>";
        var user = new DisplayUser { ID = 900, DisplayName = Typed, Username = Typed + "#1", Tag = "1" };
        // The challenge has to be there before the first screen runs, which rewrites its card, and
        // the decline popup needs its room.
        var room = Challenged();
        Action[] screens =
        [
            () => Find.First<ChallengeTileItem>()!.ShowOpponent(user),
            () => PopupManager.Instance!.ShowNewFriendAddedPopup(user),
            () => PopupManager.Instance!.ShowDeclineDecisionPopup(user.Username, user.ID, room, null),
            () => PopupManager.Instance!.ShowRivalryBadgePopup(new RivalryBadgeInfo(), Typed),
            () =>
            {
                PopupManager.Instance!.ShowAddFriendPopup();
                // The entry for a found player is hidden until a search succeeds, so it is looked
                // up among the inactive objects and switched on by hand.
                var found = Find.First<FriendRequestAddItem>(inactive: true)!;
                found.Object.Active = true;
                found.SetupFriendItem(user);
            },
        ];
        foreach (var show in screens)
        {
            show();
            // An open popup is searched, otherwise the challenge card. "Kim" and "FF0000" are
            // looked for separately because the escaped form of the name need not contain the
            // typed one as a whole.
            var names = ((SceneComponent?)Find.First<PopUp>() ?? Find.First<ChallengeTileItem>()!).Object
                .FindAll<Text>().Where(text => text.Content.Contains("Kim")).Where(text => text.Content.Contains("FF0000")).ToList();
            Assert.NotEmpty(names);
            // A text that reads markup must hold the escaped name. One that does not must hold it
            // raw, or the player would see the escapes.
            Assert.All(names, text => Assert.Contains(text.Marks ? Text.AsTyped(Typed) : Typed, text.Content, StringComparison.Ordinal));
            // A popup left open would be found again in place of the next one. The card opens
            // none, hence the null check.
            Find.First<PopUp>()?.DismissPopup();
            robin.Wait(0.5f);
        }

        Backend.QvRoom Challenged()
        {
            Duellist.Join(table, "Kim").Challenge(me.Id);
            me.AwaitCard("ChallengeCard", "Accept");
            return me.AwaitInvite();
        }
    }

    /// <summary>
    /// Gives the user ids of a section in the order of the scene tree, which the tests take as the
    /// order on screen. The section must be in sight, or this throws.
    /// </summary>
    private List<long> Cards(string section) => [.. robin.Sees(section)!.FindAll<DynamicItem>().Select(card => card.UserId)];
}
