using Journeys;

namespace Game.Tests.MiniGames;

/// <summary>A player of 100 gems to whom the tile-match game is open.</summary>
public abstract class GardenTest : IDisposable
{
    protected GardenTest() => Gardener.AwaitEvent();

    internal TestGame Game { get; } = new(prepared: new() { Level = Gardener.OpenAtLevel, Gems = 100, Scene = Table.EmptyScene });

    protected Player Robin => Game.Player;

    protected Gardener Gardener => new(Robin);

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
