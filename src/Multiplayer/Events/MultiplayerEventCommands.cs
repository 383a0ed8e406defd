namespace MorlenMultiplayer.MultiplayerEvent;

public class MultiplayerEventCommands
{
    public static IEngineCommandRequest CreatePlayerUpdateCommand(object playerState) =>
        CommonEngineCommandRequest.Of(CommandName.UpdateParticipantState, playerState);
}

/// <summary>In an event each player only replaces their own state, which leaves no trace in the history.</summary>
public class MultiplayerEventPredictionMultiplayerEngine : PredictionMultiplayerEngine
{
    [PredictionCommand(CommandName.UpdateParticipantState)]
    public virtual void UpdateParticipantState(PredictionCommandContext context)
    {
        PutParticipantState(context.GetInvokerUserId(), context.GetPayload().GetByteArray());
        context.SetPersistingCommandInvocation(false);
    }
}
