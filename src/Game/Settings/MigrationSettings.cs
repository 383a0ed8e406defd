/// <summary>The settings document "MigrationSettings".</summary>
public sealed class MigrationSettings
{
    /// <summary>Players of the versions that counted levels from 0 are lifted by one.</summary>
    public bool EnableLevelMigration { get; set; }
}
