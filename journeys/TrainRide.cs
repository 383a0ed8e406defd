/*
 * Plays one match without a connection and two with one, from the same starting data, and checks
 * that the merged totals hold the gains of both. Earned and IsAllPaid read shared static state, so
 * each snapshot is taken while the machine it describes is the one at play.
 */
using Global;

namespace Journeys;

/// <summary>Robin's laptop has a copy of the desktop's data. It has no connection on the train, and at home Robin plays on the desktop. In the evening both have all of it.</summary>
public sealed class TrainRide : Journey
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static (int Games, int Exp, long Coins) Earned => (Data.TotalGamesPlayed, Data.TotalExp, Purse.Coins.Amount);

    private static bool IsAllPaid => !PopupManager.IsPopupOpen && Data is { UnclaimedMatchRewards: [], Owed: [], WaitingPrizes: [] };

    public override void Play(Table table)
    {
        var desktop = table.Join(prepared: new() { Level = 5 });
        desktop.Wait(2);
        var laptop = table.Join(dataFolder: table.CopyData(desktop)).AtHome();
        laptop.Wait(2);
        var start = Earned;
        table.Leave(laptop);

        laptop = table.Join(dataFolder: laptop.DataFolder, isAlone: true).AtHome();
        PlayTheBot(laptop);
        // Owed and WaitingPrizes may still hold something here, unlike in IsAllPaid, which the
        // evening asks for.
        laptop.CollectUntil("the way home is over", () => Data.UnclaimedMatchRewards.Count == 0);
        var onTheTrain = Earned;
        table.Leave(laptop);

        desktop.ComeBack();
        for (var match = 0; match < 2; match++)
        {
            PlayTheBot(desktop);
            desktop.CollectUntil("all is paid", () => IsAllPaid);
        }

        var atHome = Earned;
        // Both totals contain the start, so it is taken off once: 100 coins at the start, 130 on
        // the train and 160 at home make 130 + 160 - 100 = 190. Games are counted outright, one
        // there and two here.
        var all = (start.Games + 3, onTheTrain.Exp + atHome.Exp - start.Exp, onTheTrain.Coins + atHome.Coins - start.Coins);
        laptop = table.Join(dataFolder: laptop.DataFolder).AtHome();
        laptop.CollectUntil($"{all} is on the laptop: {Earned}", () => IsAllPaid && Earned == all);
        laptop.Wait(2);
        desktop.ComeBack();
        desktop.Until($"and on the desktop: {Earned}", () => Earned == all);
    }

    private static void PlayTheBot(Player robin)
    {
        new Hand(robin.AtHome()).PlayBot();
        robin.PlayToTheEnd();
        robin.AtHome();
    }
}
