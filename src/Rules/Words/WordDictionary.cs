using System.Text;
using Base;

namespace Global;

/// <summary>A plain list of words. Looking words up in it needs the list sorted by character codes.</summary>
public sealed class WordDictionary(string[] words)
{
    public string[] words { get; } = words;

    /// <summary>Reads a list with one word a line.</summary>
    public static WordDictionary Read(byte[] lines) =>
        new(Encoding.UTF8.GetString(lines).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));

    public bool ContainsWord(string word) => indexOf(word) >= 0;

    public int indexOf(string word) => Math.Max(Array.BinarySearch(words, word, StringComparer.Ordinal), -1);

    public bool WordExistsBeginningWith(string start)
    {
        var index = Array.BinarySearch(words, start, StringComparer.Ordinal);
        return index >= 0 || (~index < words.Length && words[~index].StartsWith(start, StringComparison.Ordinal));
    }

    public string GetRandomWord() => words[SeededRandom.Shared.Range(0, words.Length)];

    public string GetRandomWord(int maxLength) => new WordDictionary([.. GetAllWords(maxLength)]).GetRandomWord();

    public List<string> GetAllWords(int maxLength) => [.. words.Where(word => word.Length <= maxLength)];
}
