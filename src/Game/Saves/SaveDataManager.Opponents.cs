using MatchMain;
using MorlenConnector;

/// <summary>What is known of opponents, and of matches with them that are still to be booked.</summary>
public sealed partial class SaveDataManager
{
    /// <summary>Not yet in the records of their opponents; the oldest first.</summary>
    public IReadOnlyList<FinishedDuel> UnbookedDuels => unbookedDuels.Value;

    public void SaveUnbookedDuels(List<FinishedDuel> duels) => unbookedDuels.Save(duels);

    /// <summary>Takes over what has changed about somebody the player has met. Makes no new record.</summary>
    public void CheckValidateUserVersusEntry(DisplayUser? user)
    {
        if (user == null || !UserVersusInfos.TryGetValue(user.ID, out var info))
        {
            return;
        }

        var changed = false;
        if (info.Username != user.Username)
        {
            Log.Info($"<color=yellow>[SaveDataManager]: Updated UVI with name {info.Username} to {user.Username}</color>");
            info.Username = user.Username;
            changed = true;
        }

        if (info.AvatarURL != user.ImageURL)
        {
            Log.Info($"<color=yellow>[SaveDataManager]: Updated avatar URL for user {info.Username}</color>");
            info.AvatarURL = user.ImageURL;
            changed = true;
        }

        if (user.PublicWriteData is { } document && StoredVersion(info) < document.UserstateVersion)
        {
            Log.Info($"<color=yellow>[SaveDataManager]: Updated public user state with version {document.UserstateVersion}</color>");
            info.PublicWriteState = WireJson.Write(document);
            changed = true;
        }

        if (changed)
        {
            SaveUserVersusInfos(UserVersusInfos);
        }
    }

    private static int StoredVersion(UserVersusInfo info)
    {
        try
        {
            return string.IsNullOrEmpty(info.PublicWriteState)
                ? -1
                : WireJson.Read<QvPublicUserStateData>(info.PublicWriteState)?.UserstateVersion ?? -1;
        }
        catch (System.Text.Json.JsonException)
        {
            return -1;
        }
    }
}
