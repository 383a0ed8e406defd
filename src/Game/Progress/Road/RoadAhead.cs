namespace Game.Progress;

/// <summary>While home is seen, other threads paint the pictures with which the road will open.</summary>
internal sealed class RoadAhead : SceneComponent
{
    private int level;
    private List<Picture> pictures = [];

    protected override void Start() => Run(Prepare());

    private IEnumerable<Wait?> Prepare()
    {
        while (GameData.Instance.UseProgressionRoad())
        {
            // By then the player may have another level, and the window another size, unless it is just being dragged.
            var window = Stage.View;
            yield return Wait.Seconds(0.5f);
            if (window == Stage.View)
            {
                pictures.ForEach(picture => picture.Prepare(Stage));
            }
            if (level != UserStateUtil.Data.CurrentLevel)
            {
                level = UserStateUtil.Data.CurrentLevel;
                pictures = [.. FirstSeen(GameData.Instance.ProgressionRoadTable).SelectMany(thing => thing.FindAll<Picture>())];
            }
        }
    }

    /// <summary>The road opens at its beginning, and scrolls to the player's level.</summary>
    private IEnumerable<SceneObject> FirstSeen(ProgressionRoadTable road)
    {
        var map = new RoadMap(road);
        var (begin, end) = (map.ScrolledTo(1, 0), map.ScrolledTo(level, 0.25f));
        var grounds = road.ProgressionRoadTiers.Zip(map.Grounds)
            .Where(tier => IsSeen(tier.Second))
            .Select(tier => RoadLook.Ground(tier.First, tier.Second.Box, isFirst: tier.Second == map.Grounds[0]));
        return grounds.Concat(map.Levels.Index()
            .Where(rung => IsSeen(rung.Item))
            .SelectMany(rung => RungLook.FeaturesOf(road.GetLevel(rung.Index + 1)!).Select(RungLook.FeatureLine)));

        bool IsSeen(RoadMap.Stretch place) => place.IsSeen(begin) || place.IsSeen(end);
    }
}
