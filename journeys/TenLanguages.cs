/*
 * Plays one bot match after another in a single game, one for each value of DictionaryCode, so a
 * newly added language is played too. Each pass loads the home scene at its end, where the next
 * one waits for the Play button.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>A match in every language, each to its end, on the same screen.</summary>
public sealed class TenLanguages : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        foreach (var language in Enum.GetValues<DictionaryCode>())
        {
            robin.Until("the home screen", () => robin.Sees("Play") != null);
            MatchController.getInstance().StartBotMatch(language);
            new WordRobot(robin).PlayMatch();
            var match = GameModel.getInstance().currentMatchReport!;
            // Rounds without a word don't count, so a match that breaks off early fails.
            robin.Expect($"five words in {language}", match.RoundData1.Count(round => round.Word != null) == 5);
            robin.Picture($"end-{language}");
            Stage.Current.Scenes.Load(SceneNames.Home);
            robin.Wait(0.5f);
        }
    }
}
