using System.Numerics;
using System.Runtime.InteropServices;
using Base;

namespace Global;

/// <summary>Searches the word caches: the letter masks sieve, what remains has its letters counted.</summary>
public static class DictionaryUtil
{
    /// <summary>The words of two letters and more that these letters can make, in the cache's order.</summary>
    public static List<string> FindDisplayAllMatchingWords(string input, List<WordCandidate> useList)
    {
        var letters = Latin1.Bytes(input.ToUpperInvariant());
        var otherLetters = ~WordMaskUtil.CreateMaskFromByteArray(letters);
        var words = new List<string>();
        foreach (ref readonly var candidate in CollectionsMarshal.AsSpan(useList))
        {
            if ((candidate.Mask & otherLetters) == 0 && candidate.Length > 1 && CountMissing(letters, candidate.Bytes) == 0)
            {
                words.Add(candidate.Word);
            }
        }

        return words;
    }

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

        var letters = Latin1.Bytes(hand.ToUpperInvariant());
        var longest = FindLongestWords(letters, numSwapChars, slotLengths[0], useList);
        if (longest.Count == 0)
        {
            return [];
        }

        var word = longest[SeededRandom.Shared.Range(0, longest.Count)];
        var missing = GetMissingLetters(letters, word.Bytes);
        Log.Info($"FindNiceSwap return: {string.Concat(missing)} can form : {word.Word}");
        if (randomiseResult)
        {
            missing.Shuffle();
        }

        return missing;
    }

    private static List<WordCandidate> FindLongestWords(
        byte[] hand, int numSwapChars, int maxLength, List<WordCandidate> useList)
    {
        var otherLetters = ~WordMaskUtil.CreateMaskFromByteArray(hand);
        var length = 0;
        var longest = new List<WordCandidate>();
        foreach (ref readonly var candidate in CollectionsMarshal.AsSpan(useList))
        {
            if (candidate.Length < length
                || candidate.Length > maxLength
                || BitOperations.PopCount((ulong)(candidate.Mask & otherLetters)) > numSwapChars
                || CountMissing(hand, candidate.Bytes) > numSwapChars)
            {
                continue;
            }

            if (candidate.Length > length)
            {
                length = candidate.Length;
                longest.Clear();
            }

            longest.Add(candidate);
        }

        return longest;
    }

    /// <summary>How many letters of a word the others don't cover.</summary>
    private static int CountMissing(ReadOnlySpan<byte> letters, ReadOnlySpan<byte> word)
    {
        Span<byte> left = stackalloc byte[letters.Length];
        letters.CopyTo(left);
        var missing = 0;
        foreach (var letter in word)
        {
            var index = left.IndexOf(letter);
            if (index < 0)
            {
                missing++;
            }
            else
            {
                left[index] = 0;
            }
        }

        return missing;
    }

    /// <summary>The letters of a word that the others don't cover, in the word's order.</summary>
    private static List<string> GetMissingLetters(byte[] letters, ReadOnlySpan<byte> word)
    {
        var left = letters.ToList();
        var missing = new List<string>();
        foreach (var letter in word)
        {
            if (!left.Remove(letter))
            {
                missing.Add(((char)letter).ToString());
            }
        }

        return missing;
    }
}
