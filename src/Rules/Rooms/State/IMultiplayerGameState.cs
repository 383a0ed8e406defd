namespace MorlenMultiplayer;

/// <summary>The game that runs in a room. Once read it is shared, so it is only ever changed through an overlay.</summary>
public interface IMultiplayerGameState
{
    IGameMetadata GameMetadata { get; }

    IGenericPayload GenericState { get; }

    IPayload State { get; }

    ICommandInvocationStack CommandInvocationStack { get; }

    IParticipantStates ParticipantStates { get; }
}
