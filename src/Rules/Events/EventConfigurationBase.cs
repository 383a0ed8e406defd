using System.Text.Json.Serialization;

namespace Global;

/// <summary>
/// How the matches of an event are played, and what they cost. Settings documents may leave anything out:
/// call <see cref="SetUpForUseInGame"/> once after reading one.
/// </summary>
public class EventConfigurationBase
{
    /// <summary>Also the key of the event's title, and its id in reports.</summary>
    public string? EventName { get; set; }

    [JsonPropertyName("EventTagLine")]
    public string? EventTagline { get; set; }

    public string? EventDescription { get; set; }

    public string? SortOrderTag { get; set; }

    public EventGameType EventGameType { get; set; } = EventGameType.Leaderboard;

    public string? MinimumVersion { get; set; }

    public DictionaryCode AvailableLanguages { get; set; } = (DictionaryCode)(-1);

    /// <summary>A completed map starts again.</summary>
    public bool NeverEnding { get; set; }

    /// <summary>Bonus squares are placed by chance on rows as long as those of <see cref="BoardRows"/>.</summary>
    public bool AutoSetBonusTiles { get; set; }

    public int AmountOfDL { get; set; } = 3;

    public int AmountOfTL { get; set; } = 2;

    public int DoubleWordRow { get; set; } = 3;

    public int TripleWordRow { get; set; } = 4;

    public List<BoardRow> BoardRows { get; set; } = [];

    public List<int> RoundMultipliers { get; set; } = [];

    /// <summary>Points for filling the whole card.</summary>
    public int RoldoBonusScore { get; set; } = 100;

    public TileOrder TileOrderSettings { get; set => field = value ?? new(); } = new();

    public int AmountOfSwaps { get; set; } = 2;

    /// <summary>The price in gems of each swap of a round; the last price holds for all further ones.</summary>
    public List<int> SwapCost { get; set; } = [];

    public SwapTypes SwapType { get; set; }

    public OpponentType OpponentType { get; set; }

    public TimeLimitTypes TimeLimitType { get; set; }

    public float TimeInSeconds { get; set; }

    public bool LimitAmountOfReplays { get; set; }

    public int AmountOfReplays { get; set; } = 1;

    public bool AllowFreeEntry { get; set; }

    public int AmountOfFreeEntries { get; set; }

    public List<EventEntryCost> EventEntryCosts { get; set => field = value ?? []; } = [];

    public bool ShowOnHomeScreen { get; set; }

    public float HoursBetweenPopups { get; set; } = 24;

    public int GetTotalPlayableTiles() => BoardRows.Sum(row => row.TileTypes.Count);

    /// <summary>Fills in what the settings document left out.</summary>
    public virtual void SetUpForUseInGame()
    {
        // A document may say null where a list belongs.
        SwapCost = SwapCost is { Count: > 0 } ? SwapCost : [0, 0, 10];
        RoundMultipliers = RoundMultipliers is { Count: > 0 } ? RoundMultipliers : [1, 2, 3, 4, 5];
        BoardRows = BoardRows?.TrueForAll(row => row?.TileTypes is { Count: > 0 }) ?? false ? BoardRows : [];
    }

    /// <summary>Empties what <see cref="SetUpForUseInGame"/> would fill in again.</summary>
    public virtual void SetUpForExport()
    {
        RoundMultipliers = RoundMultipliers.TrueForAll(multiplier => multiplier is >= 1 and <= 5) ? [] : RoundMultipliers;
        TileOrderSettings = TileOrderSettings.OrderType == TileOrderTypes.RandomSame ? new() : TileOrderSettings;
    }
}
