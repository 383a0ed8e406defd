using Global;

namespace MatchMain;

/// <summary>What words are worth and where they fit.</summary>
public static class TileUtil
{
    /// <summary>The points of a word on a line's squares, its first letter on the first one.</summary>
    public static int GetPointsValueWithBonuses(string currentWord, IReadOnlyList<TileType> bonuses, int multiplier)
    {
        var dictionary = DictionaryManager.getInstance();
        return GetPointsValueWithBonuses(currentWord, bonuses, ValueOf);

        int ValueOf(char letter) => dictionary.GetLetterValue(letter.ToString(), multiplier);
    }

    /// <summary>The same with letter values of one's own, for whoever plays in no language in particular.</summary>
    public static int GetPointsValueWithBonuses(
        string word, IReadOnlyList<TileType> bonuses, Func<char, int> letterValue)
    {
        var sum = 0;
        var wordFactor = 1;
        for (var i = 0; i < word.Length; i++)
        {
            var square = i < bonuses.Count ? bonuses[i] : TileType.NB;
            sum += letterValue(word[i]) * square switch { TileType.DL => 2, TileType.TL => 3, _ => 1 };
            wordFactor *= square switch { TileType.DW => 2, TileType.TW => 3, _ => 1 };
        }

        return sum * wordFactor;
    }

    /// <summary>
    /// Shows the word on every free line where it may be played, and clears the others.
    /// Returns whether there is such a line.
    /// </summary>
    public static bool ReCalculateScoreLines(
        string originalWord,
        IEnumerable<ScoreLineData> currentScoreLines,
        int multiplier,
        int currentRound,
        bool isDailyChallenge,
        IReadOnlyCollection<string> usedWords)
    {
        var isPlayable = originalWord.Length >= 2
            && !(isDailyChallenge && usedWords.Contains(originalWord))
            && DictionaryManager.getInstance().InPrimaryDictionary(originalWord);
        var fitsSomewhere = false;
        foreach (var line in currentScoreLines.Where(line => !line.IsUsed))
        {
            var fits = isDailyChallenge
                ? originalWord.Length == line.maxLetterCount
                : originalWord.Length <= line.maxLetterCount;
            if (!isPlayable || !fits)
            {
                line.Clear();
                continue;
            }

            var score = GetPointsValueWithBonuses(originalWord, line.bonuses, multiplier);
            line.SetNewWord(originalWord, score, currentRound);
            line.lineState = ScoreLineData.LineState.preview;
            fitsSomewhere = true;
        }

        return fitsSomewhere;
    }

    /// <summary>The letters that make the rack a word in place of "*", and which of them is worth most.</summary>
    public static void GetPossibleChoiceWildcardLetters(
        string originalWord, out List<char> possibleChars, out int bestScoringLetterIndex)
    {
        var dictionary = DictionaryManager.getInstance();
        var fitting = (dictionary.CurrentBoardLanguageSetting?.GetLetters() ?? [])
            .Where(letter => dictionary.InPrimaryDictionary(originalWord.Replace('*', letter.m_character)))
            .ToList();
        var best = fitting.MaxBy(letter => letter.m_pointScore);
        possibleChars = [.. fitting.Select(letter => letter.m_character)];
        bestScoringLetterIndex = best == null ? 0 : fitting.IndexOf(best);
    }

    /// <summary>Deals the tiles' tray positions out anew, so that none stays where it was.</summary>
    public static void ShuffleTiles(IReadOnlyList<TileData> tiles)
    {
        if (tiles.Count < 2)
        {
            return;
        }

        var existing = tiles.Select(tile => tile.trayPos).ToList();
        var shuffled = existing.ToList();
        while (!HasEverythingBeenShuffled(existing, shuffled))
        {
            shuffled.Shuffle();
        }

        for (var i = 0; i < tiles.Count; i++)
        {
            tiles[i].trayPos = shuffled[i];
        }
    }

    public static bool HasEverythingBeenShuffled(IEnumerable<int> existingPositions, IEnumerable<int> newPositions) =>
        existingPositions.Zip(newPositions).All(pair => pair.First != pair.Second);
}
