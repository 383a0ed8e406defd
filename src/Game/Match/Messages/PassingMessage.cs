namespace MatchMain;

/// <summary>Plays over the match once and is gone with its animation.</summary>
public abstract class PassingMessage : SceneComponent
{
    private bool hasStarted;

    public required ClipPlayer Clips { get; init; }

    protected override void Frame()
    {
        if (Clips.IsPlaying)
        {
            hasStarted = true;
        }
        else if (hasStarted)
        {
            Object.Destroy();
        }
    }
}
