/*
 * Stores the invite link, its reference and the install count under "share_the_love". Each Set
 * overload takes one kind of reply and updates one field, leaving the others as they were.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The player's invite link and what it has brought, as last heard.</summary>
public sealed class ShareTheLovePersistedData(IPersistence files) : PersistedData<ShareTheLoveData>(files, "share_the_love")
{
    public string? GetLink() => GetOrCreateNew().Link;

    public long GetInstallCount() => GetOrCreateNew().InstallCount;

    public void Set(ShareTheLoveResponse reply) => UpdateData(data => data.Link = reply.link);

    public void Set(InstallCountResponse reply) => UpdateData(data => data.InstallCount = reply.installCount);

    public void Set(ShareTheLoveLinkReferenceResponse reply) => UpdateData(data => data.LinkReference = reply.linkReference);
}

public sealed class ShareTheLoveData
{
    /// <summary>
    /// The JSON names tie the properties to saved data; after a rename, values saved under the old
    /// name would no longer be read.
    /// </summary>
    [JsonPropertyName("_link")]
    public string? Link { get; set; }

    [JsonPropertyName("_linkReference")]
    public string? LinkReference { get; set; }

    [JsonPropertyName("_installCount")]
    public long InstallCount { get; set; }
}
