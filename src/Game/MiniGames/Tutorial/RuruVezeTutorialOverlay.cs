using BoardEngine;

namespace RuruVeze;

/// <summary>The dim through which the tiles of a lesson shine, and the hand that points at them. Clicks go through both.</summary>
public sealed class RuruVezeTutorialOverlay : SceneComponent
{
    public required SceneObject Dim { get; init; }

    public required RuruVezeTutorialHand Hand { get; init; }

    public void ToggleOverlay(bool isDim)
    {
        Stage.Tweens.StopAll(Dim);
        Dim.FadeTo(isDim ? 1 : 0, Motion.Dim);
    }

    /// <summary>Null hides the hand.</summary>
    public void ToggleHand(TileView? over)
    {
        if (over == null)
        {
            Hand.HideHand();
        }
        else
        {
            Hand.ShowHand(over.Box.CanvasMiddle);
        }
    }
}
