using System.Numerics;
using Base;

namespace Global;

/// <summary>Searches the word caches: the letter masks sieve, what remains has its letters counted.</summary>
public static class DictionaryUtil
{
    /// <summary>The words that these upper-case letters can make, in the cache's order.</summary>
    public static List<string> FindDisplayAllMatchingWords(string input, List<WordCandidate> useList)
    {
        var otherLetters = ~MaskOf(input);
        var words = new List<string>();
        foreach (var candidate in useList)
        {
            if ((candidate.Mask & otherLetters) == 0)
            {
                words.Add(candidate.Word);
            }
        }

        CullWrongWordsFromList(input, words);
        return words;
    }

    /// <summary>Removes single letters and the words that need a letter more often than the input has it.</summary>
    public static void CullWrongWordsFromList(string input, List<string> boardWords) =>
        boardWords.RemoveAll(word => word.Length < 2 || GetMissingLetters(input, word).Length > 0);

    /// <summary>
    /// The letters that turn a hand into one of the longest words that fit the first free line, at most
    /// <paramref name="numSwapChars"/> of them. Empty when there is no such word.
    /// </summary>
    public static List<string> FindNiceSwap(
        string hand, int numSwapChars, IReadOnlyList<int> slotLengths, List<WordCandidate> useList, bool randomiseResult)
    {
        if (slotLengths.Count == 0)
        {
            return [];
        }

        hand = hand.ToUpperInvariant();
        var otherLetters = ~MaskOf(hand);
        var longest = 0;
        var accepted = new List<(string Word, string Missing)>();
        foreach (var candidate in useList)
        {
            if (candidate.Length < longest
                || candidate.Length > slotLengths[0]
                || BitOperations.PopCount((ulong)(candidate.Mask & otherLetters)) > numSwapChars)
            {
                continue;
            }

            var word = candidate.Word;
            var missing = GetMissingLetters(hand, word);
            if (missing.Length > numSwapChars)
            {
                continue;
            }

            if (word.Length > longest)
            {
                longest = word.Length;
                accepted.Clear();
            }

            accepted.Add((word, missing));
        }

        if (accepted.Count == 0)
        {
            return [];
        }

        var swap = accepted[SeededRandom.Shared.Range(0, accepted.Count)];
        Log.Info($"FindNiceSwap return: {swap.Missing} can form : {swap.Word}");
        var letters = swap.Missing.Select(letter => letter.ToString()).ToList();
        if (randomiseResult)
        {
            letters.Shuffle();
        }

        return letters;
    }

    /// <summary>The letters of a word that the others don't cover, in the word's order.</summary>
    public static string GetMissingLetters(string letters, string word)
    {
        Span<char> left = stackalloc char[letters.Length];
        letters.CopyTo(left);
        var missing = "";
        foreach (var letter in word)
        {
            var index = left.IndexOf(letter);
            if (index < 0)
            {
                missing += letter;
            }
            else
            {
                left[index] = '\0';
            }
        }

        return missing;
    }

    private static long MaskOf(string letters) => WordMaskUtil.CreateMaskFromByteArray(Latin1.Bytes(letters));
}
