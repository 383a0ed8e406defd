/*
 * Models a changeable thing as a list of segments, which ObservableHandler compares with its
 * prefix to pick out the pushes that concern it. The subclasses fix the leading segments, so that
 * callers give at most an id.
 */
using System.Globalization;

namespace MorlenConnector;

/// <summary>Names something on the service that can change, from the general to the particular.</summary>
public class ObservablePath
{
    public ObservablePath(params string[] path) => Path = path;

    public ObservablePath(params object[] path) => Path = [.. path.Select(GetStringValue)];

    public IReadOnlyList<string> Path { get; }

    /// <summary>Whether this names one thing that can be asked for.</summary>
    public virtual bool IsRequestSupported => true;

    public static string GetStringValue(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// Compares whole segments, not characters: chats/chatThread/1 is no prefix of
    /// chats/chatThread/12. An empty prefix fits every path, and one longer than the path fits
    /// none.
    /// </summary>
    public bool BeginsWith(ObservablePath prefix) => Path.Take(prefix.Path.Count).SequenceEqual(prefix.Path);

    public override string ToString() => string.Join('/', Path);
}

public sealed class ChatThreadObservablePath : ObservablePath
{
    /// <summary>All chat threads.</summary>
    public ChatThreadObservablePath() : base("chats")
    {
    }

    public ChatThreadObservablePath(long chatThreadId) : base("chats", "chatThread", GetStringValue(chatThreadId))
    {
    }

    /// <summary>
    /// The path of all threads has one segment, so RequestObservableHandler passes over it; only
    /// the one with an id has three.
    /// </summary>
    public override bool IsRequestSupported => Path.Count == 3;
}

public sealed class FriendListObservablePath() : ObservablePath("friends", "friendList");

public sealed class FriendOnlineStatusObservablePath : ObservablePath
{
    public FriendOnlineStatusObservablePath() : base("friends", "onlineStatus")
    {
    }

    public FriendOnlineStatusObservablePath(long friendId) : base("friends", "onlineStatus", GetStringValue(friendId))
    {
    }
}
