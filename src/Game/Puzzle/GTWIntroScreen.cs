namespace GuessTheWord;

/// <summary>Plays while the puzzle's scene loads below it.</summary>
public sealed class GTWIntroScreen : SceneComponent
{
    /// <summary>Called by the animation.</summary>
    public void AnimationComplete() => Run(Leave());

    protected override void Start() => AudioManager.instance?.PlaySound("MatchIntro");

    private IEnumerable<Wait?> Leave()
    {
        yield return Wait.Until(() => GTWController.getInstance() != null);
        GTWController.getInstance()!.IntroAnimComplete();
        Object.Destroy();
    }
}
