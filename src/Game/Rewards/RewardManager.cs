/*
 * Turns rewards into changes of the player's document and tells the screens about them.
 * AwardVarious splits off cards that are to be shown in a popup, lets RewardUtil validate and
 * merge the rest, and passes the result to AwardItems, which sends tile backs to AwardUnlockable
 * and consumables to AwardConsumable. From there an award goes on to the album, the money book,
 * the inventory, the level, an event or the loot boxes. Awards raise their events through Tell,
 * while the public Trigger methods raise theirs at once. Join has to run before badge and screens
 * follow popups, slides and scenes by themselves.
 */
using static Global.ProgressionConsumableType;

namespace Global;

/// <summary>
/// Hands out everything that is won, exactly once wherever the game is ended: each award is one write of the player's
/// document. What a popup hands over waits in it as a <see cref="WaitingPrize"/> or an unclaimed reward, money until the
/// service has confirmed it. Whoever marks something as claimed does so in the same <see cref="UserStateUtil.InOneWrite"/>.
/// </summary>
public sealed partial class RewardManager
{
    /// <summary>
    /// Raised when Album.AddTile reports that it added the tile, whether or not a popup is to
    /// follow.
    /// </summary>
    public event Action? UnlockableAwarded;

    /// <summary>
    /// Raised for each consumable of a list, so three of them raise it three times, where
    /// ItemsAwarded comes once.
    /// </summary>
    public event Action? ConsumableAwarded;

    /// <summary>A whole list was given.</summary>
    public event Action? ItemsAwarded;

    /// <summary>The service has confirmed money.</summary>
    public event Action? RemoteItemsAwarded;

    /// <summary>
    /// Raised once per award of cards, also when no tile back was completed by it. It stays silent
    /// if Album.AddCards returns no tile.
    /// </summary>
    public event Action? ShardsAwarded;

    /// <summary>
    /// Awards don't raise this; it comes from TriggerEquippedTileChanged, which whoever changes the
    /// tiles in use has to call.
    /// </summary>
    public event Action? EquippedTileChanged;

    /// <summary>Screens that show what the player owns refresh.</summary>
    public event Action? RewardUiUpdated;

    /// <summary>
    /// Looked up in the current world at each access, so a stored reference would stay with the
    /// world it was taken from.
    /// </summary>
    public static RewardManager Instance => World.Current.Get<RewardManager>();

    public DailyRewardController DailyRewardController { get; } = new();

    public PvPChestController PvPChestController { get; } = new();

    public SeasonalRewardController SeasonalRewardController { get; } = new();

    public WaitingPrizes Prizes { get; } = new();

    /// <summary>So many rewards wait on the rewards tab.</summary>
    public int TotalRewardsClaimable { get; private set; }

    /// <summary>
    /// Subscribes and never unsubscribes, so call it once for a world: a second call would make
    /// each handler run twice.
    /// </summary>
    internal static void Join(GameEvents game)
    {
        // Taken once, so that all handlers below belong to the same manager, even if World.Current
        // changes later.
        var manager = Instance;
        game.DocumentsMerged += manager.Prizes.OfferAgain;
        game.ArrivedHome += manager.Prizes.OfferAgain;
        Stage.Current.Scenes.ActiveChanged += (_, _) => manager.TriggerRewardUiUpdate();
        SlidesScript.getInstance().LastSlideUnloaded += manager.TriggerRewardUiUpdate;
        SlidesScript.getInstance().LastSlideUnloaded += manager.Prizes.OfferAgain;
        // Without a PopupManager the assignment is skipped as a whole, and the badge then isn't
        // updated by dismissed popups.
        PopupManager.Instance?.OnPopupDismissed += manager.SetTotalRewardBadgeLevel;
        PopupManager.Instance?.OnLastPopupDismissed += _ => manager.TriggerRewardUiUpdate();
    }

    /// <summary>Gives a list of rewards, which stays as it is. Chests and packs among them come in their popups.</summary>
    /// <param name="fromLocation">For analytics, like the link id.</param>
    /// <param name="transparentBackgrounds">The popups lie over the screen that is open.</param>
    /// <param name="awardShardsWithPopup">Cards come in a popup too, spread over several tile backs.</param>
    public void AwardVarious(
        IReadOnlyList<EventReward>? rewards,
        string fromLocation,
        string linkID,
        QvPrivateUserStateData data,
        bool triggerUiUpdate = true,
        bool transparentBackgrounds = false,
        bool autoOpenLootboxes = true,
        bool awardShardsWithPopup = false) => UserStateUtil.InOneWrite(() =>
    {
        // A missing list counts as an empty one. Unless awardShardsWithPopup is set, each reward
        // gets the key false, so cards take the same path as the rest. A lookup gives an empty
        // sequence for a key it lacks, which is why isShown[false] needs no check.
        var isShown = (rewards ?? []).ToLookup(reward => awardShardsWithPopup && RewardUtil.IsRewardShardType(reward));
        if (isShown.Contains(true))
        {
            // These cards go on as they came, without the merging and checking that the others get
            // below.
            AwardShardsWithPopup([.. isShown[true]], fromLocation, linkID, data, transparentBackgrounds);
        }

        // Validation works on copies, which keeps the caller's list unchanged. If it drops
        // everything, AwardItems isn't called, so neither ItemsAwarded nor a refresh follows.
        if (RewardUtil.ValidateMergeRewardsList(isShown[false], data) is [_, ..] valid)
        {
            var items = RewardUtil.ConvertToProgressionRewardContainerList(valid);
            AwardItems(items, fromLocation, linkID, data, triggerUiUpdate, transparentBackgrounds, autoOpenLootboxes);
        }
    });

    /// <summary>Gives a tile back; other rewards are ignored.</summary>
    public void AwardSingleTileback(EventReward reward, string fromLocation, string linkID, bool showPopup)
    {
        if (reward.Currency == EventCurrencies.TileBack)
        {
            // There is no document parameter here, so the tile goes to the current player's
            // UserStateUtil.Data. With showPopup it also becomes a waiting prize, provided that
            // the album really added it.
            AwardUnlockable(new(ProgressionUnlockableType.TileBack, reward.ItemId), fromLocation, linkID, UserStateUtil.Data, showPopup);
        }
    }

    /// <summary>
    /// The parameter isn't read. It lets the method be subscribed to OnPopupDismissed as it is, and
    /// its default lets others call it without one.
    /// </summary>
    public void SetTotalRewardBadgeLevel(PopupTypes dismissed = PopupTypes.None)
    {
        TotalRewardsClaimable = StatsManager.Instance.GetClaimableTrackedStatAmount();
        GameShell.getInstance().SetBadgeAlertLevel(BadgeType.Rewards, TotalRewardsClaimable);
    }

    /// <summary>
    /// Raised on the spot and not through Tell, so a caller in the middle of a write would make
    /// screens read a document that is still changing.
    /// </summary>
    public void TriggerRewardUiUpdate() => RewardUiUpdated.Raise("[RewardManager] what the player owns");

    public void TriggerEquippedTileChanged() => EquippedTileChanged.Raise("[RewardManager] tiles in use");

    /// <summary>
    /// Entering money in the OwedBook raises ConsumableAwarded; this is the separate signal for its
    /// confirmation.
    /// </summary>
    internal void TellOfConfirmedMoney() => RemoteItemsAwarded.Raise("[RewardManager] confirmed money");

    /// <summary>
    /// Hands the event to OnceWritten, so that listeners don't react to a half-made change. The
    /// delegate is passed as a value: who hears it is settled when Tell is called, and someone who
    /// subscribes between then and the write is left out. Null is allowed and reaches nobody.
    /// </summary>
    private static void Tell(Action? listeners, string what) => UserStateUtil.OnceWritten(() => listeners.Raise("[RewardManager] " + what));

    /// <summary>
    /// Expects a list that has been validated. An entry can be null, when a reward has no
    /// container; it matches neither type below and is passed over.
    /// </summary>
    private void AwardItems(
        List<ProgressionRewardContainer?> items,
        string fromLocation,
        string linkID,
        QvPrivateUserStateData data,
        bool triggerUiUpdate,
        bool transparentBackgrounds,
        bool autoOpenLootboxes)
    {
        foreach (var item in items)
        {
            if (item is ProgressionRewardUnlockableContainer tile)
            {
                // No popup for a tile back that is itself in the list. One that is completed by
                // cards does get a popup, in AwardShard.
                AwardUnlockable(tile, fromLocation, linkID, data, showPopup: false);
            }
            else if (item is ProgressionRewardConsumableContainer consumable)
            {
                AwardConsumable(consumable, fromLocation, linkID, data, transparentBackgrounds, autoOpenLootboxes);
            }
        }

        // The single awards write to disk only; the server gets the whole list here, once.
        UserStateUtil.WriteDataToDiskAndServer(data);
        Tell(ItemsAwarded, "items");
        // Null in place of the event keeps the screens quiet when the caller wants to refresh them
        // itself.
        Tell(triggerUiUpdate ? RewardUiUpdated : null, "what the player owns");
    }

    private void AwardConsumable(
        ProgressionRewardConsumableContainer item, string fromLocation, string linkID,
        QvPrivateUserStateData data, bool transparent, bool autoOpen)
    {
        // Converted back because some branches below need the currency and the item id of an
        // EventReward.
        var reward = item.ToEventReward();
        switch (item.ConsumableType)
        {
            case Ticket or Gem or CraftingDust:
                // Money isn't added to the document's balance here. It is entered as gifts that
                // are owed, each with its location and link id.
                foreach (var gift in MoneyGift.Of(reward, fromLocation, linkID))
                {
                    OwedBook.Instance.Enter(gift);
                }

                break;
            case XP:
                ProgressionManager.Instance.AddExp(item.Amount, data, UserStateUtil.PublicData);
                break;
            case Shard or ShardCommon or ShardRare or ShardEpic:
                AwardShard(item.ConsumableID, item.Amount, fromLocation, linkID, data);
                break;
            case MiniGameTicket or MiniGameBooster or Wildcard:
                InventoryController.Instance.AwardCurrency(reward.Currency, item.Amount, reward.ItemId);
                break;
            case Collectable:
                CollectionEventMethods.Get().AwardCollectables(item.Amount);
                break;
            case GlobalLeaderboardPoint:
                GlobalLeaderboardEventMethods.Get().AwardGlobalLeaderboardPoints(item.Amount);
                break;
            // Chests and packs have many types, so a predicate finds them. It has to stay above
            // default, which would log them as errors.
            case var _ when RewardUtil.IsRewardLootboxType(reward):
                AwardLootBoxes(reward, fromLocation, linkID, autoOpen, transparent);
                break;
            default:
                Log.Error($"Consumable type {item.ConsumableType} appeared in AwardConsumableCurrencies. Not good!");
                break;
        }

        UserStateUtil.WriteDataToDisk(data);
        Tell(ConsumableAwarded, "consumable");
    }

    private void AwardShard(string shardID, int amount, string fromLocation, string linkID, QvPrivateUserStateData data)
    {
        // The album returns the tile to which the card belongs, which is then checked for
        // completion; null ends the award without an event.
        if (Album.AddCards(shardID, amount, data) is not { } tile)
        {
            return;
        }

        // Reads the counts after AddCards has changed them. A complete card has -1, so -1, -1, -1,
        // -1 gives the tile back and -1, -1, -1, 2 doesn't yet.
        if (RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(tile, data)))
        {
            // Read before the tile is awarded, because it depends on the document that the next
            // line changes. It is used for the log only.
            var bucket = TileRewardUtil.GetCurrentGenericBucketForTile(tile, data);
            AwardUnlockable(tile.GetContainer(), fromLocation, linkID, data, showPopup: true);
            if (bucket != null)
            {
                Log.Info($"<color=lightblue>pRewardManager]: Completed generic bucket -{tile.Rarity} "
                    + $"with tile - {bucket.TileCollectedID}</color>");
            }
        }

        Tell(ShardsAwarded, "cards");
    }

    /// <summary>
    /// May run inside the InOneWrite of AwardVarious or on its own. If the album reports nothing
    /// added, nothing is written, told or shown, so a popup never announces a tile that wasn't
    /// given.
    /// </summary>
    private void AwardUnlockable(
        ProgressionRewardUnlockableContainer item, string fromLocation, string linkID, QvPrivateUserStateData data, bool showPopup) =>
        UserStateUtil.InOneWrite(() =>
        {
            if (Album.AddTile(item.UnlockableID, fromLocation, linkID, data))
            {
                UserStateUtil.WriteDataToDisk(data);
                Tell(UnlockableAwarded, "tile back");
                if (showPopup)
                {
                    // Added within the same InOneWrite as the tile, so that the tile and the popup
                    // that presents it are recorded together.
                    Prizes.Add(new WaitingPrize(PrizeKind.TileBack, fromLocation, linkID) { Rewards = [item.ToEventReward()] });
                }
            }
        });
}
