namespace Global;

/// <summary>The settings document "DifficultySettings": how strong the bot is against whom.</summary>
public sealed class DifficultySettings
{
    public List<BotDifficultySetting>? BotDifficulty { get; set; }

    /// <summary>By how much the newest losses lower the expected score, newest first.</summary>
    public List<float> ConsecutiveLossPercentageDeductions { get; set => field = value ?? []; } = [];

    public float WinStreakPercentageIncrease { get; set; } = 0.15f;

    public int WinStreakThreshold { get; set; } = 4;

    public int WinStreakIncreaseMatchFrequency { get; set; } = 1;
}

/// <summary>The bot's strength against somebody who usually scores this much.</summary>
public sealed class BotDifficultySetting
{
    public int PlayerScore { get; set; }

    public int BotDifficulty { get; set; }
}
