namespace Global;

/// <summary>The levels of a game without the road.</summary>
public sealed class ProgressionLevelTable
{
    /// <summary>The service's table is ignored.</summary>
    public bool UseLocalData { get; set; }

    /// <summary>By level; the first entry is not used.</summary>
    public ProgressionLevel[] ProgressionLevels { get; private set; } = [];

    public int MaxLevel => ProgressionLevels.Length - 1;

    public void Import(ProgressionLevel[] levels)
    {
        if (!UseLocalData)
        {
            TableCheck.Require(
                levels.Length > 1 && TableCheck.IsFull(levels) && levels.All(level => TableCheck.IsFull(level.Rewards)),
                "A level is incomplete.");
            TableCheck.Require(levels.Skip(1).All(level => level.ExpToNextLevel > 0), "A level takes no experience.");
            ProgressionLevels = levels;
        }
    }
}

public sealed class ProgressionLevel
{
    public int ExpToNextLevel { get; set; }

    /// <summary>For leaving the level.</summary>
    public List<EventReward> Rewards { get; set; } = [];
}
