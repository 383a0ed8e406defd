/*
 * Builds and multiplies the matrices that place boxes on a canvas. Place takes the shortest way
 * that the turn allows: scale and move alone, a flat rotation, or Tilt with perspective. Join
 * multiplies flat matrices itself and leaves those with perspective to Skia.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

internal static class Matrices
{
    // How far away the eye is when a box tilts out of the canvas.
    private const float EyeDistance = 1600;

    /// <summary>Turn and scale about the origin, then move; y down, as painters see it.</summary>
    public static SKMatrix Place(float x, float y, Vector2 scale, Vector3 turn)
    {
        if (turn == Vector3.Zero)
        {
            return new SKMatrix(scale.X, 0, x, 0, scale.Y, y, 0, 0, 1);
        }

        if (turn.X == 0 && turn.Y == 0)
        {
            // The sign is flipped because y points down, so positive angles turn counterclockwise
            // on the screen: with 90 and scale 1, the point (1, 0) lands at (x, y - 1).
            var (sin, cos) = MathF.SinCos(-turn.Z * MathF.PI / 180);
            return new SKMatrix(cos * scale.X, -sin * scale.Y, x, sin * scale.X, cos * scale.Y, y, 0, 0, 1);
        }

        return Tilt(x, y, scale, turn);
    }

    /// <summary>The matrix that first applies <paramref name="inner"/>, then <paramref name="outer"/>.</summary>
    public static SKMatrix Join(in SKMatrix outer, in SKMatrix inner)
    {
        // Without perspective the bottom row stays 0, 0, 1, so only six products are needed.
        if (outer.Persp0 == 0 && outer.Persp1 == 0 && inner.Persp0 == 0 && inner.Persp1 == 0)
        {
            return new SKMatrix(
                outer.ScaleX * inner.ScaleX + outer.SkewX * inner.SkewY,
                outer.ScaleX * inner.SkewX + outer.SkewX * inner.ScaleY,
                outer.ScaleX * inner.TransX + outer.SkewX * inner.TransY + outer.TransX,
                outer.SkewY * inner.ScaleX + outer.ScaleY * inner.SkewY,
                outer.SkewY * inner.SkewX + outer.ScaleY * inner.ScaleY,
                outer.SkewY * inner.TransX + outer.ScaleY * inner.TransY + outer.TransY,
                0, 0, 1);
        }

        return SKMatrix.Concat(outer, inner);
    }

    private static SKMatrix Tilt(float x, float y, Vector2 scale, Vector3 turn)
    {
        const float toRadians = MathF.PI / 180;
        var solid = Matrix4x4.CreateScale(scale.X, scale.Y, 1)
            * Matrix4x4.CreateRotationZ(-turn.Z * toRadians)
            * Matrix4x4.CreateRotationX(turn.X * toRadians)
            * Matrix4x4.CreateRotationY(turn.Y * toRadians);
        // Matrix4x4 multiplies row vectors and SKMatrix column vectors, hence the swapped indices.
        // The depth goes into the divisor, 1 + z / EyeDistance: a point 1600 deep is drawn at half
        // its distance from the origin.
        var flat = new SKMatrix(
            solid.M11, solid.M21, 0,
            solid.M12, solid.M22, 0,
            solid.M13 / EyeDistance, solid.M23 / EyeDistance, 1);
        // The move comes last, so the perspective centres on the box's own origin wherever it
        // lies.
        return SKMatrix.Concat(SKMatrix.CreateTranslation(x, y), flat);
    }
}
