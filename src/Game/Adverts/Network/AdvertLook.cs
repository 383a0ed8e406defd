/*
 * Builds the scene of an advert for one of the made-up games: a tree of pictures, panels and
 * buttons with an Advert component among them. Make first creates the parts that the component
 * needs, places them in the tree and then hands the same instances to Advert, so that a change
 * made through the component shows on the screen. The private helpers each return one branch and
 * keep no state. A rewarded advert differs in its waiting sign and in having a second sign for the
 * earned reward.
 */
namespace Game.Adverts;

internal static class AdvertLook
{
    private const float FigureTop = 320;
    private const float FigureSize = 750;

    public static SceneObject Make(HouseGame game, bool isRewarded, float seconds, bool isMuted)
    {
        // Turns the pivot on the canvas into fractions of the figure's square, with the height
        // counted up from its lower edge at 320 + 750 = 1070. A pivot of (372, 930) gives 372 /
        // 750 = 0.496 and (1070 - 930) / 750, about 0.187. X needs no offset because the square
        // starts at 0.
        var pivot = new Vector2(game.Pivot.X, FigureTop + FigureSize - game.Pivot.Y) / FigureSize;
        var figure = House.Picture(game.Picture("figure"), Box.At(0, FigureTop, FigureSize, FigureSize).HeldAt(pivot.X, pivot.Y));
        var name = House.Picture(game.Picture("name"), Box.At(0, 0, 750, 400));
        var card = new Button { Kind = ButtonKind.Secondary, Radius = Radii.Sheet, Side = 8 };
        var close = CloseButton();
        var ring = new Ring { Thickness = 6, Fill = Colours.Claimable };
        var left = new Text { Font = Fonts.Subheading, Colour = SKColors.White };
        var dial = Dial(ring, left);
        var closer = new SceneObject("Close", Box.At(654, 18, 72, 78)) { close };
        // Without a reward the dial sits alone on a round panel, in the corner that the close
        // button also uses; with one it gets a pill at the left, with words beside it.
        var waiting = isRewarded
            ? Pill("Waiting", Colours.DarkBlue, dial, new Text { Key = "ad_watch_on", Colour = SKColors.White })
            : new SceneObject("Waiting", Box.At(656, 22, 68, 68)) { new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill }, dial };
        // Null without a reward: the tree then takes an empty list in its place, and Advert.Done
        // falls back to the closer.
        var earned = isRewarded ? Pill("Earned", Colours.Gold, Tick(), new Text { Key = "ad_watched" }) : null;
        return new SceneObject("Advert")
        {
            new Layer { Level = Levels.Advert },
            new Mask(),
            new Picture { Name = game.Picture("ground"), Fit = PictureFit.Cover },
            figure,
            name,
            Card(card, game),
            waiting,
            closer,
            earned == null ? [] : new[] { earned },
            new Advert
            {
                Subject = game,
                IsRewarded = isRewarded,
                Seconds = seconds,
                IsMuted = isMuted,
                Figure = figure,
                Name = name,
                Card = card,
                Close = close,
                Waiting = waiting,
                Ring = ring,
                Left = left,
                Done = earned ?? closer,
            },
        };
    }

    public static Button CloseButton() =>
        new() { Icon = "signs/x-bold", IconSize = 36, Side = 6, Shadow = Shadows.Toast, Sound = "UIClickBackward" };

    /// <summary>
    /// The quiet ring is the track behind the coloured one. Ring and text come from Make because
    /// Advert holds them too.
    /// </summary>
    private static SceneObject Dial(Ring ring, Text left) => new("Dial", Box.Sized(56, 56))
    {
        new Ring { Thickness = 6, Fill = Colours.TextSoft },
        new SceneObject("Ring") { ring },
        new SceneObject("Left") { left },
    };

    private static SceneObject Tick() => new("Tick", Box.Sized(56, 56))
    {
        new Panel { Radius = Radii.Pill },
        House.Picture("signs/check-bold", Box.Sized(32, 32)),
    };

    private static SceneObject Pill(string name, Fill fill, SceneObject sign, Text words)
    {
        // Set on the caller's own Text, so that callers choose only its key and colour.
        words.Font = Fonts.Subheading;
        return new SceneObject(name, Box.At(24, 22, 300, 68).HeldAt(0, 0.5f))
        {
            new Panel { Fill = fill, Radius = Radii.Pill, Shadow = Shadows.Pill },
            new Row { FitsWidth = true, Beside = Place.Middle, Spacing = 12, Padding = new Edges(6, 0, 26, 0) },
            sign,
            new SceneObject("Words") { words },
        };
    }

    /// <summary>
    /// The pictures and panels laid over the button take no hits, which leaves the presses on them
    /// to the button.
    /// </summary>
    private static SceneObject Card(Button card, HouseGame game) => new("Card", Box.At(24, 1142, 702, 168))
    {
        card,
        new SceneObject("Banner", Box.At(20, 20, 120, 120))
        {
            new Picture { Name = game.Picture("banner"), Radius = Radii.MatchCard, TakesHits = false },
        },
        new SceneObject("Mark", Box.At(160, 20, 90, 36).HeldAt(0, 0.5f))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Pill, TakesHits = false },
            new Row { FitsWidth = true, Beside = Place.Middle, Padding = new Edges(14, 0, 14, 0) },
            House.Label("ad_mark", Box.Fill, Fonts.Small),
        },
        new SceneObject("Title", Box.At(160, 58, 522, 42))
        {
            new Text { Key = game.TitleTerm, Font = Fonts.Heading, Align = Align.Left, ShrinkTo = 0.7f },
        },
        new SceneObject("Note", Box.At(160, 98, 522, 32))
        {
            new Text { Key = "ad_made_up", Font = Fonts.Note, Colour = Colours.TextSoft, Align = Align.Left },
        },
    };
}
