/// <summary>A reward shown over a dark screen, on which only the place that it flies to is lit.</summary>
public abstract class HomeRewardPopupBase : PopUp
{
    public required HomeRewardParts Parts { get; init; }

    protected EventReward Reward { get; private set; } = null!;

    protected bool AnimateIn { get; private set; }

    protected bool AnimateOut { get; set; }

    protected string? FromLocation { get; private set; }

    protected string? LinkID { get; private set; }

    /// <param name="animateIn">Off where it follows another of its kind, and the dim stays.</param>
    public virtual void Initialise(EventReward reward, bool animateIn, bool animateOut, string? fromLocation, string? linkID)
    {
        Log.Info($"<color=yellow>[{GetType().Name}]</color> Popup Initialise - Reward: {reward}");
        (Reward, AnimateIn, AnimateOut, FromLocation, LinkID) = (reward, animateIn, animateOut, fromLocation, linkID);
    }

    /// <summary>Raises the reward's targets. A popup begins its own sequence in <see cref="PopUp.FirstShown"/>.</summary>
    public sealed override void PopupActivated()
    {
        Log.Info($"<color=yellow>[{GetType().Name}]</color> Popup Activated - Reward: {Reward}");
        if (SlidesScript.getInstance().CurrentSlideType is not (SlideType.None or SlideType.ProgressionRoad or SlideType.MiniGames))
        {
            return;
        }
        Game.Events.EventToasts.Await(Reward.Currency);
        RaisedTargets.Current.RaiseFor(Reward.Currency);
        if (Reward.Currency == EventCurrencies.GlobalLeaderboardPoint && Find.Tag(LandingTags.GlobalLeaderboard) == null)
        {
            DismissPopup();
        }
    }

    public virtual IEnumerable<Wait?> PopupAnimateIn(bool skip)
    {
        var clip = HomeRewardParts.Appear;
        if (skip)
        {
            Parts.PopupAnimation.Sample(clip, clip.Length);
            yield break;
        }
        Parts.PopupAnimation.Play(clip);
        yield return Wait.Seconds(clip.Length);
    }

    public virtual IEnumerable<Wait?> PopupAnimateOutAndDismiss(bool skip)
    {
        if (!skip)
        {
            Parts.PopupAnimation.Play(HomeRewardParts.Dismiss);
            yield return Wait.Seconds(HomeRewardParts.Dismiss.Length);
        }
        DismissPopup();
    }

    public void ResetCurrencyItemLayers() => RaisedTargets.Current.PutBack();

    /// <summary>However it goes; in a run of such popups the last one puts the targets back.</summary>
    protected override void Destroyed() => RaisedTargets.Current.Release();
}
