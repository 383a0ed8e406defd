using Engine;
using Game.Look;
using Game.Match.Head;
using MatchIntro;

namespace Game.Match.Start;

/// <summary>The screen between a start and its match: a tip, and a word to say that it loads.</summary>
internal static class MatchIntroLook
{
    [Template("Scenes/MatchIntro")]
    public static SceneObject Make()
    {
        var tips = TipsLook.Make();
        var loading = new Text { Font = Fonts.Headline, Colour = SkiaSharp.SKColors.White };
        return new SceneObject("MatchIntro")
        {
            new Panel { Fill = Colours.Sky },
            tips,
            new SceneObject("Loading", Box.At(24, 1000, 702, 80)) { loading },
            new Controller { LoadingText = loading, TipsPanel = tips },
        };
    }
}
