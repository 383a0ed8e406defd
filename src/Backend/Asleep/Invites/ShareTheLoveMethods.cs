/*
 * Fetches the player's invite link, link reference and install count, keeps them in the persisted
 * data, and handles links that arrive from others. Start subscribes to received links and Dispose
 * ends that, while login refreshes the install count. For an outgoing short link the reference is
 * fetched, stored, put into the query as "invitedby" and passed to the link service. An incoming
 * link with the same query key leads to an attribution request and then to OnInvitedBy.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Gives the player a link to invite others with, and credits whoever invited this player. A game that has invitations adds
/// this to its modules.
/// </summary>
public class ShareTheLoveMethods(ShareTheLovePersistedData shareTheLoveData, IDynamicLinks links)
    : BrastelMethods<ShareTheLoveRequests>, IDisposable
{
    private const string Tag = "ShareTheLoveMethods";
    /// <summary>
    /// Written into outgoing links and looked up in incoming ones, so a change here leaves links
    /// already shared unrecognised.
    /// </summary>
    private const string InvitedBy = "invitedby";

    /// <summary>
    /// Set once the service has accepted an attribution. It lives in memory only, and logout
    /// doesn't reset it.
    /// </summary>
    private bool installationInviteAttributed;

    /// <summary>With the inviter's link reference, and whether the two were made friends.</summary>
    public event Action<string, bool>? OnInvitedBy;

    public string ShortUrlPrefix { get; init; } = "https://go.quintle.example";

    /// <summary>What an invitation opens; its query gives way to the inviter's reference.</summary>
    public string DynamicLinkUrl { get; init; } = "quintle://invite";

    public string AndroidAppId { get; init; } = "example.quintle";

    public string IosAppId { get; init; } = "example.quintle";

    public string IosAppStoreId { get; init; } = "";

    /// <summary>
    /// Sent with the attribution and also passed to OnInvitedBy, which therefore reports this
    /// setting and not something read from the reply.
    /// </summary>
    public bool BecomeFriends { get; init; } = true;

    public ShareTheLovePersistedData PersistedData => shareTheLoveData;

    /// <summary>
    /// Each call adds a subscription, while Dispose takes away one, so call it once per instance.
    /// </summary>
    public override void Start() => links.Received += OnDynamicLinkReceived;

    public override void OnLogin(LoginResult loginResult) => RequestInstallCount();

    public override void OnLogout(bool clearPersistence)
    {
        if (clearPersistence)
        {
            // Without clearPersistence the stored link, reference and count stay for the next
            // login.
            shareTheLoveData.ClearMemoryAndFile();
        }
    }

    public void Dispose()
    {
        links.Received -= OnDynamicLinkReceived;
        GC.SuppressFinalize(this);
    }

    /// <summary>A whole link, as the service makes it.</summary>
    public Promise<ShareTheLoveData> RequestCreateAdjustShareLink() =>
        Requests.CreateShareLink().Then(shareTheLoveData.Set).Select(_ => shareTheLoveData.GetOrCreateNew());

    /// <summary>
    /// The reply holds just the count, so it is stored first and the promise then yields the whole
    /// stored record, link and reference included.
    /// </summary>
    public virtual Promise<ShareTheLoveData> RequestInstallCount() =>
        Requests.InstallCount().Then(shareTheLoveData.Set).Select(_ => shareTheLoveData.GetOrCreateNew());

    /// <summary>A short link, made here around the player's reference.</summary>
    public Promise<ShortDynamicLink> RequestCreateFirebaseShareLink() =>
        Requests.CreateShareLinkReference()
            .Then(shareTheLoveData.Set)
            .Then(_ =>
            {
                // Escaped because characters such as & or = would otherwise split the query: "a&b"
                // becomes "a%26b". A missing reference gives an empty value.
                var reference = Uri.EscapeDataString(shareTheLoveData.GetOrCreateNew().LinkReference ?? "");
                var link = new UriBuilder(DynamicLinkUrl) { Query = $"{InvitedBy}={reference}" }.Uri;
                return GetFirebaseShortLink(new DynamicLinkComponents(link, ShortUrlPrefix, AndroidAppId, IosAppId, IosAppStoreId));
            })
            .Catch(error => Utils.LogError(Tag, error));

    /// <summary>
    /// Passes the link service's outcome on through a promise of its own, so that it can log and
    /// even out cancellations. Warnings are logged and don't keep the link from being delivered.
    /// </summary>
    public Promise<ShortDynamicLink> GetFirebaseShortLink(DynamicLinkComponents components)
    {
        const string cancelled = "GetShortLinkAsync was cancelled";
        var made = new Promise<ShortDynamicLink>();
        links.GetShortLink(components).Then(
            link =>
            {
                Utils.Log(Tag, $"Generated short link {link.Url}");
                foreach (var warning in link.Warnings)
                {
                    Utils.LogWarning(Tag, "GetShortLinkAsync has a warning: " + warning);
                }

                Utils.Log(Tag, $"Created short link: {link.Url}");
                made.Resolve(link);
            },
            error =>
            {
                var wasCancelled = error is OperationCanceledException;
                Utils.LogError(Tag, wasCancelled ? cancelled : $"GetShortLinkAsync encountered an error: {error}");
                // A cancellation is replaced by a new exception with the fixed message; other
                // errors reach the caller unchanged.
                made.Reject(wasCancelled ? new OperationCanceledException(cancelled) : error);
            });
        return made;
    }

    /// <summary>
    /// The flag and the event come only after a successful reply, so a failed attribution can be
    /// tried again with a later link.
    /// </summary>
    public Promise<Response> RequestInstallationAttribute(string linkReference) =>
        Requests.InstallationAttribute(linkReference, BecomeFriends).Then(_ =>
        {
            installationInviteAttributed = true;
            OnInvitedBy?.Invoke(linkReference, BecomeFriends);
        });

    public void OnDynamicLinkReceived(ReceivedLink link)
    {
        Utils.Log(Tag, $"Received dynamic link: {link.MatchStrength}");
        // Matches weaker than StrongMatch are dropped because they may not belong to this player,
        // and so are links without an "invitedby" key.
        if (link.MatchStrength < LinkMatchStrength.StrongMatch || !link.Url.GetQueryParameters().TryGetValue(InvitedBy, out var reference))
        {
            return;
        }

        if (installationInviteAttributed)
        {
            Utils.LogWarning(Tag, "Install already attributed. Doing nothing...");
            return;
        }

        Utils.Log(Tag, "Attributing the install");
        RequestInstallationAttribute(reference);
    }
}
