namespace Game.Campaigns;

/// <summary>The ways in which offers lay out their goods.</summary>
internal static class RewardRows
{
    /// <summary>On a popup's art: up to three things with their names, the middle one largest; more stand in a line.</summary>
    public static IEnumerable<SceneObject> Showcase(IReadOnlyList<EventReward> rewards)
    {
        if (rewards.Count > 3)
        {
            return Line(rewards.Take(5), 308 - 58 * (Math.Min(5, rewards.Count) - 1), 290, 96, 116, AmountPlace.Pill);
        }

        return rewards.SelectMany((reward, i) =>
        {
            var x = 308 + (i - (rewards.Count - 1) / 2f) * (rewards.Count == 2 ? 250 : 194);
            var size = rewards.Count == 2 ? 180 : x == 308 ? 216 : 132;
            var picture = new PrizePicture();
            picture.Show(reward, heap: reward.Amount >= 20 ? 2 : 0);
            return new[]
            {
                new SceneObject("Prize", Box.Around(new(x, size > 200 ? 264 : 290), size)) { picture },
                Named(reward, Box.Around(new(x, 421), rewards.Count == 3 ? 180 : 236, 50)),
            };
        });
    }

    /// <summary>One thing that rises out of an open chest.</summary>
    public static IEnumerable<SceneObject> InChest(IReadOnlyList<EventReward> rewards) => rewards.Take(1).SelectMany(reward => new[]
    {
        PrizePicture.Make(Box.Around(new(308, 236), 116), reward),
        Named(reward, Box.Around(new(308, 446), 236, 50)),
    });

    /// <param name="x">The middle of the first, from the container's upper left corner.</param>
    public static IEnumerable<SceneObject> Line(
        IEnumerable<EventReward> rewards, float x, float y, float size, float step, AmountPlace place) =>
        rewards.Select((reward, i) =>
        {
            var item = GenericRewardItem.Make(Box.Around(new(x + i * step, y), size), reward, place);
            if (place == AmountPlace.Pill)
            {
                item.AmountText.Font = Fonts.Chip;
                item.Parts.AmountObject.Box.CopyFrom(Box.Sized(86, 34, 0, -size / 2 - 28));
            }

            if (reward.Currency == EventCurrencies.TileBack)
            {
                item.AmountText.Key = "shop_goods_style_short";
                item.SetShowFlags(showAmount: true, showBackground: false, showReward: true);
            }

            return item.Object;
        });

    private static SceneObject Named(EventReward reward, Box box) => new("Name", box)
    {
        new Chip
        {
            Kind = ChipKind.White,
            Font = Fonts.Name,
            Label = RewardWords.Of(reward),
        },
    };
}
