/*
 * Sets up journeys and the mini-game at a chosen point of progress and shows their maps, cards and
 * popup. Travel waits for the active journey, gives it a theme and lets Win write the rounds into
 * its progress; the sample then opens the returned happening. Both change the live event content
 * and user state in place, so they must run before the screen is built. Themes needs no event and
 * draws the scenery alone.
 */
using BrastelApi.Happenings;

namespace Game.Maps;

/// <summary>The events tab, and the journey that the calendar has on, dressed in one theme or another.</summary>
internal static class MapSamples
{
    private static JourneysMatchEventMethods Journeys => JourneysMatchEventMethods.Get();

    [Sample("EventsTab", Level = 9, Scene = SceneNames.Home)]
    public static void Tab(Player robin)
    {
        Travel(robin, JourneysTheme.SkyGarden, won: 3);
        robin.Tap("areaEventsTab");
    }

    /// <summary>
    /// Travel is left out: at this level the tab is tapped without any journey prepared.
    /// </summary>
    [Sample("EventsTabLocked", Level = 2, Scene = SceneNames.Home)]
    public static void Locked(Player robin) => robin.Tap("areaEventsTab");

    [Sample("EventCards", Level = 9)]
    public static void Cards(Player robin)
    {
        var journey = Travel(robin, JourneysTheme.Halloween, won: 8);
        var cup = LeaderboardMatchEventMethods.Get().GetActiveEventByEventType(QVEventType.Highscore)!;
        // The column lays out the cards that Show adds below, so the sheet must be in the scene
        // before the first of them is made.
        var sheet = new SceneObject("Cards") { new Column { Padding = new Edges(0, 40) } };
        Stage.Current.Scenes.Root.Add(sheet);
        Show(EventCardLook.Folder + "Journey", journey);
        // Moves the end of the countdown shown on this card alone; the cup itself keeps its own
        // end.
        Show(EventCardLook.Folder + "Highscore", cup).Timer!.Countdown.End = ServerTimeUtil.GetServerTime().AddMinutes(8);
        Show(EventCardLook.Folder + "HighscoreFinished", cup);
        Show(Home.BannerLook.Folder + "Journey", journey);
        Show(Home.BannerLook.Folder + "Highscore", cup);

        // Makes a card from a template in the sheet and fills it with the happening's own rules,
        // found through the methods that own it.
        EventCard Show(string template, HappeningData happening)
        {
            var card = Templates.Make(template, sheet)!.Get<EventCard>()!;
            var rules = QuintleHappeningsMethods.Get()!.GetMethodsOwner(happening)!.GetEventContent<EventConfigurationBase>(happening)!;
            // The template decides: one without a timer is drawn as completed, which is how the
            // same running cup can also appear as finished.
            card.Initialise(rules, happening, "Sample", isInCarousel: false, isCompleted: card.Timer == null);
            return card;
        }
    }

    [Sample("JourneyMap", Level = 9, Scene = SceneNames.Home, Ready = 2)]
    public static void Map(Player robin) => Journeys.OpenFromHome(Travel(robin, JourneysTheme.SkyGarden, won: 3));

    /// <summary>
    /// With no rounds won, Win also leaves the initial scroll and the tooltip unseen, so the map
    /// opens as on a first visit.
    /// </summary>
    [Sample("JourneyMapStart", Level = 9, Scene = SceneNames.Home, Ready = 7)]
    public static void Start(Player robin) => Journeys.OpenFromHome(Travel(robin, JourneysTheme.Ocean, won: 0));

    /// <summary>
    /// The eighth round is won but not yet rewarded, which leaves the map a step to walk.
    /// </summary>
    [Sample("JourneyMapWalk", Level = 9, Scene = SceneNames.Home, Ready = 1.55f)]
    public static void Walk(Player robin) => Journeys.OpenFromHome(Travel(robin, JourneysTheme.Halloween, won: 8, walks: true));

    [Sample("JourneyComplete", Level = 9, Scene = SceneNames.Home, Ready = 4)]
    public static void Complete(Player robin) => Journeys.OpenFromHome(Travel(robin, JourneysTheme.Halloween, won: 9));

    [Sample("JourneyPopup", Level = 9, Scene = SceneNames.Home)]
    public static void Popup(Player robin) => PopupManager.Instance!.ShowJourneyPopup(Travel(robin, JourneysTheme.Summer, won: 4));

    /// <summary>
    /// Leaves out the first value of the enum and lays the rest in rows of three: index 4 lands in
    /// column 1, row 1, at 250, 266. The index also seeds the island, so its shape stays the same
    /// between runs.
    /// </summary>
    [Sample("JourneyThemes")]
    public static SceneObject Themes() => new("Themes")
    {
        Enum.GetValues<JourneysTheme>()[1..].Select((theme, i) =>
        {
            var scenery = new Scenery(MapTheme.Of(theme));
            return new SceneObject($"{theme}", Box.At(i % 3 * 250, i / 3 * 266, 250, 266))
            {
                scenery.Sky(6),
                JourneyIsland.Make(scenery, 180, 90, 1, new SeededRandom(i)),
                scenery.Emblem(100, 180, 0.5f),
                scenery.Flyer(40, 40, 44),
            };
        }),
    };

    [Sample("MiniGameMap", Level = 9, Scene = SceneNames.Home, Ready = 2)]
    public static void MiniGame(Player robin)
    {
        var games = MiniGameEventMethods.Get();
        // The active happening and its content are read without a null check below, so the event
        // has to be on first.
        robin.Until("the mini-game is on", games.HasActiveHappening);
        var map = games.GetActiveEventContent<MapEventConfiguration>()!;
        Win(map.GetMapProgressUserState(games.GetActiveHappening())!, 3, walks: false);
        SlidesScript.getInstance().CloseSlidesAndOpenEvent(games.GetActiveHappening(), map, "Sample");
    }

    private static HappeningData Travel(Player robin, JourneysTheme theme, int won, bool walks = false)
    {
        robin.Until("a journey is on", Journeys.HasActiveHappening);
        var (happening, map) = (Journeys.GetActiveHappening()!, Journeys.GetActiveEventContent<MapEventConfiguration>()!);
        (map.Theme, map.EventName) = (theme, $"journey_theme_{theme}".ToLowerInvariant());
        Win(map.GetMapProgressUserState(happening)!, won, walks);
        // Runs after theme, name and progress are changed, so that what is cached about the
        // happenings does not keep the earlier state.
        Journeys.RefreshHappeningsCache();
        return happening;
    }

    /// <summary>
    /// Rounds count from 0. With 8 won, rounds 0 to 7 have scores; 0 to 7 are rewarded too, or just
    /// 0 to 6 when the player is to walk. A walk needs at least one round, as Enumerable.Range
    /// throws on a negative count.
    /// </summary>
    private static void Win(MapProgressUserState progress, int rounds, bool walks)
    {
        progress.RoundsCompleted = rounds;
        // One value for the three flags: false for a fresh map, true as soon as a round is won.
        progress.WasLastRoundCompleted = progress.SeenInitialMapScroll = progress.SeenTooltip = rounds > 0;
        progress.EventRoundsRewarded = [.. Enumerable.Range(0, walks ? rounds - 1 : rounds)];
        // Two scores for each round, the first rising with the round: round 2 has 414 and 377.
        progress.RoundScores = Enumerable.Range(0, rounds).ToDictionary(round => round, round => new List<int> { 412 + round, 377 });
    }
}
