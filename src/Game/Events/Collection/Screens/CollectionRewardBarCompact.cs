/*
 * Draws the prizes at even distances along one bar, although the counts they need may be uneven.
 * SetupRewards places the discs, SetupProgressBar empties the bar, and StartScroll fills it along
 * a curve that maps counts to disc positions. SetupForLeaderboardReward can then turn the bar into
 * the way to the ranking. At least one tier is required, because the last one sets the scale and
 * the final prize.
 */
using Game.Events;

/// <summary>One bar with all prizes along it, evenly spread; it reaches each just when the player does.</summary>
public sealed class CollectionRewardBarCompact : CollectionRewardBarBase
{
    private const float LargestDisc = 72;
    private const float SmallestDisc = 48;

    // The last prize is larger than the others, and takes that much more of the bar.
    private const float FinalRoom = 16;

    /// <summary>
    /// Kept in tier order without the last tier, so that it can be paired with Tiers. SetupRewards
    /// adds without clearing, so it expects one Initialise for each bar.
    /// </summary>
    private readonly List<GenericRewardItem> middleRewardItems = [];

    public required Bar Bar { get; init; }

    public required Chip ProgressText { get; init; }

    /// <summary>Lies over the whole bar.</summary>
    public required SceneObject MiddleRewardItemsParent { get; init; }

    public required GenericRewardItem FinalRewardItem { get; init; }

    public required SceneObject LeaderboardRewardItem { get; init; }

    private float Length => MiddleRewardItemsParent.Box.Width;

    /// <summary>
    /// With a length of 504 and five tiers this is (504 - 16) / 5 = 97.6, which leaves 113.6 for
    /// the last stretch.
    /// </summary>
    private float Step => (Length - FinalRoom) / Tiers.Count;

    public static CollectionRewardBarCompact Make()
    {
        var bar = new CollectionRewardBarCompact
        {
            Bar = new Bar { Back = Colours.Track, Shadow = null },
            ProgressText = new Chip { Font = Fonts.Name },
            MiddleRewardItemsParent = new SceneObject("Prizes", Box.At(36, 12, 504, 72)),
            FinalRewardItem = GenericRewardItem.Make(Box.Around(new(546, 44), 84)),
            LeaderboardRewardItem = new SceneObject("ToRanking")
            {
                RankingArt.Thing("objects/trophy", 544, 46, 90),
                RankingArt.Thing("own/padlock", 572, 76, 42),
            },
        };
        bar.FinalRewardItem.AmountText.Font = Fonts.Name;
        _ = new SceneObject("RewardBar", Box.Sized(592, 136))
        {
            new SceneObject("Bar", Box.At(36, 26, 504, 44)) { bar.Bar },
            CollectionArt.Piece(32, 48, 66),
            bar.MiddleRewardItemsParent,
            bar.FinalRewardItem.Object,
            bar.LeaderboardRewardItem,
            bar.ProgressText.Fitted("Count", Box.Around(new(296, 114), 90, 40)),
            bar,
        };
        return bar;
    }

    public override void StartScroll()
    {
        float most = Tiers[^1].ItemsNeeded;
        // Each middle tier becomes a point from its share of the count to its disc's share of the
        // length. With five tiers needing 10, 20, 40, 70 and 100, a count of 40 gives 3 * 97.6 /
        // 504, about 0.58, and not 0.4.
        var curve = Ease.Through(
            [(0, 0), .. Tiers.SkipLast(1).Select((tier, i) => (tier.ItemsNeeded / most, (i + 1) * Step / Length)), (1, 1)]);
        Bar.Value = curve.At(CurrentCollectables / most);
    }

    public override void HideProgressText() => ProgressText.Object.Active = false;

    /// <summary>Measures the way into the ranking instead of that to the last prize.</summary>
    public void SetupForLeaderboardReward()
    {
        // Has to follow both Initialise and StartScroll: it uses the discs of the first and
        // overwrites the bar value of the second.
        var needed = Content.CollectablesToJoinLeaderboard;
        if (!Content.LeaderboardsEnabled || needed < 1)
        {
            return;
        }

        foreach (var (item, tier) in middleRewardItems.Zip(Tiers))
        {
            item.Object.Active = tier.ItemsNeeded <= needed;
            // Here the distance is in proportion to the count. If 50 are needed, a tier at 25 lies
            // at 252, and one at 50 is held back from 504 to 432 to leave room for the trophy.
            PutAt(item, Math.Min(Length * tier.ItemsNeeded / needed, Length - LargestDisc));
        }

        (FinalRewardItem.Object.Active, LeaderboardRewardItem.Active) = (false, true);
        (ProgressText.Label, Bar.Value) = ($"{CurrentCollectables} / {needed}", (float)CurrentCollectables / needed);
    }

    protected override void SetupRewards()
    {
        // Five tiers give 91.6, limited to 72, and so a size of 48. Ten tiers give 42.8, raised to
        // 48, and so 32.
        var size = Math.Clamp(Step - 6, SmallestDisc, LargestDisc) / 1.5f;
        foreach (var (index, tier) in Tiers.SkipLast(1).Index())
        {
            var item = GenericRewardItem.Make(Box.Sized(size, size));
            // A negative NextTier means that all tiers are reached, so it has to be tested before
            // the index is compared.
            var isCollected = NextTier < 0 || index < NextTier;
            item.Initialise(tier.Reward.Clone(), showAmount: false, showBackground: true);
            item.SetCollectedStatus(isCollected);
            var disc = item.Parts.Background.Get<Ellipse>()!;
            (disc.Fill, disc.Border) = isCollected ? (Colours.OwnRow, Colours.Claimable) : (Colours.Surface, Colours.Pale);
            item.Parts.CollectedTick.Box.CopyFrom(Box.Sized(26, 26, size * 0.45f, size * 0.65f));
            MiddleRewardItemsParent.Add(item.Object);
            PutAt(item, (index + 1) * Step);
            middleRewardItems.Add(item);
        }

        FinalRewardItem.Initialise(Tiers[^1].Reward);
        FinalRewardItem.SetCollectedStatus(NextTier < 0);
        FinalRewardItem.Parts.Icon.Object.Opacity = 1;
    }

    protected override void SetupProgressBar()
    {
        var most = Tiers[^1].ItemsNeeded;
        Bar.Jump(0);
        // Beyond the last tier the goal is dropped: 120 of 100 reads "120", while exactly 100
        // reads "100 / 100".
        ProgressText.Label = CurrentCollectables > most ? $"{CurrentCollectables}" : $"{CurrentCollectables} / {most}";
        LeaderboardRewardItem.Active = false;
    }

    /// <summary>
    /// Turns a distance from the bar's left end into an offset from its middle: with a length of
    /// 504, 0 becomes -252 and 252 becomes 0.
    /// </summary>
    private void PutAt(GenericRewardItem item, float along) => item.Box.X = along - Length / 2;
}
