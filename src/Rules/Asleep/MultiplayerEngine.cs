/*
 * Wraps a game state and forwards each property to it on every access, so derived rule classes can
 * read the state as if it were their own.
 */
namespace MorlenMultiplayer;

/// <summary>A view of one game state, for rules that only read.</summary>
public abstract class MultiplayerEngine(IMultiplayerGameState gameState) : IMultiplayerGameState
{
    public IGameMetadata GameMetadata => gameState.GameMetadata;

    public IGenericPayload GenericState => gameState.GenericState;

    public IPayload State => gameState.State;

    public ICommandInvocationStack CommandInvocationStack => gameState.CommandInvocationStack;

    public IParticipantStates ParticipantStates => gameState.ParticipantStates;

    /// <summary>
    /// Searches the invocation stack for any of the given names; without names the predicate
    /// matches nothing.
    /// </summary>
    public ICommandInvocation? GetLastCommandInvocation(params string[] commands) =>
        CommandInvocationStack.GetLastInvocationByPredicateOrNull(invocation => commands.Contains(invocation.Command));
}
