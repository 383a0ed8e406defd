using Service.Http;
using Service.Store;

namespace Service.Push;

/// <summary>Names what changed, as the clients that watch it know it.</summary>
public static class News
{
    public const string Rooms = "multiplayer";
    public const string FriendList = "friends/friendList";
    public const string Login = "account/login";

    public static string ChatThread(long id) => $"chats/chatThread/{id}";

    /// <summary>
    /// Part of the change itself. All clients of the player hear of it but the one that it is <paramref name="from"/>,
    /// which has the answer.
    /// </summary>
    public static void Tell(Tables tables, long playerId, string path, Caller? from = null) =>
        tables.Pushes.Add(playerId, path, from?.SessionKey, MorlenConnector.Utils.GetEpochTimestamp());
}
