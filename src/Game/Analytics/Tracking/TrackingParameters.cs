/*
 * Answers what tracking events ask from the live game state: the player's save, the match on the
 * screen, the open page or popup, and the happening in play. Instances hold no state, so a new one
 * answers like an old one; the one thing kept is the Override in World, which replaces the
 * happening while TrackHappeningFinished sends. Getters such as GetRoom_id go through Match, which
 * is null outside a match. IdOf, MatchHash and Join build the ids of games.
 */
using System.Globalization;
using BrastelApi.Happenings;
using Kov.Core.Tracking;
using LuneroCommon;

/// <summary>Who the player is and where, read anew for every tracking event.</summary>
public sealed class TrackingParameters : ITrackingParameters
{
    private static GameModel Shared => GameModel.getInstance();

    private static QvPrivateUserStateData State => UserStateUtil.Data;

    private static SlidesScript? Pages => SlidesScript.IsSlideOpen ? SlidesScript.Instance : null;

    /// <summary>The report of the match on the screen.</summary>
    private static MatchReport? Match => IsInGame() ? Shared.currentMatchReport : null;

    /// <summary>
    /// The override wins wherever the player is; without it the current happening counts only while
    /// the player is in an event.
    /// </summary>
    private static HappeningData? Happening =>
        World.Current.Get<Override>().Happening ?? (IsInEvent(Shared) ? Shared.CurrentHappeningData : null);

    private static HappeningData? Collection => CollectionEventMethods.Get().GetActiveHappening();

    public static bool IsInGame() => MatchScreen.getInstance() != null || Stage.Current.Scenes.Active == SceneNames.MatchIntro;

    public static bool IsInMiniGame(GameModel model) => model.CurrentEventConfig?.EventGameType == EventGameType.MiniGames;

    /// <summary>
    /// An open page counts when its slide type has an Unlock; otherwise an event match must be on
    /// the screen.
    /// </summary>
    public static bool IsInEvent(GameModel model) =>
        (Pages is { } pages && EventKinds.Of(pages.CurrentSlideType) is { Unlock: not null })
        || (IsInGame() && IsEventGame(model.currentMatchReport));

    public static bool IsEventGame(MatchReport? report) => report is { IsMatchTypeEvent: true };

    /// <summary>Seconds since 1970, with a fraction only where there is one.</summary>
    public static string GetTimeStamp(DateTime utc) => (utc - DateTime.UnixEpoch).TotalSeconds.ToString(CultureInfo.InvariantCulture);

    public static string? GetTimeStamp(SerializableDateTime? stored) => stored?.Date is { } date ? GetTimeStamp(date) : null;

    /// <summary>Has events speak of this happening wherever the player is; null ends that.</summary>
    public static void OverrideActiveHappening(HappeningData? happening) => World.Current.Get<Override>().Happening = happening;

    public string? GetCore_level() => State.CurrentLevel.ToString(CultureInfo.InvariantCulture);

    public long GetEnergy_currency_balance() => 0;

    public string? GetGame_id()
    {
        if (Match is { } match)
        {
            return IdOf(match);
        }

        // Outside a match a mini game still gets an id, made of the hashed happening id and the
        // level number.
        return IsInMiniGame(Shared) && Shared.CurrentHappeningData is { Id: { } id } happening
            ? Join(MatchHash(id), MiniGameEventMethods.Get().GetCurrentLevelNumber(happening))
            : null;
    }

    public string? GetGame_mode_tier1() => Match?.InterstitialType.ToString() ?? (IsInMiniGame(Shared) ? "RuruVeze" : null);

    public string? GetGame_mode_tier2() => null;

    public string? GetGlobal_happening_start_ts() => StartOf(Collection);

    public string? GetGlobal_happening_type() => Collection == null ? null : "collection";

    public long GetHappening_leaderboard_position()
    {
        var leaderboards = LeaderboardMatchEventMethods.Get();
        // Unlike Happening, this goes on to the current happening when the leaderboards don't
        // handle the override. The collection's room comes last, and 0 is the answer when there is
        // no collection either.
        HappeningData?[] asked = [World.Current.Get<Override>().Happening, IsInEvent(Shared) ? Shared.CurrentHappeningData : null];
        if (Array.Find(asked, leaderboards.IsHappeningHandledByMethods) is { } happening)
        {
            return HappeningRoomMethods.GetMyPosition(leaderboards.GetHappeningRoom(happening));
        }

        return Collection is { } collection
            ? HappeningRoomMethods.GetMyPosition(CollectionEventMethods.Get().GetHappeningRoom(collection))
            : 0;
    }

    public string? GetHappening_start_ts() => StartOf(Happening);

    public string? GetHappening_tier1_id() => Happening?.Id;

    public string? GetHappening_tier2_id() => null;

    public string? GetHappening_type() => Happening?.Type;

    /// <summary>
    /// What lies in front names the place: a popup, then an open page, then the view of the home
    /// scene, then the scene itself.
    /// </summary>
    public string? GetLocation() =>
        PopupManager.IsPopupOpen ? PopupManager.Instance!.CurrentPopupType.ToString()
        : Pages?.CurrentScreen is { } page ? page.Name
        : Stage.Current.Scenes.Active == SceneNames.Home ? HomeModel.getInstance().currentView.ToString()
        : Stage.Current.Scenes.Active;

    public long GetMerge_board_fillrate() => 0;

    public long GetPrimary_currency_balance() => Purse.Gems.Amount;

    public string? GetProgression() => null;

    public string? GetRoom_id() => Match?.RoomId;

    /// <summary>
    /// The number of entries in RoundData1 is added to the match id: 12-34 with 3 entries gives
    /// 12-34-3.
    /// </summary>
    public string? GetRound_id() => Match is { } match && IdOf(match) is { } id ? $"{id}-{match.RoundData1.Count}" : null;

    public long GetSecondary_currency_balance() => Purse.Coins.Amount;

    public long GetSkill() => MatchController.getInstance().GetRecentAverageScore(false);

    public string? GetUserid() => MatchController.getInstance().MyUserId.ToString(CultureInfo.InvariantCulture);

    public long GetXp() => State.TotalExp;

    public string? GetGame_language() => (Match?.DictionaryCode ?? UserStateUtil.WordLanguage).ToString();

    public long GetGame_streak_count() => State.CurrentWinStreak;

    /// <summary>
    /// This reads the current report and not Match, so it also answers off the match screen; -1
    /// means no report, 0 a report without board rows.
    /// </summary>
    public long GetRound_total_rounds() => Shared.currentMatchReport is { } report ? report.BoardRows?.Count ?? 0 : -1;

    /// <summary>The same on every machine and in every run, so that both players name a match alike.</summary>
    internal static int MatchHash(string text)
    {
        // Characters at even and odd places feed separate sums, and reading stops at a zero
        // character. string.GetHashCode would not do, as .NET seeds it anew in each process. For
        // "a", 5381 * 33 is 177573, and XOR with 97 gives 177604, while the second sum stays 5381.
        int[] sums = [5381, 5381];
        foreach (var (i, unit) in text.TakeWhile(unit => unit != 0).Index())
        {
            sums[i % 2] = unchecked(sums[i % 2] * 33) ^ unit;
        }

        return unchecked(sums[0] + sums[1] * 1566083941);
    }

    private static string? IdOf(MatchReport match)
    {
        // An empty room id counts as missing. Then a daily challenge uses its own match id, and
        // any other match the current happening's id, which may be null.
        var baseId = match.RoomId is { Length: > 0 } room ? room
            : match.EventGameType == EventGameType.DailyChallenge ? DailyChallengeController.GetInstance().GetDailyMatchId()
            : Shared.CurrentHappeningData?.Id;
        // The seed tells apart matches with the same base id. A hash of -5 and a seed of 7 give
        // 5-7.
        return baseId == null ? null : Join(MatchHash(baseId), match.MasterSeed);
    }

    /// <summary>Both without their signs; the smallest number has no opposite and stays as it is.</summary>
    private static string Join(int one, int other) =>
        FormattableString.Invariant($"{(one < 0 ? unchecked(-one) : one)}-{(other < 0 ? unchecked(-other) : other)}");

    private static string? StartOf(HappeningData? happening) => happening == null ? null : GetTimeStamp(happening.StartTimeUtc);

    private sealed class Override
    {
        public HappeningData? Happening { get; set; }
    }
}
