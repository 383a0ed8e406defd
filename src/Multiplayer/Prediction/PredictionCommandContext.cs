namespace MorlenMultiplayer;

/// <summary>Marks an engine's method as the rule of a command.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PredictionCommandAttribute(string key) : Attribute
{
    public string Key => key;
}

public sealed record PredictionCommandRequest(string Command, IGenericPayload GenericPayload, IPayload Payload, long InvokerUserId);

/// <summary>What a rule expects the service to add to the history by itself.</summary>
public sealed record PredictionSystemCommandInvocation(string Command, IPayload? Payload = null, IGenericPayload? GenericPayload = null);

/// <summary>What a rule knows of the command that it predicts.</summary>
public sealed class PredictionCommandContext(ICommandInvocation invocation, ICommandInvocationStack predictedHistory)
{
    private readonly List<PredictionSystemCommandInvocation> systemInvocations = [];
    private bool isPersisting = true;

    public T? GetGenericPayload<T>() => invocation.GenericPayload.GetPayloadOrNull<T>();

    public Dictionary<string, object?>? GetGenericPayload() =>
        invocation.GenericPayload.Empty ? null : invocation.GenericPayload.GetPayloadDictionary();

    public IPayload GetPayload() => invocation.Payload;

    public long GetInvokerUserId() => invocation.InvokerUserId;

    public void AddSystemCommandInvocation(PredictionSystemCommandInvocation system) => systemInvocations.Add(system);

    public IReadOnlyList<PredictionSystemCommandInvocation> GetSystemCommandInvocations() => systemInvocations;

    /// <summary>The room's history with this command on top.</summary>
    public ICommandInvocationStack GetPredictedInvocationStack() => predictedHistory;

    /// <summary>Whether the command will stand in the history.</summary>
    public bool IsPersistingCommandInvocation() => isPersisting;

    public void SetPersistingCommandInvocation(bool persisting) => isPersisting = persisting;
}

public sealed class PredictionRoomAdapter(MutableRoom room)
{
    public string? GetRoomStatus() => room.Status;

    public void SetRoomStatus(string status) => room.Status = status;

    public string GetRoomId() => room.Id;
}
