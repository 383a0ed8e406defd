namespace Game.Widgets;

/// <summary>Labels of one row shrink together: all are as small as the one that has the least room.</summary>
public sealed class SameSize(params Text[] labels) : SceneComponent
{
    protected override void LateFrame()
    {
        var part = 1f;
        foreach (var label in labels)
        {
            if (label.IsOn && label.Content != "" && label.Box.Width > 0)
            {
                part = Math.Min(part, Math.Max(label.ShrinkTo, label.Box.Width / label.Measure().X));
            }
        }

        foreach (var label in labels)
        {
            if (Math.Abs(label.Largest - part) > 0.005f)
            {
                label.Largest = part;
            }
        }
    }
}
