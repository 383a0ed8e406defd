/*
 * Builds the link for inviting somebody, has it shortened and opens the popup for sharing it.
 * CreateFriendLink chooses the kind of link, and its local functions Share and Fail take the
 * outcome; the spinner goes after either. DynamicLinkReceiver takes apart what DeepLink puts
 * together, so a change to the form here needs the same change there.
 */
using BrastelApi;
using MorlenConnector;
using ServiceWrappers;
using Utils = MorlenConnector.Utils;

/// <summary>Makes the link with which a player invites others, and offers it for sharing.</summary>
public sealed class DynamicLinkCreator
{
    public static DynamicLinkCreator Instance => World.Current.Get<DynamicLinkCreator>();

    /// <summary>As in ".../Invite=4321", or ".../Invite=Anna_Berg-4321" from older games: a name may change, an id never does.</summary>
    public static Uri DeepLink(DynamicLinkTypes type, string data) =>
        new($"{ShortLinks.BaseLink}{type}={Uri.EscapeDataString(data.Replace('#', '-').Replace(' ', '_'))}");

    public void CreateFriendLink(string fromLocation)
    {
        // Read once, so that the popup speaks of the same kind of link that was made, even if
        // matches are unlocked while the request runs.
        var (spinner, makesFriends) = (SpinnerCanvasScript.Instance!, MatchController.IsUnlocked());
        // Until matches are unlocked the link carries "-" and no id. The receiver acts on Invite
        // alone, so such a link makes nobody a friend.
        var link = makesFriends
            ? DeepLink(DynamicLinkTypes.Invite, $"{LocalProfileManager.Instance.GetLocalDisplayUser().ID}")
            : DeepLink(DynamicLinkTypes.InstantsOnlyBlockInvite, "-");
        Log.Info($"Created link: {link}");
        spinner.ShowSpinner();
        new DesktopLinks().GetShortLink(new DynamicLinkComponents(link, "", "", "", "")).Then(Share, Fail).Finally(spinner.HideSpinner);

        void Share(ShortDynamicLink made)
        {
            Log.Info($"Created short link: {made.Url}");
            AnalyticsInterface.Instance.OnInviteFriendDeeplink(fromLocation);
            PopupManager.Instance?.ShowShareLinkPopup(made.Url.AbsoluteUri, makesFriends);
        }

        static void Fail(Exception error)
        {
            Log.Warning("GetShortLinkAsync encountered an error: " + error.Message);
            // ShortLinks.NotShared has a message of its own; any other failure is reported as
            // unexpected.
            var isShared = !Utils.IsServerError((error as BrastelRequestException)?.Error, ShortLinks.NotShared);
            PopupManager.Instance?.ShowGenericPopup(Texts.Get(isShared ? "unexpected_error" : "share_not_shared"), isShared, forceActive: true);
        }
    }
}
