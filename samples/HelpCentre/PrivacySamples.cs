using KovCenterTool;

namespace Game.HelpCentre;

internal static class PrivacySamples
{
    [Sample("Privacy")]
    public static void Controls() => KovCenter.DataManagement.Open(QVKovCenter.PlayerLanguage);

    [Sample("PrivacyCopy")]
    public static void Copy(Player robin)
    {
        Controls();
        robin.Tap("RequestData");
    }

    [Sample("PrivacyCopyReady")]
    public static void CopyReady(Player robin)
    {
        KovCenter.Instance!.PrivacyManager.RequestDataDump("robin@example.org", _ => { });
        Copy(robin);
    }

    [Sample("PrivacyRemoval")]
    public static void Removal(Player robin)
    {
        Controls();
        robin.Tap("RemoveData");
        robin.Tap("TellMe");
        robin.Tap("RemoveDataView/Email");
        robin.Type("robin@example.org");
    }

    [Sample("PrivacyRemovalQuestion")]
    public static void Question(Player robin)
    {
        Removal(robin);
        robin.Tap("RemoveDataView/Remove");
    }

    [Sample("PrivacyRemovalPending")]
    public static void Pending(Player robin)
    {
        Question(robin);
        robin.Tap("ConfirmRemoval");
    }

    [Sample("Licences")]
    public static void Licences() => KovCenter.Licenses.Open(QVKovCenter.PlayerLanguage);

    [Sample("TrackingConsent")]
    public static void Tracking() => KovCenter.Tracking.Open(QVKovCenter.PlayerLanguage, null);

    [Sample("TrackingPlate")]
    public static void Plate()
    {
        KovCenter.Tracking.Open(QVKovCenter.PlayerLanguage);
        KovCenter.Tracking.Popup.Object.Active = false;
        new TrackingPrompt().RequestTrackingPermission(null);
    }

    [Sample("HelpElements")]
    public static void Elements(Player robin)
    {
        var page = new SceneObject("Help") { PageLook.Ground() };
        var list = new SceneObject("List", Box.At(24, 220, 702, 880)) { new Column { Spacing = 18 } };
        robin.Stage.Scenes.Root.Add(page);
        page.Add(list);
        var factory = new ElementFactory(KovCenter.HelpCenter.ElementSource);
        factory.AddElement<NavBarElement>(page);
        factory.AddElement<SearchElement>(page);
        factory.AddElement<FooterBarElement>(page);
        factory.AddElement<TitleElement>(list)!.Text = "Words and points";
        factory.AddElement<CategoryButtonElement>(list)!.Text = "Playing a match";
        var article = factory.AddElement<ArticleToggleElement>(list)!;
        article.Text = "Which words count?";
        article.SetBodyText("<p>Every word of the <b>dictionary</b> of your language, but no names.</p>".ConvertHtmlTags().Trim());
        factory.AddElement<UserIdElement>(list);
        factory.AddElement<LogoElement>(list);
        robin.Tap("Article");
        var loading = BarLooks.Preloader();
        list.Add(loading);
        loading.Get<PreloaderElement>()!.Show();
    }
}
