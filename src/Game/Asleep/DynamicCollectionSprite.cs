/// <summary>Shows what the running collection event collects; nothing when there is none.</summary>
public sealed class DynamicCollectionSprite : SceneComponent
{
    public required Picture CollectableImage { get; init; }

    public CollectionSpriteType SpriteType { get; init; }

    protected override void Wake() =>
        CollectableImage.Name = CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>() is { } content
            ? RewardUtil.GetCollectionEventSprite(content.Theme, SpriteType) ?? ""
            : "";
}
