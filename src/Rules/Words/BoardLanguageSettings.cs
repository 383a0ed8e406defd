using Global;

/// <summary>What one board language consists of: its letters with their points and counts, and its word lists.</summary>
public sealed class BoardLanguageSettings
{
    public required DictionaryCode m_dictionaryCode { get; init; }

    /// <summary>Names the word graph and the file that caches its words. Changes whenever the words do.</summary>
    public required string m_dictionaryAssetName { get; init; }

    public required string m_freqListDictionaryName { get; init; }

    public required string m_vowels { get; init; }

    /// <summary>In the order in which a wildcard offers its letters.</summary>
    public required BoardLanguageLetter[] m_letterSetup { get; init; }

    /// <summary>
    /// Reads a line such as "en en-94e328a8 AEIOU A10/1 B5/2": the language, its word graph, its vowels, and each letter
    /// with its tiles and points.
    /// </summary>
    public static BoardLanguageSettings Parse(string line)
    {
        var parts = line.Split(' ');
        if (parts.Length < 4)
        {
            throw new FormatException($"'{line}' describes no language.");
        }

        return new BoardLanguageSettings
        {
            m_dictionaryCode = LocaleUtil.GetDictionaryCodeForString(parts[0]),
            m_dictionaryAssetName = parts[1],
            m_freqListDictionaryName = parts[0],
            m_vowels = parts[2],
            m_letterSetup = [.. parts[3..].Select(BoardLanguageLetter.Parse)],
        };
    }

    public DictionaryCode GetDictionaryCode() => m_dictionaryCode;

    public string GetDictionaryReference() => m_dictionaryAssetName;

    public string GetFrequenceReference() => m_freqListDictionaryName;

    public string GetVowels() => m_vowels;

    public BoardLanguageLetter[] GetLetters() => m_letterSetup;

    /// <summary>The points of an upper-case letter, or -1 when the language lacks it.</summary>
    public int GetScoreForLetter(char letter) =>
        m_letterSetup.FirstOrDefault(one => one.m_character == letter)?.m_pointScore ?? -1;

    /// <summary>A letter, its points, and how many tiles of it a full bag holds.</summary>
    public sealed record BoardLanguageLetter(char m_character, int m_pointScore, int m_count)
    {
        internal static BoardLanguageLetter Parse(string text)
        {
            var slash = text.IndexOf('/');
            return slash > 1
                ? new BoardLanguageLetter(text[0], int.Parse(text[(slash + 1)..]), int.Parse(text[1..slash]))
                : throw new FormatException($"'{text}' describes no letter.");
        }
    }
}
