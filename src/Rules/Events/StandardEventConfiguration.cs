namespace Global;

/// <summary>A match of its own, against the bot or a person.</summary>
public class StandardEventConfiguration : EventConfigurationBase
{
    public List<EventReward> EventRewards { get; set => field = value ?? []; } = [];

    public List<EventReward> EventDefeatRewards { get; set => field = value ?? []; } = [];
}
