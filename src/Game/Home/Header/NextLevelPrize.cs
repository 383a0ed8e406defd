namespace Game.Home;

/// <summary>Shows at the end of the bar of experience what the next level gives first; nothing at the last level.</summary>
internal sealed class NextLevelPrize : SceneComponent
{
    private const string Gift = "objects/wrapped-gift";

    public required Picture Picture { get; init; }

    public required ExperienceBar Bar { get; init; }

    protected override void Start()
    {
        Show();
        Bar.Shown += Show;
    }

    private void Show()
    {
        var (data, next) = (GameData.Instance, Bar.Level + 1);
        Picture.Name = next > data.GetMaxLevel() ? ""
            : data.GetLevelRewards(next) is [var first, ..] && RewardPictures.NameOf(first.Currency) is { Length: > 0 } picture ? picture
            : Gift;
    }
}
