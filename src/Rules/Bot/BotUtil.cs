/*
 * Turns a target score into a bot strength, from an exact table row or by linear interpolation
 * between the two rows around it.
 */
namespace Global;

public static class BotUtil
{
    private const int Strongest = 100;

    /// <summary>The strength of a bot that should score about this much; the strongest outside the table.</summary>
    public static int GetBotDifficulty(float targetScore, DifficultySettings settings)
    {
        var table = settings.BotDifficulty ?? [];
        // The target loses its fraction here, so 250.7 takes a row for 250 as it stands.
        if (table.Find(row => row.PlayerScore == (int)targetScore) is { } exact)
        {
            return exact.BotDifficulty;
        }

        var sorted = table.OrderBy(row => row.PlayerScore).ToList();
        foreach (var (below, above) in sorted.Zip(sorted.Skip(1)))
        {
            if (below.PlayerScore < targetScore && targetScore < above.PlayerScore)
            {
                // With rows 200 → 40 and 300 → 60, a target of 250 gives a share of 0.5 and
                // strength 50. The strict comparisons above rule out a division by zero.
                var share = (targetScore - below.PlayerScore) / (above.PlayerScore - below.PlayerScore);
                return (int)(below.BotDifficulty + share * (above.BotDifficulty - below.BotDifficulty));
            }
        }

        return Strongest;
    }
}
