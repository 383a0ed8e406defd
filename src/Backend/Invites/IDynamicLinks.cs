using Base;

namespace BrastelApi;

/// <summary>Whatever makes short links that open the game, and tells when it was opened by one.</summary>
public interface IDynamicLinks
{
    event Action<ReceivedLink> Received;

    /// <summary>As short as can be. Rejected with an <see cref="OperationCanceledException"/> when it was given up.</summary>
    Promise<ShortDynamicLink> GetShortLink(DynamicLinkComponents components);
}

/// <summary>How sure it is that a link was meant for this machine.</summary>
public enum LinkMatchStrength
{
    NoMatch = 0,
    WeakMatch = 1,
    StrongMatch = 2,
    PerfectMatch = 3,
}

public sealed record ReceivedLink(Uri Url, LinkMatchStrength MatchStrength);

/// <summary>The link to open, where its short form is to lie, and where phones get the game.</summary>
public sealed record DynamicLinkComponents(Uri Link, string DomainPrefix, string AndroidAppId, string IosAppId, string IosAppStoreId);

public sealed record ShortDynamicLink(Uri Url, IReadOnlyList<string> Warnings);
