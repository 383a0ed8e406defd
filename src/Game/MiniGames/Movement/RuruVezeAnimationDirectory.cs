/*
 * Holds the duration, curves and layer for each kind of tile movement. TileAnimationSystem fetches
 * them by kind and feeds the curves a time that runs from 0 to 1. Several kinds are copies of
 * Flight with a few values replaced, so a change to Flight reaches them too.
 */
using static RuruVeze.RuruVezeAnimationType;

namespace RuruVeze;

/// <summary>How tiles move.</summary>
public static class RuruVezeAnimationDirectory
{
    /// <summary>
    /// The share of RackTileDestroy in which the tile grows: 0.1 of 0.32 seconds, or 0.3125. There
    /// its scale reaches 1.1, then falls to 0. It has to change along with that Duration.
    /// </summary>
    private const float Swelling = 0.1f / 0.32f;

    // The tiles hang in the middle for a moment before they vanish.
    private static readonly Ease Meet = Ease.Through([.. Enumerable.Range(0, 13).Select(i => (i / 16f, Ease.OutQuart.At(i / 12f)))]);

    /// <summary>
    /// Must stand above Animations: static fields are set in the order of the text, and the table
    /// copies this one.
    /// </summary>
    private static readonly RuruVezeAnimationSettings Flight = new(0.3f, Ease.OutQuart, Ease.OutQuart)
    {
        SortingLayer = AnimationTileLayer.Rack,
    };

    private static readonly Dictionary<RuruVezeAnimationType, RuruVezeAnimationSettings> Animations = new()
    {
        [BoardToRack] = Flight with { ScaleCurve = t => 1 + 0.1f * Hump(Ease.OutQuad.At(t)) },
        [Undo] = Flight,
        [Match] = Flight with { Duration = 0.48f, MoveCurveX = Meet, MoveCurveY = Meet },
        [RackShuffle] = Flight with { Duration = 0.2f },
        [RackTileDestroy] = Flight with
        {
            Duration = 0.32f,
            ScaleCurve = t => t < Swelling ? 1 + 0.1f * t / Swelling : 1.1f * (1 - Ease.InCubic.At((t - Swelling) / (1 - Swelling))),
            RotationCurveZ = t => 0.05f * Ease.InCubic.At(t),
        },
        [ShuffleRegularBoard] = new(0.6f, Ease.InOutQuart, Ease.InOutSine)
        {
            ScaleCurve = t => 1 - 0.2f * Hump(t),
            RotationCurveZ = t => -Ease.InOutQuad.At(t),
        },
        [ShuffleStackBoard] = new(0.6f, Ease.Linear, Ease.Linear)
        {
            ScaleCurve = t => 1 + 0.1f * Hump(t),
            RotationCurveZ = t => 0.04f * (1 - t) * Hump(4 * t),
        },
        [TilesIn] = new(0.26f, Ease.OutBack, Ease.OutBack),
    };

    /// <summary>
    /// A kind without an entry throws, so a new enum value needs one in the table.
    /// </summary>
    public static RuruVezeAnimationSettings GetAnimationSettings(RuruVezeAnimationType kind) => Animations[kind];

    /// <summary>
    /// Rises from 0 to 1 at half time and returns to 0, so a scale built on it ends where it began.
    /// </summary>
    private static float Hump(float t) => MathF.Sin(t * MathF.PI);
}
