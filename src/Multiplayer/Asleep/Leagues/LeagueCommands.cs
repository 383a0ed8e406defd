using MorlenMultiplayer.MultiplayerEvent;

namespace MorlenMultiplayer.League;

public static class LeagueCommands
{
    public static IEngineCommandRequest UpdateLeagueWithScore(LeagueScoreUpdate update, object playerState) =>
        CommonEngineCommandRequest.Of(CommandName.UpdateParticipantState, playerState, update);
}

public sealed class LeaguePredictionMultiplayerEngine : MultiplayerEventPredictionMultiplayerEngine
{
    public override void UpdateParticipantState(PredictionCommandContext context)
    {
        base.UpdateParticipantState(context);
        if (context.GetGenericPayload() is { } report)
        {
            // As the service will have it; else the player would drop to the last place until it has answered.
            report["score"] = context.GetGenericPayload<LeagueScoreUpdate>()!.TotalScore;
            PutParticipantGenericState(context.GetInvokerUserId(), report);
        }
    }
}
