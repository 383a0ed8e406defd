using Game.Match.Messages;

namespace MatchMain;

/// <summary>Darkens the board while a full line glows.</summary>
public sealed class Darkener : SceneComponent
{
    public required CardDim Dim { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>Leaves this part of the canvas bright.</summary>
    public void Spare(SceneObject part) => Dim.Windows = [Dim.Within(part)];

    public void SetAnimAndPlay(bool isFadeIn) => Clips.Play(isFadeIn ? MeterClips.DarkenerOn : MeterClips.DarkenerOff);

    /// <summary>Called by the animation.</summary>
    public void FadeOutAnimFinished() => QuintleMeterScript.getInstance().DarkenFadeOutAnimCallback();
}
