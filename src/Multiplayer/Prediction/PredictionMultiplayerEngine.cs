/*
 * Runs a command against a mutable room by finding the engine method marked with the command's
 * name and calling it with a context. Game types are registered first; CreateEngine then makes an
 * engine, InitEngine gives it its room, and InvokeCommand is called once per command. Rules read
 * and change the room through the protected helpers, while the context says whether the command is
 * kept and which system commands follow. Registrations and the table of rules belong to the
 * current world, not to an engine.
 */
using System.Reflection;
using Base;

namespace MorlenMultiplayer;

/// <summary>
/// Plays commands on the client's copy of a room. It refuses nothing: that is for the service. One engine serves one
/// room and one batch of commands.
/// </summary>
public abstract class PredictionMultiplayerEngine
{
    /// <summary>
    /// Null until InitEngine has run, so an engine just out of CreateEngine can't yet play commands
    /// or use the helpers.
    /// </summary>
    private MutableRoom room = null!;
    private PredictionRoomAdapter roomAdapter = null!;

    private static Registry Known => World.Current.Get<Registry>();

    private MutableMultiplayerGameState Game => room.MutableGameState;

    private ICommandInvocationStack History => Game.CommandInvocationStack;

    /// <summary>
    /// Registering the same game type again replaces the earlier engine. A factory is stored
    /// instead of an engine, so each CreateEngine call gets a new one with no room from before.
    /// </summary>
    public static void RegisterEngine<TEngine>(string gameType) where TEngine : PredictionMultiplayerEngine, new() =>
        Known.Engines[gameType] = () => new TEngine();

    public static bool HasRegisteredEngine(string gameType) => Known.Engines.ContainsKey(gameType);

    public static PredictionMultiplayerEngine CreateEngine(string gameType) =>
        Known.Engines.GetValueOrDefault(gameType)?.Invoke()
        ?? throw new InvalidOperationException($"No engine predicts rooms of the type '{gameType}'.");

    public void InitEngine(MutableRoom predicted)
    {
        // Both fields are set before Init, so an override of Init can already use the state
        // helpers.
        room = predicted;
        roomAdapter = new PredictionRoomAdapter(predicted);
        Init();
    }

    public MutableRoom GetRoom() => room;

    public void InvokeCommand(PredictionCommandRequest request)
    {
        var invocation = Invocation(request.Command, request.GenericPayload, request.Payload, request.InvokerUserId);
        // The rule gets its own view of the history with this command on top, because whether the
        // command stays in the room's history is known only after the rule has run.
        var predicted = new WrappedMutableCommandInvocationStack(History);
        predicted.AddCommandInvocation(invocation);
        var context = new PredictionCommandContext(invocation, predicted);
        // A command without a rule changes no state but is still added to the history, since a
        // context keeps the command unless told otherwise. The delegate is bound to this engine,
        // so a marked method must return nothing and take just the context; any other signature
        // throws here.
        ResolveCommand(GetType(), request.Command)?.CreateDelegate<Action<PredictionCommandContext>>(this)(context);
        if (context.IsPersistingCommandInvocation())
        {
            Game.MutableCommandInvocationStack.AddCommandInvocation(invocation);
        }

        // These come after the player's command, giving for example "move, endTurn". A rule that
        // calls PutSystemCommandInvocation itself writes at once, so there the system command
        // comes before the player's.
        foreach (var system in context.GetSystemCommandInvocations())
        {
            PutSystemCommandInvocation(system);
        }
    }

    protected static long GetCurrentTimeInMilli() => MorlenConnector.Utils.GetEpochTimestamp();

    protected virtual void Init()
    {
    }

    protected string? GetClientParameter(string key) => Game.GameMetadata.ClientParameters.Get(key);

    protected string? GetServerParameter(string key) => Game.GameMetadata.ServerParameters.Get(key);

    /// <summary>A copy of the rule's own.</summary>
    protected T? GetGenericState<T>() => Copy<T>(Game.GenericState);

    /// <summary>
    /// Changes to an object from GetGenericState reach the room only when the object is put back
    /// here.
    /// </summary>
    protected void PutGenericState(object record) => Game.MutableGenericState.SetPayload(record);

    protected T? GetParticipantGenericState<T>(long userId) => Copy<T>(StateOf(userId).GenericState);

    protected void PutParticipantGenericState(long userId, object record) => StateOf(userId).MutableGenericState.SetPayload(record);

    protected void PutParticipantState(long userId, byte[] bytes) => StateOf(userId).MutableState.SetByteArray(bytes);

    protected int GetNumberOfTotalInvocations() => History.TotalInvocations;

    protected int GetNumberOfAvailableInvocations() => History.AvailableInvocations;

    protected IReadOnlyList<ICommandInvocation> GetAllCommandInvocations() => History.GetAllAvailableInvocations();

    protected IReadOnlyList<ICommandInvocation> GetAllCommandInvocations(params string[] commands) =>
        History.GetAllAvailableInvocations(commands);

    protected ICommandInvocation GetLastInvocation(params string[] commands) => History.GetLastInvocation(commands);

    protected ICommandInvocation GetLastInvocationByPredicate(Func<ICommandInvocation, bool> predicate) =>
        History.GetLastInvocationByPredicate(predicate);

    protected PredictionRoomAdapter GetRoomAdapter() => roomAdapter;

    /// <summary>
    /// Missing payloads become empty ones, and NoPlayer stands as the invoker, so code that reads
    /// the history meets no null payload.
    /// </summary>
    protected void PutSystemCommandInvocation(PredictionSystemCommandInvocation system) =>
        Game.MutableCommandInvocationStack.AddCommandInvocation(Invocation(
            system.Command,
            system.GenericPayload ?? new DictionaryGenericPayload(),
            system.Payload ?? new ByteArrayPayload(),
            CommonCommandInvocation.NoPlayer));

    /// <summary>
    /// Goes through JSON to get an object that shares nothing with the room's state.
    /// </summary>
    private static T? Copy<T>(IGenericPayload payload) => DictionaryGenericPayload.FromJson(payload.Json).GetPayloadOrNull<T>();

    private static CommonCommandInvocation Invocation(string command, IGenericPayload generic, IPayload bytes, long invoker) => new()
    {
        UtcTimeInMilliSeconds = GetCurrentTimeInMilli(),
        Command = command,
        GenericPayload = generic,
        Payload = bytes,
        InvokerUserId = invoker,
    };

    /// <summary>
    /// Reflection runs once for each engine type; later commands use the stored table. GetMethods
    /// returns only public methods, so a rule must be public. Inherited rules are found too, and an
    /// override keeps the mark of its base method. A null result means that the command has no
    /// rule.
    /// </summary>
    private static MethodInfo? ResolveCommand(Type engine, string command)
    {
        if (!Known.Rules.TryGetValue(engine, out var rules))
        {
            Known.Rules[engine] = rules = [];
            foreach (var method in engine.GetMethods())
            {
                if (method.GetCustomAttribute<PredictionCommandAttribute>() is { } mark)
                {
                    rules[mark.Key] = method;
                }
            }
        }

        return rules.GetValueOrDefault(command);
    }

    private MutableParticipantState StateOf(long userId) => Game.MutableParticipantStates.GetMutableParticipantState(userId);

    private sealed class Registry
    {
        public Dictionary<string, Func<PredictionMultiplayerEngine>> Engines { get; } = [];

        /// <summary>
        /// Keyed by the engine's concrete type, as two engines may have different rules for the
        /// same command name.
        /// </summary>
        public Dictionary<Type, Dictionary<string, MethodInfo>> Rules { get; } = [];
    }
}
