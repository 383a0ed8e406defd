using System.Text.Json;

namespace MorlenMultiplayer;

/// <summary>A game state as the one document in which it travels and is stored.</summary>
public sealed class JsonMultiplayerGameState(IMultiplayerGameState source) : IMultiplayerGameState
{
    private static readonly JsonSerializerOptions Options = new(PayloadJson.CamelCase)
    {
        Converters = { new BytePayloadConverter(), new DictionaryPayloadConverter() },
    };

    private JsonMultiplayerGameState(JsonGameState document) : this(document.ToState())
    {
    }

    public IGameMetadata GameMetadata { get; } = source.GameMetadata;

    public IGenericPayload GenericState { get; } = source.GenericState;

    public IPayload State { get; } = source.State;

    public ICommandInvocationStack CommandInvocationStack { get; } = source.CommandInvocationStack;

    public IParticipantStates ParticipantStates { get; } = source.ParticipantStates;

    public static IMultiplayerGameState FromJson(string json) => new JsonMultiplayerGameState(
        JsonSerializer.Deserialize<JsonGameState>(json, Options) ?? throw new JsonException("The game state is null."));

    public string ToJson() => JsonSerializer.Serialize(JsonGameState.Of(this), Options);
}
