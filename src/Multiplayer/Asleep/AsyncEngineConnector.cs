/*
 * Queues engine commands instead of running them: SendCommand hands back a response object at once
 * and keeps it paired with its request until PullInvokedCommands takes the batch.
 */
namespace MorlenMultiplayer;

public interface IEngineConnector
{
    IMultiplayerGameState GameState { get; }

    IEngineCommandResponse SendCommand(IEngineCommandRequest request);
}

/// <summary>Collects commands, to be sent in one request.</summary>
public sealed class AsyncEngineConnector(IMultiplayerGameState gameState) : IEngineConnector
{
    private List<AsyncInvokedCommand> invoked = [];

    public IMultiplayerGameState GameState => gameState;

    public IEngineCommandResponse SendCommand(IEngineCommandRequest request)
    {
        var response = new AsyncEngineCommandResponse();
        invoked.Add(new AsyncInvokedCommand(request, response));
        return response;
    }

    /// <summary>
    /// Swaps in an empty list, so no later pull returns these commands again.
    /// </summary>
    public List<AsyncInvokedCommand> PullInvokedCommands() => Interlocked.Exchange(ref invoked, []);
}
