using System.Globalization;

namespace Global.ChatSystem.DebugUI;

/// <summary>Puts threads into words that two testers can compare at a glance.</summary>
internal sealed class ThreadWords
{
    private readonly string[] words = WordDictionary.Read(Content.Read("words/worddictionary/en_DC_shuffled_cleaned.txt")!).words;

    /// <summary>The same three words on every machine.</summary>
    public static string GenerateRandomString(long threadId)
    {
        var (words, chance) = (World.Current.Get<ThreadWords>().words, new SeededRandom(unchecked((int)threadId)));
        return string.Join(' ', Enumerable.Range(0, 3).Select(_ => words[chance.Range(0, words.Length)]));
    }

    public static string Time(long milliseconds, string format) => TimeZoneInfo
        .ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds(milliseconds), Clock.Current.Zone)
        .ToString(format, CultureInfo.InvariantCulture);
}
