namespace RuruVeze;

/// <summary>The cheer for a cleared lawn; the level leaves by itself.</summary>
public sealed class LevelFinishedPopup : RuruVezePopup
{
    private const int Pieces = 48;

    public required Particles Shower { get; init; }

    public override void Show()
    {
        base.Show();
        Shower.Burst(Pieces);
        SceneMusic.PlayTune("OutroMusicWin", Object);
    }
}
