namespace Global;

/// <summary>The settings document "WildcardSettings".</summary>
public sealed class WildcardSettings
{
    public bool Enabled { get; set; }
}
