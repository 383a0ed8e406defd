using Base;
using Global;

namespace Journeys;

/// <summary>
/// Without any service a new player can start at once and play against the bot. The match is still there when the service
/// is found later, and what was won until then is paid.
/// </summary>
public sealed class PlayAlone : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer(isAlone: true);
        robin.Tap("Play");
        new WordRobot(robin).PlayRound();
        robin.Until("round 2", () => MatchMain.Model.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Expect("the game knows that it is alone", !App.Current.NetworkReachable);
        UserStateUtil.Data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.CraftingDust, 10));
        robin.Stage.Scenes.Load("Default");
        robin.Wait(1);
        table.Leave(robin);

        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the first login", () => robin.Account.Root.IsLoggedIn && UserStateUtil.AreUserStatesMergedAndValidated);
        robin.Until("round 2 again", () => MatchMain.Model.getInstance() is { currentRound: 2, IsItMyGo: true }, 60);
        robin.Stage.Scenes.Load(SceneNames.Home);
        var due = GameData.Instance.ProgressionSettings.NewUserCoins + 10;
        robin.Until("the reward and the first coins are paid", () => robin.Account.Coins == due);
    }
}
