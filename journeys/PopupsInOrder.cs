/*
 * Makes a reward, news and a campaign due before the home scene loads, then checks the order,
 * sound and payment of their popups. Two handlers collect the evidence while the scene runs: seen
 * gets the kind of a popup when it is dismissed, and chimes counts the appearing sound. Both must
 * be attached before the scene loads, or the first popup would be missed.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>A match's reward, news and an offer are due at once: they come in turn, and the news never again.</summary>
public sealed class PopupsInOrder : Journey
{
    public override void Play(Table table)
    {
        table.ShowsOffers = true;
        table.RunOnly("sunset");
        var robin = table.Join();
        robin.Wait(1);
        var (coins, seen) = (Purse.Coins.Amount, new List<PopupTypes>());
        var chimes = 0;
        PopupManager.Instance!.OnPopupDismissed += seen.Add;
        Sounds.Current.Played += sound => chimes += sound.Clip == AudioManager.instance!.GetClipsFromTag("PopupAppear")[0] ? 1 : 0;
        // Ten of this currency are paid out as ten coins, hence coins + 10 below.
        UserStateUtil.Data.UnclaimedMatchRewards.Add(new EventReward(EventCurrencies.CraftingDust, 10));
        WhatsNewController.Instance.ClearAllSeenIDs(writeToServer: false);

        GameModel.getInstance().FreshStart = false;
        robin.Stage.Scenes.Load(SceneNames.Home);
        // The reward popup is not in this list: no key is pressed for it, so it has to go by
        // itself before the news can have its turn.
        foreach (var kind in new[] { PopupTypes.WhatsNewPopup, PopupTypes.CampaignPopup })
        {
            robin.Until($"{kind} has its turn", () => PopupManager.Instance.CurrentPopupType == kind);
            robin.Wait(1);
            robin.Press(Key.Escape);
        }
        robin.Until("the home screen is free", () => !PopupManager.IsPopupOpen);
        robin.Expect(
            $"the reward came first, and each once: {string.Join(", ", seen)}",
            seen is [PopupTypes.UnclaimedRewardPopup, PopupTypes.WhatsNewPopup, PopupTypes.CampaignPopup]);
        robin.Expect("each with its sound", chimes == seen.Count);
        robin.Expect("it is paid", Purse.Coins.Amount == coins + 10);

        robin.ComeHomeAgain();
        robin.Wait(2);
        robin.Expect("the news is old now", !PopupManager.Instance.HasPopupTypeActive(PopupTypes.WhatsNewPopup));
    }
}
