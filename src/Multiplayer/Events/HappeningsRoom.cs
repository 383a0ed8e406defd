using MorlenMultiplayer.MultiplayerEvent;

namespace MorlenMultiplayer.Happenings;

/// <summary>A happening's room is an event's room that the service opens and closes by its calendar.</summary>
public abstract class HappeningsRoom<TPlayerState, TSelf, TBytePayload>(MultiplayerMethods multiplayerMethods, IRoom room)
    : MultiplayerEventRoom<TPlayerState, TSelf, TBytePayload>(multiplayerMethods, room)
    where TPlayerState : notnull
    where TSelf : HappeningsRoom<TPlayerState, TSelf, TBytePayload>;

public sealed class HappeningsParticipant<TPlayerState> : MultiplayerEventParticipant<TPlayerState>;

public sealed class HappeningsCommands : MultiplayerEventCommands;

public sealed class HappeningsPredictionEngine : MultiplayerEventPredictionMultiplayerEngine;
