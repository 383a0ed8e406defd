namespace Global;

/// <summary>The player's own settings.</summary>
public sealed class LocalPreferences
{
    public bool MuteSound { get; set; }

    /// <summary>Other players may be suggested this one as an opponent.</summary>
    public bool ReceiveJFYChallenges { get; set; } = true;

    public LocaleUtil.LOCALE PlayerLocale { get; set; }
}
