/*
 * Compares the game's dictionary with plain collections in speed and memory. Memory is the growth
 * of the heap between forced collections, around loading the dictionary and around building a
 * HashSet. For speed, Ratio runs the same question on both sides, insists on equal answers, and
 * divides their best times, so that a figure below 1 means the dictionary is faster.
 */
using System.Diagnostics;
using Base;
using Global;

namespace Bench;

/// <summary>Looking words up and finding what a rack can make, against the plain collections of the standard library.</summary>
public static class WordsBench
{
    private const int Rounds = 15;

    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        // A throwaway folder for whatever loading puts there; it is deleted once the memory has
        // been taken.
        world.Get<App>().DataFolder = Directory.CreateTempSubdirectory("bench-").FullName;
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        var dictionary = Load(DictionaryCode.en);
        memory = GC.GetTotalMemory(forceFullCollection: true) - memory;
        Directory.Delete(world.Get<App>().DataFolder, recursive: true);

        var words = Read("sources/en.txt");
        // Each word is tried as it is and with a Q at its end, so that look-ups that fail are
        // timed as well.
        var tried = words.Concat(words.Select(word => word + "Q")).ToArray();
        var setMemory = GC.GetTotalMemory(forceFullCollection: true);
        // The copies make the set pay for its strings; those in words exist already and would not
        // show in the difference.
        var set = words.Select(word => new string(word)).ToHashSet();
        setMemory = GC.GetTotalMemory(forceFullCollection: true) - setMemory;
        yield return $"look-up of a word {Ratio(() => tried.Count(dictionary.InPrimaryDictionary), () => tried.Count(set.Contains)):0.00} against HashSet<string>.Contains";
        yield return $"memory of a language, all its lists and searches {(double)memory / setMemory:0.00} against a HashSet<string> of its words";

        // Drawn once into an array, because both sides and all rounds have to see the same 20
        // racks.
        var racks = Enumerable.Range(0, 20).Select(_ => string.Concat(dictionary.GetShuffledLetterPot().Take(7))).ToArray();
        // Has to hold the same words as the dailyChallenge list, or Ratio throws.
        var list = Read("worddictionary/en_DC_shuffled_cleaned.txt");
        yield return $"all words of a rack {Ratio(
            () => racks.Sum(rack => dictionary.FindDisplayAllMatchingWords(rack, WordListType.dailyChallenge).Count),
            () => racks.Sum(rack => list.Count(word => CanMake(rack, word)))):0.000} against counting letters through a string[]";
    }

    private static DictionaryManager Load(DictionaryCode language)
    {
        var dictionary = DictionaryManager.getInstance();
        dictionary.InitializeDictionary(language);
        // Loading advances through Update, so it is called until the dictionary reports an end.
        // Failure ends the wait too.
        SpinWait.SpinUntil(() =>
        {
            dictionary.Update();
            return dictionary.DictionaryReady || dictionary.DictionaryFailed;
        });
        return dictionary;
    }

    /// <summary>
    /// Content that isn't found is read as empty bytes.
    /// </summary>
    private static string[] Read(string name) => WordDictionary.Read(Content.Read("words/" + name) ?? []).words;

    /// <summary>
    /// Uses up a letter of the rack for each letter of the word: AAB makes ABA but not ABB. Only
    /// the local string is replaced, so the caller's rack stays whole.
    /// </summary>
    private static bool CanMake(string rack, string word)
    {
        foreach (var letter in word)
        {
            var index = rack.IndexOf(letter);
            if (index < 0)
            {
                return false;
            }

            rack = rack.Remove(index, 1);
        }

        return true;
    }

    /// <summary>Time of ours by time of theirs, the best of some rounds in turn. Both must come to the same result.</summary>
    private static double Ratio(Func<int> ours, Func<int> theirs)
    {
        // Besides comparing the results, this runs both sides once before any timing, so that
        // first-call costs stay out.
        if (ours() != theirs())
        {
            throw new InvalidOperationException("The two sides don't do the same work.");
        }

        var (best, other) = (TimeSpan.MaxValue, TimeSpan.MaxValue);
        // The sides alternate and the shortest time of each counts, since disturbances only ever
        // add time.
        for (var i = 0; i < Rounds; i++)
        {
            best = Min(best, Time(ours));
            other = Min(other, Time(theirs));
        }

        return best / other;
    }

    private static TimeSpan Time(Func<int> work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start);
    }

    private static TimeSpan Min(TimeSpan one, TimeSpan other) => one < other ? one : other;
}
