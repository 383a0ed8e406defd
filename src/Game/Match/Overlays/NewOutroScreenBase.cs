using Engine;

/// <summary>Closes a match: books its results once, shows them, and leads on.</summary>
public abstract class NewOutroScreenBase : SceneComponent
{
    /// <summary>Called once, right after the screen was made.</summary>
    public virtual void Initialize()
    {
    }

    public virtual IEnumerable<Wait?> OutroSequence()
    {
        yield break;
    }

    public virtual IEnumerable<Wait?> DisableButtonsTemporarily(float delay)
    {
        yield break;
    }

    /// <summary>Called by the animation.</summary>
    public virtual void PlayIndividualRewardAnimations()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void ActivateWinnersQuintleBadge()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void ActivateLosersQuintleBadge()
    {
    }

    /// <summary>Called by the animation.</summary>
    public virtual void HomeButtonShown()
    {
    }

    public virtual void Button_HomeClick() => Stage.Scenes.Load("Default");

    public virtual bool AllowForInterstitialOnHomeClick() => true;

    public virtual void OpponentStatsClicked()
    {
    }

    public void PlayerStatsClicked()
    {
    }

    public void Button_ReviewBoardClick()
    {
    }

    public void UpdateStats()
    {
    }
}
