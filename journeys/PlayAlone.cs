using Base;

namespace Journeys;

/// <summary>
/// Without any service a new player can start at once and play against the bot. The match is still there when the service
/// is found later.
/// </summary>
public sealed class PlayAlone : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(isAlone: true);
        robin.Tap("Play");
        new WordRobot(robin).PlayRound();
        robin.Until("round 2", () => MatchMain.Model.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Expect("the game knows that it is alone", !App.Current.NetworkReachable);
        table.Leave(robin);

        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the first login", () => robin.Account.Root.IsLoggedIn && UserStateUtil.AreUserStatesMergedAndValidated);
        robin.Tap("RunningMatch");
        robin.Until("round 2 again", () => MatchMain.Model.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
    }
}
