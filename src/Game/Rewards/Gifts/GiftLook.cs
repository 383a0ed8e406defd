/*
 * Builds the scene objects of the gift popups, one method to each template path. The seasonal ones
 * end in Sheet, which lays out the popup's own texts and button, so that what Initialize sets
 * later shows on the screen. WithTile adds a popup with a swaying tile for the looks that differ
 * only in their art. The intro and the page of the anniversary have fixed texts and go to
 * PopupBuilder directly.
 */
namespace Game.Rewards;

internal static class GiftLook
{
    /// <summary>
    /// The scenery is placed for this height: its lower pictures end at 270 + 130 = 400.
    /// </summary>
    private const float Height = 420;

    /// <summary>
    /// The texts stay empty until Initialize gives them the bundle's keys. The button has its key
    /// here, because this popup does not set one later.
    /// </summary>
    [Template("Prefabs/Popups/SeasonalRewardsGeneric")]
    public static SceneObject Wrapped() => Sheet(
        new SeasonalRewardGenericPopup { TitleText = new(), DescriptionText = new(), MainButton = Buttons.Primary("chest_open") },
        Head("spring"),
        Scenery("tulip", "sunflower", withRays: false),
        GiftBox());

    /// <summary>
    /// The button gets no key, since the tile popup chooses between claiming and using the tile in
    /// Initialize.
    /// </summary>
    [Template("Prefabs/Popups/SeasonalRewardsXMas")]
    public static SceneObject Winter() => WithTile(Head("winter"), Scenery("christmas-tree", "snowman-without-snow", withRays: false));

    /// <summary>
    /// The rainbow takes the place of Scenery, so there are no stars or rays either.
    /// </summary>
    [Template("Prefabs/Popups/SeasonalRewardsPride")]
    public static SceneObject Pride() => WithTile(Head("spring"), House.Picture("own/rainbow-arch", Box.At(0, 30, 616, 320)));

    /// <summary>
    /// Leaves withRays at its default, so rays turn behind the pictures, unlike in winter.
    /// </summary>
    [Template("Prefabs/Popups/SeasonalRewardsHalloween")]
    public static SceneObject Halloween() => WithTile(Sky("#2A1B66", "#B0509A"), Scenery("jack-o-lantern", "ghost"));

    /// <summary>
    /// Builds its popup itself instead of through WithTile, because it needs the class that puts
    /// the tile's name into the description.
    /// </summary>
    [Template("Prefabs/Popups/SeasonalRewardsKOVBirthday")]
    public static SceneObject Birthday()
    {
        var popup = new SeasonalRewardKovBirthdayPopup
        {
            TitleText = new(),
            DescriptionText = new(),
            MainButton = Buttons.Primary(),
            Tile = Tile(),
        };
        return Sheet(popup, PartySky(), Party(), Swaying(popup.Tile));
    }

    /// <summary>
    /// Has no Close, as the popup hands over the gift whichever way it is dismissed.
    /// </summary>
    [Template("Prefabs/Popups/KovBirthdayIntro")]
    public static SceneObject BirthdayIntro()
    {
        // The same button goes into the layout and to the popup, which listens to it from
        // Initialize on.
        var open = Buttons.Primary("chest_open");
        return new PopupBuilder()
            .Art(PartySky(), Height, Party(), GiftBox())
            .Title("birthday_intro_title")
            .Body("birthday_intro_desc")
            .Button(open, width: 420)
            .Build(new KovBirthdayIntroPopup { OpenButton = open });
    }

    /// <summary>
    /// Can be closed without following; only the button leads to GoToFanPage.
    /// </summary>
    [Template("Prefabs/Popups/KovBirthdaySocialMedia")]
    public static SceneObject BirthdayPage()
    {
        var follow = Buttons.Primary("birthday_page_button");
        return new PopupBuilder()
            .Close()
            .Art(PartySky(), Height, Party(), House.Picture("objects/partying-face", Box.Sized(220, 220)).Playing(PrizeClips.Sway))
            .Title("birthday_page_title")
            .Body("birthday_page_desc")
            .Button(follow, width: 420)
            .Build(new KovBirthdaySocialMediaPopup { FollowButton = follow });
    }

    private static SceneObject WithTile(Drawable ground, params IEnumerable<SceneObject> scenery)
    {
        var popup = new SeasonalRewardGenericTilePopup
        {
            TitleText = new(),
            DescriptionText = new(),
            MainButton = Buttons.Primary(),
            Tile = Tile(),
        };
        // The tile comes last so that it lies over the scenery. It is the object the popup holds,
        // so a style set in Initialize shows here.
        return Sheet(popup, ground, [.. scenery, Swaying(popup.Tile)]);
    }

    private static SceneObject Sheet(SeasonalRewardPopup popup, Drawable ground, params IEnumerable<SceneObject> things) =>
        new PopupBuilder()
            .Close()
            .Art(ground, Height, things)
            .Title(popup.TitleText)
            .Body(popup.DescriptionText)
            .Button(popup.MainButton, width: 420)
            .Build(popup);

    private static Picture Head(string season) => new() { Name = "own/head-gift-" + season, Fit = PictureFit.Cover };

    private static Panel Sky(string top, string bottom) => new() { Fill = Fill.Down(top, bottom) };

    private static Panel PartySky() => Sky("#B79CF2", "#FFE0EF");

    private static SceneObject Party() => Scenery("birthday-cake", "balloon");

    /// <summary>
    /// Puts one picture low on each side and four stars around. The rays come first, so that they
    /// lie behind the rest.
    /// </summary>
    private static SceneObject Scenery(string left, string right, bool withRays = true) => new("Scenery")
    {
        withRays ? [PrizeClips.TurningRays(Box.Sized(780, 780))] : Array.Empty<SceneObject>(),
        House.Picture("objects/" + left, Box.At(26, 270, 130, 130)),
        House.Picture("objects/" + right, Box.At(470, 274, 120, 120)),
        House.Star(150, 90, 40),
        House.Star(470, 80, 52),
        House.Star(540, 180, 26),
        House.Star(70, 190, 24),
    };

    /// <summary>
    /// Only a sample letter; the popup sets the style once it knows the bundle.
    /// </summary>
    private static LetterTile Tile() => new() { Letter = "A", Points = 1 };

    private static SceneObject Swaying(LetterTile tile) =>
        new SceneObject("Tile", Box.Sized(190, 190, 0, 14)) { tile }.Playing(PrizeClips.Sway);

    private static SceneObject GiftBox() => House.Picture("own/gift-gems-closed", Box.Sized(320, 320, 0, -16)).Playing(PrizeClips.Rock);
}
