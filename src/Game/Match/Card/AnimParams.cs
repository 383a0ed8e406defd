namespace MatchMain;

/// <summary>How tiles fly onto one score line.</summary>
public sealed record AnimParams
{
    public Ease animXPosCurve { get; init; } = Ease.InOutQuart;

    public Ease animYPosCurve { get; init; } = Ease.InOutQuart;

    public Ease animScaleCurve { get; init; } = Ease.InOutQuart;

    /// <summary>Seconds that a tile flies.</summary>
    public float animToScoreCardTime { get; init; } = 0.42f;

    /// <summary>Seconds between the starts of two tiles.</summary>
    public float animToScoreCardStagger { get; init; } = 0.07f;

    /// <summary>How high the way is bent in its middle.</summary>
    public float Arc { get; init; } = 80;
}

/// <summary>How collectibles pop up on the card.</summary>
public sealed record CollectibleAnimParams
{
    /// <summary>Goes to the peak and back to the normal size.</summary>
    public Ease animScaleCurve { get; init; } = Ease.Through((0, 0), (0.5f, 1), (1, 0));

    public float animDuration { get; init; } = 0.3f;

    public float animPeakScale { get; init; } = 1.3f;

    /// <summary>Seconds between two lines.</summary>
    public float animStagger { get; init; } = 0.1f;
}
