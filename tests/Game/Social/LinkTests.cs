/*
 * Follows links into the game from their arrival to what they open, and checks the links the game
 * makes itself. Most tests hand a link to IncomingLinks.Receive, let some time pass and look at
 * the open slide, the friends or AppLinks, where links wait that cannot be followed yet. Some end
 * a game and join again from its data folder to show that a waiting link survives. The last two go
 * the other way, through DynamicLinkCreator and the service's LinkMethods.
 */
using Base;
using BrastelApi;
using Game.Social;
using Global;
using Journeys;
using MorlenConnector;

namespace Game.Tests.Social;

public sealed class LinkTests : IDisposable
{
    private readonly QuickTable table = new();

    public void Dispose() => table.Dispose();

    /// <summary>
    /// A link without "?" or of an unknown form is dropped. One of a known form whose target is
    /// missing waits in AppLinks with its first letter raised, as "Slide/999". Upper and lower case
    /// in the target make no difference.
    /// </summary>
    [Theory]
    [InlineData("quintle://slide/SETTINGS?from=mail", SlideType.Settings, null)]
    [InlineData("quintle://slide/settings", SlideType.None, null)]
    [InlineData("quintle://3/settings?", SlideType.None, null)]
    [InlineData("quintle://slide?", SlideType.None, null)]
    [InlineData("quintle://slide/999?", SlideType.None, "Slide/999")]
    [InlineData("quintle://tile/nothing?", SlideType.None, "Tile/nothing")]
    [InlineData("quintle://event/journey?", SlideType.None, "Event/journey")]
    [InlineData("quintle://event/journey/easter?", SlideType.Journeys, null)]
    public void A_link_opens_its_place_or_waits_or_is_dropped(string link, SlideType opened, string? kept)
    {
        var robin = Duellist.Join(table, "Robin", new Prepared { Level = 7 }).Player;

        IncomingLinks.Receive(link);
        robin.Wait(1);

        // SingleOrDefault gives null when nothing waits and throws when more than one link does,
        // so a link stored twice fails too.
        Assert.Equal((opened, kept), (SlidesScript.getInstance().CurrentSlideType, SaveDataManager.Instance.AppLinks.SingleOrDefault()));
    }

    /// <summary>
    /// Both conditions must hold: level 9 without a game played is refused, and so are nine games
    /// at level 1.
    /// </summary>
    [Theory]
    [InlineData(1, 9, SlideType.None)]
    [InlineData(9, 0, SlideType.None)]
    [InlineData(9, 9, SlideType.CreateGame)]
    public void A_link_to_the_choice_of_matches_is_for_who_has_it(int level, int played, SlideType opened)
    {
        table.OpenMatchesAtLevel2();
        var prepared = new Prepared { Level = level, Document = data => data.TotalInstantGamesPlayed = played };
        var robin = Duellist.Join(table, "Robin", prepared).Player;

        IncomingLinks.Receive("quintle://slide/creategame?");
        robin.Wait(1);

        Assert.Equal(opened, SlidesScript.getInstance().CurrentSlideType);
    }

    [Fact]
    public void A_link_opens_its_page_each_time_it_is_followed()
    {
        var robin = Duellist.Join(table, "Robin").Player;
        // The second round would fail if a link once followed were remembered and ignored. The
        // slides are closed in between, or the first page would pass for the second.
        for (var time = 0; time < 2; time++)
        {
            IncomingLinks.Receive("quintle://slide/settings?");
            robin.Until($"the page is open, time {time + 1}", () => SlidesScript.IsSlideOpen, 3);
            SlidesScript.getInstance().CloseAllSlides();
            robin.Wait(1);
        }
    }

    /// <summary>
    /// A link names a family by its key, "Ocean", while the popup shows the name meant for players,
    /// "Deep Blue".
    /// </summary>
    [Theory]
    [InlineData("quintle://tile/Mint?", "Mint")]
    [InlineData("quintle://tilefamily/Ocean?", "Deep Blue")]
    public void A_link_shows_tiles(string link, string words)
    {
        var robin = Duellist.Join(table, "Robin").Player;

        IncomingLinks.Receive(link);

        robin.Until("their popup is open", () => PopupManager.IsPopupOpen && robin.Reads(words));
    }

    [Fact]
    public void A_link_that_comes_elsewhere_waits_for_home_over_a_restart_and_behind_one_that_is_never_valid()
    {
        // Starts in a scene other than Home, where a link has to wait.
        var robin = table.Join(prepared: new Prepared { Scene = Table.EmptyScene });
        // This one can never be followed and stands first in the queue. It must stay there without
        // holding up the link to the settings behind it.
        IncomingLinks.Receive("quintle://promo/x?");
        IncomingLinks.Receive("quintle://slide/settings?");
        Assert.False(SlidesScript.IsSlideOpen);

        // Kill hands back the data folder, and the new game has nothing but that folder to know
        // the links from.
        table.Join(dataFolder: table.Kill(robin)).Until("the page is open", () => SlidesScript.IsSlideOpen, 60);

        Assert.Equal(["Promo/x"], SaveDataManager.Instance.AppLinks);
    }

    /// <summary>
    /// Beside the first case each row spoils one thing: the level is too low, the link is of
    /// another kind, or it leads to another host. The last also has to tell the player which game
    /// it belongs to.
    /// </summary>
    [Theory]
    [InlineData("https://quintle.example/Invite={0}", 3, true)]
    [InlineData("https://quintle.example/Invite={0}", 1, false)]
    [InlineData("https://quintle.example/0={0}", 3, false)]
    [InlineData("https://quintle.example/Challenge={0}", 3, false)]
    [InlineData("https://elsewhere.example/api/l/{0}", 3, false)]
    public void Only_an_invitation_makes_a_friend_and_only_of_who_may_play_people(string link, int level, bool follows)
    {
        table.OpenMatchesAtLevel2();
        var sender = Duellist.Join(table, "Kim").Id;
        var robin = Duellist.Join(table, "Robin", new Prepared { Level = level }).Player;

        IncomingLinks.Receive(string.Format(link, sender));
        robin.Wait(0.5f);

        Assert.Equal(follows, FriendsListController.Instance.FriendUserIds.Contains(sender));
        Assert.Equal(link.Contains("elsewhere"), robin.Reads("belongs to the game at elsewhere.example"));
    }

    /// <summary>Links name the sender's id; those of older games had the name.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_old_invitation_brings_nobody_back_who_was_blocked_on_another_machine(bool hasId)
    {
        var kim = Duellist.Join(table, "Kim");
        // Links write the "#" before the tag as "-".
        var (id, name) = (kim.Id, kim.Player.Account.PlayerName!.Replace('#', '-'));
        var robin = Duellist.Join(table, "Robin").Player;
        // The copy is a second machine with Robin's account. It is made before the block, so the
        // first machine's data know nothing of it.
        var other = table.Join(dataFolder: table.CopyData(robin)).AtHome();
        // The game that joined last is the current one, so this request comes from the second
        // machine.
        var block = Brastel.Instance!.Get<UserMethods>()!.BlockUserRequest(id);
        other.Until("Kim is blocked", () => block.IsResolved);

        robin.Enter();
        IncomingLinks.Receive($"https://quintle.example/Invite={(hasId ? id : name)}");
        robin.ComeBack();
        robin.Wait(1);

        Assert.Empty(FriendsListController.Instance.FriendUserIds);
        // The invitation must be given up, not just put off, or it could make Kim a friend later.
        Assert.Empty(SaveDataManager.Instance.OpenInvites);
    }

    [Fact]
    public void An_invitation_waits_for_whoever_closes_the_game_before_the_end_of_the_lesson()
    {
        var sender = Duellist.Join(table, "Kim").Id;
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage();
        IncomingLinks.Receive($"https://quintle.example/Invite={sender}");
        // The game is ended only when the lesson is under way, so that the invitation has to
        // outlast both the lesson and the restart.
        robin.Until("the lesson has begun", () => robin.Sees("SkipTutorial") != null, 60);
        robin.Wait(1);

        robin = table.Join(dataFolder: table.Kill(robin));
        robin.SkipFirstMatch();

        robin.Until("the sender is a friend", () => FriendsListController.Instance.FriendUserIds.Contains(sender));
    }

    [Fact]
    public void Without_a_way_for_others_there_is_no_link_but_what_to_do()
    {
        var robin = Duellist.Join(table, "Robin").Player;
        // The refusal is what this test is after, so its message is expected here.
        robin.Tolerate(ShortLinks.NotShared);

        DynamicLinkCreator.Instance.CreateFriendLink("SocialTab");

        robin.Until("it is told", () => robin.Reads("Others can’t reach this game yet"));
    }

    [Fact]
    public void The_service_shortens_a_link_once_and_none_that_leads_out_of_the_game()
    {
        // Without this the service makes no short links, as the test above shows.
        table.IsShared = true;
        var robin = Duellist.Join(table, "Robin").Player;
        var links = Brastel.Instance!.Get<LinkMethods>()!;
        var invite = DynamicLinkCreator.DeepLink(DynamicLinkTypes.Invite, "Anna Berg#4321");
        robin.Tolerate("Only links into the game");

        // The same link twice must give one short address. The third host merely begins like the
        // game's own, so comparing beginnings would let it pass.
        Promise<Uri>[] made = [links.Shorten(invite), links.Shorten(invite), links.Shorten(new Uri("https://quintle.example.evil/"))];
        robin.Wait(0.1f);

        // The space becomes "_" and the "#" becomes "-", so the name needs no escapes in the
        // address.
        Assert.EndsWith("/Invite=Anna_Berg-4321", invite.AbsoluteUri);
        Assert.Equal((made[0].Value, false), (made[1].Value, made[2].IsResolved));
    }
}
