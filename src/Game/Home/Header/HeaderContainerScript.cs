namespace Default;

/// <summary>The top of the home screen: the player's portrait and level, their balances, and the tiles they play with.</summary>
public sealed class HeaderContainerScript : SceneComponent
{
    private const int ShardPieces = 8;

    private static readonly Vector3 TileTurn = new(15, 15, 0);

    private string? shownTileback;
    private bool areShardsDue;

    public required TopCurrencyBar CurrencyBar { get; init; }

    public required ExperienceBar ExperienceBar { get; init; }

    /// <summary>Makes room for the back button while a page is open.</summary>
    public required SceneObject ProfilePanel { get; init; }

    public required Particles ShardParticles { get; init; }

    /// <summary>Only where there is no road, whose next prize has its place.</summary>
    public Picture? EquippedTile { get; init; }

    /// <summary>The bar of experience leads to the road, or without one to the player's tiles.</summary>
    public required Clickable LevelButton { get; init; }

    public void UpdateEquippedTile()
    {
        var id = UserStateUtil.PublicData.CurrentTileback;
        if (EquippedTile != null && TileSnapshot.Instance.GetCachedDisplayTileSprite(id, TileTurn) is { } tile)
        {
            (EquippedTile.File, shownTileback) = (tile, id);
        }
    }

    public void CheckUpdateTile(QvPublicUserStateData state)
    {
        if (!string.IsNullOrEmpty(state.CurrentTileback) && state.CurrentTileback != shownTileback)
        {
            UpdateEquippedTile();
        }
    }

    public void ShardsAwarded() => areShardsDue |= !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen;

    public void RewardUiUpdated()
    {
        if (!areShardsDue || ShardParticles.IsPlaying)
        {
            return;
        }

        areShardsDue = false;
        AudioManager.instance?.RepeatPlayOverTime("LootBoxItemGetCard", 0.85f, 0.08f, 0.5f, AudioSourceChannel.Quartenary, 0.65f, 1, 0.01f);
        ShardParticles.Burst(ShardPieces);
    }

    protected override void Start()
    {
        var pages = SlidesScript.getInstance();
        RewardManager.Instance.ShardsAwarded += WhileAlive(ShardsAwarded);
        RewardManager.Instance.EquippedTileChanged += WhileAlive(UpdateEquippedTile);
        RewardManager.Instance.RewardUiUpdated += WhileAlive(RewardUiUpdated);
        GameEvents.Current.DocumentsMerged += WhileAlive(() => CheckUpdateTile(UserStateUtil.PublicData));
        pages.SlideLoading += WhileAlive<SlideType>(_ => ProfilePanel.Active = false);
        pages.SlideUnloading += WhileAlive<SlideType>(_ => ProfilePanel.Active = true);
        if (EquippedTile != null)
        {
            LevelButton.Clicked += pages.ShowTilesHub;
        }
        UpdateEquippedTile();
        ProfilePanel.Active = pages.isEmpty;
    }
}
