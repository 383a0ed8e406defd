using BoardEngine;

namespace RuruVeze;

/// <summary>Moves the tiles of one level. A tile has one movement at a time; one that is cut short reports no end.</summary>
public sealed class TileAnimationSystem
{
    private const float TilesInMaxDuration = 0.7f;
    private const float LongestStep = 0.015f;
    private const float DropHeight = 120;

    private readonly Dictionary<TileView, Tween> running = [];

    public bool IsMoving(TileView tile) => running.ContainsKey(tile);

    /// <param name="wait">On top of the kind's own delay.</param>
    public void AnimateTileToTarget(TileView tile, Vector2 target, RuruVezeAnimationType kind, Action? landed = null, float wait = 0)
    {
        var settings = RuruVezeAnimationDirectory.GetAnimationSettings(kind);
        running.GetValueOrDefault(tile)?.Stop();
        tile.SetSortingOrder(settings.SortingLayer);
        running[tile] = Animate(tile.Object, target, settings, wait).Then(() =>
        {
            running.Remove(tile);
            tile.SetSortingOrder(AnimationTileLayer.Default);
            landed?.Invoke();
        });
    }

    public Tween AnimateTileElementToTarget(TileElementView element, Vector2 target, RuruVezeAnimationType kind, float wait = 0) =>
        Animate(element.Object, target, RuruVezeAnimationDirectory.GetAnimationSettings(kind), wait);

    /// <summary>Drops the elements one after the other, and is over when the last one lies.</summary>
    public Wait AnimateTilesIn(IReadOnlyList<TileElementView> elements)
    {
        var step = Math.Min(LongestStep, TilesInMaxDuration / elements.Count);
        Tween? last = null;
        foreach (var (i, element) in elements.Index())
        {
            element.Box.Position = element.Position + new Vector2(0, DropHeight);
            element.Object.Opacity = 0;
            element.Object.FadeTo(1, Motion.Press).Delay(i * step);
            last = AnimateTileElementToTarget(element, element.Position, RuruVezeAnimationType.TilesIn, i * step);
        }

        AudioManager.instance?.RepeatPlayOverTime(
            "TilePopIn", elements.Count * step, 0.07f, 0.1f, AudioSourceChannel.Secondary, 0.3f, 1, 0.04f);
        return Wait.Until(() => last is not { IsDone: false });
    }

    public void Dispose()
    {
        foreach (var movement in running.Values)
        {
            movement.Stop();
        }

        running.Clear();
    }

    /// <summary>What comes from a board of another size grows or shrinks on its way.</summary>
    private static Tween Animate(SceneObject thing, Vector2 target, RuruVezeAnimationSettings settings, float wait)
    {
        var (box, from, scale) = (thing.Box, thing.Box.Position, thing.Box.Scale.X);
        return thing.Count(0, 1, settings.Duration, t =>
        {
            var (x, y) = t < 1 ? (settings.MoveCurveX.At(t), settings.MoveCurveY.At(t)) : (1, 1);
            box.Position = new Vector2(float.Lerp(from.X, target.X, x), float.Lerp(from.Y, target.Y, y));
            box.Scale = new Vector2(t < 1 ? float.Lerp(scale, 1, y) * (settings.ScaleCurve?.Invoke(t) ?? 1) : 1);
            box.Angle = t < 1 ? 360 * settings.RotationCurveZ?.Invoke(t) ?? 0 : 0;
        }).Delay(settings.Delay + wait);
    }
}
