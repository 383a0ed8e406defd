/// <summary>A range of places and what each of them wins.</summary>
public sealed class LeaderboardRewardPanel : SceneComponent
{
    /// <summary>
    /// Counted after the filter, so a reward without a picture takes up no place; of five fitting
    /// ones the last two are dropped.
    /// </summary>
    private const int MostPrizes = 3;

    private static readonly SKColor Band = SKColor.Parse("#9FD5F5");

    public required Text Places { get; init; }

    public required SceneObject Prizes { get; init; }

    /// <summary>Those of a place's rewards that its panel has a picture and room for.</summary>
    public static IEnumerable<EventReward> Shown(IEnumerable<EventReward> rewards) => rewards
        .Where(reward => RewardUtil.IsRewardLootboxType(reward) || reward.Currency switch
        {
            EventCurrencies.Ticket or EventCurrencies.Gem or EventCurrencies.XP or EventCurrencies.CraftingDust => true,
            EventCurrencies.Wildcard => WildcardController.Instance.IsWildcardAvailable,
            _ => false,
        })
        .Take(MostPrizes);

    /// <param name="isAlone">No rows follow it, so it is a row itself.</param>
    public static SceneObject Make(LeaderboardBucket bucket, bool isAlone)
    {
        // Within the band's 702 the prizes start at 320 and the text ends at 702 - 390 = 312, so
        // the two boxes don't meet.
        var panel = new LeaderboardRewardPanel
        {
            Places = new Text { Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.7f },
            Prizes = new SceneObject("Prizes", Box.Inset(320, 0, 24, 0)) { new Row { Along = Place.End, Spacing = 18 } },
        };
        // Works before the panel has an object, since it touches just the two parts made above.
        panel.Configure(bucket);
        return new SceneObject("Band", Box.Sized(702, isAlone ? 82 : 64))
        {
            new Panel { Fill = isAlone ? Colours.SurfaceQuiet : Band, Radius = Radii.ActionButton },
            new SceneObject("Places", Box.Inset(26, 0, 390, 0)) { panel.Places },
            panel.Prizes,
            panel,
        };
    }

    /// <summary>
    /// Prizes are added to those already there, so call it once for a panel, as Make does.
    /// </summary>
    public void Configure(LeaderboardBucket bucket)
    {
        // Both ends are passed even when the bucket holds a single place; the wording is left to
        // the text.
        Places.Translate("reward_panel_place", Nth(bucket.PayoutBestPosition), Nth(bucket.PayoutWorstPosition));
        Prizes.Add(Shown(bucket.Rewards).Select(reward => new SceneObject("Prize")
        {
            new Row { Spacing = 6 },
            PrizePicture.Make(Box.Sized(44, 44), reward),
            new SceneObject("Amount") { new Text { Content = $"{reward.Amount}", Font = Fonts.Name } },
        }));

        static string Nth(int place) => place + EventUtil.GetNumberSuffixRange(place);
    }
}
