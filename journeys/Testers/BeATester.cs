/*
 * Tries the testers' panel from both sides: Robin, appointed on the service, opens it with a long
 * press and uses its tools, while Kim can't reach it by any way tried. At the end the service's
 * list is emptied and Robin's open panel has to vanish. Hold does the pressing, and the lengths
 * around three seconds probe when the panel opens.
 */
using System.Numerics;
using Engine;
using Game.Testers;
using Global;

namespace Journeys;

/// <summary>Robin is on the service's list of testers and uses their panel. Kim isn't, and finds none.</summary>
public sealed class BeATester : Journey
{
    private static readonly Vector2 EmptySpot = new(-368, 0);

    public override void Play(Table table)
    {
        var robin = table.Join("Robin", new Prepared { Level = 5, Gems = 20 });
        var tester = Tester.Appoint(robin);
        // Long enough to open the panel, but on a button; letting go elsewhere keeps Play from
        // being clicked.
        Hold(robin, robin.Sees("Play")!.Box.CanvasMiddle, 3.2f, releaseAt: EmptySpot);
        Hold(robin, EmptySpot, 2.9f);
        robin.Expect("neither a held button nor a short hold opens the panel", !DebugPanel.Current.IsVisible);
        // More than twice the 3.2 seconds that suffice further down, so a hold that fired again
        // and closed the panel would be noticed.
        Hold(robin, EmptySpot, 6.5f);
        robin.Expect("a long hold does, once", DebugPanel.Current.IsVisible);
        robin.Picture("panel");

        tester.Enter("CurrencyAmount", 100);
        tester.Press("GiveGems___DirectToTopBar");
        // 20 gems from the start and 100 given make 120, first in the account and then on the bar.
        robin.Until("the service has given the gems", () => robin.Account.Gems == 120);
        robin.Press(Key.Escape);
        robin.Until("the bar has counted up", () => !DebugPanel.Current.IsVisible && robin.Reads("120"));

        tester.Open("Events");
        robin.Tap("EntriesTab/Filter");
        robin.Type("debug");
        robin.Tap(robin.Sees("EntriesTab/Rows")!.Children.First(row => row.Active));
        robin.Tap("EntriesTab/Copy");
        robin.Expect("the gift was reported", Clipboard.Current.Text.Contains("= Debug") && Clipboard.Current.Text.Contains("100"));

        tester.Press("ShowDailyRewardPopupAsDayThree");
        robin.Until("the panel has made room for the popup", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.DailyRewardPopup);
        robin.Wait(2);
        robin.Picture("day-three");
        // The streak counts from zero, so 2 is the third day.
        robin.Expect("it is the third day", !DebugPanel.Current.IsVisible && UserStateUtil.Data.DailyRewardStreak == 2);

        Hold(robin, EmptySpot, 3.2f);
        robin.Expect("a popup's dim is an empty spot too", DebugPanel.Current.IsVisible);
        tester.Open("User state");
        // Changed in memory only. The panel must not show it until WriteDataToDisk has run.
        UserStateUtil.Data.UpdateNotesSeen.Add("seen by a tester");
        robin.Expect("the document is shown as it was written", robin.Reads("urrentLevel\": 5") && !robin.Reads("seen by a tester"));
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        robin.Expect("and follows", robin.Reads("seen by a tester"));

        var kim = table.Join("Kim");
        Hold(kim, EmptySpot, 3.2f);
        kim.Press(Key.F12);
        // Called directly as well, so that more than the gesture and the key is tried. The search
        // includes inactive objects, so a panel that was merely hidden would be found.
        DebugPanel.Current.Show();
        kim.Expect("Kim has no panel", Find.First<PanelTabs>(inactive: true) == null && DebugPanel.Current.Information.Count == 0);
        kim.Expect("and isn't told who has", SuperUser.GetSuperUserNames().Count == 0 && !kim.Account.Root.QueueExecutor.LogHTTPBodies);

        table.EditSetting("SuperUserList", list => list.AsArray().Clear());
        Tester.FetchSettings(robin);
        // The panel is still open from the user state check, so its absence here comes from the
        // fetched settings.
        robin.Expect("struck off the list, Robin loses the panel", !DebugPanel.Current.IsVisible);
    }

    /// <summary>
    /// Without releaseAt the press ends where it began. The short wait lets the game take in the
    /// release before anything is checked.
    /// </summary>
    private static void Hold(Player player, Vector2 place, float seconds, Vector2? releaseAt = null)
    {
        player.Stage.Input.Press(place);
        player.Wait(seconds);
        player.Stage.Input.Release(releaseAt ?? place);
        player.Wait(0.1f);
    }
}
