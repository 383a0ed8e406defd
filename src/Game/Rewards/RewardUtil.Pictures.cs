using BrastelApi.Happenings;

/// <summary>The pictures of rewards, by name. They are drawings, so that most serve in every size.</summary>
public static partial class RewardUtil
{
    /// <param name="id">Which card or booster; other rewards ignore it.</param>
    public static string? GetConsumableImage(ProgressionConsumableType type, string? id = null) => type switch
    {
        ProgressionConsumableType.Shard => GetShard(id)?.ConsumableImage,
        ProgressionConsumableType.MiniGameBooster => GetMiniGameSprite(id),
        _ => RewardPictures.NameOf(ConsumableKinds.CurrencyOf(type)),
    };

    public static string? GetConsumableImage(EventCurrencies currency, string? id = null) =>
        GetConsumableImage(ConvertEventCurrencyToProgressionConsumableType(currency), id);

    public static string? GetConsumableImageSmall(ProgressionConsumableType type, string? id = null) => GetConsumableImage(type, id);

    public static string? GetConsumableImageSmall(EventCurrencies currency, string? id = null) => GetConsumableImage(currency, id);

    public static string? GetConsumableImageLarge(ProgressionConsumableType type, string? id = null) => ConsumableKinds.IsCardPack(type)
        ? Table.GetLootBox(ConsumableKinds.IdOf(type, ""))?.CardPackFoilMaterial
        : GetConsumableImage(type, id);

    public static ProgressionConsumableType ConvertEventCurrencyToProgressionConsumableType(EventCurrencies currency) =>
        ConsumableKinds.TypeOf(currency);

    /// <summary>One drawing serves as the currency and on the board, which dims it itself.</summary>
    public static string? GetCollectionEventSprite(CollectionTheme theme, CollectionSpriteType spriteType)
    {
        if (theme != CollectionTheme.None && Enum.IsDefined(theme))
        {
            return $"own/collectable-{theme.ToString().ToLowerInvariant()}";
        }

        Log.Error($"ERROR: Attempting to fetch an icon for the collection theme '{theme}' "
            + $"and sprite type {spriteType} but nothing has been set.");
        return null;
    }

    /// <param name="id">A mini-game's or a booster's, with or without its prefix.</param>
    public static string? GetMiniGameSprite(string? id)
    {
        if (string.IsNullOrEmpty(id))
        {
            return null;
        }

        if (RewardPictures.MiniGameIcons.TryGetValue(id.Split('_')[^1], out var icon))
        {
            return icon;
        }

        Log.Error($"ERROR: Attempting to fetch an icon for the minigame '{id}' but nothing has been set.");
        return null;
    }

    public static RarityUiData GetRarityUiData(Rarity rarity) =>
        rarity.Choose(Table.RarityUiDataCommon, Table.RarityUiDataRare, Table.RarityUiDataEpic);

    /// <summary>Every set with the journey that gives its cards, if there is one.</summary>
    /// <param name="activeEventsOnly">Off: journeys that are announced count too.</param>
    public static List<(ThemedUnlockableSet Set, HappeningData? Happening)> GetThemedSetWithAssociatedHappenings(bool activeEventsOnly) =>
        Table.ThemedSets.ConvertAll(set => (set, JourneyOf(set, activeEventsOnly)));

    public static HappeningData? GetActiveHappeningAssociatedWithThemedSet(ThemedUnlockableSet themedSet) =>
        JourneyOf(themedSet, activeOnly: true);

    private static HappeningData? JourneyOf(ThemedUnlockableSet set, bool activeOnly)
    {
        var journeys = JourneysMatchEventMethods.Get();
        return (activeOnly ? journeys.GetActiveHappenings() : journeys.GetAvailableHappenings())
            .Where(journey => !HappeningsTimeUtil.IsInRewardPeriod(journey))
            .OrderByDescending(journey => journey.IsRunning())
            .FirstOrDefault(journey => journeys.GetEventContent<MapEventConfiguration>(journey)?.ThemedSetID == set.ID);
    }
}

public enum CollectionSpriteType
{
    Currency = 0,
    Board_Inactive = 1,
    Board_Active = 2,
}
