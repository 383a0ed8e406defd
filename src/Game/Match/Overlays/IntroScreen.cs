using Engine;
using MatchMain;

/// <summary>Opens a match: who plays, or which event.</summary>
public class IntroScreen : SceneComponent
{
    protected override void Start() => After(2, () =>
    {
        AvatarPlaced();
        AnimationComplete();
        Object.Destroy();
    });

    /// <summary>Called by the animation.</summary>
    public void HideAvatars() => MainCanvasScript.getInstance().HideAvatars();

    /// <summary>Called by the animation.</summary>
    public void AvatarPlaced() => MainCanvasScript.getInstance().OnAvatarsPlaced();

    /// <summary>Called by the animation: the match may begin.</summary>
    public void AnimationComplete() => Controller.getInstance().IntroAnimComplete();
}
