/*
 * Walks one prepared player through four tabs, then the settings, then the page behind Play, and
 * checks after each Escape that exactly one layer has gone. The steps build on each other: the
 * side from which a tab slides in depends on the tab before it, and each Escape starts from where
 * the last one led. The helpers Visit and Escape hold the waits that let one movement end before
 * the next begins.
 */
using Base;
using Default;
using Engine;
using Global;

namespace Journeys;

/// <summary>A player goes through the tabs and a page, and finds the way back with Escape: one step each time.</summary>
public sealed class MoveAround : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Level = 3, Document = data => data.TotalInstantGamesPlayed = 20 });
        Visit(robin, "EventsTab", HomeTab.events, fromTheRight: true);
        Visit(robin, "RewardsTab", HomeTab.rewards, fromTheRight: true);
        Visit(robin, "ShopTab", HomeTab.shop, fromTheRight: false);
        Visit(robin, "SocialTab", HomeTab.friends, fromTheRight: true);
        Escape(robin);
        robin.Expect("Escape leads to the home tab", ViewContainerScript.Instance!.CurrentView == HomeTab.home && !App.Current.QuitAsked);

        robin.Tap("Settings");
        robin.Tap("BlockedPlayers");
        Escape(robin);
        robin.Expect("Escape leads back to the settings", SlidesScript.getInstance().CurrentSlideType == SlideType.Settings);
        Escape(robin);

        robin.Tap("Play");
        robin.Until("the page is open", () => robin.Sees("areaBackButton") != null);
        robin.Expect("the balances stay, the portrait goes", robin.IsOpen(robin.Sees("Gems")!) && robin.Sees("Profile") == null);
        // Opened directly, so that a popup lies over the page and the next two Escapes have one
        // layer each to close.
        PopupManager.Instance!.ShowOfflineErrorPopup();
        Escape(robin);
        robin.Expect("Escape closes only the popup", !PopupManager.IsPopupOpen && SlidesScript.IsSlideOpen);
        Escape(robin);
        robin.Expect("and then only the page", !SlidesScript.IsSlideOpen && !App.Current.QuitAsked && robin.Sees("Profile") != null);
        Escape(robin);
        robin.Picture("leave-the-game");
        // The first Escape brought up the question and this one dismisses it; the third brings it
        // back for Confirm.
        Escape(robin);
        robin.Expect("on the bare home tab it asks, and means to stay", !PopupManager.IsPopupOpen && !App.Current.QuitAsked);
        Escape(robin);
        robin.Tap("Confirm");
        robin.Expect("whoever says so leaves", App.Current.QuitAsked);
    }

    private static void Visit(Player player, string tab, HomeTab view, bool fromTheRight)
    {
        player.Wait(0.4f);
        player.Tap(tab);
        var coming = ViewContainerScript.Instance!.GetCurrentView<View>()!;
        // Looked at right after the tap, without a wait: once the view has arrived its X is 0 and
        // no longer tells the side.
        player.Expect($"{view} slides in from its side", coming.ViewType == view && coming.Box.X != 0 && (coming.Box.X > 0) == fromTheRight);
    }

    private static void Escape(Player player)
    {
        player.Wait(0.5f);
        player.Press(Key.Escape);
        player.Wait(0.5f);
    }
}
