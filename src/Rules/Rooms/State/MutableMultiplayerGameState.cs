namespace MorlenMultiplayer;

/// <summary>A game state that can be changed, laid over one that must not be. It copies only what it changes.</summary>
public sealed class MutableMultiplayerGameState(IMultiplayerGameState source) : IMultiplayerGameState
{
    private DictionaryGenericPayload? genericState;
    private ByteArrayPayload? state;

    public IGameMetadata GameMetadata { get; set; } = source.GameMetadata;

    public IGenericPayload GenericState => genericState ?? source.GenericState;

    public IPayload State => state ?? source.State;

    public ICommandInvocationStack CommandInvocationStack => MutableCommandInvocationStack;

    public IParticipantStates ParticipantStates => MutableParticipantStates;

    public IMutableGenericPayload MutableGenericState =>
        genericState ??= DictionaryGenericPayload.FromJson(source.GenericState.Json);

    public IMutablePayload MutableState => state ??= ByteArrayPayload.CopyOf(source.State);

    public WrappedMutableCommandInvocationStack MutableCommandInvocationStack { get; private set; } =
        new(source.CommandInvocationStack);

    public WrappedMutableDictionaryParticipantStates MutableParticipantStates { get; } = new(source.ParticipantStates);

    public void ClearCommandInvocationStack() => MutableCommandInvocationStack = new(new ListCommandInvocationStack());
}
