/*
 * Visits the game once in the season of each planned gift and checks that its gems and tiles
 * arrive. The list is made once at the start, and then each turn leaves, moves the clock and joins
 * again from the same folder, so the gifts gather in one player's data.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>Whoever comes by in its season gets each gift that the service has planned.</summary>
public sealed class GiftsOfTheYear : Journey
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public override void Play(Table table)
    {
        // Cleared because a prepared player otherwise counts the gifts as redeemed, as Sam shows
        // below.
        var robin = table.Join(prepared: new Prepared { Document = data => data.SeasonalBundlesRedeemed.Clear() });
        var gifts = GameData.Instance.SeasonalBundleTable.BundlesAt(ServerTimeUtil.GetServerTime())
            .FindAll(gift => gift.AvailableFromDate!.Date > ServerTimeUtil.GetServerTime());
        robin.Expect("gifts are planned", gifts.Count > 0);
        var sam = table.Join("Sam");
        sam.Expect("other stories are not disturbed by them", Data.SeasonalBundlesRedeemed.Count >= gifts.Count);
        table.Leave(sam);
        robin.Enter();
        foreach (var gift in gifts)
        {
            // Aims a day past the start: a gift from the 1st is visited on the 2nd, measured from
            // wherever the clock stands by then.
            var wait = gift.AvailableFromDate!.Date!.Value.AddDays(1) - ServerTimeUtil.GetServerTime();
            var gems = Purse.Gems.Amount + gift.Rewards.Where(reward => reward.Currency == EventCurrencies.Gem).Sum(reward => reward.Amount);
            table.Leave(robin);
            table.StopService(); // After months it would forget somebody who never plays.
            table.Skip(wait);
            robin = table.Join(dataFolder: robin.DataFolder);
            robin.Until($"{gift.BundleID} is given", () =>
            {
                // Popups are closed while waiting, as the gift only counts as given once it is
                // redeemed and nothing covers the screen.
                if (PopupManager.IsPopupOpen)
                {
                    robin.Press(Key.Escape);
                }
                return Data.SeasonalBundlesRedeemed.Contains(gift.BundleID) && !PopupManager.IsPopupOpen;
            }, 60);
            // At least this sum, so gems from elsewhere do no harm.
            robin.Expect("its gems are in", Purse.Gems.Amount >= gems);
            // Rewards other than tiles pass at once; a tile that is missing from the unlockables
            // reads as false and fails.
            robin.Expect("its tiles are Robin's", gift.Rewards.TrueForAll(reward =>
                reward.Currency != EventCurrencies.TileBack || Data.Unlockables.GetValueOrDefault(reward.ItemId)));
        }
    }
}
