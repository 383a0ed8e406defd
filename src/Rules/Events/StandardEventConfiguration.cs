namespace Global;

/// <summary>A match of its own, against the bot or a person.</summary>
public class StandardEventConfiguration : EventConfigurationBase
{
    public List<EventReward> EventRewards { get; set; } = [];

    public List<EventReward> EventDefeatRewards { get; set; } = [];

    public override void SetUpForUseInGame()
    {
        base.SetUpForUseInGame();
        EventRewards ??= [];
        EventDefeatRewards ??= [];
    }
}
