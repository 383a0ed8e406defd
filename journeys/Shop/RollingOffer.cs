/*
 * Takes the steps of a rolling offer one by one and reads the popup's rows through the local
 * functions Locks and IsTicked. A restart in the middle checks that a paid step still brings its
 * goods and that the chain keeps its place. The last step is reached by setting the saved index,
 * not by taking the steps between.
 */
using Global;

namespace Journeys;

/// <summary>A chain of offers comes back by itself after each step, remembers its place, and ends with its last.</summary>
public sealed class RollingOffer : Journey
{
    public override void Play(Table table)
    {
        table.ShowsOffers = true;
        table.RunOnly("flower");
        var robin = table.Join(prepared: new Prepared { Gems = 200, Coins = 0 });
        robin.Wait(0.5f);
        robin.ComeHomeAgain();
        robin.Expect("one step of three is open", Locks() == "open locked locked");

        robin.Tap("Steps/Step/Accept");
        robin.CollectUntil("the popup is back with the step that was taken", () => robin.Sees("Steps/Step/GotIt") != null);
        // For a moment the step that was taken still heads the list, so there are four rows. Once
        // it has gone three are left, and the reward bar has its tick.
        robin.Expect("the next is still locked", Locks() == "open locked locked locked" && !IsTicked());
        robin.Until("the chain has moved on", () => Locks() == "open locked locked" && IsTicked());
        robin.Expect("the step and the first token have paid", robin.Account.Coins == 150);

        robin.Tap("Steps/Step/Accept");
        robin.Until("the second is paid", () => robin.Sees("Steps") == null);
        // The game is killed between payment and delivery. The next start has to hand over the
        // goods: 150 coins become 650.
        robin = table.Join(dataFolder: table.Kill(robin));
        robin.UntilScene(SceneNames.Home);
        robin.CollectUntil("its goods have come", () => robin.Account is { Gems: 140, Coins: 650 } && !PopupManager.IsPopupOpen);
        robin.Tap("CampaignToastController");
        robin.Expect("the chain goes on with the third", Locks() == "open locked locked" && robin.Reads("Free"));
        robin.Press(Engine.Key.Escape);
        robin.Wait(1);

        var chain = CampaignsController.Instance.CampaignsCollection.GetCampaignById("flower_steps")!;
        // With index 3 as the last one bought, the step offered next is the chain's end. The popup
        // was closed before and is opened anew from the toast.
        chain.GetRollingOfferUserStateItem().LastTierPurchasedIndex = 3;
        robin.Tap("CampaignToastController");
        robin.Tap("Steps/Step/Accept");
        robin.Until("the toast has gone", () => robin.Sees("CampaignToastController") == null);
        robin.Expect("the last step doesn't come back", !PopupManager.Instance!.HasPopupTypeActive(PopupTypes.CampaignPopup));

        // Gives one word per row from the top, such as "open locked locked". Without the popup it
        // gives an empty text, which equals none of the expected ones.
        string Locks() => string.Join(
            ' ', robin.Sees("Steps")?.Children.Select(row => row.Find("Locked")!.Active ? "locked" : "open") ?? []);

        bool IsTicked() => robin.Sees("RewardBar/Tick") != null;
    }
}
