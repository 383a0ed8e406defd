/*
 * Follows five rounds of one journey match, waiting in each for the bot's word first and the
 * player's turn second. The robot then plays, which lets the next round begin.
 */
using Global;
using MatchMain;
using static Journeys.Traveller;

namespace Journeys;

/// <summary>On a journey the bot opens each round with letters of its own, and the player has the last word.</summary>
public sealed class LastWord : Journey
{
    public override void Play(Table table)
    {
        table.PlanJourney(rounds => rounds[0] = Round(""" "GamePlayType": 2, "AIDifficulty": 0.7, "NodeLocation": 1 """));
        var robin = table.Join(prepared: Traveller.Prepared);
        robin.Tap("JourneysToastController");
        robin.Tap("PlayRound");
        robin.UntilScene(SceneNames.Match);
        for (var round = 1; round <= 5; round++)
        {
            robin.Until($"the bot has opened round {round}", () => MatchModel.getInstance().roundsPresented2 == round);
            robin.Picture($"bot-{round}");
            robin.Until($"round {round} is the player's", () => Hand.IsMyTurn);
            // The bot's count of presented rounds must equal the current round: in round 3 both
            // are 3, so it has neither fallen behind nor run ahead.
            robin.Expect("it is still the same round", MatchModel.getInstance() is { currentRound: var now, roundsPresented2: var theirs } && (now, theirs) == (round, round));
            robin.Picture($"mine-{round}");
            new WordRobot(robin).PlayRound();
        }

        robin.Until("the match is over", () => Hand.IsOver);
        // The sequences can be compared only as a whole; single letters may well be the same.
        robin.Expect("each has letters of their own", !Hand.Report.GetLetterSequence(1).SequenceEqual(Hand.Report.GetBotLetterSequence(1)));
        robin.Until("the result is there", () => robin.Sees("OutroNewGame") != null);
    }
}
