/*
 * Builds the switcher's scene tree: a selector with arrows and titles, two lists below it and a
 * blocker. Make creates the component with its parts first, then places those parts in the tree;
 * View does the same for each list. The isOnWhite flag runs through all of it and picks colours,
 * padding and what stands in for a missing leaderboard.
 */
namespace Game.Events;

/// <summary>A pill with two arrows above the two lists, on the page's sky or on a popup's white.</summary>
internal static class SwitcherLook
{
    private const float PillHeight = 96;
    /// <summary>
    /// The lists start at 96 + 12 = 108, clear of the pill.
    /// </summary>
    private const float ListTop = PillHeight + 12;

    /// <param name="margin">Between the rows and the sides of the box.</param>
    public static GlobalLeaderboardViewSwitcher Make(Box box, float margin, bool isOnWhite)
    {
        // A box of 750 with a margin of 24 leaves 702 for pill and rows.
        var width = box.Width - 2 * margin;
        var switcher = new GlobalLeaderboardViewSwitcher
        {
            LeftButton = Arrow("left", isOnWhite),
            RightButton = Arrow("right", isOnWhite),
            GlobalTitle = new Text { Font = Fonts.Button },
            LocaleTitle = new Text { Font = Fonts.Button },
            GlobalLeaderboardView = View("World", width, isOnWhite),
            LocaleLeaderboardView = View("Language", width, isOnWhite),
            Blocker = new SceneObject("Blocker") { new HitArea() },
        };
        // The root is discarded because callers hold on to the switcher, which is itself part of
        // the tree. Each arrow keeps 14 from its end of the pill: the right one starts at width -
        // 82, and 82 - 68 = 14.
        _ = new SceneObject("Switcher", box)
        {
            new Mask(),
            new SceneObject("Selector", Box.At(margin, 0, width, PillHeight))
            {
                new Panel { Fill = isOnWhite ? Colours.Track : Colours.Surface, Radius = Radii.Pill },
                new SceneObject("Titles", Box.Inset(90, 0, 90, 0))
                {
                    new Mask(),
                    new SceneObject("WorldTitle") { switcher.GlobalTitle },
                    new SceneObject("LanguageTitle") { switcher.LocaleTitle },
                },
                new SceneObject("Previous", Box.At(14, 12, 68, 68)) { switcher.LeftButton },
                new SceneObject("Next", Box.At(width - 82, 12, 68, 68)) { switcher.RightButton },
            },
            switcher.GlobalLeaderboardView.Object,
            switcher.LocaleLeaderboardView.Object,
            switcher.Blocker,
            switcher,
        };
        return switcher;
    }

    private static Button Arrow(string side, bool isOnWhite) =>
        new() { Icon = $"signs/caret-{side}-bold", IconSize = 32, Kind = isOnWhite ? ButtonKind.Secondary : ButtonKind.Quiet };

    private static GlobalLeaderboardView View(string name, float width, bool isOnWhite)
    {
        // PlayerItem is one row made at once, while MakeRow hands over the method itself, so the
        // view can make list rows of the same look when it needs them.
        var view = new GlobalLeaderboardView
        {
            Scroll = new ScrollView { Content = new SceneObject("Rows", new Box { AnchorMin = new(0, 1), AnchorMax = new(1, 1) }) },
            NoLeaderboard = isOnWhite ? RankingArt.PodiumIsWaiting(FromTop(Box.Sized(width, 116, 0, -64))) : LeagueInvitationLook.Make(),
            PlayerItem = Row(),
            MakeRow = Row,
            PaddingBottom = isOnWhite ? 36 : 26,
        };
        var list = new SceneObject("List") { new Mask(), view.Scroll, view.Scroll.Content };
        if (isOnWhite)
        {
            list.Add(House.SoftEnd(width));
        }

        _ = new SceneObject(name, Box.Inset(0, ListTop, 0, 0))
        {
            list,
            view.PlayerItem.Object,
            view.NoLeaderboard,
            view,
        };
        return view;

        MedalLeaderboardItem Row()
        {
            var row = RankingRowParts.Make(width, isOnWhite ? Colours.SurfaceQuiet : Colours.Surface);
            FromTop(row.Box);
            return row;
        }
    }

    /// <summary>
    /// Pins a box to the middle of its parent's upper edge. It changes the box it is given, which
    /// is why Row can ignore the result.
    /// </summary>
    private static Box FromTop(Box box)
    {
        box.AnchorMin = box.AnchorMax = new(0.5f, 1);
        return box;
    }
}
