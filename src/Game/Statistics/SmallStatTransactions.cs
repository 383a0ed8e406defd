using BrastelApi;

/// <summary>The game has started once more.</summary>
public sealed class LoginStatTransaction : StatTransaction
{
    [Stat(Prefix = "logins", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry LoginsSuccessful { get; set; } = null!;
}

/// <summary>The player's level and experience as others see them.</summary>
public sealed class ExpUpdateStatTransaction : StatTransaction
{
    [Stat(Prefix = "level", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Level { get; set; } = null!;

    [Stat(Prefix = "xp", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Xp { get; set; } = null!;
}

/// <summary>A journey's goal was reached.</summary>
public sealed class JourneyCompletedStatTransaction : StatTransaction
{
    [Stat(Prefix = "journeyeventscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyEventsCompleted { get; set; } = null!;
}

/// <summary>The place on which a ranking event ended.</summary>
public sealed class LeaderboardCompletedStatTransaction : StatTransaction
{
    [Stat(Prefix = "leaderboardhighestplace", AggregateType = StatisticAggregateType.Min)]
    public StatisticEntry LeaderboardHighestPlace { get; set; } = null!;
}

/// <summary>A solo event was completed.</summary>
public sealed class SoloCompletedStatTransaction : StatTransaction
{
    [Stat(Prefix = "soloeventscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloEventsCompleted { get; set; } = null!;
}

/// <summary>A showdown was completed.</summary>
public sealed class ShowdownCompletedStatTransaction : StatTransaction
{
    [Stat(Prefix = "showdownscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry ShowdownsCompleted { get; set; } = null!;
}
