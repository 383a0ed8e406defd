/*
 * Builds the screen on which a reward is shown at home, and plays its movements. Build joins the
 * parts and their popup in one tree. HomeRewardPopupBase fades the whole screen through
 * PopupAnimation, while ShowReward and HideReward move only the prize, so the dim can stay when
 * one such popup follows another. ShowReward has to come before HideReward, because the prize
 * starts inactive.
 */
namespace Game.Rewards;

/// <summary>The look of a prize at home: no panel and no button, only a glowing blossom with the prize and its amount.</summary>
public sealed class HomeRewardParts
{
    public static readonly Clip Appear = new("HomeRewardAppear", Motion.Dim) { ClipTrack.Opacity("", (0, 0), (Motion.Dim, 1)) };

    public static readonly Clip Dismiss = new("HomeRewardDismiss", Motion.Dim) { ClipTrack.Opacity("", (0, 1), (Motion.Dim, 0)) };

    private static readonly Clip RewardDisappear = new("HomeRewardDisappear", Motion.PopupOut)
    {
        ClipTrack.Scale("", (0, 1), (Motion.PopupOut, 0, Ease.InCubic)),
    };

    private readonly PrizePicture prize = new();
    private readonly Text amount = House.Headline(font: Fonts.Headline with { Size = 128 });
    private readonly ClipPlayer rewardAnimation = new(PrizeClips.Pop, RewardDisappear);
    private readonly SceneObject reward;

    public HomeRewardParts()
    {
        reward = new SceneObject("Reward", Box.At(55, 330, 640, 640))
        {
            rewardAnimation,
            House.Picture("own/prize-glow", Box.Fill),
            new SceneObject("Prize", Box.Sized(226, 226, 0, -10)) { prize, Burst },
            new SceneObject("Amount", Box.At(70, 446, 500, 160)) { amount },
        };
        // Hidden until ShowReward, so the dim can fade in without the prize.
        reward.Active = false;
    }

    public ClipPlayer PopupAnimation { get; } = new(Appear, Dismiss);

    /// <summary>Its copies spring from the prize.</summary>
    public CurrencyBurstAnimator Burst { get; } = new();

    /// <summary>The whole screen.</summary>
    public ClickArea Anywhere { get; } = new();

    public void ShowReward(EventReward shown)
    {
        prize.Show(shown);
        // A tile back shows no number; other currencies show theirs, even when it is 1.
        amount.Content = shown.Currency == EventCurrencies.TileBack ? "" : Texts.Number(shown.Amount);
        reward.Active = true;
        rewardAnimation.Play(PrizeClips.Pop);
    }

    /// <summary>
    /// Returns at once. A caller that wants to see the prize shrink must wait Motion.PopupOut, the
    /// clip's length, before it dismisses the popup.
    /// </summary>
    public void HideReward() => rewardAnimation.Play(RewardDisappear);

    /// <param name="things">They lie over the dim, placed on the whole canvas.</param>
    public SceneObject Build(HomeRewardPopupBase popup, params IEnumerable<SceneObject> things) => new(popup.GetType().Name)
    {
        PopupAnimation,
        new SceneObject("Dim") { new Panel { Fill = Colours.DeepDim }, Anywhere },
        reward,
        things,
        popup,
    };

    [Template("Prefabs/Popups/UnclaimedRewardPopup")]
    internal static SceneObject MakeUnclaimed()
    {
        // The popup and the tree must get the same parts; otherwise the popup would animate
        // objects that are not on screen.
        var parts = new HomeRewardParts();
        return parts.Build(new UnclaimedRewardPopup { Parts = parts });
    }
}
