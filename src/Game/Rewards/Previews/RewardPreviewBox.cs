/// <summary>What a chest always holds, in a dark bubble whose tail points at the chest.</summary>
public sealed class RewardPreviewBox : SceneComponent
{
    private const float Margin = 24;

    public required SceneObject ItemContainer { get; init; }

    public required Func<string, string, SceneObject> MakeItem { get; init; }

    public void Initialize(EventReward reward)
    {
        var held = RewardUtil.GetLootboxAndSetFromEventReward(reward)?.LootBox.Rewards ?? [];
        ItemContainer.Add(held.Where(entry => RewardUtil.IsValidCurrency(entry.Reward.Currency)).Select(entry => MakeItem(
            RewardPictures.NameOf(entry.Reward) is { Length: > 0 } picture ? picture : "objects/wrapped-gift",
            entry.UseRange ? $"×{entry.MinAmount}-{entry.MaxAmount}" : $"×{entry.Reward.Amount}")));
        ItemContainer.Get<Layout>()!.Apply();
    }

    /// <summary>The tail stays on that place of the canvas, the bubble within the margins.</summary>
    public void PointAt(Vector2 place)
    {
        Box.CanvasPosition = place;
        var room = Math.Max(0, (Stage.Width - ItemContainer.Box.Width) / 2 - Margin);
        ItemContainer.Box.X = Math.Clamp(place.X, -room, room) - place.X;
        ItemContainer.Box.Y = Math.Min(ItemContainer.Box.Y, (Stage.Height - ItemContainer.Box.Height) / 2 - Margin - place.Y);
        Object.PopIn(seconds: Motion.Release);
    }
}
