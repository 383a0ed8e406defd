using System.Text;
using System.Text.Json;
using Base;

namespace Global;

/// <summary>
/// The one place that the game asks about words. Holds one language at a time, which loads in the background.
/// </summary>
public sealed class DictionaryManager : IDisposable
{
    private BoardLanguageSettings[] _boardLanguageSettings = [];
    private DictionaryThreadManager? build;
    private DailyChallengeThreadManager? search;
    private PrimaryWords? words;
    private WordCaches _wordCaches = new();
    private string filtersInUse = "";

    /// <summary>Gives the shipped word data by name, or null.</summary>
    public Func<string, byte[]?> ReadAsset { get; set; } = name => Content.Read("words/" + name);

    /// <summary>Where loaded languages are shared with the other games of this program.</summary>
    public WordShelf? Shelf { get; set; }

    /// <summary>The words taken out or let in from afar; asked for whenever a language is.</summary>
    public Func<DictionaryFilters?> ReadFilters { get; set; } = () => null;

    /// <summary>When the player's daily challenge ends, which decides the day's word.</summary>
    public Func<DateTime> DailyChallengeResetDate { get; set; } = () => Clock.Current.LocalNow.Date.AddDays(1);

    public BoardLanguageSettings? CurrentBoardLanguageSetting { get; private set; }

    /// <summary>True once the last requested language can be asked about.</summary>
    public bool DictionaryReady => CurrentBoardLanguageSetting != null && words != null && build == null;

    /// <summary>True when the last requested language could not be loaded. Asking again tries again.</summary>
    public bool DictionaryFailed { get; private set; }

    /// <summary>There is nothing more to wait for, whether or not the words could be read.</summary>
    public bool IsLoadingOver => DictionaryReady || DictionaryFailed;

    /// <summary>True while the background loads a language or looks for the day's word.</summary>
    public bool IsWorking => build != null || search is { IsSearching: true };

    /// <summary>The letters of the day's word, shuffled; null until they are found.</summary>
    public string? DailyChallengeLetters { get; private set; }

    public static DictionaryManager getInstance() => World.Current.Get<DictionaryManager>();

    /// <summary>Loads a language, unless it is there already with the words that count now.</summary>
    public void InitializeDictionary(DictionaryCode dictionaryCode)
    {
        var code = LocaleUtil.GetDictionaryCodeAsString(dictionaryCode);
        Log.Info($"InitializeDictionary(). dictionaryCode: {dictionaryCode}   {code}");
        var filters = ReadFilters() ?? new DictionaryFilters();
        var filtersNow = JsonSerializer.Serialize(filters);
        if (CurrentBoardLanguageSetting?.GetDictionaryCode() == dictionaryCode && filtersNow == filtersInUse)
        {
            Log.Info("Dictionary cache already loaded for " + code);
            return;
        }

        filtersInUse = filtersNow;
        build?.AbortCreation();
        build = null;
        DictionaryFailed = !Load(dictionaryCode, filters);
        if (DictionaryFailed)
        {
            CurrentBoardLanguageSetting = null;
            build = null;
        }
    }

    /// <summary>Call once a frame: takes over what the background has finished.</summary>
    public void Update()
    {
        build?.Update();
        search?.Update();
    }

    public bool InPrimaryDictionary(string word) => words?.Contains(word) ?? false;

    /// <summary>A letter's points times the multiplier; 0 for a letter that the language lacks.</summary>
    public int GetLetterValue(string letter, int multiplier)
    {
        var upper = letter.ToUpperInvariant();
        var points = upper.Length == 1 ? CurrentBoardLanguageSetting?.GetScoreForLetter(upper[0]) ?? 0 : 0;
        return Math.Max(points, 0) * multiplier;
    }

    /// <summary>A letter's points in a language that needn't be loaded.</summary>
    public int GetLetterValue(string letter, DictionaryCode language) =>
        letter.Length == 1 ? Math.Max(LettersOf(language)?.GetScoreForLetter(letter[0]) ?? 0, 0) : 0;

    /// <summary>All words of a list that these upper-case letters can make.</summary>
    public List<string> FindDisplayAllMatchingWords(string input, WordListType wordListType) =>
        DictionaryUtil.FindDisplayAllMatchingWords(
            input, wordListType == WordListType.bot ? _wordCaches.BotCache : _wordCaches.DCCache);

    /// <summary>Letters to deal so that they make a long word with those in the hand; empty when there are none.</summary>
    public List<string> FindNiceSwap(
        string hand, int numSwapChars, IReadOnlyList<int> slotLengths, WordListType wordListType, bool randomiseResult)
    {
        var list = wordListType switch
        {
            WordListType.bot => _wordCaches.BotCache,
            WordListType.dailyChallenge => _wordCaches.DCCache,
            _ => _wordCaches.PrimaryCache,
        };
        return DictionaryUtil.FindNiceSwap(hand, numSwapChars, slotLengths, list, randomiseResult);
    }

    /// <summary>A full bag of the current language's letters, drawn with <see cref="SeededRandom.Shared"/>.</summary>
    public List<string> GetShuffledLetterPot() =>
        LetterShuffleHelper.GetShuffledLetterPot(
            CurrentBoardLanguageSetting ?? throw new InvalidOperationException("No language is loaded."));

    /// <summary>Starts the search for the day's letters, unless a running match already has them.</summary>
    public void SelectDailyChallengeWord(string? existingLetters)
    {
        search?.AbortCreation();
        search = null;
        DailyChallengeLetters = existingLetters;
        if (existingLetters == null && words != null)
        {
            search = new DailyChallengeThreadManager(words.Contains, DailyChallengeResetDate);
            search.OnChooseWordComplete += OnChooseDailyChallengeWordComplete;
            search.SelectDailyChallengeWord(_wordCaches);
        }
    }

    public void ResetDailyChallengeWord() => DailyChallengeLetters = null;

    public void Dispose()
    {
        build?.AbortCreation();
        search?.AbortCreation();
    }

    private bool Load(DictionaryCode dictionaryCode, DictionaryFilters filters)
    {
        CurrentBoardLanguageSetting = LettersOf(dictionaryCode);
        if (CurrentBoardLanguageSetting is not { } language)
        {
            Log.Error("There are no board languages in 'languages.txt'.");
            return false;
        }

        var includes = filters.Include.GetFilter(WordListType.primary, dictionaryCode).Words;
        var excludes = filters.Exclude.GetFilter(WordListType.primary, dictionaryCode).Words;
        void Take(DAWGDictionary graph, WordCaches caches)
        {
            words = new PrimaryWords(graph, includes, excludes);
            _wordCaches = caches;
            build = null;
        }

        if (Shelf?.Find(dictionaryCode, filters) is { } loaded)
        {
            Take(loaded.Graph, loaded.Caches);
            return true;
        }

        build = new DictionaryThreadManager(ReadAsset);
        build.OnThreadingComplete += (_, graph, caches) =>
        {
            Shelf?.Put(dictionaryCode, filters, graph, caches);
            Take(graph, caches);
        };
        return build.CreateDictionaryAndCaches(
            language,
            filters,
            ReadList(language.GetFrequenceReference()),
            ReadList(language.GetFrequenceReference() + "_DC_shuffled_cleaned"));
    }

    private BoardLanguageSettings? LettersOf(DictionaryCode dictionaryCode)
    {
        if (_boardLanguageSettings.Length == 0)
        {
            _boardLanguageSettings = ReadLanguages();
        }

        return _boardLanguageSettings.LastOrDefault(language => language.GetDictionaryCode() == dictionaryCode)
            ?? _boardLanguageSettings.FirstOrDefault();
    }

    private BoardLanguageSettings[] ReadLanguages()
    {
        try
        {
            var lines = Encoding.UTF8.GetString(ReadAsset("languages.txt") ?? []);
            return [.. lines.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(BoardLanguageSettings.Parse)];
        }
        catch (FormatException error)
        {
            Log.Error("The board languages in 'languages.txt' can't be read: " + error.Message);
            return [];
        }
    }

    private WordDictionary? ReadList(string name) =>
        ReadAsset($"worddictionary/{name}.txt") is { } lines ? WordDictionary.Read(lines) : null;

    private void OnChooseDailyChallengeWordComplete(DailyChallengeThreadManager finished, string letters)
    {
        DailyChallengeLetters = letters;
        search = null;
        Log.Info($"[{nameof(DictionaryManager)}]: OnChooseDailyChallengeWordComplete(). _dailyChallengeLetters: {letters}");
    }
}
