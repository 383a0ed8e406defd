using MatchMain;

namespace Game.Match.Overlays;

/// <summary>Where a match has brought gems, a video brings more. Its button takes its room from the level's bar.</summary>
public sealed class MoreGems : SceneComponent
{
    private static readonly EventReward More = new(EventCurrencies.Gem, 5);

    private IconRewardItem icon = null!;

    public required Button Button { get; init; }

    public required LevelGain Level { get; init; }

    /// <param name="gems">Shows what the match has brought.</param>
    public void Offer(IconRewardItem gems)
    {
        if (AdManager.Instance.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.Pvp))
        {
            icon = gems;
            Show(true);
        }
    }

    protected override void Wake() => Button.Clicked += Watch;

    private void Show(bool isOffered)
    {
        Object.Active = isOffered;
        Level.Box.CopyFrom(OutroLook.LevelPlace(isOffered));
    }

    private void Watch()
    {
        Button.Interactable = false;
        var gems = icon.GetReward()!.Amount;
        GemVideo.Watch(gems, More, paid: () => Then(() => ShowAll(gems + More.Amount)), failed: () => Then(() => Button.Interactable = true));
    }

    private void ShowAll(int gems)
    {
        icon.SetAmount(gems);
        icon.PlayAnim();
        Show(false);
    }

    /// <summary>The results may be gone by then.</summary>
    private void Then(Action show)
    {
        if (this.Alive())
        {
            show();
        }
    }
}
