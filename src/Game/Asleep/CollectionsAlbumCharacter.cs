/// <summary>A card's picture that fills with colour as its copies are collected.</summary>
public sealed class CollectionsAlbumCharacter : Widget
{
    private readonly Picture empty = new() { Grey = 1 };
    private readonly Picture filled = new() { Growth = Growth.Up };
    private readonly Chip percent = new();
    private readonly SceneObject complete = House.Tick(Corner(40));
    private readonly Particles particles = Sparks.Of("own/sparkle");
    private readonly SceneObject progress;
    /// <summary>
    /// Remembered from Initialize because SetFill applies it again at each change.
    /// </summary>
    private bool showsPercent = true;

    public CollectionsAlbumCharacter()
    {
        progress = new("Progress") { new SceneObject("Percent", Corner(76)) { percent }, complete };
        Parts.Add(empty);
        Parts.Add(filled);
        Parts.Add(particles);
        Parts.Add(progress);
    }

    public void Initialize(string shardID, bool showPercent = true)
    {
        showsPercent = showPercent;
        // Both pictures show the same image, one grey and one in colour. An unknown shard gives an
        // empty name.
        empty.Name = filled.Name = RewardUtil.GetShard(shardID)?.ConsumableImage ?? "";
        // A negative progress counts as 0. Without particles, a card that is already complete gets
        // its tick silently.
        SetFill(Math.Max(0, RewardUtil.GetShardProgressPercent(shardID, UserStateUtil.Data)), playParticles: false);
    }

    /// <summary>
    /// The label cuts off decimals and the tick needs 0.9999: a fill of 0.995 reads 99% and isn't
    /// complete yet.
    /// </summary>
    public void SetFill(float fill, bool playParticles)
    {
        (filled.Amount, percent.Label, complete.Active) = (fill, $"{(int)(fill * 100)}%", fill >= 0.9999f);
        // Reads the tick's state set just above, so the percentage gives way once the tick shows.
        percent.Object.Active = showsPercent && !complete.Active;
        if (complete.Active && playParticles)
        {
            particles.Burst(16);
            AudioManager.instance?.PlaySound("LootboxUnlockCharacter");
        }
    }

    public void SetProgressObjectActive(bool active) => progress.Active = active;

    private static Box Corner(float width) => new() { AnchorMin = new(1, 0), AnchorMax = new(1, 0), ExtraSize = new(width, 40) };
}
