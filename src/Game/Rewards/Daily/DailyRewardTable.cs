using MorlenConnector;

/// <summary>The settings document "DailyRewardTable": a gift for each of five days in a row.</summary>
public sealed class DailyRewardTable
{
    public const int Days = 5;

    public string DailyRewardUnlockKey { get; set; } = "UnlockDailyReward";

    /// <summary>So long the gift waits for a video with which it could be doubled.</summary>
    public int IgnoreRewardedVideoRequirementAfterSeconds { get; set; } = 15;

    /// <summary>It comes only on the home tab.</summary>
    public bool LockToHomeTab { get; set; } = true;

    public DailyRewards[] RewardPerDay { get; set; } = [.. Enumerable.Range(0, Days).Select(_ => new DailyRewards())];

    /// <summary>A copy of the gift for that streak, which is 0 on the first day. From the fifth day on it stays the same.</summary>
    public EventReward GetRewardForStreak(int streak) => RewardPerDay[Math.Clamp(streak, 0, Days - 1)].Reward.Clone();

    /// <summary>What the text doesn't name stays as it is.</summary>
    public void Import(string? json)
    {
        if (string.IsNullOrEmpty(json))
        {
            return;
        }

        var named = WireJson.Read<Changes>(json) ?? new(null, null, null, null);
        var days = named.RewardPerDay ?? RewardPerDay;
        TableCheck.Require(days.Length >= Days && days.All(day => day?.Reward != null), "It lacks a day.");
        RewardPerDay = days;
        DailyRewardUnlockKey = named.DailyRewardUnlockKey ?? DailyRewardUnlockKey;
        IgnoreRewardedVideoRequirementAfterSeconds =
            named.IgnoreRewardedVideoRequirementAfterSeconds ?? IgnoreRewardedVideoRequirementAfterSeconds;
        LockToHomeTab = named.LockToHomeTab ?? LockToHomeTab;
    }

    private sealed record Changes(
        string? DailyRewardUnlockKey, int? IgnoreRewardedVideoRequirementAfterSeconds, bool? LockToHomeTab, DailyRewards[]? RewardPerDay);
}

public sealed class DailyRewards
{
    /// <summary>For those who edit the table.</summary>
    public string Day { get; set; } = "";

    public EventReward Reward { get; set; } = new(EventCurrencies.None, 0);
}
