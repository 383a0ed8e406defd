namespace Global.PlayerSurvey;

/// <summary>Takes the room that a short page leaves, so that its button stands at the bottom.</summary>
public sealed class PageFooterSpacer : SceneComponent
{
    public required SceneObject Viewport { get; init; }

    public required SceneObject ContentRoot { get; init; }

    protected override void LateFrame()
    {
        var left = Viewport.Box.Height - ContentRoot.Box.Height;
        if (Math.Abs(left) >= 0.1f)
        {
            Box.Height = Math.Max(0, Box.Height + left);
        }
    }
}
