/*
 * Unlocks, locks and awards tile backs and their cards, and opens the popups that go with them.
 * The buttons work in two ways: AwardTile runs the real award with its popup, while SetOwned and
 * the random unlock write ownership straight into the player's data. TileName is the text that
 * testers type, and the buttons for a selected tile read it when pressed.
 */
namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class TileOptions : OptionGroup
{
    private const string Melon = RewardTerms.TILEBACK_PREFIX + "Melon";
    private const string TestSet = RewardTerms.THEMED_SET_PREFIX + "Halloween";
    /// <summary>
    /// Stored as a card's count when it is owned through these buttons; SetOwned stores 0 for the
    /// opposite.
    /// </summary>
    private const int AllCards = -1;

    [Category("Tiles")]
    public string TileName { get; set; } = "";

    /// <summary>
    /// The popups that show Melon or the test set need these ids to exist in the game's data, as
    /// the lookups aren't checked for null.
    /// </summary>
    public void ShowTestTileUnlockedUI() => Popups?.ShowTileUnlockedPopup(new(RewardUtil.GetUnlockable(Melon)!));

    public void ShowTestFileFamilyPopup() => Popups?.ShowTileAlbumPopup(RewardUtil.GetUnlockable(Melon)!);

    public void ShowTileThemedSetPopup() => Popups?.ShowTileThemedSetPopup(RewardUtil.GetThemedSet(TestSet)!);

    public void AwardWaterMelonTile() => AwardTile(Melon, Location);

    public void AwardTileWithoutCards() => AwardTile(RewardTerms.TILEBACK_PREFIX + "Parasol", Location);

    public void UnlockAllTilesAndShards() => Write(_ => SetOwned(true));

    public void Unlock20RandomTilesAndShards() => Write(data =>
    {
        // The list is drawn up before the loop writes to the same dictionary. Fewer than 20 tiles
        // means that all are taken.
        foreach (var tile in data.Unlockables.Keys.Shuffle().Take(20).ToList())
        {
            data.Unlockables[tile] = true;
            RewardUtil.GetCurrentShardsForUnlockable(tile, data)?.ForEach(card => data.Shards[card.ShardID] = AllCards);
        }

        data.Unlockables[RewardTerms.TILEBACK_DIPLOMA_ID] = true;
    });

    public void SetSelectedTileAsLocked() => SetSelected(isOwned: false);

    public void SetSelectedTileAsUnlocked() => SetSelected(isOwned: true);

    /// <summary>
    /// Needs the whole id after the prefix, so "Melon" is found and "Mel" isn't. An unknown id, or
    /// one with the classic suffix anywhere in it, does nothing.
    /// </summary>
    public void UnlockTile()
    {
        var id = RewardTerms.TILEBACK_PREFIX + TileName;
        if (GameData.Instance.RewardTable.FindUnlockable(id) != null && !id.Contains(RewardTerms.CLASSIC_SUFFIX, StringComparison.Ordinal))
        {
            Watch(() => AwardTile(id, "Debugger"));
        }
    }

    /// <summary>Of all tile backs and cards whose id holds that text.</summary>
    internal static void SetOwned(bool isOwned, string part = "")
    {
        Named(Data.Shards.Keys).ForEach(card => Data.Shards[card] = isOwned ? AllCards : 0);
        Named(Data.Unlockables.Keys).ForEach(tile => Data.Unlockables[tile] = isOwned);

        // Copies the ids to a list first, so neither loop writes to a dictionary while walking its
        // keys.
        List<string> Named(IEnumerable<string> ids) => [.. ids.Where(id => id.Contains(part, StringComparison.Ordinal))];
    }

    private static void AwardTile(string id, string location) =>
        Rewards.AwardSingleTileback(new(EventCurrencies.TileBack, 1, id), location, NewLink, showPopup: true);

    /// <summary>
    /// TileName counts as a part of an id here, in exact case: "Mel" changes all tiles and cards
    /// whose id contains it.
    /// </summary>
    private void SetSelected(bool isOwned)
    {
        if (TileName != "")
        {
            Write(_ => SetOwned(isOwned, TileName));
        }
    }
}
