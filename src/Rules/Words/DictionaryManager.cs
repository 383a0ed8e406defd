using Base;

namespace Global;

/// <summary>
/// The one place that the game asks about words. Holds one language at a time, which loads in the background.
/// </summary>
public sealed class DictionaryManager
{
    /// <summary>The words taken out or let in from afar; asked for at every load.</summary>
    public Func<DictionaryFilters?> ReadFilters { get; set; } = () => null;

    public BoardLanguageSettings? CurrentBoardLanguageSetting { get; private set; }

    /// <summary>True once the last requested language can be asked about.</summary>
    public bool DictionaryReady => throw new NotImplementedException();

    /// <summary>True when the last requested language could not be loaded. Asking again tries again.</summary>
    public bool DictionaryFailed => throw new NotImplementedException();

    /// <summary>The letters of the day's word, shuffled; null until they are found.</summary>
    public string? DailyChallengeLetters { get; private set; }

    public static DictionaryManager getInstance() => World.Current.Get<DictionaryManager>();

    public void InitializeDictionary(DictionaryCode dictionaryCode) => throw new NotImplementedException();

    /// <summary>Call once a frame: takes over what the background has finished.</summary>
    public void Update() => throw new NotImplementedException();

    public bool InPrimaryDictionary(string word) => throw new NotImplementedException();

    /// <summary>A letter's points times the multiplier; 0 for a letter that the language lacks.</summary>
    public int GetLetterValue(string letter, int multiplier) => throw new NotImplementedException();

    /// <summary>All words of a list that these upper-case letters can make.</summary>
    public List<string> FindDisplayAllMatchingWords(string input, WordListType wordListType) =>
        throw new NotImplementedException();

    /// <summary>Letters to deal so that they make a long word with those in the hand; empty when there are none.</summary>
    public List<string> FindNiceSwap(
        string hand, int numSwapChars, IReadOnlyList<int> slotLengths, WordListType wordListType, bool randomiseResult) =>
        throw new NotImplementedException();

    /// <summary>A full bag of the current language's letters, drawn with <see cref="SeededRandom.Shared"/>.</summary>
    public List<string> GetShuffledLetterPot() => throw new NotImplementedException();

    /// <summary>Starts the search for the day's letters, unless a running match already has them.</summary>
    public void SelectDailyChallengeWord(string? existingLetters) => throw new NotImplementedException();

    public void ResetDailyChallengeWord() => DailyChallengeLetters = null;
}
