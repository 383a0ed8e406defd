/*
 * Stores the player's social account under "social_login". A session's answer refreshes all of it
 * through Set, while SetUseImage and SetFacebookId change one value each. The getters read from
 * new, empty data when nothing is stored, so the id and token are then null and the image is off.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What the service knows of the player's account at a social network.</summary>
public sealed class FacebookPersistedData(IPersistence files) : PersistedData<FacebookData>(files, "social_login")
{
    public bool IsUsingImage() => GetOrCreateNew().UseImage;

    public string? GetId() => GetOrCreateNew().Id;

    public string? GetAccessToken() => GetOrCreateNew().AccessToken;

    public void SetUseImage(bool useImage) => UpdateData(data => data.UseImage = useImage);

    /// <summary>
    /// Touches the id alone: after a null the access token and the name are still stored.
    /// </summary>
    public void SetFacebookId(string? facebookId) => UpdateData(data => data.Id = facebookId);

    public void Set(SessionUser sessionUser) => UpdateData(data => data.Set(sessionUser));
}

public sealed class FacebookData
{
    [JsonPropertyName("_id")]
    public string? Id { get; set; }

    [JsonPropertyName("_useImage")]
    public bool UseImage { get; set; }

    [JsonPropertyName("_accessToken"), JsonInclude]
    public string? AccessToken { get; private set; }

    [JsonPropertyName("_tokenForBusiness"), JsonInclude]
    public string? TokenForBusiness { get; private set; }

    [JsonPropertyName("_name"), JsonInclude]
    public string? Name { get; private set; }

    [JsonPropertyName("_idsForBusiness"), JsonInclude]
    private List<FacebookIdsForBusinessData> IdsForBusiness { get; set; } = [];

    /// <summary>
    /// Everything but the ids for business follows the session even when it is null, so a session
    /// without a social account clears the id, token and name.
    /// </summary>
    public void Set(SessionUser sessionUser)
    {
        Id = sessionUser.facebookId;
        AccessToken = sessionUser.facebookAccessToken;
        Name = sessionUser.facebookName;
        UseImage = sessionUser.useFacebookImage;
        TokenForBusiness = sessionUser.facebookTokenForBusiness;
        // Only a missing list keeps the earlier ids; an empty one removes them.
        if (sessionUser.facebookIdsForBusiness is { } ids)
        {
            IdsForBusiness = [.. ids.Select(id => new FacebookIdsForBusinessData { AppId = id.appId, AppScopedUserId = id.appScopedUserId })];
        }
    }
}

public sealed class FacebookIdsForBusinessData
{
    [JsonPropertyName("_appId")]
    public string? AppId { get; init; }

    [JsonPropertyName("_appScopedUserId")]
    public string? AppScopedUserId { get; init; }
}
