using Game.Match.Messages;

namespace MatchMain;

/// <summary>Darkens the board while a full line glows.</summary>
public sealed class Darkener : SceneComponent
{
    public required CardDim Dim { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>Leaves this part of the canvas bright.</summary>
    public void Spare(SceneObject part)
    {
        var (min, max) = part.Box.CanvasBounds();
        var (left, top) = (Box.CanvasBounds().Min.X, Box.CanvasBounds().Max.Y);
        Dim.Window = new SKRect(min.X - left, top - max.Y, max.X - left, top - min.Y);
    }

    public void SetAnimAndPlay(bool isFadeIn) => Clips.Play(isFadeIn ? MeterClips.DarkenerOn : MeterClips.DarkenerOff);

    /// <summary>Called by the animation.</summary>
    public void FadeOutAnimFinished() => QuintleMeterScript.getInstance().DarkenFadeOutAnimCallback();
}
