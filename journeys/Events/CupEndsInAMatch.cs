using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>A cup ends before its match does, once while the game is closed and once while it is open. Both times the game says so.</summary>
public sealed class CupEndsInAMatch : Journey
{
    public override void Play(Table table)
    {
        table.RunOnlyEvent("highscore", "CrownCup");
        var robin = table.Join(prepared: new Prepared { Level = 7, Tickets = 9 });
        var end = Begin(robin);
        new WordRobot(robin).PlayRound();
        robin.Wait(1);
        var left = table.Kill(robin);
        table.Skip(end + TimeSpan.FromHours(1));
        robin = table.Join(dataFolder: left).AtHome();
        robin.Until("the game says why the match is gone", () => robin.Reads("“Crown Cup” is over"));
        robin.Wait(1);
        robin.Picture("closed");
        robin.EscapeUntil("home is free", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen);

        table.Skip(Begin(robin) + TimeSpan.FromMinutes(10));
        robin.PlayToTheEnd();
        robin.Until("the game says that the cup is over", () => robin.Reads("This event is over"), 20);
        robin.Wait(1);
        robin.Picture("open");
        robin.EscapeUntil("home is free", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen);
    }

    /// <returns>How long the cup still runs.</returns>
    private static TimeSpan Begin(Player player)
    {
        player.OpenCup();
        player.Tap("PlayEvent");
        player.UntilScene(SceneNames.Match);
        player.Until("the first round is open", () => Hand.IsMyTurn);
        return HappeningsTimeUtil.TimeUntilEnds(Cups.GetActiveHappening()!);
    }
}
