/*
 * Runs the tiles hub: it spawns album entries for tiles in progress and inventory entries for the
 * whole reward table, sorts both and switches between them. Wake attaches the buttons and reward
 * events, and Initialise fills the page. A newly awarded unlockable rebuilds both lists, while a
 * change of equipped tile only refreshes the marks. CurrentSortType applies to both lists and
 * outlasts a rebuild, and every reordering goes through RefreshSort.
 */
using Game.Collections;

/// <summary>The player's tiles: those that are being collected, and all that there are.</summary>
public sealed class TilesHubSlide : SlideBase
{
    private const float GlideSeconds = 0.3f;

    /// <summary>
    /// Indexed by the value of TilesSortType. Its length also bounds RefreshSort and wraps
    /// StepSort, so a new sort type needs a label at the same position.
    /// </summary>
    private static readonly string[] SortLabels =
    [
        "tiles_hub_sorting_completion", "tiles_hub_sorting_rarity_ascending", "tiles_hub_sorting_rarity_descending",
        "tiles_hub_sorting_name_az", "tiles_hub_sorting_name_za",
    ];

    /// <summary>
    /// Stays in the order of spawning; sorting yields a new sequence and moves only the scene
    /// objects.
    /// </summary>
    private readonly List<TileAlbumItem> albumItems = [];
    private readonly List<InventoryTileItem> inventoryItems = [];

    public enum TilesSortType
    {
        CompletionPercent = 0,
        RarityAscending = 1,
        RarityDescending = 2,
        NameAtoZ = 3,
        NameZtoA = 4,
    }

    public required Func<TileAlbumItem> MakeAlbumItem { get; init; }

    public required Func<InventoryTileItem> MakeInventoryItem { get; init; }

    public required HubBanners Banners { get; init; }

    public required SceneObject InProgress { get; init; }

    public required SceneObject Inventory { get; init; }

    public required SceneObject AllCompleted { get; init; }

    public required HubTabs Tabs { get; init; }

    public required Text SortingTypeText { get; init; }

    public required Button PreviousSortButton { get; init; }

    public required Button NextSortButton { get; init; }

    public required Button AboutButton { get; init; }

    public required Button EquippedButton { get; init; }

    public required RewardTileItem EquippedTileItem { get; init; }

    public TilesSortType CurrentSortType { get; private set; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>
    /// True for a tile outside any themed set, or in a set with an active happening; false for a
    /// themed tile whose set has none.
    /// </summary>
    public static bool IsGenericTileOrThemedInActiveEvent(ProgressionRewardUnlockable tile) =>
        TileRewardUtil.GetThemedSetFromUnlockable(tile.UnlockableID) is not { } set
        || RewardUtil.GetActiveHappeningAssociatedWithThemedSet(set) != null;

    public void Initialise()
    {
        AnalyticsInterface.Instance.OnPageOpened("TilesHub");
        GameShell.getInstance().SetBadgeAlertLevel(BadgeType.TilesHub, 0);
        // Must come before a caller's Button_InventoryClicked, as in SlidesScript: ShowTab ignores
        // a list that is already active.
        Inventory.Active = false;
        EquippedTileItem.ShowEquipped();
        Banners.SpawnThemedSetBanners();
        SpawnTiles();
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, 0, true, false, Data);
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_TILES_HUB_ARRIVAL, 1, false, true, Data);
    }

    /// <summary>
    /// Only equips. The marks follow when RewardManager raises EquippedTileChanged.
    /// </summary>
    public void SelectTile(InventoryTileItem item) => TileRewardUtil.EquipTile(item.Unlockable, Data);

    public void RefreshSort(TilesSortType targetSortType, QvPrivateUserStateData data)
    {
        // As uint a negative value becomes huge (-1 turns into 4294967295), so this one comparison
        // rejects values both below and above the labels.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)targetSortType, (uint)SortLabels.Length, nameof(targetSortType));
        CurrentSortType = targetSortType;
        SortingTypeText.Content = $"{Texts.Get("tiles_hub_sorting")} <b>{Texts.Get(SortLabels[(int)targetSortType])}</b>";
        // The hidden list is arranged too, so it is already in order when the player switches to
        // it.
        Arrange(InProgress, Sorted(albumItems, item => item.Unlockable.GetContainer(), data));
        Arrange(Inventory, Sorted(inventoryItems, item => item.Unlockable, data));
    }

    public void Button_InventoryClicked() => ShowTab(Inventory, InProgress);

    public void Button_InProgressClicked() => ShowTab(InProgress, Inventory);

    public void Button_EquippedTileClicked() => Button_InventoryClicked();

    public void Button_AboutTilesClicked() => PopupManager.Instance?.ShowAboutTilesPopup();

    public void Button_PreviousSortClicked() => StepSort(SortLabels.Length - 1);

    public void Button_NextSortClicked() => StepSort(1);

    protected override void Wake()
    {
        Tabs.InProgressButton.Clicked += Button_InProgressClicked;
        Tabs.InventoryButton.Clicked += Button_InventoryClicked;
        EquippedButton.Clicked += Button_EquippedTileClicked;
        AboutButton.Clicked += Button_AboutTilesClicked;
        PreviousSortButton.Clicked += Button_PreviousSortClicked;
        NextSortButton.Clicked += Button_NextSortClicked;
        RewardManager.Instance.EquippedTileChanged += WhileAlive(OnTilebackEquipped);
        // An acquired tile has to leave the album list and unlock in the inventory, so everything
        // is spawned again.
        RewardManager.Instance.UnlockableAwarded += WhileAlive(SpawnTiles);
    }

    /// <summary>The entries glide from where they were.</summary>
    private static void Arrange(SceneObject list, IEnumerable<SceneComponent> order)
    {
        // ToList reads the old positions now, before the layout changes them. Adding Shift takes
        // in a glide that is still running, so a quick second sort starts from where the entry is
        // seen.
        var entries = order.Select(item => (item.Object, Was: item.Box.Position + item.Box.Shift)).ToList();
        // Sending each entry in turn to the end leaves them in the wanted order. To get C, A, B
        // from A, B, C: moving C changes nothing, moving A gives B, C, A, and moving B gives C, A,
        // B.
        entries.ForEach(entry => entry.Object.Place = int.MaxValue);
        // Applied at once, because the glide below measures from the new positions.
        list.Get<Layout>()!.Apply();
        foreach (var (entry, was) in list.ActiveInScene ? entries : [])
        {
            // The shift first puts the entry back where it was, then shrinks to nothing. One that
            // moves from y 300 to y 100 starts with a shift of 200.
            var way = entry.Box.Shift = was - entry.Box.Position;
            entry.Count(1, 0, GlideSeconds, left => entry.Box.Shift = way * left).With(Ease.OutQuart);
        }
    }

    /// <summary>
    /// Ranks by the current sort type and breaks ties by translated name in the player's language,
    /// ignoring case. Negated keys put the highest progress or rarity first. Both name sorts give
    /// every item rank 0, so the name alone decides, and only NameZtoA reverses it.
    /// </summary>
    private IEnumerable<T> Sorted<T>(List<T> items, Func<T, ProgressionRewardUnlockableContainer> tileOf, QvPrivateUserStateData data)
    {
        var alphabet = StringComparer.Create(Texts.Current.Culture, ignoreCase: true);
        var ranked = items.OrderBy(item => CurrentSortType switch
        {
            TilesSortType.CompletionPercent => -RewardUtil.GetUnlockableProgressPercent(tileOf(item).UnlockableID, data),
            TilesSortType.RarityAscending => (int)tileOf(item).Rarity,
            TilesSortType.RarityDescending => -(int)tileOf(item).Rarity,
            _ => 0,
        });
        return CurrentSortType == TilesSortType.NameZtoA
            ? ranked.ThenByDescending(item => tileOf(item).TranslatedDisplayName, alphabet)
            : ranked.ThenBy(item => tileOf(item).TranslatedDisplayName, alphabet);
    }

    private void SpawnTiles()
    {
        // The objects are destroyed before the lists are cleared, since the lists are what leads
        // to them.
        albumItems.Concat<SceneComponent>(inventoryItems).ToList().ForEach(item => item.Object.Destroy());
        albumItems.Clear();
        inventoryItems.Clear();
        var tiles = TileRewardUtil.GetAllTilesInProgress(Data).Where(IsGenericTileOrThemedInActiveEvent);
        if (TileRewardUtil.GetSetInPacks(Data) is { } set)
        {
            // Added after the event filter, so tiles of the set in packs appear even without an
            // active happening. Union drops a tile that is in both.
            tiles = tiles.Union(set.AssociatedTiles);
        }

        // Applies to both sources: only tiles with the expected number of cards that the player
        // doesn't own yet.
        foreach (var tile in tiles.Where(tile => tile.ShardsToUnlock.Count == RewardTerms.UNLOCKABLE_VALID_SHARD_AMOUNT
            && !RewardUtil.IsUnlockableAcquired(tile.UnlockableID, Data)))
        {
            var item = MakeAlbumItem();
            // Each entry starts its sway 0.05 of the clip after the one before (0, 0.05, 0.1), so
            // they don't move in step.
            item.Initialize(tile, albumItems.Count * 0.05f);
            albumItems.Add(item);
            InProgress.Add(item.Object);
        }
        foreach (var tile in GameData.Instance.RewardTable.Unlockables)
        {
            var item = MakeInventoryItem();
            // A tile with no entry in the player's data counts as not acquired.
            item.Initialize(tile.GetContainer(), this, Data.Unlockables.GetValueOrDefault(tile.UnlockableID));
            inventoryItems.Add(item);
            Inventory.Add(item.Object);
        }

        AllCompleted.Active = albumItems.Count == 0;
        Tabs.InProgressText.Translate("tiles_hub_in_progress", albumItems.Count);
        // Comes last, as it arranges the new entries and keeps the sort the player had chosen.
        RefreshSort(CurrentSortType, Data);
    }

    /// <summary>
    /// Stepping back adds 4 rather than subtracting 1, because % keeps the sign in C#: from 0, (0 +
    /// 4) % 5 gives 4, while (0 - 1) % 5 would give -1 and be rejected by RefreshSort.
    /// </summary>
    private void StepSort(int by) => RefreshSort((TilesSortType)(((int)CurrentSortType + by) % SortLabels.Length), Data);

    private void ShowTab(SceneObject shown, SceneObject hidden)
    {
        // Pressing the tab that is already open does nothing, so its fade isn't restarted.
        if (!shown.Active)
        {
            (shown.Active, hidden.Active, shown.Opacity) = (true, false, 0);
            shown.FadeTo(1, Motion.Dim);
            Tabs.Select(inventory: shown == Inventory);
        }
    }

    private void OnTilebackEquipped()
    {
        // Must run first: the marks below are compared with the CurrentTile of this item.
        EquippedTileItem.ShowEquipped();
        EquippedTileItem.Object.PopIn();
        inventoryItems.ForEach(item => item.UpdateGraphicsSelected(item.Unlockable.UnlockableID == EquippedTileItem.CurrentTile));
    }
}
