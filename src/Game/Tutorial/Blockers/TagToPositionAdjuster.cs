using Game.Tutorial;

/// <summary>Moves its object onto a tagged one, and keeps it there while pages slide and scenes change.</summary>
public sealed class TagToPositionAdjuster : SceneComponent
{
    private TaggedArea? area;
    private Vector2 shift;

    /// <summary>What it sits on; null while that is not on the screen.</summary>
    public Box? Target => area?.Box;

    public void TriggerRepositionManual(string objectTag, Vector2 offset = default)
    {
        (area, shift) = (objectTag == "" ? null : new TaggedArea(objectTag), offset);
        if (area is { Box: null })
        {
            Log.Miss("[TagToPositionAdjuster]: Couldn't find object with tag - " + objectTag);
        }

        LateFrame();
    }

    /// <summary>Leaves the object where it is.</summary>
    public void LetGo() => area = null;

    protected override void LateFrame()
    {
        if (Target is { } target)
        {
            Box.Position = Object.Parent!.Box.FromCanvas(target.CanvasMiddle) + shift;
        }
    }
}
