namespace Game.Home;

/// <summary>The place that the player has reached: the landscape of their tier, wide enough for any window.</summary>
internal sealed class TierGround : SceneComponent
{
    public required Picture Landscape { get; init; }

    public static SceneObject Make()
    {
        var made = PageLook.Ground();
        made.Add(new TierGround { Landscape = made.Get<Picture>()! });
        return made;
    }

    protected override void Wake()
    {
        ProgressionManager.Instance.ExpUpdated += WhileAlive(Show);
        Show();
    }

    private void Show() =>
        Landscape.Name = GameData.Instance.UseProgressionRoad()
            && GameData.Instance.ProgressionRoadTable.GetTierForLevel(UserStateUtil.Data.CurrentLevel)?.GetVisuals() is { } visuals
                ? visuals.HomeSprite
                : PageLook.Meadow;
}
