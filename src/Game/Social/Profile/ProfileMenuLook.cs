/*
 * Builds the profile menu in code: the name on top, two large buttons for statistics and tiles
 * side by side, and below them up to three rows of actions. Make first creates the two components
 * with their buttons, then lays those same buttons out through Way and Row, and finally gives the
 * menu a layer of its own. The row constants are shared by the layout here and by HeightWith,
 * which ProfileDropDown calls at each opening to fit the paper to the visible rows.
 */
namespace Game.Social;

internal static class ProfileMenuLook
{
    /// <summary>
    /// Rows start at 316, 428 and 540. Each is 92 high, which leaves 20 between them.
    /// </summary>
    private const float FirstRow = 316;
    private const float RowStep = 112;

    private static readonly ButtonKind Statistics = new(PeopleColours.You.Knob, PeopleColours.You.KnobSide, Colours.Text);
    private static readonly ButtonKind Tiles = new(PeopleColours.Them.Knob, PeopleColours.Them.KnobSide, Colours.Text);

    public static ProfileDropDown Make(Avatar avatar, Layer portraitLayer)
    {
        var view = new ProfileView
        {
            PlayerNameText = new Text { Font = Fonts.Points, Align = Align.Left, Marks = true, ShrinkTo = 0.5f },
            StatsButton = HangingMenu.Button(Statistics),
            CollectionsButton = HangingMenu.Button(Tiles),
            MyAvatar = avatar,
        };
        // The components come before the layout because the buttons they require are the same
        // objects that are placed in the tree below.
        var menu = new ProfileDropDown
        {
            Paper = new PopupFrame(),
            Ground = HangingMenu.Ground(),
            EditAvatarButton = HangingMenu.Button(),
            EditNameButton = HangingMenu.Button(),
            Padlock = House.Picture("signs/lock-key-fill", Box.At(430, 25, 42, 42)),
            DeleteButton = HangingMenu.Button(),
            PortraitLayer = portraitLayer,
        };
        var stats = Way(
            "Statistics",
            24,
            view.StatsButton,
            "profile_menu_statistics",
            House.Picture("own/statistics-sign", Box.At(66, 14, 106, 92)));
        var tiles = Way(
            "YourTiles",
            278,
            view.CollectionsButton,
            "profile_menu_tiles",
            ShownTile.Make('A', Box.At(34, 30, 64, 64), 12, TileStyle.Named("Mint")),
            ShownTile.Make('C', Box.At(140, 30, 64, 64), -12, TileStyle.Named("Night")),
            ShownTile.Make('B', Box.At(85, 18, 68, 68), 0, TileStyle.Named("Berry")),
            AlertBadge.Make(BadgeType.TilesHub, Box.At(212, -8, 32, 32)));
        (stats.Tag, tiles.Tag) = (TutorialTerms.TAG_AREA_STATS_BUTTON, TutorialTerms.TAG_AREA_COLLECTIONS_BUTTON);
        // Built at the full height of three rows; ProfileDropDown shortens the paper when it opens
        // without the last one. The view is added beside its text, which makes it part of the
        // menu's tree.
        HangingMenu.Make(
            menu,
            SKRect.Create(20, 178, 540, HeightWith(rows: 3)),
            tipX: 56,
            new SceneObject("Name", Box.At(32, 30, 440, 64)) { view.PlayerNameText, view },
            stats,
            tiles,
            Row("ChangePortrait", 0, menu.EditAvatarButton, "smiley-fill", "profile_menu_portrait"),
            Row("ChangeName", 1, menu.EditNameButton, "pencil-simple-fill", "profile_menu_name", menu.Padlock),
            Row("RemovePicture", 2, menu.DeleteButton, "trash-fill", "profile_menu_remove"));
        menu.Object.Add(new Layer { Level = Levels.ProfileMenu });
        return menu;
    }

    /// <summary>
    /// Leaves 34 below the last row: with two rows, that row ends at 428 + 92 = 520 and the height
    /// is 316 + 224 + 14 = 554. Changing a row's size or step without this sum would upset the
    /// margin.
    /// </summary>
    public static float HeightWith(int rows) => FirstRow + rows * RowStep + 14;

    /// <summary>
    /// At x 24 and 278 and 238 wide, the pair ends at 262 and 516. That keeps 16 between them and a
    /// margin of 24 on both sides of the 540 wide paper.
    /// </summary>
    private static SceneObject Way(string name, float x, Button button, string term, params SceneObject[] picture) =>
        new(name, Box.At(x, 122, 238, 164)) { button, picture, House.Label(term, Box.At(12, 110, 214, 42), Fonts.Subheading) };

    /// <summary>
    /// The place counts from 0 and sets the height at which the row stands. A row that can be
    /// hidden belongs last, or it would leave a hole.
    /// </summary>
    private static SceneObject Row(string name, int place, Button button, string sign, string term, params SceneObject[] more) =>
        new(name, Box.At(24, FirstRow + place * RowStep, 492, 92))
        {
            button,
            HangingMenu.Sign(sign),
            House.Label(term, Box.At(94, 22, 334, 46), Fonts.Subheading, Align.Left),
            more,
        };
}
