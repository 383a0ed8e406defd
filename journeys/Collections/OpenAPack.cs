/*
 * Arranges a pack whose outcome can be reckoned beforehand, then follows it from the shop to the
 * table. The tile back that it completes is put to use, looked up in the hub by LookThroughHub,
 * and finally sought on both players' screens by Shows during a match. The order matters, since
 * the hub and the match rely on the tile that the pack has won.
 */
using Engine;
using Game.Look;
using Game.Widgets;
using Global;

namespace Journeys;

/// <summary>
/// Robin buys a pack that completes a tile back, looks through the hub, and plays Kim, who sees the new tiles.
/// </summary>
public sealed class OpenAPack : Journey
{
    public override void Play(Table table)
    {
        // Edited before anybody joins. With a chance of 100 for common cards and 0 for the others,
        // the pack holds nothing but common ones, which the sum of coins below relies on.
        table.EditSetting("NewLootboxTable", boxes => boxes.AsArray().Single(box => $"{box!["Name"]}" == "CardPackEpic")!["ChanceSettings"] =
            System.Text.Json.Nodes.JsonNode.Parse("""{"CommonChance": 100, "RareChance": 0, "EpicChance": 0}"""));
        var kim = Duellist.Join(table, "Kim");
        var duellist = Duellist.Join(table, "Robin", Duellist.Prepared with { Gems = 100, Coins = 0 });
        var robin = duellist.Player;
        var tile = TileRewardUtil.GetTilesInCurrentGenericBuckets(UserStateUtil.Data).Single();
        // The range skips the first card, so that one alone is left for the pack to fill.
        tile.ShardsToUnlock[1..].ForEach(card => UserStateUtil.Data.Shards[card.ConsumableID] = -1);
        // The pack has ten cards, and those beyond the first card's threshold are spare. If the
        // threshold were 4, 6 would be spare, and at 5 coins apiece they would bring 30.
        var spare = 10 - RewardUtil.GetShardThreshold(tile.ShardsToUnlock[0].ConsumableID, UserStateUtil.Data);
        var coins = spare * GameData.Instance.RewardTable.UnlockablesConfigurationData.DuplicateWorthOf(Rarity.Common);

        robin.OpenShop();
        robin.Tap("Pack3/Info");
        robin.Until("the chances are told", () => robin.Reads("10 tile cards") && robin.Reads("100%"));
        robin.Tap("BuyPack");
        // Robin came with 100 gems, so 10 left means that the pack took 90.
        robin.Until("the pack is paid and lies there", () => robin.Account.Gems == 10 && robin.Sees("areaCardPack") != null);
        robin.Wait(1);
        robin.Picture("closed");
        robin.Tap("areaCardPack");
        // A shift of 0 means that the coin counter has come to rest in its place, which the
        // picture below needs.
        robin.Until("spare cards fly", () => robin.Sees("Flights/FlyingCard") != null && robin.Sees("Table/Coins")!.Box.Shift.Y == 0);
        robin.Expect("the first pack can't be skipped", robin.Sees("SkipCards") == null);
        robin.Picture("spare");
        robin.Until("all cards have flown", () => robin.Sees("CardPackPopup/Continue") != null);
        // Robin began with no coins, so the counter on the table and the account must both show
        // just the worth of the spare cards.
        robin.Expect(
            "the coins were counted and paid",
            robin.Sees("Table/Coins")!.Get<Balance>()!.Amount == coins && robin.Account.Coins == coins);
        robin.Tap("CardPackPopup/Continue");
        robin.Tap("UseTiles");
        robin.Until("the first tiles are explained", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.TilesOverviewPopup);
        robin.Tap("NoticePopup/Continue");
        robin.Expect("they are in use", UserStateUtil.PublicData.CurrentTileback == tile.UnlockableID);

        LookThroughHub(robin, tile.UnlockableID);

        duellist.Challenge(kim.Id);
        kim.Accept();
        duellist.AwaitTurn();
        robin.Expect("Robin's tiles look like it", Shows(robin, tile.Style));
        duellist.PlayRound();
        kim.AwaitTurn();
        kim.PlayRound();
        kim.Player.Until("Kim sees Robin's word in them", () => Shows(kim.Player, tile.Style));
    }

    /// <summary>
    /// Enter switches to this player's game first, as two are running. Tiles beneath an avatar are
    /// left out: they could wear the style without a single letter of the match doing so.
    /// </summary>
    private static bool Shows(Player player, TileStyle style) =>
        player.Enter().Stage.Scenes.Root.FindAll<LetterTile>().Any(tile => tile.Style == style && tile.Object.FindAbove<Avatar>() == null);

    private static void LookThroughHub(Player robin, string won)
    {
        // The badge is read before the hub is opened and again once the new tile is in view, so
        // the visit itself must clear it.
        robin.Expect("the hub has a badge", GameShell.getInstance().GetBadgeAlertLevel(BadgeType.TilesHub) == 1);
        robin.Wait(0.5f);
        robin.Tap("areaHomeProfile");
        robin.Wait(0.5f);
        robin.Tap("areaCollectionsButton");
        robin.Wait(0.5f);
        robin.Expect("the new tiles are in view", robin.Sees(won) != null);
        robin.Expect("which has gone", GameShell.getInstance().GetBadgeAlertLevel(BadgeType.TilesHub) == 0);
        // Fetched once and read again after every change of sort, so the checks below count on
        // this list following the order on the screen.
        var entries = robin.Sees("Inventory")!.Children;
        // Both sides are sorted by name, so the two may stand in either order as long as they take
        // the first two places.
        robin.Expect("Robin's own come first", entries.Take(2).Select(entry => entry.Name).Order().SequenceEqual(new[] { won, "TileBack_Classic" }.Order()));
        // Arcade stands here twice because two sorts in a row put it first. With the tap after the
        // loop, five taps lead back to the sort by progress.
        foreach (var first in new[] { "Berry", "Arcade", "Arcade", "Treasure" })
        {
            robin.Tap("NextSort");
            robin.Expect($"{first} leads, not {entries[0].Name}", entries[0].Name == "TileBack_" + first);
        }
        robin.Tap("NextSort");
        robin.Expect("the sorts go round", robin.Reads("<b>Progress"));
        robin.Wait(0.4f);

        // Dragon is not among Robin's own, so tapping it must leave Classic in use. Single fails
        // if no entry has the tick or if several have it.
        foreach (var (tapped, inUse) in new[] { ("TileBack_Classic", "TileBack_Classic"), ("TileBack_Dragon", "TileBack_Classic"), (won, won) })
        {
            robin.Tap(tapped);
            robin.Expect(
                $"{inUse} is in use and alone has the tick",
                UserStateUtil.PublicData.CurrentTileback == inUse
                && entries.Single(entry => entry.Find("Selected")!.Active).Name == inUse);
        }
        robin.Press(Key.Escape);
        robin.Wait(0.5f);
    }
}
