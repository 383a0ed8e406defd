/*
 * Builds the events tab and the template for one announced event. Make puts the scrolling list,
 * the waiting picture and the locked overlay into one object and gives them to an EventsView
 * component, which decides at run time what is seen. The list starts with just the three titles
 * and the box for announced events; EventsView inserts the cards later and finds their spot by the
 * titles. It also makes Upcoming by name and fills it through the UpcomingEventBanner.
 */
using Game.Home;

namespace Game.Maps;

internal static class EventsLook
{
    [Template("Views/Events")]
    public static SceneObject Make()
    {
        var list = new ScrollList(new Column { Padding = new Edges(24, 0, 24, 8) });
        var (active, upcoming, finished) = (Title("events_tab_active"), Title("events_tab_upcoming"), Title("events_tab_finished"));
        // Starts at height 0 and grows with its rows through FitsHeight. A fixed child object here
        // would count as a row, as EventsView shows the box whenever it has children.
        var announced = new SceneObject("Upcoming", Box.Sized(702, 0))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Panel },
            new Column { FitsHeight = true, Padding = new Edges(0, 8) },
        };
        // The order matters: cards go in right behind their title, so each title has to stand at
        // the head of its own section.
        list.Content.Add([active, upcoming, announced, finished]);
        var content = new SceneObject("Events", ViewLook.Room) { list }.Hidden();
        var waiting = ViewLook.Loading("Waiting", "objects/spiral-calendar", "events_tab_waiting");
        var locked = LockedTabLook.Events();
        return new SceneObject("EventsView")
        {
            content,
            waiting,
            locked,
            new EventsView
            {
                ViewType = HomeTab.events,
                AvailabilityBanner = waiting,
                LockedOverlay = locked.Get<LockedTabOverlay>()!,
                Content = content,
                ActiveTitle = active,
                UpcomingTitle = upcoming,
                UpcomingBackground = announced,
                FinishedTitle = finished,
            },
        };
    }

    [Template(EventCardLook.Folder + "Upcoming")]
    public static SceneObject Upcoming()
    {
        var time = new CountdownChip(TimeBy.Server)
        {
            Kind = new(SKColors.Transparent, Colours.Text),
            Font = Fonts.Label with { Size = 23 },
        };
        time.Countdown.Format = EventTimer.Following("event_starts_in");
        // The banner gets the chip's own countdown, so the end that it sets later drives the text
        // shown in the chip.
        var banner = new UpcomingEventBanner
        {
            Ground = new Panel(),
            Icon = new Picture(),
            Title = new Text { Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.75f },
            Countdown = time.Countdown,
        };
        return new SceneObject("UpcomingEvent", Box.Sized(702, 78))
        {
            new SceneObject("Thumb", Box.At(14, 5, 68, 68))
            {
                new Mask { Radius = 18 },
                banner.Ground,
                new SceneObject("Icon", Box.Sized(54, 54)) { banner.Icon },
            },
            new SceneObject("Title", Box.At(98, 14, 320, 50)) { banner.Title },
            new SceneObject("Time", Box.At(498, 19, 200, 40).HeldAt(1, 0.5f)) { time },
            banner,
        };
    }

    private static SceneObject Title(string term) =>
        new(term, Box.Sized(702, 52)) { House.Label(term, Box.Inset(8, 0, 8, 0), Fonts.Heading, Align.Left) };
}
