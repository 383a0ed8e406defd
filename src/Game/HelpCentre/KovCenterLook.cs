namespace KovCenterTool;

internal static class KovCenterLook
{
    [Template(nameof(KovCenter))]
    public static SceneObject Make()
    {
        var privacy = new PrivacyManager();
        SceneObject[] wrappers =
        [
            new("HelpCenter") { new HelpCenterWrapper { ElementSource = ElementLooks.Source } },
            TermsLook.Make(privacy),
            DataManagementLook.Make(privacy),
            TrackingLook.Make(privacy),
            LicensesLook.Make(),
        ];
        Array.ForEach(wrappers, wrapper => wrapper.Active = false);
        var container = new SceneObject("Container")
        {
            new Layer { Level = Levels.HelpCentre },
            new SceneObject("Dim") { new Panel(), new OverlayBackground() },
            wrappers,
        };
        container.Active = false;
        return new SceneObject(nameof(KovCenter))
        {
            new Dispatcher(),
            new SceneObject("Privacy") { privacy },
            container,
            new KovCenter { Container = container, PrivacyManager = privacy },
        };
    }
}
