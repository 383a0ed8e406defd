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

    public bool IsSearching => worker != null;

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
        Luck.Current.Random.Shuffle(letters);
        OnChooseWordComplete?.Invoke(this, new string(letters));
    }

    public void AbortCreation()
    {
        Log.Info("AbortCreation()");
        abort.Cancel();
        worker = null;
    }

    /// <summary>
    /// The words that hide enough others. Their first and last six letters are no words themselves, which would give
    /// the answer away.
    /// </summary>
    private List<string> FindWords()
    {
        var found = new List<string>();
        var hidden = CountWordsByLetters();
        foreach (var candidate in _wordCaches.DCCacheSeven)
        {
            abort.Token.ThrowIfCancellationRequested();
            var word = candidate.Word;
            if (isWord(word) && !isWord(word[1..]) && !isWord(word[..6]) && HidesEnoughWords(word, hidden))
            {
                found.Add(word);
            }
        }

        return found;
    }

    /// <summary>How many words of five and six letters each set of sorted letters makes.</summary>
    private Dictionary<string, int> CountWordsByLetters() =>
        _wordCaches.DCCache.Where(word => word.Length is 5 or 6).CountBy(word => Sorted(word.Word)).ToDictionary();

    /// <summary>True for at least one word of six letters and three of five.</summary>
    private static bool HidesEnoughWords(string word, Dictionary<string, int> hidden)
    {
        var sixes = WithoutOne(Sorted(word)).ToHashSet();
        var fives = sixes.SelectMany(WithoutOne).ToHashSet();
        return sixes.Any(hidden.ContainsKey) && fives.Sum(letters => hidden.GetValueOrDefault(letters)) >= 3;
    }

    private static IEnumerable<string> WithoutOne(string letters) => letters.Select((_, index) => letters.Remove(index, 1));

    private static string Sorted(string word) => string.Concat(word.Order());

    /// <summary>What the day's word comes from when no word qualifies.</summary>
    private List<string> SevenLetterWords()
    {
        var words = _wordCaches.DCCacheSeven.Count > 0 ? _wordCaches.DCCacheSeven : _wordCaches.PrimaryCache;
        return [.. words.Where(word => word.Length == 7).Select(word => word.Word)];
    }
}
