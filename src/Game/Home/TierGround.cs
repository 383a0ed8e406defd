namespace Game.Home;

/// <summary>Lets the landscape of the player's tier shine through the home screen's sky, faintly enough for words on it.</summary>
internal sealed class TierGround : SceneComponent
{
    private const float Strength = 0.4f;

    public required Picture Landscape { get; init; }

    public static SceneObject Make()
    {
        var ground = new TierGround { Landscape = new Picture { Fit = PictureFit.Cover, TakesHits = false } };
        var made = new SceneObject("TierGround") { ground.Landscape, ground };
        made.Opacity = Strength;
        return made;
    }

    protected override void Wake()
    {
        ProgressionManager.Instance.ExpUpdated += WhileAlive(Show);
        Show();
    }

    /// <summary>The first tier's landscape is the sky and the hills themselves.</summary>
    private void Show() =>
        Landscape.Name = GameData.Instance.UseProgressionRoad()
            && GameData.Instance.ProgressionRoadTable.GetTierForLevel(UserStateUtil.Data.CurrentLevel) is { TierNum: > 1 } tier
                ? tier.GetVisuals()?.HomeSprite ?? ""
                : "";
}
