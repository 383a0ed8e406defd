/*
 * Shows what a player may meet on the way into the game, from loading and the choice of language
 * to the terms and a forced update, and also the code for linking a device. Samples that return a
 * SceneObject leave it to the viewer to add it to the scene. The samples of the terms all go
 * through Terms: what they change is set before it, and taps come after.
 */
using KovCenterTool;

namespace Game.Start;

internal static class WayInSamples
{
    [Sample("Loading")]
    public static SceneObject Loading()
    {
        var screen = LoadingLook.Screen();
        screen.Meadow.Petals = 3;
        return screen.Object;
    }

    [Sample("FirstLanguage")]
    public static void FirstLanguage() => Stage.Current.Scenes.Load(SceneNames.FirstLanguageSelect);

    [Sample("Terms")]
    public static SceneObject Terms()
    {
        KovCenter.TermsOfService.Open(QVKovCenter.PlayerLanguage);
        return Loading();
    }

    [Sample("TermsToRead")]
    public static SceneObject TermsToRead(Player robin)
    {
        var screen = Terms();
        robin.Tap("ReadTerms");
        return screen;
    }

    [Sample("TermsAfterRemoval")]
    public static SceneObject TermsAfterRemoval()
    {
        // Set before Terms is called, since that opens the terms at once.
        KovCenter.TermsOfService.FollowsRemoval = true;
        return Terms();
    }

    [Sample("TermsWithoutBrowser")]
    public static SceneObject TermsAddress(Player robin)
    {
        // Takes the place of the links before the tap, so that showing the address reports
        // failure.
        World.Current.Set<Links>(new NoBrowser());
        var screen = Terms();
        robin.Tap("ReadTerms");
        return screen;
    }

    [Sample("ForcedUpdate")]
    public static void ForcedUpdate() => Find.First<ForceUpdateController>()!.OnForceUpgradeReceived();

    [Sample("DeviceCode", Scene = SceneNames.Home, Ready = 2)]
    public static void DeviceCode() => SlidesScript.getInstance()!.ShowLinkDeviceCodeDisplay();

    private sealed class NoBrowser : Links
    {
        protected override bool Show(string address) => false;
    }
}
