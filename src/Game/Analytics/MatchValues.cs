/*
 * Describes a match or a timed event as key-value pairs on an EventData. GetEventAndAddGameData is
 * the usual way in: it looks for an open popup, then an open slide, then the current match, and
 * passes what it finds to AddEventData, which reads the event's rules, or to AddGameData, which
 * reads the match report. Both build on the same private helpers for times, rules, leaderboards,
 * journeys, entry costs and words. The methods change the data they are given and return it, so
 * calls can be chained or their result ignored. Game model, user state and managers are shared
 * singletons, read at the moment of the call.
 */
using System.Globalization;
using BrastelApi.Happenings;

namespace Game.Analytics;

/// <summary>The values that say which match or timed event something happened in. What is missing adds no keys.</summary>
public static class MatchValues
{
    /// <summary>
    /// Stands in when a match has no board rows of its own: row 0 has 3 letters, row 4 has 7.
    /// </summary>
    private static readonly int[] UsualRowLengths = [3, 4, 5, 6, 7];

    /// <summary>
    /// The order of this table is the order of the codes in the text sent. The codes do not all
    /// repeat the flag's name: sv is sent as "SE". A language without an entry here is silently
    /// left out.
    /// </summary>
    private static readonly (DictionaryCode Flag, string Code)[] Languages =
    [
        (DictionaryCode.en, "EN"), (DictionaryCode.de, "DE"), (DictionaryCode.es, "ES"), (DictionaryCode.fr, "FR"),
        (DictionaryCode.it, "IT"), (DictionaryCode.sv, "SE"), (DictionaryCode.no, "NO"), (DictionaryCode.nl, "NL"),
        (DictionaryCode.da, "DA"), (DictionaryCode.pt, "PT"),
    ];

    private static GameModel Shared => GameModel.getInstance();

    private static QvPrivateUserStateData State => UserStateUtil.Data;

    /// <summary>
    /// Treats language as a set of flags: en and de together give "EN,DE", and a value with no
    /// known flag gives an empty text.
    /// </summary>
    public static string GetAvailableLanguageString(DictionaryCode language) =>
        string.Join(',', Languages.Where(known => language.HasFlag(known.Flag)).Select(known => known.Code));

    /// <summary>The current match, by its report.</summary>
    public static EventData AddGameData(this EventData data, EventConfigurationBase? eventConfig, HappeningData? happening)
    {
        // Both the report and the configuration are needed; without either one the data goes back
        // as it came.
        if (Shared.currentMatchReport is not { } report || eventConfig == null)
        {
            return data;
        }

        // The empty texts keep EventName and EventTagLine present, since With would drop a null
        // and later keys would move up. Rules such as bonus, swaps and time limit come from the
        // report here, from the configuration in AddEventData.
        data.With("EventName", report.EventName ?? "")
            .With("EventTagLine", eventConfig.EventTagline ?? "")
            .WithOpponent(report)
            .With("GameType", report.EventGameType)
            .WithTimesAndLanguages(happening, eventConfig)
            .WithRules(report.RoldoBonus, report.AmountOfSwaps, report.TimeLimitType, report.TimeLimit);
        // A match is either a leaderboard or a journey, never reported as both. The journey's
        // round comes from the report, so it is the round being played and needs no correction for
        // finished games.
        if (report.EventGameType == EventGameType.Leaderboard)
        {
            data.WithLeaderboard(happening, eventConfig);
        }
        else if (eventConfig is MapEventConfiguration map && report.JourneyRound is { } round)
        {
            data.WithJourney(map, round);
        }

        var words = WordsOf(report, report.BoardRows);
        // Word lengths go into one text with a comma after every number: rows of 5 and 6 with a
        // skipped round between them give "5,0,6,".
        return data.WithEntryCosts(eventConfig)
            .With("WordLengths", string.Concat(words.Select(word => $"{word.Row},")))
            .With("WordLengthsFilled", string.Concat(words.Select(word => $"{word.Filled},")))
            .WithLengthAndSwaps(happening, eventConfig)
            .With("TimerValue", Seconds(report.TimeRemaining))
            .WithTimePassed(report)
            .WithLevel()
            .With("PlayerLanguage", Texts.Current.Language)
            .With("player_level", State.CurrentLevel)
            .With("player_language", Texts.Current.Language);
    }

    /// <summary>A timed event, by its rules.</summary>
    public static EventData AddEventData(
        this EventData data, HappeningData? happening, EventConfigurationBase? eventConfig, bool finishedGame)
    {
        // Without a configuration nothing is added, not even the player's level.
        if (eventConfig == null)
        {
            return data;
        }

        data.With("EventName", eventConfig.EventName ?? "")
            .With("EventTagLine", eventConfig.EventTagline ?? "")
            .With("OpponentType", eventConfig.OpponentType)
            .With("GameType", eventConfig.EventGameType)
            .WithTimesAndLanguages(happening, eventConfig)
            .WithRules(eventConfig.RoldoBonusScore, eventConfig.AmountOfSwaps, eventConfig.TimeLimitType, eventConfig.TimeInSeconds);
        // The pattern matches only when JourneyOf gives a value, so it also serves as the null
        // check.
        if (JourneyOf(eventConfig, happening) is var (map, completed))
        {
            // Turns the count of completed rounds into an index from 0. With 3 of 5 completed, a
            // finished game means index 2, the round just played; otherwise index 3, the next one.
            // The limits handle the ends: 5 completed and not finished gives 4, and 0 completed
            // but finished gives 0 instead of -1.
            data.WithJourney(map, Math.Max(0, Math.Min(completed - (finishedGame ? 1 : 0), map.RoundConfigurations.Count - 1)));
        }
        else if (eventConfig.EventGameType == EventGameType.Leaderboard)
        {
            data.WithLeaderboard(happening, eventConfig);
        }

        data.WithEntryCosts(eventConfig);
        // A current match adds its words even though the rest describes the event. Here each word
        // gets its own numbered keys, such as WordLength0, and its row is measured by the
        // configuration's board, not the report's.
        if (Shared.currentMatchReport is { } report)
        {
            data.Each(WordsOf(report, eventConfig.BoardRows), (all, word, i) => all
                    .With($"WordLength{i}", word.Row)
                    .With($"WordLengthFilled{i}", word.Filled))
                .WithTimePassed(report);
        }

        return data.WithLengthAndSwaps(happening, eventConfig)
            .WithLevel()
            .With("CurrentLanguage", Texts.Current.Language)
            .With("IsOnline", ConnectionManager.getInstance().Connected)
            .With("TileEquipped", UserStateUtil.PublicData.CurrentTileback);
    }

    public static EventData AddLeaderboardData(
        this EventData data, HappeningData? happening, LeaderboardEventConfiguration leaderboardConfig)
    {
        // The room is looked up by the happening, so without one there is no position or score to
        // report.
        if (happening == null)
        {
            return data;
        }

        // The room may be missing; the ids then become null and With leaves them out.
        // LeaderboardMaxEntries is taken from the last payout entry alone, so it depends on the
        // order of that list.
        var room = LeaderboardMatchEventMethods.Get().GetHappeningRoom(happening);
        return data
            .With("LeaderboardClientID", room?.GetEventId())
            .With("LeaderboardServerID", room?.GetRoomId())
            .With("LeaderboardPosition", HappeningRoomMethods.GetMyPosition(room))
            .With("LeaderboardScore", HappeningRoomMethods.GetMyScore(room))
            .With("LeaderboardTotalEntries", HappeningRoomMethods.GetRoomParticipantCount(room))
            .With("LeaderboardMaxEntries", leaderboardConfig.LeaderboardConfigs?.LastOrDefault()?.PayoutWorstPosition)
            .With("LeaderboardType", leaderboardConfig.LeaderboardType)
            .With("LeaderboardSize", leaderboardConfig.MaxPeopleInLeaderboard);
    }

    /// <summary>The match or timed event that the player is looking at, if any.</summary>
    public static EventData GetEventAndAddGameData(this EventData data, bool finishedGame = false)
    {
        // A popup comes first because it lies over whatever else is open. One that does not show
        // an event falls through to the checks below. Its finishedGame is fixed to true, whatever
        // the caller passed.
        if (PopupManager.IsPopupOpen && PopupManager.Instance!.CurrentPopup?.Get<IShowsEvent>() is { } popup)
        {
            return data.AddEventData(popup.Happening, popup.EventConfig, finishedGame: true);
        }

        if (SlidesScript.IsSlideOpen)
        {
            // An open slide settles the matter: if its page shows no event, both values are null
            // and nothing is added, even with a match under way.
            var page = SlidesScript.Instance!.GetCurrentSlide<IShowsEvent>();
            return data.AddEventData(page?.Happening, page?.EventConfig, finishedGame);
        }

        // A report alone is not enough, the match screen must exist too. Otherwise the current
        // event is described by its rules.
        return Shared.currentMatchReport != null && MatchScreen.getInstance() != null
            ? data.WithMatch()
            : data.AddEventData(Shared.CurrentHappeningData, Shared.CurrentEventConfig, finishedGame);
    }

    /// <summary>
    /// AddGameData takes the configuration first and the happening second, the reverse of
    /// AddEventData.
    /// </summary>
    internal static EventData WithMatch(this EventData data) =>
        data.AddGameData(Shared.CurrentEventConfig, Shared.CurrentHappeningData);

    /// <summary>
    /// With adds up int values under the same key. Calling this on data that already has game data
    /// would therefore double an int level, 12 becoming 24.
    /// </summary>
    internal static EventData WithLevel(this EventData data) => data.With("PlayerLevel", State.CurrentLevel);

    internal static string Seconds(float seconds) => seconds.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Opponent keys depend on the kind of opponent: difficulty for a bot, user id, friendship and
    /// room for a human. RecordedGame is added for either kind as long as there is a room.
    /// </summary>
    private static EventData WithOpponent(this EventData data, MatchReport report)
    {
        var room = MatchController.getInstance().GetCurrentRoom();
        data.With("OpponentType", report.Opponent);
        if (report.Opponent == OpponentType.Bot)
        {
            data.With("BotDifficulty", report.AIDifficulty);
        }
        else if (report.Opponent == OpponentType.Human && room != null)
        {
            // The other player may have no id, and then the room is still reported without
            // OpponentUserID and IsFriend.
            if (room.OtherPlayer()?.UserId is { } opponent)
            {
                data.With("OpponentUserID", opponent).With("IsFriend", FriendsListController.Instance.FriendUserIds.Contains(opponent));
            }

            data.With("RoomID", room.Id);
        }

        return data.With("RecordedGame", room?.IsRecordedGame());
    }

    /// <summary>
    /// Times are sent as whole seconds since the Unix epoch, with fractions cut off: 90.7 seconds
    /// gives 90. A missing happening makes the whole expression null, so the keys are left out.
    /// </summary>
    private static EventData WithTimesAndLanguages(this EventData data, HappeningData? happening, EventConfigurationBase config) => data
        .With("EventStartTime", (long?)(happening?.StartTimeUtc - DateTime.UnixEpoch)?.TotalSeconds)
        .With("EventEndTime", (long?)(happening?.EndTimeUtc - DateTime.UnixEpoch)?.TotalSeconds)
        .With("AvailableLanguages", GetAvailableLanguageString(config.AvailableLanguages));

    /// <summary>
    /// IsTutorial is the reverse of the stored flag, so it stays true until the tutorial game is
    /// completed. Without a time limit neither of the limit's keys is added.
    /// </summary>
    private static EventData WithRules(this EventData data, int bonus, int swaps, TimeLimitTypes limitType, float limit) => data
        .With("RodloBonus", bonus)
        .With("IsTutorial", !State.CompletedGameTutorial)
        .With("Amount of swaps", swaps)
        .If(limitType != TimeLimitTypes.None, all => all.With("TimeLimitType", limitType).With("TimeLimit", limit));

    /// <summary>
    /// The game type brings callers here, but the configuration's class decides whether the
    /// leaderboard's details can be read. EventLength is added in both cases if there is a
    /// happening.
    /// </summary>
    private static EventData WithLeaderboard(this EventData data, HappeningData? happening, EventConfigurationBase config) =>
        (config is LeaderboardEventConfiguration leaderboard ? data.AddLeaderboardData(happening, leaderboard) : data)
        .With("EventLength", happening?.DurationOfHappening);

    /// <summary>
    /// Gives null unless the map is of the Journey type and has a happening, because progress is
    /// stored per happening.
    /// </summary>
    private static (MapEventConfiguration Map, int Completed)? JourneyOf(EventConfigurationBase config, HappeningData? happening) =>
        config is MapEventConfiguration { EventGameType: EventGameType.Journey } map && happening != null
            ? (map, JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, false).RoundsCompleted)
            : null;

    /// <summary>
    /// round counts from 0 and is sent counting from 1, so index 2 is reported as 3.
    /// ElementAtOrDefault lets a round outside the list pass without an exception, and the indexer
    /// runs only once the pattern has matched.
    /// </summary>
    private static EventData WithJourney(this EventData data, MapEventConfiguration map, int round) => data
        .If(map.RoundConfigurations.ElementAtOrDefault(round) is { GamePlayType: GamePlayType.ScoreTarget }, all => all
            .With("ScoreTarget", map.RoundConfigurations[round].ScoreTarget))
        .With("JourneyRound", round + 1)
        .With("TotalJourneyRounds", map.RoundConfigurations.Count)
        .With("JourneyTheme", map.Theme);

    private static EventData WithEntryCosts(this EventData data, EventConfigurationBase config)
    {
        // Counts the costs in currency apart from the place in the list, so that a level
        // requirement leaves no gap. Gems, level, tickets give EntryCostCurrency0, LevelRequired
        // and EntryCostCurrency1. The count rises in the amount's key, after the currency's key
        // has used it, so the two calls must keep their order.
        var paid = 0;
        return data.Each(config.EventEntryCosts, (all, cost, _) => cost.Currency == EventCurrencies.LevelRequirement
            ? all.With("LevelRequired", cost.Amount)
            : all.With($"EntryCostCurrency{paid}", cost.Currency).With($"EntryCostAmount{paid++}", cost.Amount));
    }

    private static EventData WithLengthAndSwaps(this EventData data, HappeningData? happening, EventConfigurationBase config) => data
        .With("EventLengthInSeconds", (int?)happening?.DurationOfHappening.TotalSeconds)
        .With("IsSwapReset", config.SwapType == SwapTypes.Round);

    /// <summary>
    /// The two times come from separate counters of the report, the cumulative one and that of this
    /// match time, and go out as text.
    /// </summary>
    private static EventData WithTimePassed(this EventData data, MatchReport report) => data
        .With("TimePassed", Seconds(report.CumulativeMatchTime))
        .With("TimePassedThisTime", Seconds(report.MatchTime));

    /// <summary>For each of the player's rounds the length of its row and of its word; noughts for a skipped one.</summary>
    private static List<(int Row, int Filled)> WordsOf(MatchReport report, List<BoardRow>? rows)
    {
        // A null or empty list of rows falls back to the usual lengths.
        var lengths = rows is { Count: > 0 } ? [.. rows.Select(row => row.TileTypes.Count)] : UsualRowLengths;
        // With the usual lengths, a word of 4 letters in row 3 gives (6, 4). A negative row or an
        // empty word gives (0, 0), which keeps later rounds in their places. A row beyond the
        // board gets length 0 but keeps the length of its word.
        return [.. report.RoundData1.Select(round => round is { Row: >= 0, Word.Length: > 0 }
            ? (lengths.ElementAtOrDefault(round.Row), round.Word.Length)
            : (0, 0))];
    }
}
