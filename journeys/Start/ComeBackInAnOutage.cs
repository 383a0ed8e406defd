using Engine;
using Global;

namespace Journeys;

/// <summary>Robin comes back to a window that was left for another, but the service is away: the game says so, and goes on with what it has.</summary>
public sealed class ComeBackInAnOutage : Journey
{
    public override void Play(Table table)
    {
        var desktop = table.Join(prepared: new() { Level = 5 });
        var laptop = desktop.OpenElsewhere();
        laptop.PlayAMatch();
        var games = UserStateUtil.Data.TotalGamesPlayed;
        laptop.Wait(2);
        desktop.Until("the game stands aside", () => desktop.Stage.IsCovered);

        table.StopService();
        desktop.Until("the game notices", () => !ConnectionManager.HasConnection, 120);
        desktop.Press(Key.Space);
        desktop.Wait(1);
        desktop.Picture("waiting");
        desktop.UntilPopup<OfflineErrorPopup>();
        desktop.Wait(1);
        desktop.Expect("it can be read and closed", desktop.Stage.Root.FindAll<Engine.HitArea>().All(area => area.Object is not { Name: "Shield", ActiveInScene: true }));
        desktop.Picture("alone");
        desktop.EscapeUntil("the player can go on", () => !PopupManager.IsPopupOpen && !desktop.Stage.IsCovered);

        table.StartService();
        desktop.UntilConnected();
        desktop.Until("the match on the laptop is known", () => UserStateUtil.Data.TotalGamesPlayed == games, 60);
    }
}
