/*
 * Builds the carousel's event cards, one template for the journey and one for each ranking kind.
 * Each builder makes a BannerLook, puts its title and timer into an event card component, and
 * passes both to Build with the pictures. Time and Build must be given the same look, because the
 * timer writes into look.Note, and Build then places that note and hangs the countdown, the timer
 * and the clock on it.
 */
using Game.Home;

namespace Game.Maps;

/// <summary>The cards of events as the carousel holds them.</summary>
internal static class EventBannersLook
{
    [TemplateFamily]
    public static Dictionary<string, Func<SceneObject>> Rankings() =>
        EventKinds.Rankings.ToDictionary<RankingKind, string, Func<SceneObject>>(kind => $"{BannerLook.Folder}{kind.Type}", kind => () => Ranking(kind));

    [Template(BannerLook.Folder + "Journey")]
    public static SceneObject Journey()
    {
        var look = new BannerLook("", null, BannerLook.Play());
        var card = new JourneysEventCard
        {
            Title = look.Title,
            Timer = Time(look),
            NewBanner = EventCardLook.NewMark(),
            EndingSoonBanner = EventCardLook.EndingSoonMark(),
            Art = ThemedArt.Make(scenery => [scenery.Sky(8), scenery.Emblem(132, 92, 0.5f)]),
            RoundIcon = new Picture { TakesHits = false },
            Rounds = new Bar { Shadow = null },
        };
        return Build(
            look,
            card,
            card.Art.Object,
            EventCardLook.RoundDisc(card.RoundIcon, Box.At(8, 134, 40, 40)),
            new("Rounds", Box.At(54, 138, 202, 32)) { card.Rounds });
    }

    private static SceneObject Ranking(RankingKind kind)
    {
        var look = new BannerLook("own/banner-" + kind.Art, null, BannerLook.Play());
        var card = new EventCard
        {
            Title = look.Title,
            Timer = Time(look),
            NewBanner = EventCardLook.NewMark(),
            EndingSoonBanner = EventCardLook.EndingSoonMark(),
        };
        return Build(look, card, House.Picture(kind.Emblem, Box.Around(new(132, 94), 120)));
    }

    private static EventTimer Time(BannerLook look) => new() { Countdown = new(TimeBy.Server) { Text = look.Note, Term = "time_left" } };

    private static SceneObject Build(BannerLook look, EventCard card, params IEnumerable<SceneObject> things)
    {
        var banner = look.Build(card, things);
        var note = look.Note.Object;
        look.Note.ShrinkTo = 0.7f;
        note.Box.CopyFrom(Box.At(44, 222, 150, 30));
        note.Add(card.Timer!.Countdown);
        note.Add(card.Timer);
        // The clock stands to the left of the note's own box: 44 - 26 puts it at 18 in the note's
        // parent.
        note.Add(House.Picture("signs/clock-bold", Box.At(-26, 4, 22, 22)));
        // The marks become siblings of the note, which therefore has to be in the banner already;
        // that is why look.Build runs first.
        note.Parent!.Add([card.NewBanner!, card.EndingSoonBanner!]);
        return banner;
    }
}
