/*
 * Gives access to the stored account, "core_player", one question or change at a time. With no
 * account stored, the getters answer from a new one: an id of 0, texts that are null and an empty
 * list of blocked users. Changes go through UpdateData and leave the rules of merging to
 * CorePlayerData. SetLocale goes its own way and refuses when there is no account.
 */
using MorlenConnector;

namespace BrastelApi;

/// <summary>The player's own account on this machine. Reading never creates it.</summary>
public sealed class CorePlayerPersistedData(IPersistence files) : PersistedData<CorePlayerData>(files, "core_player")
{
    public long GetUserId() => GetOrCreateNew().UserId;

    public string? GetUsername() => GetOrCreateNew().Username;

    public string? GetUsernameForTag() => GetOrCreateNew().UsernameForTag;

    public string? GetUsernameDigitTag() => GetOrCreateNew().UsernameDigitTag;

    public string? GetEmail() => GetOrCreateNew().Email;

    public string? GetPassword() => GetOrCreateNew().Password;

    public string? GetLocale() => GetOrCreateNew().Locale;

    public string? GetFirebaseToken() => GetOrCreateNew().FirebaseToken;

    public bool HasFirebaseToken() => !string.IsNullOrEmpty(GetFirebaseToken());

    /// <summary>
    /// Reads AvatarId2, the same property that SetAvatarId writes; AvatarId is left alone by both.
    /// </summary>
    public int GetAvatarId() => GetOrCreateNew().AvatarId2;

    public List<long> GetBlockedUsers() => GetOrCreateNew().BlockedUsers;

    public bool IsOrganicInstall() => GetOrCreateNew().IsOrganicInstall;

    /// <summary>Whether the player has a name that somebody chose; new accounts are named "auto…".</summary>
    public bool HasUsername()
    {
        var player = GetOrCreateNew();
        // Case is ignored, so "auto123" and "Automatic" both count as not chosen. A name for the
        // tag still makes the answer true.
        var chosen = !string.IsNullOrEmpty(player.Username) && !player.Username.StartsWith("auto", StringComparison.OrdinalIgnoreCase);
        return chosen || !string.IsNullOrEmpty(player.UsernameForTag);
    }

    /// <summary>
    /// Returns false and stores nothing when no account is there to carry the locale.
    /// </summary>
    public bool SetLocale(string locale)
    {
        if (Get() is not { } player)
        {
            return false;
        }

        player.Locale = locale;
        Set(player);
        return true;
    }

    public void SetAvatarId(int avatarId) => UpdateData(player => player.AvatarId2 = avatarId);

    public void SetBlocked(long userId, bool isBlocked) => UpdateData(player => player.SetBlocked(userId, isBlocked));

    public void SetFirebaseToken(string? token) => UpdateData(player => player.FirebaseToken = token);

    public void ClearFirebaseToken() => SetFirebaseToken(null);

    /// <summary>
    /// Changes both tokens in one update, and a null clears the stored one.
    /// </summary>
    public void SetTokens(string? deviceToken, string? firebaseToken) =>
        UpdateData(player => (player.DeviceToken, player.FirebaseToken) = (deviceToken, firebaseToken));

    /// <summary>
    /// Copies the three names and nothing else of the session. A null overwrites the old name,
    /// whereas SetCredentials would keep it.
    /// </summary>
    public void SetUsernames(SessionUser sessionUser) => UpdateData(player =>
    {
        player.Username = sessionUser.username;
        player.UsernameForTag = sessionUser.userNameForTag;
        player.UsernameDigitTag = sessionUser.userNameDigitTag;
    });

    public void SetCredentials(long userId, string? username, string? email, string? password) =>
        UpdateData(player => player.SetCredentials(userId, username, email, password));

    public void Set(SessionUser sessionUser) => UpdateData(player => player.Set(sessionUser));
}
