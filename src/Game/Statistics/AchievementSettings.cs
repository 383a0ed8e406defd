/// <summary>The settings document "AchievementSettings".</summary>
public sealed class AchievementSettings
{
    public string AchievementsUnlockKey { get; set; } = "UnlockAchievements";
}
