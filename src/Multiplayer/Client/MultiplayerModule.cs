using MorlenMultiplayer;

namespace BrastelApi;

/// <summary>Makes the room client a part of the backend client, which lies a layer below and can't name it.</summary>
public sealed class MultiplayerModule : BrastelMethods
{
    public MultiplayerMethods Client { get; private set; } = null!;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        Client = new MultiplayerMethods(QueueExecutor, MorlenCache);
    }

    public override void OnLogout(bool clearPersistence) => Client.OnLogout();
}

public static class BrastelMultiplayer
{
    extension(Brastel root)
    {
        public MultiplayerMethods Multiplayer => root.Get<MultiplayerModule>()!.Client;
    }
}
