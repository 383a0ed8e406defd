/*
 * Builds the whole centre as one object: the privacy manager, the overlay with all wrappers,
 * support, and the KovCenter that ties them together. The wrappers lie in the container because
 * KovCenter searches for them there.
 */
namespace KovCenterTool;

internal static class KovCenterLook
{
    [Template(nameof(KovCenter))]
    public static SceneObject Make()
    {
        // One manager for the three privacy screens and for KovCenter, so that what Init sets up
        // is what the screens use.
        var privacy = new PrivacyManager();
        var (browser, conversation) = (HelpCenterLook.Make(), ConversationLook.Make());
        var support = new SupportChatApi { Desk = new SupportDesk(browser, conversation) };
        SceneObject[] wrappers =
        [
            browser.Object,
            conversation.Object,
            TermsLook.Make(privacy),
            DataManagementLook.Make(privacy),
            TrackingLook.Make(privacy),
            ReadingLook.Make("Licenses", sheet => new LicensesWrapper { Sheet = sheet }),
            ReadingLook.Make("TermsText", sheet => new TermsTextWrapper { Sheet = sheet }),
        ];
        // All start switched off. Browse relies on it: it opens the articles' wrapper only if its
        // object is inactive.
        Array.ForEach(wrappers, wrapper => wrapper.Active = false);
        var container = new SceneObject("Container")
        {
            new Layer { Level = Levels.HelpCentre },
            new SceneObject("Dim") { new Panel(), new OverlayBackground() },
            wrappers,
        };
        // Off as well, since KovCenter reports an opening only when it finds the container
        // inactive.
        container.Active = false;
        return new SceneObject(nameof(KovCenter))
        {
            new Dispatcher(),
            new SceneObject("Privacy") { privacy },
            container,
            support,
            new KovCenter { Container = container, PrivacyManager = privacy, SupportChatApi = support },
        };
    }
}
