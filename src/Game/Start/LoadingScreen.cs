using KovCenterTool;

namespace Game.Start;

/// <summary>The blossom wakes up petal by petal while the game loads.</summary>
public sealed class LoadingScreen : SceneComponent
{
    public const string Tag = "loadingScreen";

    private const float SecondsALine = 2.5f;

    private static readonly string[] Lines = ["loading_line_bag", "loading_line_tiles", "loading_line_friends", "loading_line_blossom"];

    public required Meadow Meadow { get; init; }

    public required Text Line { get; init; }

    public required Text Version { get; init; }

    public void Advance() => Meadow.Petals++;

    protected override void Wake() => Version.Translate("loading_version", App.Current.Version);

    protected override void Frame()
    {
        // Whoever is asked for something saw the finished logo meanwhile.
        if (KovCenter.IsOpen)
        {
            Meadow.Petals = Meadow.AllPetals;
        }

        var line = ConnectionManager.HasConnection ? Lines[(int)(Clock.Current.GameTime / SecondsALine) % Lines.Length] : "loading_offline";
        if (Line.Key != line)
        {
            Line.Key = line;
        }
    }
}
