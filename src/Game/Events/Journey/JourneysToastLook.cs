/*
 * Provides the templates of the journey toasts: one for their manager and one for a single toast.
 */
using Game.Home;

namespace Game.Maps;

internal static class JourneysToastLook
{
    public const string Path = "Journeys/Toasts/JourneyToast";

    [Template("Toasts/Managers/Journeys")]
    public static SceneObject Manager() => new("Journeys") { new JourneysToastsManager() };

    [Template(Path)]
    public static SceneObject Make()
    {
        var parts = new ToastParts("");
        parts.ActionButton.IconSize = 46;
        // Shared by controller and groove, so setting its Amount changes the ring on screen.
        var ring = ToastParts.ProgressRing();
        return parts.Build(
            new JourneysToastController { Parts = parts, ProgressBar = ring },
            ToastParts.Groove(ring));
    }
}
