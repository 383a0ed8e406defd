/*
 * Follows one campaign through popup, toast and purchase, then restarts the game to see that it
 * stays away. The table's settings are made before Robin joins. An arrival at home is what brings
 * the offer up, and not the first one, so ComeHomeAgain is called before the offer is expected and
 * again before its absence is checked.
 */
using Global;

namespace Journeys;

/// <summary>An offer pops up, shrinks into its toast, is bought from there, and never comes again.</summary>
public sealed class CampaignLife : Journey
{
    public override void Play(Table table)
    {
        table.ShowsOffers = true;
        table.RunOnly("sunset");
        // A campaign that ignores its end has no time to count down, and the timer awaited below
        // would be missing.
        table.EditSetting(
            "Campaigns", settings => settings["CampaignList"]!.AsArray().ToList().ForEach(one => one!["IgnoreEndTime"] = false));
        var robin = table.Join(prepared: new Prepared { Gems = 200, Coins = 0 });
        robin.Wait(1);
        robin.Expect(
            "the first arrival is left in peace", !PopupManager.IsPopupOpen && robin.Sees("CampaignToastController") == null);

        robin.ComeHomeAgain();
        robin.Until(
            "the offer counts down", () => robin.Reads("Sunset Bundle") && robin.Sees("CampaignDiscountedOffer/Timer") != null);
        robin.Tap("CampaignDiscountedOffer/Later");
        // A quarter of a second catches the sheet on its way, already below 0.7 of its size but
        // still there to be measured.
        robin.Wait(0.25f);
        robin.Expect("it shrinks", robin.Sees("CampaignDiscountedOffer/Sheet")!.Box.Scale.X < 0.7f);
        robin.Tap("CampaignToastController");
        robin.Tap("CampaignDiscountedOffer/Accept");
        robin.CollectUntil("the coins have come", () => robin.Account.Coins == 2000 && !PopupManager.IsPopupOpen);
        robin.Until("the toast has gone", () => robin.Sees("CampaignToastController") == null);
        robin.Expect(
            "it cost its price, and the style is Robin's",
            robin.Account.Gems == 80 && UserStateUtil.Data.Unlockables["TileBack_Sunset"]);

        // Kill runs first, as it yields the data folder with which the new game starts.
        robin = table.Join(dataFolder: table.Kill(robin));
        robin.UntilScene(SceneNames.Home);
        robin.ComeHomeAgain();
        robin.Wait(1);
        robin.Expect("no offer is left", !PopupManager.IsPopupOpen && robin.Sees("CampaignToastController") == null);
        robin.Expect("the balances are the same", robin.Account is { Gems: 80, Coins: 2000 });
    }
}
