/*
 * Presents a single collection prize: it flies from the tagged toast to the middle, waits for the
 * claim, then leaves and is settled. FirstShown hides everything and runs the entry, Present and
 * the exit as one sequence. The button and escape only clear waitingForClaim, which Present
 * watches. PayOut books the prize and marks it as paid, so that the popup may still be shown
 * afterwards.
 */
using Game.Events;
using ServiceWrappers;

/// <summary>A prize of the collection. It flies out of the toast, and waits in the middle to be claimed.</summary>
public sealed class CollectionRewardPopup : HomeRewardPopupBase
{
    public const string SourceTag = "areaCollectionBadgeReward";

    private const float FlightSeconds = 0.5f;

    private static readonly Fill Glow = Fill.Round(
        (0, SKColor.Parse("#FFE9A8")), (0.2f, SKColor.Parse("#F9A45E")), (0.4f, SKColor.Parse("#B5519C")),
        (0.62f, SKColor.Parse("#F75B3290")), (1, Colours.DarkBlue.WithAlpha(0)));

    private bool waitingForClaim;
    /// <summary>
    /// Once paid, the reward may no longer count as unclaimed, and CanBeShown would turn false
    /// without this flag.
    /// </summary>
    private bool isPaid;

    public required PrizePicture RewardIcon { get; init; }

    public required Text Amount { get; init; }

    /// <summary>Everything but the prize itself: glow, cheer, amount and button.</summary>
    public required SceneObject Scenery { get; init; }

    public required Button ClaimButton { get; init; }

    public required CurrencyBurstAnimator Burst { get; init; }

    public override bool CanBeShown() => isPaid || RewardManager.Instance.IsUnclaimed(Reward);

    public override void EscapeClicked() => ClaimReward();

    public void ClaimReward() => waitingForClaim = false;

    protected override void PayOut()
    {
        // Set before the payment, so that CanBeShown already holds while the reward is being
        // booked.
        isPaid = true;
        RewardManager.Instance.PayUnclaimed(Reward, FromLocation ?? "Collection Event Reward", LinkID);
    }

    protected override void FirstShown()
    {
        // The toast is raised so that the prize can be seen to come out of it. An open slide rules
        // that out.
        if (EventToasts.Collection() is { } toast && !SlidesScript.IsSlideOpen)
        {
            RaisedTargets.Current.Raise(toast.Object);
        }

        RewardIcon.Show(Reward);
        Amount.Content = $"{Reward.Amount}";
        ClaimButton.Clicked += ClaimReward;
        (Scenery.Opacity, RewardIcon.Box.Scale) = (0, Vector2.Zero);
        // Concat runs the three stages strictly one after another, so the popup cannot be
        // dismissed by this sequence before Present has settled the reward.
        Run(PopupAnimateIn(skip: !AnimateIn).Concat(Present()).Concat(PopupAnimateOutAndDismiss(skip: !AnimateOut)));
    }

    private IEnumerable<Wait?> Present()
    {
        // Set only here, so a claim made during the entry does not count. One made during the
        // flight does, and the wait below then ends as soon as the prize has landed.
        waitingForClaim = true;
        Scenery.FadeTo(1, FlightSeconds);
        FlyIn();
        yield return Wait.Seconds(FlightSeconds);
        AudioManager.instance?.PlaySound("RewardLand");
        yield return Wait.While(() => waitingForClaim);
        // The button is switched off before the fade, so it cannot be clicked while the prize
        // leaves.
        ClaimButton.Object.Active = false;
        Scenery.FadeTo(0, FlightSeconds);
        RewardIcon.Object.ScaleTo(0, FlightSeconds).With(Ease.InCubic);
        if (RewardUtil.IsRewardTopBarCurrency(Reward.Currency))
        {
            // Settle is also given to the burst as its tick, so it may already have run when the
            // call at the end is reached. That last call covers rewards without a burst.
            Burst.AnimateCurrency(Reward, RewardIcon.Object, onTick: Settle);
            yield return Wait.Seconds(Burst.TotalDuration);
        }

        Settle();
        yield return Wait.Seconds(Motion.PopupOut);
    }

    private void FlyIn()
    {
        var icon = RewardIcon.Box;
        // With no tagged source the fault is logged and the flight starts at the XP counter, or at
        // the popup itself if there is none, so the player still gets the prize.
        if (Find.Tag(SourceTag) is not { } source)
        {
            CrashReportWrapper.LogException(new InvalidOperationException(
                $"sourceTransform null when attempting to award collectables. TopBar status: {TopCurrencyBar.Instance.Alive()}"));
            source = TopCurrencyBar.GetTaggedTransformForCurrency(EventCurrencies.XP) ?? Object;
        }

        var (from, to) = (source.Box.CanvasMiddle, icon.CanvasPosition);
        RewardIcon.Object.Count(0, 1, FlightSeconds, part =>
        {
            // The axes are eased apart, which bends the path. Halfway through, the icon has
            // covered about 94 % of the way across but only 50 % of the way up or down.
            icon.CanvasPosition = from + (to - from) * new Vector2(Ease.OutQuart.At(part), Ease.InOutSine.At(part));
            // OutBack goes past 1 before it settles, so the icon grows slightly too large and then
            // shrinks to full size.
            icon.Scale = new(float.Lerp(0.1f, 1, Ease.OutBack.At(part)));
        });
    }

    [Template("Prefabs/Popups/CollectionRewardPopup")]
    private static SceneObject Make()
    {
        var (amount, claim) = (new Text { Font = Fonts.Score }, Buttons.Primary("button_claim").Large());
        var cheer = House.Headline("event_prize_title", Fonts.BigNumber);
        var fading = Fill.Round((0, SKColors.White.WithAlpha(110)), (1, SKColors.White.WithAlpha(0)));
        var popup = new CollectionRewardPopup
        {
            Parts = new HomeRewardParts(),
            RewardIcon = new PrizePicture(),
            Burst = new CurrencyBurstAnimator(),
            Amount = amount,
            ClaimButton = claim,
            Scenery = new SceneObject("Scenery")
            {
                new Mask(),
                new SceneObject("Glow") { new Panel { Fill = Glow, TakesHits = false } },
                new SceneObject("Rays", Box.Around(new(375, 636), 900)) { new Rays { Fill = fading } }.Playing(PrizeClips.Turn),
                House.Star(210, 520, 44),
                House.Star(548, 560, 56),
                House.Star(520, 770, 32),
                new SceneObject("Cheer", Box.At(55, 310, 640, 160)) { cheer },
                new SceneObject("Amount", Box.At(290, 782, 170, 76))
                {
                    new Panel { Radius = Radii.Pill },
                    new SceneObject("Number") { amount },
                },
                new SceneObject("Claim", Box.At(165, 940, 420, 104)) { claim },
            },
        };
        // The icon is built beside the scenery and not inside it, so fading the scenery leaves the
        // prize visible.
        return popup.Parts.Build(popup, popup.Scenery, new SceneObject("Icon", Box.Around(new(375, 632), 250))
        {
            popup.RewardIcon,
            popup.Burst,
        });
    }
}
