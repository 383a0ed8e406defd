using Engine;

namespace MatchMain;

/// <summary>How tiles fly onto one score line.</summary>
public sealed class AnimParams
{
    public Ease animXPosCurve { get; init; } = Ease.InOutSine;

    public Ease animYPosCurve { get; init; } = Ease.InOutSine;

    public Ease animScaleCurve { get; init; } = Ease.InOutSine;

    /// <summary>Seconds that a tile flies.</summary>
    public float animToScoreCardTime { get; init; } = 0.4f;

    /// <summary>Seconds between the starts of two tiles.</summary>
    public float animToScoreCardStagger { get; init; } = 0.1f;
}

/// <summary>How collectibles pop up on the card.</summary>
public sealed class CollectibleAnimParams
{
    public Ease animScaleCurve { get; init; } = Ease.OutBack;

    public float animDuration { get; init; } = 0.3f;

    public float animPeakScale { get; init; } = 1.3f;

    /// <summary>Seconds between two lines.</summary>
    public float animStagger { get; init; } = 0.1f;
}
