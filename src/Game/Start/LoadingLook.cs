/*
 * Builds the loading scene: the cover with its meadow, the consent, forced update, debugger and
 * tracker objects, and the controller that runs the loading. Scene makes screen and consent first,
 * because the same instances go into the tree and into KOVLoadController. Screen can also be
 * called alone and gives the bare cover.
 */
using KOV.Quintle.Controllers;
using KovCenterTool;

namespace Game.Start;

internal static class LoadingLook
{
    public const string Title = "QUINTLE";

    [Template(SceneNames.Folder + SceneNames.Loading)]
    public static SceneObject Scene()
    {
        // Each sits in an object of its own, which the controller can keep when the scene goes.
        var (screen, consent) = (Screen(), new QVKovCenter());
        return new SceneObject(SceneNames.Loading)
        {
            screen.Object,
            KovCenterLook.Make(),
            new SceneObject("Consent") { consent },
            new SceneObject("ForcedUpdate") { new Layer { Level = Levels.ForcedUpdate }, new ForceUpdateController() },
            new SceneObject("Debugger") { new DebuggerController() },
            new SceneObject("Tracker") { new StartupTracker() },
            new KOVLoadController { Screen = screen, Consent = consent },
        };
    }

    public static LoadingScreen Screen()
    {
        // Starts asleep; LoadingScreen adds a petal with each Advance.
        var meadow = MeadowLook.Make(Title, isAwake: false);
        var (line, version) = (new Text { Font = Fonts.Heading, Wraps = true }, new Text { Font = Fonts.Small });
        var screen = new SceneObject("LoadingScreen")
        {
            new Layer { Level = Levels.SceneCover },
            meadow.Object,
            new SceneObject("Line", Box.At(85, 1044, 580, 90)) { line },
            new SceneObject("VersionText", Box.At(175, 1274, 400, 32)) { version },
            new LoadingScreen { Meadow = meadow, Line = line, Version = version },
        };
        screen.Tag = LoadingScreen.Tag;
        return screen.Get<LoadingScreen>()!;
    }
}
