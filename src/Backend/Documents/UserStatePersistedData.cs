using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi.UserState;

/// <summary>What is left to do after the service's copy of a document was merged into the local one.</summary>
public enum ServerAction
{
    None = 0,

    /// <summary>The service must get the merged copy.</summary>
    WriteLocalState = 1,
}

/// <summary>The base of what a document holds.</summary>
public abstract class UserStateData
{
    /// <summary>What this version can't read of it.</summary>
    [JsonIgnore]
    internal JsonObject Unread { get; set; } = [];
}

/// <summary>A document as the module sees it, whatever it holds.</summary>
public interface IUserStatePersistedData
{
    bool HasNamespace { get; }

    UserStateType Type { get; }

    string? GetNamespace();

    ServerAction UpdateFromServerData(string? dataStr);

    void ClearMemoryAndFile();

    string GetDataString();

    void NoteSent(string dataStr);

    void NoteArrived(string dataStr);
}

/// <summary>A document of the player that lives on this machine and on the service.</summary>
public abstract class UserStatePersistedData<T>(IPersistence files, string fileName, UserStateType type, string? @namespace = null)
    : PersistedData<T>(files, fileName), IUserStatePersistedData
    where T : UserStateData, new()
{
    public bool HasNamespace => GetNamespace() != null;

    public UserStateType Type => type;

    public string? GetNamespace() => string.IsNullOrWhiteSpace(@namespace) ? null : @namespace;

    public ServerAction UpdateFromServerData(string? dataStr)
    {
        if (string.IsNullOrWhiteSpace(dataStr))
        {
            return UpdateFromServerData((T?)null);
        }

        return UpdateFromServerData(DocumentJson.Read<T>(WireJson.Read<JsonObject>(dataStr)!));
    }

    public string GetDataString() => WireJson.Write(DocumentJson.Write(GetOrCreateNew()));

    /// <summary>The service may hold this copy from now on, also if its answer is never heard.</summary>
    public virtual void NoteSent(string dataStr)
    {
    }

    /// <summary>The service has answered that it holds this copy.</summary>
    public virtual void NoteArrived(string dataStr)
    {
    }

    /// <summary>
    /// Merges the service's copy, null when it has none, keeps the result with <see cref="PersistedData{T}.Set"/> and
    /// says whether the service must get it.
    /// </summary>
    protected abstract ServerAction UpdateFromServerData(T? serverData);

    protected override T? Load(IPersistence files, string fileName) =>
        files.Get<JsonObject>(fileName) is { } json ? DocumentJson.Read<T>(json) : null;

    protected override object ToStore(T value) => DocumentJson.Write(value);
}
