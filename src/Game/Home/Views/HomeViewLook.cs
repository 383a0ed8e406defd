/*
 * Builds the home tab as one tree of scene objects. A single scrolling grid is made first, and its
 * content is then handed to OwnCards and to three tile holders, so that cards from several sources
 * share one list. HomeView receives the same list, the panel for having no cards and the island
 * that are placed in the tree.
 */
using Default;
using Game.Social;

namespace Game.Home;

internal static class HomeViewLook
{
    /// <summary>
    /// The list runs from here to ViewLook.Bottom, which makes it 1212 - 436 = 776 high. The start
    /// button's top at 1066 is 146 above that end, so the grid's lower padding of 170 leaves 24
    /// between them.
    /// </summary>
    private const float CardsTop = 436;
    private const StartLocation Here = StartLocation.HomeScreen;

    [Template("Views/Home")]
    public static SceneObject Make()
    {
        // The last row can be scrolled clear of the button.
        var cards = new ScrollList(new Grid { Cell = new(182, 190), Spacing = 12, Padding = new Edges(90, 12, 90, 170), CentresLastRow = true });
        cards.Content.Tag = TutorialTerms.TAG_AREA_HOME_MATCH_CARDS;
        var (daily, anybody) = (DailyChallengeLook.Make(), CardLook.RandomOpponent());
        var (noCards, island) = (NoCardsLook.Make(), NoCardsLook.Island());
        var start = new SceneObject("Play", Box.At(165, 1066, 420, 104)) { NewGameLook.Make() };
        start.Tag = TutorialTerms.TAG_AREA_HOME_START_BUTTON;
        // OwnCards gets these same two objects below, so they must be the ones that stand in the
        // list.
        cards.Content.Add([daily, anybody]);
        cards.Content.Add(new CardFlow());
        return new SceneObject("HomeView")
        {
            new Mask(),
            island,
            noCards,
            CarouselLook.Make(),
            new SceneObject("Matches", Box.At(0, CardsTop, 750, ViewLook.Bottom - CardsTop)) { cards },
            start,
            new OwnCards { Cards = cards.Content, DailyChallenge = daily, RandomOpponent = anybody },
            new MatchesTileHolder
            {
                Container = cards.Content,
                StartLocation = Here,
                ScrollView = cards.View,
                ShowDailyChallengeMatchCard = true,
            },
            new RematchSuggestionTileHolder { Container = cards.Content, StartLocation = Here, ScrollView = cards.View },
            new JustForYouTileHolder
            {
                Container = cards.Content,
                StartLocation = Here,
                ScrollView = cards.View,
                CreateEmptyPlaceholders = true,
            },
            new HomeView
            {
                ViewType = HomeTab.home,
                MatchCards = cards,
                NoCards = noCards,
                Island = island,
            },
        };
    }
}
