/*
 * Builds the templates that EventsView turns into event cards: the journey, a running card for
 * each ranking kind, and a finished one. Each builder fills an event card component with its
 * texts, and a running one with timer and marks, then hands it to Frame with the art. Frame adds
 * the outer button, the masked art, the marks and the component itself. The helpers for marks and
 * round icons also serve the carousel's cards in EventBannersLook. Positions within the art count
 * from its own corner, 8 in from the card's edge.
 */
using Game.Home;

namespace Game.Maps;

/// <summary>The wide cards of the events tab.</summary>
internal static class EventCardLook
{
    public const string Folder = "Events/Cards/";

    /// <summary>From one card to the next; a card's box holds it, so that what follows a title lies close.</summary>
    private const float Gap = 22;

    /// <summary>
    /// The keys must match the names that EventsView.AddCards puts together from folder and type; a
    /// change on one side alone leaves the tab asking for a template that isn't there.
    /// </summary>
    [TemplateFamily]
    public static Dictionary<string, Func<SceneObject>> Rankings() =>
        EventKinds.Rankings.ToDictionary<RankingKind, string, Func<SceneObject>>(kind => $"{Folder}{kind.Type}", kind => () => Ranking(kind));

    /// <summary>
    /// The suffix is the one that AddCards appends for completed events.
    /// </summary>
    [TemplateFamily]
    public static Dictionary<string, Func<SceneObject>> FinishedRankings() =>
        EventKinds.Rankings.ToDictionary<RankingKind, string, Func<SceneObject>>(kind => $"{Folder}{kind.Type}Finished", kind => () => Finished(kind));

    [Template(Folder + "Journey")]
    public static SceneObject Journey()
    {
        var card = new JourneysEventCard
        {
            Title = Title(42),
            Timer = Time(74),
            NewBanner = NewMark(),
            EndingSoonBanner = EndingSoonMark(),
            Art = ThemedArt.Make(scenery =>
                [scenery.Sky(14), .. scenery.Clouds(686, 240, 0.55f), scenery.Emblem(122, 128, 0.64f), scenery.Flyer(636, 48, 54)]),
            RoundIcon = new Picture { TakesHits = false },
            Rounds = new Bar { Shadow = null, Text = { Font = Fonts.Subheading } },
            StandsOnSky = true,
        };
        // Frame registers this button with the card and Play places it, so both calls need the
        // same instance.
        var play = BannerLook.Play();
        return Frame(card, 250, play,
        [
            card.Art.Object,
            new("Title", Box.At(246, 12, 356, 60)) { card.Title },
            card.Timer.Object,
            RoundDisc(card.RoundIcon, Box.At(244, 152, 56, 56)),
            new("Rounds", Box.At(310, 158, 254, 44)) { card.Rounds },
            Play(play, 136),
        ]);
    }

    public static SceneObject NewMark() => Mark("event_card_new");

    public static SceneObject EndingSoonMark() => Mark("event_card_ending_soon");

    /// <summary>The kind of the round that is on.</summary>
    public static SceneObject RoundDisc(Picture icon, Box box) => new("RoundKind", box)
    {
        new Ellipse { Fill = SKColors.White, TakesHits = false },
        new SceneObject("Icon", new Box { AnchorMin = new(0.14f), AnchorMax = new(0.86f) }) { icon },
    };

    private static SceneObject Ranking(RankingKind kind)
    {
        var card = new EventCard { Title = Title(38), Timer = Time(62), NewBanner = NewMark(), EndingSoonBanner = EndingSoonMark() };
        var play = BannerLook.Play();
        return Frame(card, 150, play,
        [
            House.Picture("own/card-" + kind.Art, Box.Fill),
            House.Picture(kind.Emblem, Box.Around(new(128, 76), 104)),
            new("Title", Box.At(246, 6, 336, 54)) { card.Title },
            card.Timer.Object,
            Play(play, 24),
        ]);
    }

    private static SceneObject Finished(RankingKind kind)
    {
        var card = new EventCard { Title = Title(34) };
        var chip = new Chip { Kind = ChipKind.White, Icon = "signs/flag-checkered-fill", Text = { Key = "event_card_finished" } };
        return Frame(card, 104, null,
        [
            new("Ground") { new Panel { Fill = kind.Sky } },
            new("Pale") { new Panel { Fill = SKColors.White.WithAlpha(140) } },
            new("Rays", Box.Around(new(70, 50), 240))
            {
                new Rays { Fill = Fill.Round((0, SKColors.White.WithAlpha(160)), (1, SKColors.White.WithAlpha(0))) },
            },
            House.Picture(kind.Emblem, Box.Around(new(70, 46), 72)),
            new("Title", Box.At(140, 18, 300, 52)) { card.Title },
            chip.Fitted("Finished", Box.At(470, 22, 156, 44).HeldAt(1, 0.5f)),
            House.Picture("signs/caret-right-bold", Box.Around(new(652, 44), 28)),
        ]);
    }

    /// <summary>
    /// The height is that of the visible card, without the gap. For 250 the object is 702 by 272,
    /// the inner Card gets 250 of it, and the art, inset by 8 on each side, is 686 by 234.
    /// </summary>
    private static SceneObject Frame(EventCard card, float height, Button? play, SceneObject[] art)
    {
        var whole = new Button { Radius = Radii.EventCard, Side = 6, Shadow = Shadows.Card };
        // A finished card has no play button, so the whole card is its only one.
        card.Buttons = play == null ? [whole] : [whole, play];
        return new SceneObject(card.GetType().Name, Box.Sized(702, height + Gap))
        {
            new SceneObject("Card", Box.Inset(0, 0, 0, Gap))
            {
                // The marks are added outside the masked art, since their box begins at -6, -10
                // and would be cut off there. OfType drops the nulls of a finished card.
                whole,
                new SceneObject("Art", Box.Inset(8, 8, 8, 8)) { new Mask { Radius = Radii.ActionButton }, art },
                new[] { card.NewBanner, card.EndingSoonBanner }.OfType<SceneObject>(),
            },
            card,
        };
    }

    private static Text Title(float size) => new() { Font = Fonts.Points with { Size = size }, Align = Align.Left, ShrinkTo = 0.7f };

    private static EventTimer Time(float y) => EventTimer.Make(Box.At(244, y, 200, 44).HeldAt(0, 0.5f), "event_ends_in");

    private static SceneObject Play(Button play, float y)
    {
        play.IconSize = 34;
        return new SceneObject("Open", Box.At(590, y, 76, 76)) { play };
    }

    /// <summary>
    /// Both marks take the same box, so at most one may be shown at a time. They start hidden, and
    /// EventCard.ShowMarks turns on the one that applies.
    /// </summary>
    private static SceneObject Mark(string term) => new Chip { Kind = ChipKind.Alert, Border = 3, Text = { Key = term } }
        .Fitted(term, Box.At(-6, -10, 78, 40).HeldAt(0, 0.5f)).Hidden();
}
