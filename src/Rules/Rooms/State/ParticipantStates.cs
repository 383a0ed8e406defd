namespace MorlenMultiplayer;

public interface IParticipantStates
{
    List<IParticipantState> GetAllParticipantState();

    IParticipantState? GetParticipantState(long userId);
}

public sealed class DictionaryParticipantStates(Dictionary<long, IParticipantState>? states = null) : IParticipantStates
{
    private readonly Dictionary<long, IParticipantState> states = states ?? [];

    public List<IParticipantState> GetAllParticipantState() => [.. states.Values];

    public IParticipantState? GetParticipantState(long userId) => states.GetValueOrDefault(userId);
}

/// <summary>Changes players' states without touching those underneath. Everybody keeps their place in the order.</summary>
public sealed class WrappedMutableDictionaryParticipantStates(IParticipantStates wrapped) : IParticipantStates
{
    private readonly OrderedDictionary<long, MutableParticipantState> overrides = [];

    public MutableParticipantState GetMutableParticipantState(long userId)
    {
        if (!overrides.TryGetValue(userId, out var state))
        {
            overrides[userId] = state = wrapped.GetParticipantState(userId) is { } known ? new(known) : new(userId);
        }

        return state;
    }

    public IParticipantState? GetParticipantState(long userId) =>
        overrides.GetValueOrDefault(userId) ?? wrapped.GetParticipantState(userId);

    public List<IParticipantState> GetAllParticipantState() =>
    [
        .. wrapped.GetAllParticipantState().Select(state => overrides.GetValueOrDefault(state.UserId) ?? state),
        .. overrides.Values.Where(state => wrapped.GetParticipantState(state.UserId) == null),
    ];
}
