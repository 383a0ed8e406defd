namespace MorlenMultiplayer;

/// <summary>The document of a game state, member by member. Whatever is missing in it reads as empty.</summary>
internal sealed record JsonGameState(
    JsonGameMetadata? GameMetadata,
    IGenericPayload? DictionaryState,
    IPayload? ByteState,
    JsonCommandInvocationStack? CommandInvocationStack,
    JsonParticipantStates? ParticipantStates)
{
    public static JsonGameState Of(IMultiplayerGameState state) => new(
        JsonGameMetadata.Of(state.GameMetadata),
        state.GenericState,
        state.State,
        new JsonCommandInvocationStack(
            state.CommandInvocationStack.TotalInvocations,
            [.. state.CommandInvocationStack.EnumeratorFromTheBeginning().Select(JsonCommandInvocation.Of)]),
        new JsonParticipantStates(state.ParticipantStates.GetAllParticipantState().ConvertAll(JsonParticipantState.Of)));

    public IMultiplayerGameState ToState() => new Parsed(
        GameMetadata?.ToMetadata() ?? new CommonGameMetadata { InitializationUtcTimeInMilliseconds = 0 },
        DictionaryState ?? new DictionaryGenericPayload(),
        ByteState ?? new ByteArrayPayload(),
        new ListCommandInvocationStack(
            CommandInvocationStack?.TotalInvocations ?? 0,
            (CommandInvocationStack?.Invocations ?? []).Select(invocation => invocation.ToInvocation())),
        new DictionaryParticipantStates(ParticipantStates?.States?.ToDictionary(state => state.UserId, state => state.ToState())));

    private sealed record Parsed(
        IGameMetadata GameMetadata,
        IGenericPayload GenericState,
        IPayload State,
        ICommandInvocationStack CommandInvocationStack,
        IParticipantStates ParticipantStates) : IMultiplayerGameState;
}

internal sealed record JsonGameMetadata(
    long? InitializationUtcTimeInMilliseconds,
    Dictionary<string, string>? ServerParameters,
    Dictionary<string, string>? ClientParameters)
{
    public static JsonGameMetadata Of(IGameMetadata metadata) => new(
        metadata.InitializationUtcTimeInMilliseconds,
        metadata.ServerParameters.GetDictionary(),
        metadata.ClientParameters.GetDictionary());

    public IGameMetadata ToMetadata() => new CommonGameMetadata
    {
        InitializationUtcTimeInMilliseconds = InitializationUtcTimeInMilliseconds ?? 0,
        ServerParameters = new DictionaryParameters(ServerParameters),
        ClientParameters = new DictionaryParameters(ClientParameters),
    };
}

internal sealed record JsonCommandInvocationStack(int TotalInvocations, List<JsonCommandInvocation>? Invocations);

internal sealed record JsonCommandInvocation(
    string? Command, long UtcTimeInMilliSeconds, IGenericPayload? DictionaryPayload, IPayload? BytePayload, long ParticipantUserId)
{
    public static JsonCommandInvocation Of(ICommandInvocation made) =>
        new(made.Command, made.UtcTimeInMilliSeconds, made.GenericPayload, made.Payload, made.InvokerUserId);

    public ICommandInvocation ToInvocation() => new CommonCommandInvocation
    {
        Command = Command,
        UtcTimeInMilliSeconds = UtcTimeInMilliSeconds,
        GenericPayload = DictionaryPayload ?? new DictionaryGenericPayload(),
        Payload = BytePayload ?? new ByteArrayPayload(),
        InvokerUserId = ParticipantUserId,
    };
}

internal sealed record JsonParticipantStates(List<JsonParticipantState>? States);

internal sealed record JsonParticipantState(long UserId, IGenericPayload? DictionaryState, IPayload? ByteState)
{
    public static JsonParticipantState Of(IParticipantState state) => new(state.UserId, state.GenericState, state.State);

    public IParticipantState ToState() => new CommonParticipantState
    {
        UserId = UserId,
        GenericState = DictionaryState ?? new DictionaryGenericPayload(),
        State = ByteState ?? new ByteArrayPayload(),
    };
}
