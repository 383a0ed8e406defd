using Base;

namespace Global;

/// <summary>
/// Finds the word of the day in the background: seven letters that hide several shorter words. Every device with the
/// same dictionary finds the same word.
/// </summary>
public sealed class DailyChallengeThreadManager(Func<string, bool> isWord, Func<DateTime> resetDate)
{
    /// <summary>The first day of daily challenges.</summary>
    public static readonly DateTime CompetitionStartDate = new(2021, 2, 7);

    private readonly CancellationTokenSource abort = new();

    private WordCaches _wordCaches = new();
    private Task<List<string>>? worker;

    /// <summary>Raised by <see cref="Update"/> with the word's letters in a new order.</summary>
    public event Action<DailyChallengeThreadManager, string>? OnChooseWordComplete;

    public void SelectDailyChallengeWord(WordCaches wordCaches)
    {
        _wordCaches = wordCaches;
        worker = Task.Run(FindWords);
    }

    /// <summary>Call once a frame.</summary>
    public void Update()
    {
        if (worker is not { IsCompleted: true } done)
        {
            return;
        }

        worker = null;
        if (done.Exception is { } error)
        {
            Log.Exception("DailyChallengeThreadManager", error.InnerException ?? error);
        }

        var words = done.IsCompletedSuccessfully && done.Result.Count > 0 ? done.Result : SevenLetterWords();
        if (words.Count == 0)
        {
            Log.Error("[DailyChallengeThreadManager]: There is no word of seven letters.");
            return;
        }

        var day = Math.Abs((resetDate().Date - CompetitionStartDate).Days);
        var letters = words[day % words.Count].ToCharArray();
        Random.Shared.Shuffle(letters);
        OnChooseWordComplete?.Invoke(this, new string(letters));
    }

    public void AbortCreation()
    {
        Log.Info("AbortCreation()");
        abort.Cancel();
        worker = null;
    }

    private List<string> FindWords()
    {
        var found = new List<string>();
        foreach (var candidate in _wordCaches.DCCacheSeven)
        {
            abort.Token.ThrowIfCancellationRequested();
            var word = candidate.Word;
            if (isWord(word) && !isWord(word[1..]) && !isWord(word[..6]) && HidesEnoughWords(word))
            {
                found.Add(word);
            }
        }

        return found;
    }

    private bool HidesEnoughWords(string word)
    {
        var hidden = DictionaryUtil.FindDisplayAllMatchingWords(word, _wordCaches.DCCache);
        return hidden.Count(one => one.Length == 5) >= 3 && hidden.Exists(one => one.Length == 6);
    }

    /// <summary>What the day's word comes from when no word qualifies.</summary>
    private List<string> SevenLetterWords()
    {
        var words = _wordCaches.DCCacheSeven.Count > 0 ? _wordCaches.DCCacheSeven : _wordCaches.PrimaryCache;
        return [.. words.Where(word => word.Length == 7).Select(word => word.Word)];
    }
}
