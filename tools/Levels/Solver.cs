using RuruVeze;

namespace TileLevels;

/// <summary>Searches for clicks that clear a level without a booster.</summary>
public static class Solver
{
    private const int MostPositions = 20_000;
    private const int Tries = 50;

    /// <summary>Null when it finds none.</summary>
    public static List<Move>? Solve(Level level)
    {
        var (position, random) = (new Position(level), new SubtractiveRandom(1));
        var (moves, seen) = (new Stack<Move>(), new HashSet<UInt128>());

        // A bad early move hides a vast dead end, so the search begins anew now and then, in another order.
        for (var tried = 0; tried < Tries; tried++)
        {
            seen.Clear();
            position.Reset();
            if (Search())
            {
                return [.. moves];
            }
        }

        return null;

        bool Search()
        {
            if (position.IsWon || position.IsLost || seen.Count > MostPositions || !seen.Add(position.Lying))
            {
                return position.IsWon;
            }

            foreach (var (tile, _) in CasualPlayer.Choices(position).OrderByDescending(choice => choice.Appeal + random.Next(5)))
            {
                position.Take(tile);
                if (Search())
                {
                    moves.Push(position.Tiles[tile]);
                    return true;
                }

                position.PutBack(tile);
            }

            return false;
        }
    }
}
