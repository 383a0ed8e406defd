namespace Global;

/// <summary>The rules and rewards of the daily challenge.</summary>
public sealed class DailyChallengeEventConfiguration : EventConfigurationBase
{
    public List<EventReward> EventRewards { get; set => field = value ?? []; } = [];

    public List<EventReward> EventDefeatRewards { get; set => field = value ?? []; } = [];
}
