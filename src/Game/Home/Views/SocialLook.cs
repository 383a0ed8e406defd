/*
 * Builds the social tab with all its states at once: locked, waiting for the list, with friends
 * and without. SocialView receives the parts and switches them on and off, while the tile holders
 * get the containers for friends, people met and rematches. Nothing is rebuilt when the state
 * changes, so a new part must also be given to SocialView if it is to come and go.
 */
using Default;
using Game.Social;

namespace Game.Home;

internal static class SocialLook
{
    private const StartLocation Here = StartLocation.SocialScreen;

    [Template("Views/Social")]
    public static SceneObject Make()
    {
        // Two buttons, because both heads exist at the same time and each needs its own.
        // SocialView gives them the same click through FindButtons.
        var (find, findFirst) = (Buttons.Primary(), Buttons.Primary());
        var head = SocialHeadLook.WithFriends(find);
        var noFriends = SocialHeadLook.WithoutFriends(findFirst);
        var locked = SocialHeadLook.Locked();
        var pill = new Chip { Kind = ChipKind.White };
        pill.Text.Key = "friends_loading";
        var (loading, reason) = (new SceneObject("Loading", Box.Sized(440, 56)) { pill }, ConnectionLook.Rows());
        var waiting = new SceneObject("Waiting", Box.Sized(640, 0))
        {
            new Column { FitsHeight = true, Padding = new Edges(0, 24, 0, 0) },
            loading,
            reason,
            new AwaitedFriends { Loading = loading, Reason = reason },
        };
        // Three cells of 226, two gaps of 12 and the paddings of 24 fill the width of 750 exactly.
        // The height starts at 0 and follows the cards.
        var grid = new SceneObject("Cards", Box.Sized(750, 0))
        {
            new Grid { Cell = new(226, 190), Spacing = 12, RowSpacing = 16, Padding = new Edges(24, 4, 24, 10), FitsHeight = true },
            new CardFlow(),
            InviteCard(),
        };
        var (metRow, againRow) = (Sideways(), Sideways());
        var friends = Section("Friends", "friends_section", grid);
        var met = Section("Met", "friends_section_met", metRow.Object);
        var again = Section("Again", "friends_section_again", againRow.Object);
        var gap = new SceneObject("Gap", Box.Sized(0, 140));
        var list = new ScrollList(new Column { Padding = new Edges(0, 12, 0, 24) });
        // The order here is the order on the screen. The gap comes first because it pushes down
        // the panel for having no friends when that is all there is.
        list.Content.Add([gap, head, noFriends, waiting, friends, met, again]);
        // The holders live inside the content and so go inactive with it while the tab is locked.
        var content = new SceneObject("Content", ViewLook.Room)
        {
            list,
            new FriendTileHolder { Container = grid, StartLocation = Here, ScrollView = list.View, ShowFriendIfInMatchWithThem = true },
            new FriendsSuggestionTileHolder { Container = metRow.Content, StartLocation = Here, ScrollView = metRow.View, Section = met },
            new RematchSuggestionTileHolder
            {
                Container = againRow.Content,
                StartLocation = Here,
                ScrollView = againRow.View,
                Section = again,
            },
        };
        // SocialView stands beside the content and the lock, not within either, since it
        // deactivates one of the two and has to stay active itself.
        return new SceneObject("SocialView")
        {
            content,
            locked,
            new SocialView
            {
                ViewType = HomeTab.friends,
                LockedOverlay = locked.Get<LockedTabOverlay>()!,
                Content = content,
                AvailabilityBanner = waiting,
                FriendsRoot = friends,
                TopButtons = head,
                NoFriends = noFriends,
                FindButtons = [find, findFirst],
                Suggestions = [met, again],
                GapAbove = gap,
            },
        };
    }

    private static SceneObject Section(string name, string term, SceneObject cards) => new(name, Box.Sized(750, 0))
    {
        new Column { FitsHeight = true, Padding = new Edges(0, 4, 0, 0) },
        House.Label(term, Box.Sized(686, 46), Fonts.Heading, Align.Left),
        cards,
    };

    /// <summary>
    /// Returns the list instead of the object around it, because callers need its Content and View
    /// for a holder as well as its Object for the section. The height of 210 leaves 190 between the
    /// paddings of 4 and 16, as high as a cell of the friends' grid.
    /// </summary>
    private static ScrollList Sideways()
    {
        var row = new ScrollList(new Row { Spacing = 12, Padding = new Edges(24, 4, 24, 16) });
        row.Content.Add(new CardFlow());
        return new SceneObject("Cards", Box.Sized(750, 210)) { row }.Get<ScrollList>()!;
    }

    /// <summary>
    /// An invitation in the shape of a match card, standing among the friends. The card itself is
    /// the button that the link item listens to. The nested braces set values on parts the card
    /// already has; they don't create new ones.
    /// </summary>
    private static SceneObject InviteCard()
    {
        var card = new MatchCard
        {
            Mood = MatchMood.Suggestion,
            Portrait = { Name = "love-letter" },
            Name = { Key = "friends_invite_card" },
            Note = { Key = "friends_invite_card_desc" },
            Action = { Text = { Key = "friends_invite" } },
        };
        return CardLook.Place("InviteCard", card, new ExternalLinkItem { Button = card });
    }
}
