namespace RuruVeze;

public enum RuruVezeAnimationType
{
    BoardToRack = 0,
    Match = 1,
    RackShuffle = 2,
    RackTileDestroy = 3,
    ShuffleRegularBoard = 4,
    ShuffleStackBoard = 5,
    TilesIn = 6,
    Undo = 7,
}

public enum AnimationTileLayer
{
    Default = 0,

    /// <summary>Above all boards.</summary>
    Rack = 1,

    /// <summary>Above the tutorial's dim.</summary>
    Tutorial = 2,
}

/// <summary>One way for a tile to move. All curves run over the same time.</summary>
public sealed record RuruVezeAnimationSettings(float Duration, Ease MoveCurveX, Ease MoveCurveY)
{
    public float Delay { get; init; }

    /// <summary>In whole turns.</summary>
    public Func<float, float>? RotationCurveZ { get; init; }

    public Func<float, float>? ScaleCurve { get; init; }

    /// <summary>Where the tile is drawn while it moves.</summary>
    public AnimationTileLayer SortingLayer { get; init; }
}
