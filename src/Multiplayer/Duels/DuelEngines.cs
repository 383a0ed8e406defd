/*
 * Foretells how a duel goes on after a round or a resignation, by asking DuelRules for a step and
 * applying it to the predicted room. The two engines differ only in how they get that step; Take
 * in the base class applies it.
 */
namespace MorlenMultiplayer.RoundBased;

/// <summary>Predicts by the rules that the service follows.</summary>
public abstract class DuelPredictionEngine : PredictionMultiplayerEngine
{
    protected void Take(DuelStep step)
    {
        // A step without a next state leaves the state alone, and may still end the game.
        if (step.Next != null)
        {
            PutGenericState(step.Next);
        }

        if (step.IsOver)
        {
            GetRoomAdapter().SetRoomStatus(MultiplayerMethods.FinishedGame);
        }
    }
}

/// <summary>For a duel between people.</summary>
public sealed class RoundBasedPredictionMultiplayerEngine : DuelPredictionEngine
{
    [PredictionCommand(CommandName.SubmitRound)]
    public void SubmitRound(PredictionCommandContext context) => CheckRound(context);

    [PredictionCommand(CommandName.Resign)]
    public void Resign(PredictionCommandContext context) => CheckRound(context);

    /// <summary>
    /// A resignation takes the same path as a round, so the rules must tell them apart by the
    /// invocation stack.
    /// </summary>
    private void CheckRound(PredictionCommandContext context) =>
        Take(DuelRules.AfterLiveMove(GetRoom().GameState, context.GetPredictedInvocationStack()));
}

/// <summary>For a duel against a recording, or against the bot in its place.</summary>
public sealed class RoundBasedRecordedPredictionMultiplayerEngine : DuelPredictionEngine
{
    [PredictionCommand(CommandName.SubmitRound)]
    public void SubmitRound(PredictionCommandContext context) => Take(DuelRules.AfterRecordedRound(GetRoom().GameState));

    /// <summary>
    /// Ends the duel at once without asking the rules, as no live opponent has to answer.
    /// </summary>
    [PredictionCommand(CommandName.Resign)]
    public void Resign(PredictionCommandContext context) => Take(new DuelStep(IsOver: true));
}
