namespace Global;

/// <summary>The hint that the player sees on a score line.</summary>
public sealed class HintData
{
    public string? Word { get; set; }

    public int Row { get; set; } = -1;

    public int RevealCount { get; set; }
}
