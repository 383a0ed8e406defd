/*
 * Builds the intro screen as one tree of scene objects. The chip and the tips are made first
 * because they are needed twice: as children in the tree, and as references that MatchIntroScreen
 * gets to change them while the screen is up.
 */
using Game.Match.Messages;

namespace Game.Match.Start;

/// <summary>The screen between a start and its match: letters say hello, and there is a tip to read.</summary>
internal static class MatchIntroLook
{
    /// <summary>
    /// Taken off the y of the whole welcome group, so that bag, loading chip and greeting move
    /// together into the room a missing tip leaves.
    /// </summary>
    private const float LowerWithoutTip = 160;

    private static readonly (float X, float Y, float Radius)[] Clouds =
        [(60, 107, 63), (690, 84, 124), (92, 554, 120), (697, 597, 77), (59, 1246, 70), (694, 1238, 114)];

    [Template(SceneNames.Folder + SceneNames.MatchIntro)]
    public static SceneObject Make()
    {
        var tips = TipsLook.Make();
        var loading = new Chip { Kind = ChipKind.Info, Font = Fonts.Name };
        var welcome = new SceneObject("Welcome")
        {
            new SceneObject("Bag", Box.At(218.5f, 331.5f, 313, 353)) { OpenBag.Make(313, OpenBag.Happy) },
            new SceneObject("Loading", Box.At(195, 716, 360, 52)) { loading },
            new SceneObject("Hello") { new Greeting() },
        };
        return new SceneObject(SceneNames.MatchIntro)
        {
            new Panel { Fill = Colours.Sky },
            House.SideBlossoms(),
            Clouds.Select(cloud => Blossom.Cloud(cloud, 90)),
            welcome,
            tips,
            new MatchIntroScreen
            {
                LoadingText = loading.Text,
                TipsPanel = tips,
                WithoutTip = () => welcome.Box.Position -= new Vector2(0, LowerWithoutTip),
            },
        };
    }
}
