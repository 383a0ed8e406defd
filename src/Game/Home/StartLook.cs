using Engine;
using Game.Look;

namespace Game.Home;

/// <summary>The screen that a player sees first.</summary>
internal static class StartLook
{
    [Template("Scenes/Default")]
    public static SceneObject Make() => new("Default")
    {
        new Panel { Fill = Colours.Sky },
        new SceneObject("Card", Box.At(24, 148, 702, 500)) { new Panel { Radius = Radii.Panel, Shadow = Shadows.Card } },
        new SceneObject("Title", Box.At(24, 300, 702, 116)) { new Text { Content = "Quintle", Font = Fonts.Headline, Colour = Colours.Text } },
    };
}
