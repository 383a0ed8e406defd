/*
 * Shows the progress to the next prize above a scrolling row with one point for each tier.
 * Initialise in the base fills both, and StartScroll then glides the row to the next prize.
 */
using Game.Events;

/// <summary>The way to the next prize, above a long row of all prizes that slides to it.</summary>
public sealed class CollectionRewardBarScrollable : CollectionRewardBarBase
{
    private const float Seconds = 0.5f;

    public required CollectionBar Progress { get; init; }

    public required ScrollList Meter { get; init; }

    public static CollectionRewardBarScrollable Make()
    {
        var bar = new CollectionRewardBarScrollable
        {
            Progress = CollectionBar.Make(Box.At(24, 4, 592, 88)),
            Meter = new ScrollList(new Row { Padding = new Edges(16, 0) }),
        };
        _ = new SceneObject("RewardBar", Box.Sized(PopupBuilder.Width, 344))
        {
            bar.Progress.Object,
            new SceneObject("Meter", Box.At(0, 120, PopupBuilder.Width, 220)) { bar.Meter },
            bar,
        };
        return bar;
    }

    public override void StartScroll() => After(Seconds, () =>
    {
        // The row's children are in tier order, so a tier's index is also its child's index. When
        // all are reached NextTier is -1, which cannot be used as an index, and the last prize is
        // taken instead.
        var next = Meter.Content.Children[NextTier < 0 ? ^1 : NextTier];
        Meter.View.GlideTo(LeaderboardEventSlide.GetSnapToPositionToBringChildIntoView(Meter.View, next), Seconds);
    });

    public override void HideProgressText() => Progress.Bar.Text.Enabled = false;

    protected override void SetupRewards() => Meter.Show(Tiers.Index(), tier =>
    {
        var point = RewardPointController.Make();
        // Each point gets NextTier as well as its own index, so it can tell whether it is reached.
        point.Init(Happening, tier.Index, tier.Item, NextTier);
        return point.Object;
    });

    protected override void SetupProgressBar() => Progress.Show(Happening, CurrentCollectables);
}
