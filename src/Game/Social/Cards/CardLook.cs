/*
 * Builds the cards for friends, challenges, running matches and suggestions, and the one for a
 * random opponent. Each maker creates the parts its item needs and hands the same objects both to
 * the item, which later fills and toggles them, and to Place, which puts them on the card. Place
 * gives every card the same size and structure: the item sits on the outer object, the visible
 * parts in its Face child. Four makers carry template names; the random opponent's card has none
 * and is made by a direct call.
 */
namespace Game.Social;

/// <summary>The cards about people. Each is a place in a list, whose only child is what is seen and pressed.</summary>
public static class CardLook
{
    public const string Friend = "Cards/Friend";
    public const string Challenge = "Cards/Challenge";
    public const string ActiveGame = "Cards/ActiveGame";
    public const string JustForYou = "Cards/JustForYou";

    /// <summary>
    /// Swells to 1.12 at half time and ends at the scale it began with, so that the loop doesn't
    /// jump.
    /// </summary>
    private static readonly Clip Flash =
        new("Flash", 1, loops: true) { ClipTrack.Scale("", (0, 1), (0.5f, 1.12f, Ease.InOutSine), (1, 1, Ease.InOutSine)) };

    public static Box Size => Box.Sized(182, 190);

    /// <summary>
    /// The things follow the card inside Face in the order given, so whatever must lie on top has
    /// to be passed last.
    /// </summary>
    public static SceneObject Place(string name, MatchCard card, SceneComponent item, params IEnumerable<SceneObject> things) =>
        new(name, Size) { new SceneObject("Face") { card, things }, item };

    internal static SceneObject RandomOpponent()
    {
        var card = new MatchCard();
        return Place("RandomOpponent", card, new RandomOpponentItem { Card = card }, RandomMatchmakerHandler.Over(Box.Fill));
    }

    [Template(Friend)]
    internal static SceneObject MakeFriend()
    {
        var (card, profile, cross) = (new MatchCard { Mood = MatchMood.Suggestion }, Profile(), Cross(ButtonKind.Quiet));
        return Place(
            "FriendCard",
            card,
            new FriendTileItem { Card = card, ViewProfileButton = profile, RejectButton = cross },
            profile.Object,
            cross.Object);
    }

    [Template(Challenge)]
    internal static SceneObject MakeChallenge()
    {
        var card = new MatchCard { Mood = MatchMood.Challenge, Action = { Text = { Key = "match_card_accept" } } };
        // The with expression copies the kind, so the pink side stays with this card and the
        // Secondary of other buttons is untouched.
        var (profile, cross) = (Profile(), Cross(ButtonKind.Secondary with { Side = Colours.Pink }));
        return Place(
            "ChallengeCard",
            card,
            new ChallengeTileItem { Card = card, ViewProfileButton = profile, RejectButton = cross },
            profile.Object,
            cross.Object);
    }

    [Template(ActiveGame)]
    internal static SceneObject MakeActiveGame()
    {
        var (card, profile, petals, round) = (new MatchCard(), Profile(), new BlossomMeter(), new Text { Font = Fonts.Small });
        var hours = new Chip
        {
            Kind = new(SKColors.Transparent, Colours.Text),
            Font = Fonts.Small,
            Icon = "signs/clock-bold",
            IconSize = 17,
        };
        // Overlaps the hours chip in the same corner. That works because ActiveGameTileItem shows
        // one for hours above 0 and the other for the rest, and so never both.
        var minutes = new Chip { Kind = ChipKind.Alert, Font = Fonts.Small, Border = 3 };
        // Lies where the profile button does, 45 off the middle, and is shown while a match
        // between players has no known opponent.
        var nobody = new SceneObject("Nobody", Box.Sized(81, 81, 0, 45))
        {
            new Ellipse { Fill = SKColor.Parse("#8FC1EA") },
            new Text { Content = "?", Font = Fonts.Title, Colour = SKColors.White },
        };
        // A disc of 24 in the middle of the meter's 42 leaves (42 - 24) / 2 = 9 on each side for
        // the petals.
        var number = new SceneObject("Number", Box.Sized(24, 24)) { new Ellipse { Fill = SKColors.White }, round };
        var item = new ActiveGameTileItem
        {
            Card = card,
            ViewProfileButton = profile,
            Petals = petals,
            RoundText = round,
            HoursLeft = hours,
            MinutesLeft = minutes,
            NoOpponentYet = nobody,
        };
        return Place(
            "RoomMatch",
            card,
            item,
            nobody,
            new SceneObject("Round", Box.At(7, 7, 42, 42)) { petals, number },
            new SceneObject("HoursLeft", TopRight(-32, -20, 80, 28)) { hours },
            new SceneObject("MinutesLeft", TopRight(-28, -10, 68, 32)) { minutes }.Playing(Flash),
            profile.Object);
    }

    [Template(JustForYou)]
    internal static SceneObject MakeJustForYou()
    {
        var (card, profile) = (new MatchCard { Action = { Text = { Key = "match_card_challenge" } } }, Profile());
        var suspension = RandomMatchmakerHandler.Over(Box.Fill);
        // The disc has the size and place of the profile button, so the spinner turns where the
        // picture will appear.
        var loading = new SceneObject("Loading")
        {
            new SceneObject("Disc", Box.Sized(80, 80, 0, 45)) { new Ellipse { Fill = SKColors.White }, Spinner.Make(Box.Sized(48, 48)) },
            new SceneObject("Name", Box.Sized(110, 16, 0, -22)) { new Panel { Fill = ButtonKind.Disabled.Face, Radius = Radii.Pill } },
        };
        var item = new JustForYouTileItem { Card = card, ViewProfileButton = profile, Loading = loading, Suspension = suspension };
        // The suspension fills the whole face and is passed last, so that it lies over the loading
        // mark and the profile button too.
        return Place("SuggestionCard", card, item, loading, profile.Object, suspension);
    }

    /// <summary>
    /// Returns the component and not its object, as the items need the button itself; the makers
    /// reach the object through it when they place it. Get can't come back empty, since the button
    /// was added just before.
    /// </summary>
    private static ProfileButton Profile() =>
        new SceneObject("Profile", Box.Sized(80, 80, 0, 45)) { new ProfileButton() }.Get<ProfileButton>()!;

    private static Button Cross(ButtonKind kind)
    {
        var cross = new Button { Kind = kind, Side = 3, Sound = "UIClickBackward" };
        // The new object isn't kept here, but stays reachable as the button's Object. It begins
        // hidden, and the item that gets it as its RejectButton has to show it.
        new SceneObject("Reject", TopRight(-26, -26, 38, 38)) { cross, House.Picture("signs/x-bold", Box.Sized(20, 20)) }.Hidden();
        return cross;
    }

    /// <summary>
    /// Both anchors sit on the upper right corner, so nothing stretches with the card and the extra
    /// size is the whole size. Negative offsets lead inward.
    /// </summary>
    private static Box TopRight(float x, float y, float width, float height) =>
        new() { AnchorMin = Vector2.One, AnchorMax = Vector2.One, ExtraSize = new(width, height), Offset = new(x, y) };
}
