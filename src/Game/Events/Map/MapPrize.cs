namespace Game.Maps;

/// <summary>A prize that waits on an island, in turning rays. A click on a chest shows what may be inside.</summary>
public sealed class MapPrize : SceneComponent
{
    private static readonly SKColor Light = SKColor.Parse("#FFF3B8");

    private EventReward? shown;

    public required PrizePicture Picture { get; init; }

    public required Clickable PreviewButton { get; init; }

    public required ClipPlayer Collecting { get; init; }

    /// <summary>It stands on that point, and is hidden until it is given something to show.</summary>
    public static MapPrize Make(float x, float y, float size)
    {
        var prize = new MapPrize { Picture = new(), PreviewButton = new ButtonArea(), Collecting = new(MapClips.Collect) };
        var middle = new SKPoint(0, -0.48f * size);
        var rays = new Rays { Fill = Fill.Round((0.15f, Light.WithAlpha(230)), (1, Light.WithAlpha(0))) };
        var spot = Scenery.Spot(
            "Prize",
            x,
            y,
            new SceneObject("Rays", Box.Around(middle, size * size / 50)) { rays }.Playing(PrizeClips.Turn),
            NodeLook.Shade(0, -2, 0.84f * size),
            new SceneObject("Thing", Scenery.Standing(0, 0, size)) { prize.Picture, prize.PreviewButton, prize.Collecting },
            House.Star(-0.44f * size, -0.9f * size, 0.24f * size),
            House.Star(0.38f * size, -1.04f * size, 0.17f * size));
        spot.Hidden().Add(prize);
        return prize;
    }

    /// <summary>The first of the rewards that is a chest, a pack or a tile back: the others aren't shown.</summary>
    public static EventReward? Among(IEnumerable<EventReward> rewards) =>
        rewards.FirstOrDefault(reward => RewardUtil.IsRewardLootboxType(reward) || reward.Currency == EventCurrencies.TileBack);

    public void Show(EventReward? reward)
    {
        Object.Active = (shown = reward) != null;
        if (reward != null)
        {
            Picture.Show(reward);
            PreviewButton.Interactable = PreviewButton.TakesHits = RewardPreviewManager.ShouldShowPreview(reward.Currency);
        }
    }

    public void PreviewLootboxRewards() =>
        RewardPreviewManager.Instance?.PreviewButtonClick(shown, PreviewButton.Box.CanvasMiddle, PreviewButton.Box);

    protected override void Wake() => PreviewButton.Clicked += PreviewLootboxRewards;
}
