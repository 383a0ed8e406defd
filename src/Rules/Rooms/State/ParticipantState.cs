namespace MorlenMultiplayer;

/// <summary>What one player keeps in a room.</summary>
public interface IParticipantState : IParticipant
{
    IGenericPayload GenericState { get; }

    IPayload State { get; }
}

public sealed class CommonParticipantState : IParticipantState
{
    public long UserId { get; set; }

    public IGenericPayload GenericState { get; set; } = new DictionaryGenericPayload();

    public IPayload State { get; set; } = new ByteArrayPayload();
}

public sealed class MutableParticipantState(IParticipantState source) : IParticipantState
{
    public MutableParticipantState(long userId) : this(new CommonParticipantState { UserId = userId })
    {
    }

    public long UserId { get; } = source.UserId;

    public IMutableGenericPayload MutableGenericState { get; } = DictionaryGenericPayload.FromJson(source.GenericState.Json);

    public IMutablePayload MutableState { get; } = ByteArrayPayload.CopyOf(source.State);

    public IGenericPayload GenericState => MutableGenericState;

    public IPayload State => MutableState;
}
