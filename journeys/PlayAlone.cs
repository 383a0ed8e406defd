using Base;
using Global;

namespace Journeys;

/// <summary>
/// Somebody who has played before needs no service to reach the home screen and play against the bot. The match is still
/// there when the service is found later, and what was won until then is paid.
/// </summary>
public sealed class PlayAlone : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Gems = 25, Coins = 100 });
        table.Leave(robin);
        table.StopService();

        robin = table.Join(dataFolder: robin.DataFolder, isAlone: true);
        robin.UntilScene(SceneNames.Home);
        robin.Expect("the balances are those of last time", robin.Account is { Gems: 25, Coins: 100 });
        robin.Until("the game says why it is alone", () => robin.Reads("No service runs there"));
        robin.Tap("Deny");
        new WordRobot(robin).PlayRound();
        robin.Until("round 2", () => MatchModel.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Expect("the game knows that it is alone", !App.Current.NetworkReachable);
        UserStateUtil.Data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.CraftingDust, 10));
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Wait(1);
        table.Leave(robin);

        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the login", () => robin.Account.Root.IsLoggedIn && UserStateUtil.AreUserStatesMergedAndValidated);
        robin.Until("round 2 again", () => MatchModel.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("the reward is paid", () => robin.Account.Coins == 110);
    }
}
