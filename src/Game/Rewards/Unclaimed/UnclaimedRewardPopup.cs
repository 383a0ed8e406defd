/// <summary>Hands over one reward that has waited for the player, and goes by itself; a click or Escape hurries it.</summary>
public sealed class UnclaimedRewardPopup : HomeRewardPopupBase
{
    private const float IntroDelay = 0.6f;

    public override bool CanBeShown() => RewardManager.Instance.IsUnclaimed(Reward);

    public override void EscapeClicked() => DismissPopup();

    protected override void PayOut() => RewardManager.Instance.PayUnclaimed(Reward, FromLocation, LinkID);

    protected override void FirstShown()
    {
        Parts.Anywhere.Clicked += DismissPopup;
        Run(Sequence());
    }

    private IEnumerable<Wait?> Sequence()
    {
        // Passes on the waits of the inner sequence one by one; when skipped it yields none and
        // the dim is there at once.
        foreach (var wait in PopupAnimateIn(skip: !AnimateIn))
        {
            yield return wait;
        }
        Parts.ShowReward(Reward);
        AudioManager.instance?.PlaySound("RewardLand");
        yield return Wait.Seconds(IntroDelay);
        if (RewardUtil.IsRewardTopBarCurrency(Reward.Currency))
        {
            Parts.Burst.AnimateCurrency(Reward, onTick: Settle);
            yield return Wait.Seconds(Parts.Burst.TotalDuration);
        }
        // Needed besides the tick above, since a reward that the top bar does not count has no
        // flight to settle it.
        Settle();
        Parts.HideReward();
        yield return Wait.Seconds(Motion.PopupOut);
        // The order of these two lines matters. With no unclaimed match rewards left the fade is
        // forced on, but a collection popup that comes next turns it off again, whatever was asked
        // for.
        AnimateOut |= UserStateUtil.Data.UnclaimedMatchRewards.Count == 0;
        AnimateOut &= PopupManager.Instance!.PeekNextPopup() != PopupTypes.CollectionRewardPopup;
        foreach (var wait in PopupAnimateOutAndDismiss(skip: !AnimateOut))
        {
            yield return wait;
        }
    }
}
