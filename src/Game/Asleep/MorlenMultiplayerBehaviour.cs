using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>For a scene that wants a room client of its own. The game's is a part of the backend client.</summary>
public sealed class MorlenMultiplayerBehaviour : SceneComponent
{
    public static MorlenMultiplayerBehaviour? Instance => InScene<MorlenMultiplayerBehaviour>.Instance;

    public MultiplayerMethods? MultiplayerMethods { get; private set; }

    public void InitMultiplayer(QueueExecutor queueExecutor, MorlenCache morlenCache) =>
        MultiplayerMethods = new MultiplayerMethods(queueExecutor, morlenCache);

    protected override void Wake() => InScene<MorlenMultiplayerBehaviour>.Instance = this;
}
