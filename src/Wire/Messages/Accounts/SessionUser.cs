/*
 * Adds to the public User what concerns only the account's owner: credentials, session, device,
 * tests and possessions. The same class is sent in login and update requests and read from their
 * answers, so which fields are filled depends on the direction and the call.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>The player's own account.</summary>
public sealed class SessionUser : User
{
    /// <summary>Only ever its hash.</summary>
    public string? password { get; set; }

    public string? email { get; set; }

    public string? session { get; set; }

    public string? deviceId { get; set; }

    public string? facebookAccessToken { get; set; }

    public string? facebookTokenForBusiness { get; set; }

    public string? facebookName { get; set; }

    public string? sex { get; set; }

    public string? locale { get; set; }

    public string? deviceToken { get; set; }

    public string? firebaseToken { get; set; }

    /// <summary>The groups that the service has put the player into.</summary>
    public List<string>? morlenTags { get; set; }

    public bool payer { get; set; }

    public List<FacebookIdsForBusiness>? facebookIdsForBusiness { get; set; }

    public List<ABTest>? abTests { get; set; }

    /// <summary>
    /// Starts as an empty list, which remains when the JSON lacks the field. An explicit null in
    /// the JSON still replaces it, so readers have to allow for null.
    /// </summary>
    public List<Item>? inventory { get; set; } = [];

    public List<long>? blockedUsers { get; set; }

    public string? adNetworkKey { get; set; }

    /// <summary>
    /// Worked out from adNetworkKey, null or empty counting as organic, and kept out of the JSON.
    /// </summary>
    [JsonIgnore]
    public bool IsOrganic => string.IsNullOrEmpty(adNetworkKey);
}

public sealed class FacebookIdsForBusiness
{
    public string? appId { get; set; }

    public string? appScopedUserId { get; set; }
}

public sealed class ABTest
{
    public string? data { get; set; }

    public string? group { get; set; }

    public string? name { get; set; }
}

/// <summary>How many of a product the player owns.</summary>
public sealed class Item
{
    public string? name { get; set; }

    public int count { get; set; }
}
