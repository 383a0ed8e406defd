/*
 * Builds the scene objects for the mini-game's toast: Manager makes the object that holds the
 * toasts manager, Make the toast itself. The ring and the chapter text are created first and
 * handed to both the controller and the tree, so that what the controller writes is what the
 * player sees.
 */
using Game.Home;

namespace RuruVeze;

internal static class MiniGameToastLook
{
    [Template("Toasts/Managers/MiniGames")]
    public static SceneObject Manager() => new("MiniGameToasts") { new MiniGameToastsManager() };

    [Template("MiniGames/Toasts/MiniGamesToastRuruVeze")]
    public static SceneObject Make()
    {
        var parts = new ToastParts("objects/strawberry") { ActionButton = { IconSize = 48 } };
        var ring = ToastParts.ProgressRing();
        var chapter = new Text { Font = Fonts.Small, Colour = SKColors.White };
        var toast = parts.Build(
            new MiniGameToastController { Parts = parts, Chapter = chapter, ProgressBar = ring },
            ToastParts.Groove(ring, inset: 0),
            new SceneObject("Chapter", Box.At(-2, -12, 34, 34))
            {
                new Blossom { Border = SKColors.White, BorderWidth = 2, TakesHits = false },
                new SceneObject("Number") { chapter },
            });
        toast.Tag = LandingTags.MiniGames;
        return toast;
    }
}
