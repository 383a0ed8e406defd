namespace MatchMain;

/// <summary>The blossom that gains a golden petal with every full line.</summary>
public sealed class Meter : SceneComponent
{
    private const float PetalDistance = 0.6f;

    public required BlossomMeter Petals { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>The middle of a section's petal on the canvas.</summary>
    public Vector2 PlaceOf(int sectionNum)
    {
        var (sin, cos) = MathF.SinCos((sectionNum - 1) * MathF.Tau / MeterClips.Sections);
        return Petals.Box.ToCanvas(new Vector2(sin, cos) * PetalDistance * Petals.Box.Width / 2);
    }

    public void SetActivationAnimAndPlay(bool isComingIn) => Clips.Play(isComingIn ? MeterClips.Show : MeterClips.Hide);

    public void SetSectionFillAnimAndPlay(int sectionNum, bool skipAnim)
    {
        if (skipAnim)
        {
            Petals.Jump(sectionNum);
        }
        else if (Clips.Find($"quintleMeterFill_{sectionNum:D2}") is { } clip)
        {
            Clips.Play(clip);
        }
    }

    /// <summary>Called by the animation.</summary>
    public void DeactivateAnimFinished() => QuintleMeterScript.getInstance().MeterDeactivateAnimCallback();
}
