namespace MatchMain;

/// <summary>The letters that a player draws from, in a fixed order. A used-up pot starts again.</summary>
public sealed class Pot(IEnumerable<string> remainingLetters, IEnumerable<string> wholeSequence)
{
    private readonly List<string> originalLetters = [.. wholeSequence];
    private List<string> letters = [.. remainingLetters];

    public Pot Copy() => new(letters, originalLetters);

    public void ResetLetters() => letters = [.. originalLetters];

    /// <summary>
    /// Draws the next letter that none of these tiles shows. Letters passed over are used up. When the whole
    /// sequence holds nothing else, the next letter comes all the same.
    /// </summary>
    public string GetNextLetterFromPot(IEnumerable<TileData>? excludeList = null)
    {
        var excluded = string.Concat(excludeList?.Select(tile => tile.letter) ?? []);
        for (var passes = letters.Count + originalLetters.Count; passes > 0; passes--)
        {
            var letter = Draw();
            if (!excluded.Contains(letter, StringComparison.Ordinal))
            {
                return letter;
            }
        }

        return Draw();
    }

    /// <summary>The letters to come, without drawing them.</summary>
    public string PeekAhead(int peekAmount)
    {
        var upcoming = letters.AsEnumerable();
        for (var known = letters.Count; known < peekAmount && originalLetters.Count > 0; known += originalLetters.Count)
        {
            upcoming = upcoming.Concat(originalLetters);
        }

        return string.Concat(upcoming.Take(peekAmount));
    }

    private string Draw()
    {
        if (letters.Count == 0)
        {
            ResetLetters();
        }

        var letter = letters[0];
        letters.RemoveAt(0);
        return letter;
    }
}
