namespace MatchMain;

/// <summary>Glows over a full line; a trail leaves from it.</summary>
public sealed class ScoreLineGlow : PassingMessage
{
    private const float Room = 14;

    // Tiles stand a little lower than their slots.
    private const float TileSide = 8;

    public required SceneObject TrailStartLocator { get; init; }

    /// <summary>Lies around a line of any length.</summary>
    public void Cover(SceneObject line)
    {
        var (min, max) = line.Box.CanvasBounds();
        Box.Size = max - min + new Vector2(2 * Room, 2 * Room + TileSide);
        Box.CanvasPosition = (min + max) / 2 - new Vector2(0, TileSide / 2);
    }

    /// <summary>Called by the animation.</summary>
    public void GlowAnimFinished() => QuintleMeterScript.getInstance().GlowAnimCallback();

    protected override void Wake() => Clips.Play();
}
