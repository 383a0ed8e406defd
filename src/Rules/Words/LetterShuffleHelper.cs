using System.Text;
using Base;
using static BoardLanguageSettings;

namespace Global;

/// <summary>
/// Shuffles a full bag of letters with its vowels spread evenly. Both players of a match shuffle for themselves,
/// so the number and order of the shared draws must never change.
/// </summary>
public static class LetterShuffleHelper
{
    public static List<string> GetShuffledLetterPot(BoardLanguageSettings currentBoardLanguageSetting)
    {
        var letters = LettersToStringList(currentBoardLanguageSetting.GetLetters());
        var vowels = GetVowels(letters, currentBoardLanguageSetting.GetVowels());
        var consonants = GetConsonants(letters, currentBoardLanguageSetting.GetVowels());
        var pattern = GenerateVowelDistribution(vowels, letters);
        return [.. pattern.Select(kind => GetLetterFromList(vowels, consonants, kind == 'C')).Where(letter => letter != "")];
    }

    /// <summary>Every letter as often as the bag holds it.</summary>
    public static List<string> LettersToStringList(BoardLanguageLetter[] allLetters) =>
        [.. allLetters.SelectMany(letter => Enumerable.Repeat(letter.m_character.ToString().ToUpperInvariant(), letter.m_count))];

    public static List<string> GetVowels(List<string> allLetters, string vowels) => allLetters.FindAll(vowels.Contains);

    public static List<string> GetConsonants(List<string> allLetters, string vowels) =>
        allLetters.FindAll(letter => !vowels.Contains(letter));

    /// <summary>A "V" or a "C" for each letter of the bag, each vowel beside one or two consonants.</summary>
    public static string GenerateVowelDistribution(List<string> vowels, List<string> letterPot)
    {
        var vowelCount = vowels.Count;
        var consonantCount = letterPot.Count - vowelCount;
        var groups = Enumerable.Repeat("C", Math.Max(2 * vowelCount - consonantCount, 0))
            .Concat(Enumerable.Repeat("CC", Math.Max(consonantCount - vowelCount, 0)))
            .ToList();
        ShuffleList(groups);

        var vowelsFirst = SeededRandom.Shared.Range(0, letterPot.Count) < vowelCount;
        var pattern = string.Concat(groups.Take(vowelCount).Select(group => vowelsFirst ? "V" + group : group + "V"));
        return ValidateLetterCount(pattern, vowelCount, consonantCount);
    }

    /// <summary>Draws a letter of the wanted kind, or of the other kind when there is none left.</summary>
    public static string GetLetterFromList(List<string> vowelPot, List<string> consonantPot, bool useConsonant)
    {
        var pot = consonantPot.Count > 0 && (useConsonant || vowelPot.Count == 0) ? consonantPot : vowelPot;
        if (pot.Count == 0)
        {
            return "";
        }

        var index = SeededRandom.Shared.Range(0, pot.Count);
        var letter = pot[index];
        pot.RemoveAt(index);
        return letter;
    }

    /// <summary>Appends what a pattern lacks when a bag's vowels and consonants can't be spread evenly.</summary>
    public static string ValidateLetterCount(string distributionString, int vowelCount, int consonantCount)
    {
        var vowels = distributionString.Count(kind => kind == 'V');
        var consonants = distributionString.Length - vowels;
        if (vowels == vowelCount && consonants == consonantCount)
        {
            return distributionString;
        }

        Log.Error("LetterShuffleHelper: Distribution is invalid! Correcting... "
            + $"(V:{vowels}/{vowelCount} C:{consonants}/{consonantCount})");
        return new StringBuilder(distributionString)
            .Append('V', Math.Max(vowelCount - vowels, 0))
            .Append('C', Math.Max(consonantCount - consonants, 0))
            .ToString();
    }

    public static void ShuffleList<T>(List<T> list)
    {
        for (var n = list.Count; n > 1; n--)
        {
            var k = SeededRandom.Shared.Range(0, n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}
