namespace Global;

/// <summary>The settings document "SwapSettings".</summary>
public sealed class SwapSettings
{
    /// <summary>The chance of letters that make a long word, before the first bought swap, after it …</summary>
    public List<float> NiceSwapProbability { get; set => field = value ?? []; } = [0];

    /// <summary>Each round has letters of its own.</summary>
    public bool UseMultipleLetterSequences { get; set; }

    /// <summary>Helpful letters make everyday words only.</summary>
    public bool NiceSwapUseBotWords { get; set; }
}
