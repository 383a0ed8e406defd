namespace Global;

/// <summary>The settings document "ClassicPvPSettings".</summary>
public sealed class ClassicPvPSettings
{
    /// <summary>The feature of the progression road that opens matches against chosen people.</summary>
    public string ClassicPvPUnlockKey { get; set; } = "UnlockClassicPvP";
}
