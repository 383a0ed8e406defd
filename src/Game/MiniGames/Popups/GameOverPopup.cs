namespace RuruVeze;

/// <summary>The rack is full: pay to set three tiles aside, or give up.</summary>
public sealed class GameOverPopup : RuruVezePopup
{
    private int? retryCost;

    public required Clickable PlayOnButton { get; init; }

    public required Clickable GiveUpButton { get; init; }

    public required Text RetryCostText { get; init; }

    public required Text Offer { get; init; }

    /// <summary>Show the tiles that would be set aside.</summary>
    public required IReadOnlyList<MotifTile> FirstTiles { get; init; }

    public override void Init()
    {
        base.Init();
        Bind(PlayOnButton, () => Game.RetryClicked(retryCost!.Value));
        Bind(GiveUpButton, Leave);
    }

    public override void Show()
    {
        retryCost = Game.RetryCost;
        RetryCostText.Content = $"{retryCost}";
        PlayOnButton.Object.Active = Offer.Object.Active = retryCost != null;
        foreach (var (shown, tile) in FirstTiles.Zip(Game.Boards.RackBoardController.GetTileModels()))
        {
            shown.Motif = tile.TopMotif;
        }

        base.Show();
        SceneMusic.PlayTune("OutroMusicLose", Object);
    }
}
