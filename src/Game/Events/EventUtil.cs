using System.Globalization;
using Backend;
using MorlenMultiplayer.MultiplayerEvent;

/// <summary>What event screens and event rules both need to know.</summary>
public static class EventUtil
{
    private static readonly string[] IdLanguages = ["en", "da", "de", "en", "es", "fr", "it", "nl", "no", "pt", "sv"];

    /// <summary>A leaderboard that counts in a way of its own passes for a totaliser.</summary>
    public static QVEventType GetEventType(EventConfigurationBase? configuration) => EventKinds.Of(configuration)?.Type
        ?? (configuration?.EventGameType == EventGameType.Leaderboard ? QVEventType.Totaliser : QVEventType.None);

    public static bool IsJourney(EventConfigurationBase? configuration) => configuration?.EventGameType == EventGameType.Journey;

    /// <summary>A name that the texts don't know stands as it is.</summary>
    public static string GetName(EventConfigurationBase configuration) =>
        Texts.Current.Find(configuration.EventName ?? "", []) ?? configuration.EventName ?? "";

    public static void ShowName(Text text, EventConfigurationBase configuration) => ShowWords(text, configuration.EventName);

    /// <summary>A term follows a change of language; other words of a content document stand as they are.</summary>
    public static void ShowWords(Text text, string? words)
    {
        if (Texts.Current.Find(words ?? "", []) == null)
        {
            text.Content = words ?? "";
        }
        else
        {
            text.Key = words;
        }
    }

    /// <summary>The name of the event's small picture, where it has one.</summary>
    public static string? GetThumbIcon(EventConfigurationBase? configuration) =>
        EventKinds.Of(configuration) is { Unlock: not null } kind ? kind.PictureOf(configuration!) : null;

    public static List<LeaderboardPlayer> GetLeaderboardPlayersFromLeaderboard(
        IEnumerable<MultiplayerEventParticipant<QvEventPlayerState>> participants) =>
    [
        .. participants.Select(one =>
            new LeaderboardPlayer(LocalProfileManager.Instance.GetDisplayUserFromEventRoomParticipant(one), one.State.Score)),
    ];

    /// <summary>The first band that holds the place.</summary>
    public static LeaderboardBucket? GetLeaderboardBucketForPosition(int position, IEnumerable<LeaderboardBucket>? buckets) =>
        buckets?.FirstOrDefault(bucket => bucket.PayoutBestPosition <= position && position <= bucket.PayoutWorstPosition);

    public static List<EventReward> GetLeaderboardRewardForPosition(int position, IEnumerable<LeaderboardBucket>? buckets) =>
        GetLeaderboardBucketForPosition(position, buckets)?.Rewards ?? [];

    /// <summary>What follows a number to make it a place, as the "st" of "21st".</summary>
    public static string GetNumberSuffix(int number, bool forLeaderboard) =>
        Texts.Get($"number_suffix_{(forLeaderboard ? "leaderboard_" : "")}{SuffixKind(number)}");

    /// <summary>The same at the end of a range of places.</summary>
    public static string GetNumberSuffixRange(int number) => Texts.Get($"number_suffix_{SuffixKind(number)}_range");

    public static StandardEventConfiguration ConvertEventToStandard(EventConfigurationBase from) =>
        Convert<StandardEventConfiguration>(from);

    public static LeaderboardEventConfiguration ConvertEventToLeaderboard(EventConfigurationBase from) =>
        Convert<LeaderboardEventConfiguration>(from);

    public static MapEventConfiguration ConvertEventToMapEvent(EventConfigurationBase from) => Convert<MapEventConfiguration>(from);

    public static DailyChallengeEventConfiguration ConvertEventToDailyChallenge(EventConfigurationBase from) =>
        Convert<DailyChallengeEventConfiguration>(from);

    public static List<EventConfigurationBase> GetAllEventsWithSortOrderTag(
        string tag, IEnumerable<EventConfigurationBase> configurations) =>
        [.. configurations.Where(one => string.Equals(one.SortOrderTag, tag, StringComparison.OrdinalIgnoreCase))];

    /// <summary>An id such as "Cup;en;3;NeverEnd;9,7,14,5,3,2023": the second field is the language, the last the end in UTC.</summary>
    public static string GetEventID(string nameAndLength, bool neverEnding, DateTime endTime) =>
        $"{nameAndLength};{(neverEnding ? "NeverEnd;" : "")}{endTime.ToString("s,m,H,d,M,yyyy", CultureInfo.InvariantCulture)}";

    public static string? GetLanguageFromEventID(string id) => id.Split(';').ElementAtOrDefault(1);

    public static string? GetEndDateFromEventID(string id) =>
        id.Split(';')[^1].Split(',') is [var second, var minute, var hour, var day, var month, var year]
            ? $"{year}-{month}-{day} {hour}:{minute}:{second}"
            : null;

    /// <summary>The id once for each locale that the game has.</summary>
    public static List<string> GetOtherLanguageEventIds(string id) => id.Split(';') is [var name, _, .. var rest]
        ? [.. IdLanguages.Select(language => string.Join(';', [name, language, .. rest]))]
        : [];

    /// <summary>Steps on by the length of the month that it stands in, so from a month's last days it may skip a short one.</summary>
    public static int GetDaysInMonths(int amountOfMonths, DateTime start)
    {
        var day = start;
        for (var i = 0; i < amountOfMonths; i++)
        {
            day = day.AddDays(DateTime.DaysInMonth(day.Year, day.Month));
        }

        return (day - start).Days;
    }

    public static string[] GetMonthNamesAsArray() => Texts.Current.Culture.DateTimeFormat.MonthNames[..12];

    private static string SuffixKind(int number) => Math.Abs(number % 100) switch
    {
        11 or 12 or 13 => "other",

        // French writes 1re, but 21e.
        _ when number != 1 && Texts.Current.Language == "fr" => "other",
        var tens => (tens % 10) switch { 1 => "one", 2 => "two", 3 => "three", _ => "other" },
    };

    /// <summary>Lists and records are shared with the original.</summary>
    private static T Convert<T>(EventConfigurationBase from) where T : EventConfigurationBase, new()
    {
        var to = new T();
        foreach (var property in typeof(EventConfigurationBase).GetProperties())
        {
            property.SetValue(to, property.GetValue(from));
        }

        return to;
    }
}
