/*
 * Mirrors the catalogue's JSON in plain records and turns them into the game's reward types. Read
 * parses the file; the caller then calls Make on each entry. Tiles come before sets, because a
 * set's Make takes the finished tile backs.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Kov.Core.UI;

namespace Game.Collections;

/// <summary>What ships with the game of tile backs, cards, sets and loot boxes, as its file has it.</summary>
internal sealed record CatalogueFile(
    CatalogueFile.Tile[] Tiles, CatalogueFile.Set[] Sets, CatalogueFile.Box[] LootBoxes, UnlockablesConfigurationData Configuration)
{
    /// <summary>
    /// Makes a faulty file fail instead of loading halfway: a missing value without a default, a
    /// null where none is allowed, or a rarity written as a number is an error. Parameters with
    /// defaults may be left out.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
    };

    /// <summary>Null when the file is damaged, which the log then tells.</summary>
    public static CatalogueFile? Read() => Content.ReadJson<CatalogueFile>("collections/catalogue.json", Options);

    public sealed record Card(string Name, string Picture, Rarity Rarity);

    public sealed record Tile(
        string Name,
        Rarity Rarity,
        string Set = "",
        bool Starter = false,
        Card[]? Cards = null,
        ShardRarityThresholdSettings? Thresholds = null)
    {
        /// <summary>
        /// Set and Starter are not carried over, so the caller has to read them from the record.
        /// Card names need to differ only within a tile, as the tile's name goes in front: tile
        /// "Fox" with card "Tail" gives "Fox_Tail" and the key "card_fox_tail".
        /// </summary>
        public ProgressionRewardUnlockable Make() => new()
        {
            UnlockableName = Name,
            Rarity = Rarity,
            ShardThresholdSettingsOverride = Thresholds ?? new(),
            ShardsToUnlock =
            [
                .. (Cards ?? []).Select(card => new ProgressionRewardConsumable
                {
                    ConsumableType = ProgressionConsumableType.Shard,
                    ConsumableName = $"{Name}_{card.Name}",
                    ConsumableNameTranslationKey = $"card_{Name}_{card.Name}".ToLowerInvariant(),
                    ConsumableImage = "objects/" + card.Picture,
                    Rarity = card.Rarity,
                }),
            ],
        };
    }

    public sealed record Set(string Name, bool IsEventDriven, string[] Ground, string Title)
    {
        /// <summary>
        /// Takes the tiles as given, without checking that they name this set. Each colour has a
        /// fallback, so a bad one does not stop the loading.
        /// </summary>
        public ThemedUnlockableSet Make(IEnumerable<ProgressionRewardUnlockable> tiles) => new()
        {
            Name = Name,
            IsEventDriven = IsEventDriven,
            AssociatedTiles = [.. tiles],
            BackgroundGradient = [.. Ground.Select(colour => colour.TryParseAsColor(Colours.Pale))],
            TextColor = Title.TryParseAsColor(Colours.Text),
        };
    }

    /// <param name="Open">A chest's picture once it is open; packs have none.</param>
    /// <param name="Pack">The rarity that a pack shows.</param>
    public sealed record Box(string Name, string Term, string Picture, string Open = "", Rarity? Pack = null)
    {
        /// <summary>
        /// Without a Pack the rarity becomes Common, so PackRarity alone does not tell a chest from
        /// a common pack.
        /// </summary>
        public LootBox Make() => new()
        {
            Name = Name,
            NameTranslationKey = Term,
            LootBoxImage = Picture,
            OpenImage = Open,
            PackRarity = Pack ?? Rarity.Common,
        };
    }
}
