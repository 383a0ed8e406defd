namespace Global;

/// <summary>The settings document "GuessTheWordSettings": who gets the picture puzzle, and what its hints cost.</summary>
public sealed class GuessTheWordSettings
{
    public List<LocaleUtil.LOCALE> AvailableLocales { get => field ??= []; set; }

    public bool RewardedVideoHintEnabled { get; set; }

    public bool PaidHintEnabled { get; set; }

    /// <summary>By the hints used on this puzzle; the last holds from then on.</summary>
    public List<int> PaidHintCost { get => field is { Count: > 0 } ? field : [10]; set; }

    public int FreeHintCount { get; set; } = 10_000;
}
