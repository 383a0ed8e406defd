/*
 * Loads a language's word graph on the calling thread, then builds its word caches in a task.
 * CreateDictionaryAndCaches sets the fields and starts the task, which reads them from then on;
 * Update polls the task and raises OnThreadingComplete on the thread that calls it. The primary
 * cache comes from a file in the data folder, or from a walk of the graph that also writes that
 * file, while the bot and daily challenge caches are filtered from the given lists at each load.
 * AbortCreation cancels the task and waits for its end.
 */
using Base;
using Global;

/// <summary>Loads one language: its graph at once, its word caches in the background.</summary>
public sealed class DictionaryThreadManager(Func<string, byte[]?> readAsset)
{
    private const string FileEnding = "_cache.bytes";

    /// <summary>
    /// Never renewed: once AbortCreation has cancelled it, a later build on this instance would
    /// stop at its next check of the token.
    /// </summary>
    private readonly CancellationTokenSource abort = new();

    private DAWGDictionary _dawgDictionary = new();
    private DictionaryFilters _filters = new();
    private DictionaryCode _dictionaryCode;
    private string _filePath = "";
    /// <summary>
    /// Null before a build, after its result is handed over and after an abort. It has no lock, so
    /// Update and AbortCreation belong on one thread.
    /// </summary>
    private Task<WordCaches>? worker;

    /// <summary>Raised by <see cref="Update"/> when everything is there.</summary>
    public event Action<DictionaryThreadManager, DAWGDictionary, WordCaches>? OnThreadingComplete;

    /// <summary>False when the language's graph is missing or damaged; then nothing more will come.</summary>
    public bool CreateDictionaryAndCaches(
        BoardLanguageSettings language,
        DictionaryFilters filters,
        WordDictionary? botWordList,
        WordDictionary? dailyChallengeWordList)
    {
        var name = language.GetDictionaryReference();
        Log.Info("CreateDictionaryAndCaches(): " + name);
        // Both checks come before any field changes, so a failed call leaves the earlier graph and
        // settings as they were.
        if (readAsset($"dawg/{name}.bytes") is not { } asset || DAWGDictionary.Read(asset) is not { } graph)
        {
            Log.Error($"The word graph '{name}' is missing or damaged.");
            return false;
        }

        _dawgDictionary = graph;
        _filters = filters;
        _dictionaryCode = language.GetDictionaryCode();
        _filePath = Path.Combine(App.Current.DataFolder, name + FileEnding);
        // Started last, because the task reads the four fields set above.
        worker = Task.Run(() => CreateWordCaches(botWordList, dailyChallengeWordList));
        return true;
    }

    /// <summary>Call once a frame.</summary>
    public void Update()
    {
        if (worker is not { IsCompleted: true } done)
        {
            return;
        }

        // Cleared before the event, so that a result is raised once and a handler may start
        // another load without having it wiped out here.
        worker = null;
        // Set when the build failed, but null when it was cancelled. The task wraps the cause in
        // an AggregateException, hence the inner one is logged.
        if (done.Exception is { } error)
        {
            Log.Exception("DictionaryThreadManager", error.InnerException ?? error);
        }

        // A failed build still hands over the graph, with empty caches. Result would throw for
        // such a task, so success is asked first.
        OnThreadingComplete?.Invoke(this, _dawgDictionary, done.IsCompletedSuccessfully ? done.Result : new WordCaches());
    }

    /// <summary>Ends a running build: nothing is raised any more.</summary>
    public void AbortCreation()
    {
        if (worker == null)
        {
            return;
        }

        Log.Info("AbortCreation()");
        abort.Cancel();
        // WaitAny returns when the task has ended but, unlike Wait, doesn't rethrow its
        // cancellation or failure. The caller is blocked until then.
        Task.WaitAny(worker);
        worker = null;
    }

    private WordCaches CreateWordCaches(WordDictionary? botWordList, WordDictionary? dailyChallengeWordList)
    {
        var primary = CreatePrimaryCache();
        var dailyChallenge = CreateListCache(dailyChallengeWordList, WordListType.dailyChallenge);
        return new WordCaches
        {
            PrimaryCache = primary,
            BotCache = CreateListCache(botWordList, WordListType.bot),
            DCCache = dailyChallenge,
            DCCacheSeven = dailyChallenge.FindAll(word => word.Length == 7),
        };
    }

    /// <summary>Reads the cache file; walks the graph and writes the file when there is no sound one.</summary>
    private List<WordCandidate> CreatePrimaryCache()
    {
        // A file that can't be read counts like a missing one: after the warning, control falls
        // through to the walk of the graph.
        try
        {
            if (File.Exists(_filePath))
            {
                if (WordCacheFile.Read(File.ReadAllBytes(_filePath)) is { } words)
                {
                    return words;
                }

                Log.Warning($"The word cache '{_filePath}' is damaged and made anew.");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The word cache '{_filePath}' can't be read: {error.Message}");
        }

        // A cancellation throws out of here before Save, so an unfinished walk is never written.
        var file = WordCacheFile.Make(_dawgDictionary, abort.Token);
        Save(file);
        // Parsed from the bytes in memory, so the words are there even if Save failed. Read gives
        // null for a file without words, which becomes an empty list.
        return WordCacheFile.Read(file) ?? [];
    }

    private void Save(byte[] file)
    {
        // Written beside and then renamed, so that a killed game leaves no half a file behind.
        var draft = $"{_filePath}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_filePath)!);
            File.WriteAllBytes(draft, file);
            BusyFile.Insist(() => File.Move(draft, _filePath, overwrite: true));
            // Only after the move, so that old caches go when the new one is in place.
            RemoveOldFiles();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The word cache '{_filePath}' can't be written: {error.Message}");
            if (File.Exists(draft))
            {
                File.Delete(draft);
            }
        }
    }

    /// <summary>The language's words of before had files of other names.</summary>
    private void RemoveOldFiles()
    {
        // For a code "en" the pattern would be "en-*_cache.bytes". Drafts end in a GUID and so
        // don't match.
        var language = LocaleUtil.GetDictionaryCodeAsString(_dictionaryCode);
        foreach (var old in Directory.GetFiles(Path.GetDirectoryName(_filePath)!, $"{language}-*{FileEnding}").Where(file => file != _filePath))
        {
            File.Delete(old);
        }
    }

    /// <summary>The list's words that are valid and not excluded, in the list's order.</summary>
    private List<WordCandidate> CreateListCache(WordDictionary? list, WordListType type)
    {
        // A null list gives an empty cache. What is excluded from the primary list is kept out of
        // the other lists too.
        var excluded = Excluded(type);
        var excludedEverywhere = Excluded(WordListType.primary);
        var words = new List<WordCandidate>();
        foreach (var word in list?.words ?? [])
        {
            abort.Token.ThrowIfCancellationRequested();
            // The graph is asked in upper case and the candidate keeps that form; the exclusion
            // sets ignore case, so they take the word as it stands.
            var upper = word.ToUpperInvariant();
            if (!excluded.Contains(word) && !excludedEverywhere.Contains(word) && _dawgDictionary.ContainsWord(upper))
            {
                words.Add(new WordCandidate(upper));
            }
        }

        return words;
    }

    private HashSet<string> Excluded(WordListType type) =>
        new(_filters.Exclude.GetFilter(type, _dictionaryCode).Words, StringComparer.OrdinalIgnoreCase);
}
