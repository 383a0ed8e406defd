namespace Game.Widgets;

/// <summary>Makes room below a bar at the top of the screen while that bar is shown.</summary>
public sealed class NotchUpdater : SceneComponent
{
    private bool updatedPos;
    private float height;

    public SceneObject? NotchObj { get; init; }

    protected override void Enable()
    {
        if (NotchObj == null || NotchObj.Active == updatedPos)
        {
            return;
        }

        height = NotchObj.Active ? NotchObj.Box.Height : height;
        Box.Offset += new Vector2(0, NotchObj.Active ? -height : height);
        updatedPos = NotchObj.Active;
    }
}
