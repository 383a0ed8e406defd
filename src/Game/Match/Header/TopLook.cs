/*
 * Builds the tree of scene objects that TopCanvasScript runs, as the template "Match/Top". Make
 * first creates the buttons and sheets, then puts them into the tree and hands them to the script,
 * so that both hold the same instances. MoreGames does likewise for MoreGamesScript, with a
 * button, a sheet of suggestions and a note about leaving. Onwards and HomePlace hold what several
 * of the buttons have in common.
 */
using Game.Match.Actions;
using Game.Match.Menu;
using MatchMain;

namespace Game.Match.Header;

/// <summary>The buttons that lead out of a match, and the place for what opens over it.</summary>
internal static class TopLook
{
    [Template("Match/Top")]
    public static SceneObject Make()
    {
        var (menu, wildcard, moreGames) = (MenuLook.Make(), WildcardLook.Make(), MoreGames());
        var (back, home, returnHome) = (HeadLook.Disc("signs/arrow-left-bold"), ActionBarLook.Plain(), ActionBarLook.Plain());
        var results = Onwards("match_results");
        // Later children lie in front, so the menu and the wildcard question cover the buttons and
        // the suggestions.
        return new SceneObject("Top")
        {
            new SceneObject("BackButton", Box.At(20, 44, 60, 60)) { back },
            HomePlace("HomeButton", 219, home),
            HomePlace("ReturnHomeButton", 702, returnHome),
            new SceneObject("ResultsButton", Box.At(24, 1178, 702, 104)) { results },
            moreGames,
            menu,
            wildcard,
            new TopCanvasScript
            {
                Menu = menu.Get<InGameMenuScript>()!,
                WildcardConfirmation = wildcard.Get<WildcardConfirmation>()!,
                MoreGames = moreGames.Get<MoreGamesScript>()!,
                BackButton = back,
                HomeButton = home,
                ReturnHomeButton = returnHome,
                ResultsButton = results,
            },
        };
    }

    private static Button Onwards(string term) => new()
    {
        Kind = ButtonKind.Primary,
        Radius = Radii.ActionButton,
        Font = Fonts.ButtonLarge,
        Shadow = Shadows.ButtonOnMat,
        Text = { Key = term },
    };

    /// <summary>
    /// Both home buttons start at 24 and differ in width. The narrow one ends at 24 + 219 = 243,
    /// which leaves 14 before the button for more games at 257; the wide one fills the row up to
    /// 726.
    /// </summary>
    private static SceneObject HomePlace(string name, float width, Button button)
    {
        var place = new SceneObject(name, Box.At(24, 1178, width, 104)) { button };
        place.Add(House.Picture("signs/house-fill", ActionBarLook.Above(38, 38, 36)));
        place.Add(ActionBarLook.Word("match_home", out _));
        return place;
    }

    private static SceneObject MoreGames()
    {
        var show = Onwards("match_more_games");
        var start = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge };
        start.Text.Key = "match_new_game";
        var beside = new ClickArea();
        var cards = new SceneObject("Cards", Box.Sized(654, 196)) { new Row { Along = Place.Middle, Spacing = 12 } };
        cards.Active = false;
        // The column stacks the children and sets the height. "Beside" is exempt from it through
        // IsIgnored: its box reaches out of the sheet, from 24 - 24 = 0 across 750, and covers the
        // 362 above the sheet's top edge.
        var suggestions = new SceneObject("Suggestions", Box.At(24, 1046, 702, 260).HeldAt(0.5f, 0))
        {
            new Column { FitsHeight = true, Spacing = 18, Padding = new Edges(0, 18, 0, 40) },
            new SceneObject("Beside", Box.At(-24, -362, 750, 362)) { beside, new LayoutPart { IsIgnored = true } },
            new Panel { Fill = SKColors.White, Radius = Radii.Sheet, Shadow = Shadows.ButtonOnMat },
            House.Label("match_while_you_wait", Box.Sized(654, 52), Fonts.Answer),
            cards,
            new SceneObject("Anybody", Box.Sized(420, 104))
            {
                new SceneObject("NewGame") { start },
                RandomMatchmakerHandler.Over(Box.Fill),
            },
            new JustForYouTileHolder
            {
                Container = cards,
                Section = cards,
                StartLocation = StartLocation.MoreGamesPopup,
                MaxJFYTileCount = 3,
            },
        };
        var clips = new ClipPlayer(MoreGamesClips.On, MoreGamesClips.Off);
        // This note ends at 1112 + 44 = 1156, just above the row of buttons at 1178.
        var mayLeave = new SceneObject("MayLeave", Box.At(24, 1112, 702, 44))
        {
            new Text { Key = "match_may_leave", Colour = SKColors.White, ShrinkTo = 0.8f, TakesHits = false },
        };
        var made = new SceneObject("MoreGames")
        {
            mayLeave,
            new SceneObject("ShowButton", Box.At(257, 1178, 469, 104)) { show },
            suggestions,
            clips,
            new MoreGamesScript
            {
                ShowButton = show,
                Suggestions = suggestions,
                Beside = beside,
                MayLeave = mayLeave,
                StartButton = start,
                Clips = clips,
            },
        };
        // The tag belongs to the scene object that holds the button, so it is set after the tree
        // has given the button its place.
        show.Object.Tag = TutorialTerms.TAG_AREA_MORE_GAMES;
        return made;
    }
}
