using BrastelApi;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>All that the help centre knows of the player's account.</summary>
public interface ICorePlayerPersistedDataAdapter
{
    long GetUserId();

    string? GetUsername();

    string? GetEmail();
}

/// <param name="data">Without it, nobody.</param>
public sealed class CorePlayerPersistedDataAdapter(CorePlayerPersistedData? data = null) : ICorePlayerPersistedDataAdapter
{
    private readonly CorePlayerPersistedData player = data ?? new(new MemoryPersistence());

    public long GetUserId() => player.GetUserId();

    public string? GetUsername() => player.GetUsername();

    public string? GetEmail() => player.GetEmail();
}
