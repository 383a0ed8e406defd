using Base;
using Global;

namespace MatchMain;

/// <summary>
/// Plays the bot's side of a match. It looks ahead into its letters, misses words and bonus squares as a person of
/// its strength would, and weighs points against the lines that it uses up.
/// </summary>
public sealed class BotPlayer
{
    private const int RackSize = 7;

    private readonly SeededRandom random = new();
    private readonly List<ScoreLineData> remainingSlotsByStrength;
    private readonly int averageMultiplier;
    private readonly float strength;
    private readonly int swaps;
    private readonly SwapTypes swapType;
    private readonly int fullLineBonus;
    private readonly int seed;
    private int roundsPlayed;

    /// <param name="luck">With another number the same bot has other ideas.</param>
    public BotPlayer(
        MatchReport matchReport, IReadOnlyList<RoundData> botRounds, IReadOnlyList<ScoreLineData> botLines, int luck = 0)
    {
        swapType = matchReport.SwapType;
        strength = matchReport.AIDifficulty;
        swaps = matchReport.AmountOfSwaps;
        fullLineBonus = matchReport.RoldoBonus;
        seed = unchecked(matchReport.MasterSeed + 15_485_863 * luck);
        roundsPlayed = botRounds.Count;
        averageMultiplier = matchReport.RoundMultipliers is { Count: > 0 } multipliers
            ? multipliers.Sum() / multipliers.Count
            : 0;
        remainingSlotsByStrength =
        [
            .. botLines
                .Where((_, row) => botRounds.All(round => round.Row != row))
                .OrderBy(StrengthOf),
        ];
    }

    /// <summary>Chooses a word and a line and uses up the letters; both are null when there is no word.</summary>
    public void PlayBotMove(Pot botPot, int roundMultiplier, out WordItem? bestWord, out ScoreLineData? scoreLine)
    {
        // Each round draws from a place of its own, so a rebuilt match sees the bot play the same words again.
        random.Reseed(unchecked(seed + 1_000_003 * ++roundsPlayed));

        var free = remainingSlotsByStrength;
        var swapsThisRound = swapType == SwapTypes.Round ? swaps : swaps / Math.Max(1, free.Count);
        var letters = botPot.PeekAhead((swapsThisRound + 1) * RackSize);
        var choices = GetBestWordItems(strength, letters, free, roundMultiplier, swapsThisRound);

        // Long lines are kept for the rounds that count most.
        var isWorthyRound = averageMultiplier <= roundMultiplier && free.Any(line => line.maxLetterCount > 5);
        var testOrder = isWorthyRound ? free.AsEnumerable().Reverse().ToList() : free;
        var tested = Math.Max(1, free.Count / 2);
        scoreLine = GetBestChoice(tested, testOrder, choices);
        while (scoreLine != null && choices[scoreLine].Word.Length < scoreLine.maxLetterCount && tested < free.Count)
        {
            scoreLine = GetBestChoice(++tested, testOrder, choices);
        }

        bestWord = scoreLine == null ? null : choices[scoreLine];
        if (scoreLine != null)
        {
            free.Remove(scoreLine);
        }

        for (var drawn = bestWord?.TotalLettersUsed ?? letters.Length; drawn > 0; drawn--)
        {
            botPot.GetNextLetterFromPot();
        }
    }

    /// <summary>For each line the word that the bot would play there.</summary>
    public Dictionary<ScoreLineData, WordItem> GetBestWordItems(
        float botStrength,
        string letters,
        IReadOnlyList<ScoreLineData> freeLines,
        int roundMultiplier,
        int swapsThisRound)
    {
        var best = new Dictionary<ScoreLineData, WordItem>();
        foreach (var word in FindWords(botStrength, letters))
        {
            var lettersUsed = IsItPossible(letters, word, swapsThisRound);
            if (!IsUsingAppropriateLetters(word) || lettersUsed < 0)
            {
                continue;
            }

            foreach (var line in freeLines)
            {
                var seenBonuses = line.bonuses.Select(Notice).ToList();
                if (word.Length > line.maxLetterCount)
                {
                    continue;
                }

                var value = TileUtil.GetPointsValueWithBonuses(word, seenBonuses, roundMultiplier);
                var desirability = word.Length == line.maxLetterCount
                    ? value + fullLineBonus
                    : value / (line.maxLetterCount - word.Length + 1);
                if (!best.TryGetValue(line, out var old)
                    || (old.Desirability < desirability && random.Range(-2f, 100f) <= botStrength))
                {
                    best[line] = new WordItem
                    {
                        Word = word,
                        Value = value,
                        Desirability = desirability,
                        TotalLettersUsed = lettersUsed,
                    };
                }
            }
        }

        return best;

        TileType Notice(TileType tile) => random.Range(40f, 100f) > botStrength ? TileType.NB : tile;
    }

    /// <summary>The line with the most desirable word among the first few; null when none of them has a word.</summary>
    public static ScoreLineData? GetBestChoice(
        int linesToTest, IEnumerable<ScoreLineData> testOrder, IReadOnlyDictionary<ScoreLineData, WordItem> choices) =>
        testOrder.Take(linesToTest).Where(choices.ContainsKey).MaxBy(line => choices[line].Desirability);

    /// <summary>Letters that the word takes when the rack keeps what fits and swaps the rest, or −1.</summary>
    public static int IsItPossible(string letters, string word, int swapsThisRound)
    {
        var kept = "";
        var drawn = 0;
        for (var racks = swapsThisRound + 1; racks > 0; racks--)
        {
            var fresh = letters.Skip(drawn).Take(RackSize - kept.Length).ToArray();
            drawn += fresh.Length;
            var missing = word.ToList();
            kept = string.Concat((kept + new string(fresh)).Where(missing.Remove));
            if (missing.Count == 0)
            {
                return drawn;
            }
        }

        return -1;
    }

    /// <summary>Weak players avoid the letters that are hard to place.</summary>
    public bool IsUsingAppropriateLetters(string word)
    {
        var dictionary = DictionaryManager.getInstance();
        return word
            .Select(letter => dictionary.GetLetterValue(letter.ToString(), 1))
            .Where(value => value >= 4)
            .All(value => strength - 50 + random.Range(50f, 100f) >= 10 * value);
    }

    private static int StrengthOf(ScoreLineData line) => line.bonuses.Aggregate(
        line.maxLetterCount,
        (value, tile) => tile switch { TileType.DW => value * 2, TileType.TW => value * 3, _ => value });

    /// <summary>The words that come to mind: all short ones, longer ones only with strength and luck.</summary>
    private List<string> FindWords(float botStrength, string letters)
    {
        var words = DictionaryManager.getInstance()
            .FindDisplayAllMatchingWords(letters, WordListType.bot)
            .Where(word => word.Length <= 3 || Math.Min(Luck(), Luck()) >= 10 * word.Length)
            .ToList();
        var shortWords = words.Count(word => word.Length < 4);
        if (shortWords > 0)
        {
            words.Insert(0, words[random.Range(0, shortWords)]);
        }

        return words;

        float Luck() => botStrength - 29 + random.Range(0f, 70f);
    }
}
