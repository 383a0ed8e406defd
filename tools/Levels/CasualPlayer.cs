using RuruVeze;

namespace TileLevels;

/// <summary>
/// Plays as people do in passing: takes three of a kind where they lie free, else looks one tile deep and guesses a
/// little. How often it loses is our measure of a level.
/// </summary>
public static class CasualPlayer
{
    public const int Games = 300;
    private const double Whim = 5;

    /// <summary>The share of games lost without boosters. The same level always gets the same answer.</summary>
    public static double Hardness(Level level, int games = Games)
    {
        var (position, random, lost) = (new Position(level), new SubtractiveRandom(1), 0);
        for (var game = 0; game < games; game++)
        {
            position.Reset();
            while (position is { Lying: var lying, IsLost: false } && lying != 0)
            {
                position.Take(Choices(position).MaxBy(choice => choice.Appeal + Whim * random.Next() / int.MaxValue).Tile);
            }

            lost += position.IsWon ? 0 : 1;
        }

        return (double)lost / games;
    }

    /// <summary>All free tiles, and how good each looks.</summary>
    public static List<(int Tile, int Appeal)> Choices(Position position)
    {
        var free = position.FreeTiles();
        var inSight = new int[position.Kinds];
        free.ForEach(tile => inSight[position.Tiles[tile].Motif]++);
        return free.ConvertAll(tile => (tile, Appeal(tile)));

        int Appeal(int tile)
        {
            var motif = position.Tiles[tile].Motif;
            var (held, missing) = (position.Held(motif), Level.Trio - position.Held(motif));
            return inSight[motif] >= missing && position.InRack + missing <= Level.RackSize
                ? 100 + 10 * held
                : 6 * held + 3 * inSight[motif] + position.FreedBy(tile).Sum(Promise);
        }

        // What lies in a stack can't be seen.
        int Promise(int tile) => position.Tiles[tile] is { Board: Level.RegularBoard, Motif: var motif }
            && position.Held(motif) + inSight[motif] >= Level.Trio - 1 ? 6 : 1;
    }
}
