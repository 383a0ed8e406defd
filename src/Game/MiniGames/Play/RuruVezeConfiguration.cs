namespace RuruVeze;

public sealed record RuruVezeConfigSettings
{
    /// <summary>The order of play, as numbers of the level library.</summary>
    public List<int> Levels { get; set => field = value ?? []; } = [];

    public List<BoosterSettings> Boosters { get; set => field = value ?? []; } = [];

    /// <summary>Of the first, second and further times that one plays on in a level.</summary>
    public List<int> LevelRetryGemCosts { get; set => field = value ?? []; } = [];

    public int EventStartTicketCount { get; set; } = 10;
}

/// <summary>The settings of the tile-match game.</summary>
public sealed class RuruVezeConfiguration
{
    /// <summary>The settings stay as they are, whatever the service says.</summary>
    public bool UseLocalData { get; set; }

    public RuruVezeConfigSettings Settings { get; private set; } = new();

    public void Import(RuruVezeConfigSettings settings) => Settings = UseLocalData ? Settings : settings;

    /// <summary>Copies, which a level may change.</summary>
    public List<BoosterSettings> GetBoosterSettings() =>
        [.. Settings.Boosters.OfType<BoosterSettings>().Select(booster => booster with { })];

    /// <summary>The last price holds from then on. Without any price there is no playing on.</summary>
    public int? GetLevelRetryCost(int retries) =>
        Settings.LevelRetryGemCosts is [_, ..] costs ? costs[Math.Min(retries, costs.Count - 1)] : null;

    /// <summary>-1 beyond the last level.</summary>
    public int GetBricklowLevelNumberFromLevelIndex(int index)
    {
        Log.Info($"[TILE CORE LEVEL] Trying to get level number from index {index}");
        if (index < 0 || index >= Settings.Levels.Count)
        {
            return -1;
        }

        Log.Info($"[TILE CORE LEVEL] Returning level number {Settings.Levels[index]}");
        return Settings.Levels[index];
    }
}
