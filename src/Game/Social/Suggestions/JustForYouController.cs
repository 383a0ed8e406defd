/*
 * Keeps a list of ten places with suggested opponents and tells the service whether the player can
 * be found. Join ties it to the game's events; InitOnce starts it once per account, and Init
 * fetches the ranking, which leads on to UpdateJustForYou. That reports the activity and asks for
 * the player's own statistics and for people online. The two answers arrive in either order, and
 * each rebuilds the list through ConfigureJustForYouItems, which needs both for real suggestions.
 * A check in each frame repeats the update when its time has come.
 */
using Backend;
using BrastelApi;
using LuneroCommon;
using static JustForYouItem;

/// <summary>Suggests opponents who are online now and play much as the player does, and lets others find the player.</summary>
public sealed class JustForYouController
{
    public const int REFRESH_SECONDS = 300;
    public const int PLACEHOLDER_COUNT = 10;

    private const int Backgrounds = 3;

    /// <summary>The only activity that there is.</summary>
    internal const int Online = 0;

    private bool allowJFY = true;
    /// <summary>
    /// What was last reported to the service, so that a change from yes to no can be noticed.
    /// </summary>
    private bool hasOptedIn;
    private bool hasAsked;
    /// <summary>
    /// This and the next flag turn true with the first answer or failure and are not reset by later
    /// refreshes, so the wait in IsOKToDisplay happens only once.
    /// </summary>
    private bool receivedUsersResponse;
    private bool receivedStatsResponse;
    /// <summary>
    /// The account for which the start got through. It stays null while the level or the server's
    /// clock is lacking, so the next event tries again; another account's id differs from it and
    /// starts anew.
    /// </summary>
    private long? startedFor;
    /// <summary>
    /// Null until the ranking is first requested, which also serves as the sign that searching is
    /// possible.
    /// </summary>
    private string? jfyNamespace;
    /// <summary>
    /// Infinity keeps the check in each frame quiet until the first update sets a time.
    /// </summary>
    private double nextRefresh = double.PositiveInfinity;
    private RegularStatsBundle? regularStatsBundle;
    private List<UserWithStatEntries>? opponentsStats;

    /// <summary>The list was built anew, or there are no suggestions for now.</summary>
    public event Action? OnJustForYouRefresh;

    public IReadOnlyList<JustForYouItem> JustForYouItems { get; private set; } = [];

    public double EloRanking { get; private set; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static UserMethods User => Brastel.Instance!.Get<UserMethods>()!;

    private static long MyId => Brastel.Instance!.QueueExecutor.UserId;

    public static JustForYouController GetInstance() => World.Current.Get<JustForYouController>();

    public static void UpdateJFYPreferences(bool receiveChallenges, SerializableDateTime? snoozeEnd)
    {
        Data.Preferences.ReceiveJFYChallenges = receiveChallenges;
        Data.JustForYouSnoozeEnd = snoozeEnd;
        UserStateUtil.WriteDataToDisk(Data);
    }

    public void Init()
    {
        // Asked again at each attempt, because the level may have been reached since the last one.
        allowJFY = MatchController.IsUnlocked();
        if (!allowJFY)
        {
            return;
        }

        (regularStatsBundle, opponentsStats) = (null, null);
        JustForYouItems = FilledUp([], LoadStatus.Placeholder);
        if (ServerTimeUtil.InitServerOffset)
        {
            // Set before the request, so that further events for this account don't start a second
            // one.
            startedFor = MyId;
            GetOurRanking();
        }
    }

    public void ClassicPvPUnlocked() => InitOnce();

    /// <summary>Not before the player has played enough for their statistics to say something.</summary>
    public bool IsJFYEnabled() =>
        allowJFY
        && Data.TotalClassicGamesPlayed > 1
        && Data.TotalInstantGamesPlayed >= GameModel.getInstance().OnboardingSettings.InstantFirstGamesScoreTargets.Length;

    /// <summary>Nothing more is to be waited for. A failure is an answer, too.</summary>
    public bool IsOKToDisplay() => !IsJFYEnabled() || (receivedUsersResponse && receivedStatsResponse);

    public void RefreshAll()
    {
        if (allowJFY)
        {
            UpdateJustForYou();
        }
    }

    public void LanguageChanged()
    {
        if (allowJFY)
        {
            GetOurRanking();
        }
    }

    public void OptInStatusChanged()
    {
        if (allowJFY)
        {
            TestUpdateActivity();
        }
    }

    internal static void Join(GameEvents game)
    {
        var suggestions = GetInstance();
        game.Started += suggestions.InitOnce;
        game.DocumentsMerged += suggestions.InitOnce;
        ServerTimeUtil.OnServerOffsetUpdated += suggestions.InitOnce;
        game.ArrivedHome += suggestions.AskForTheFirstTime;
        game.Frame += () =>
        {
            if (Clock.Current.RealTime >= suggestions.nextRefresh)
            {
                suggestions.UpdateJustForYou();
            }
        };
    }

    /// <summary>
    /// Without a snooze the preference decides; with one, only whether it is over. When it is over
    /// and the preference was off, this also switches the preference on, clears the end and writes
    /// both to disk, so the next call takes the first branch.
    /// </summary>
    private static bool WantsChallenges()
    {
        if (Data.JustForYouSnoozeEnd?.Date is not { } end)
        {
            return Data.Preferences.ReceiveJFYChallenges;
        }

        var now = ServerTimeUtil.GetServerTime();
        Log.Info($"SNOOZE CHECK  now.Date.Value: {now}.  reset.Date.Value: {end}");
        var isOver = !now.IsBefore(end, TimeSpan.FromDays(1));
        if (isOver && !Data.Preferences.ReceiveJFYChallenges)
        {
            Log.Info("SNOOZE COMPLETE!");
            UpdateJFYPreferences(true, null);
        }

        return isOver;
    }

    /// <summary>
    /// Appends ten blank items and cuts at ten, so the list has ten places however many suggestions
    /// come in: four suggestions are followed by six blanks. The ids are given last, by place, from
    /// jfy1 to jfy10.
    /// </summary>
    private static List<JustForYouItem> FilledUp(IEnumerable<JustForYouItem> suggestions, LoadStatus rest) =>
    [
        .. suggestions
            .Concat(Enumerable.Range(0, PLACEHOLDER_COUNT).Select(_ => Nobody(rest)))
            .Take(PLACEHOLDER_COUNT)
            .Select((item, place) => item with { ItemID = $"jfy{place + 1}" }),
    ];

    private static JustForYouItem Nobody(LoadStatus why) => new("", new DisplayUser(), "", 0, 0, 0) { LoadState = why };

    private static OnlineUserStatisticsRequest Wanted(StatisticAggregationPeriod period, params IEnumerable<string> names) =>
        new() { StatisticAggregationPeriod = period, StatisticNames = [.. names.Select(StatisticName.FromName)] };

    /// <summary>Those who can be challenged, and with whom the player has no match yet.</summary>
    private static List<(DisplayUser, Func<string, int>)> Candidates(List<UserWithStatEntries> found)
    {
        var people = LocalProfileManager.Instance;
        // A room may have no other player yet; OfType drops those nulls. Blocked users count as
        // taken, too.
        var taken = Duels.Rooms.Concat(Duels.Invites).Select(room => room.OtherPlayer()?.UserId).OfType<long>()
            .Concat(User.CorePlayerData.GetBlockedUsers()).ToHashSet();
        return
        [
            .. from other in found
               where other.User != null
               let user = people.GetDisplayUserFromMorLenUser(other.User!)
               where user.PublicWriteData!.IsPlayable && !taken.Contains(user.ID)
               select (user, Likeness.StatsOf(other)),
        ];
    }

    /// <summary>Level, service's clock and account arrive in any order.</summary>
    private void InitOnce()
    {
        if (startedFor != MyId)
        {
            Init();
        }
    }

    /// <summary>The last match may have been the one that opens suggestions, and the home screen waits for them.</summary>
    private void AskForTheFirstTime()
    {
        // Only for the first search. Earlier updates may have ended without one because too few
        // matches were played; after it the timer takes over.
        if (IsJFYEnabled() && !hasAsked && jfyNamespace != null)
        {
            UpdateJustForYou();
        }
    }

    private void GetOurRanking()
    {
        var language = LocaleUtil.GetDictionaryCodeForLocaleAsString(Data.Preferences.PlayerLocale);
        // Set before the request, since the update that follows needs it even when the ranking
        // fails. In that case EloRanking keeps its former value, at first 0.
        jfyNamespace = "JustForYou_" + language;
        User.RequestUserRanking(RankingOwner.FromUserId(MyId), QvBackend.PvpRankingTemplateName, language)
            .Then(answer => { EloRanking = answer.Ranking?.rating ?? EloRanking; }, Failed)
            .Finally(UpdateJustForYou);
    }

    internal void UpdateJustForYou()
    {
        // Set before the check below, so a player who has no suggestions yet is looked at again
        // after 300 seconds. The time runs from the request, not from its answer.
        nextRefresh = Clock.Current.RealTime + REFRESH_SECONDS;
        if (IsJFYEnabled() && jfyNamespace != null)
        {
            hasAsked = true;
            // Comes before the requests below, because an opt-in is not sent by itself but waits
            // for one to carry it.
            TestUpdateActivity();
            TestGetOurStats();
            FindUsers(jfyNamespace);
        }
        else
        {
            OnJustForYouRefresh.Raise("[JustForYouController] no suggestions");
        }
    }

    /// <summary>Goes along with the next request. Who says no is withdrawn, not merely left unreported.</summary>
    private void TestUpdateActivity()
    {
        var wasOptedIn = hasOptedIn;
        hasOptedIn = jfyNamespace != null && WantsChallenges();
        if (hasOptedIn)
        {
            User.RequestUpdatePlayerApplicationActivity(Online, jfyNamespace!, (long)EloRanking, sendRequest: false);
        }
        else if (wasOptedIn)
        {
            // Sent at once, and only on the change from yes to no; a player who had not opted in
            // causes no request.
            User.RequestUpdatePlayerApplicationActivity(Online, sendRequest: true);
        }
    }

    private void TestGetOurStats()
    {
        // The first few matches change them a lot, later ones hardly.
        if (regularStatsBundle != null && Data.TotalGamesPlayed > 3)
        {
            return;
        }

        // While the new bundle is on its way there is none, so an answer from FindUsers that
        // arrives first gives placeholders, not suggestions from old numbers.
        regularStatsBundle = null;
        StatsManager.Instance.GetRegularStatsBundle(MyId, StatisticAggregationPeriod.Weekly, Take)
            .Catch(Failed)
            .Finally(() => receivedStatsResponse = true);

        void Take(RegularStatsBundle stats)
        {
            // Set before the list is rebuilt, because listeners to the refresh may ask
            // IsOKToDisplay. The Finally above covers failures.
            receivedStatsResponse = true;
            // Likeness.StatsOf reads the first element of both lists, so neither may be empty.
            // Otherwise the bundle stays null and the next update asks again.
            if (stats is { RegularStats.Count: > 0, RegularStatsOverTime.Count: > 0 })
            {
                regularStatsBundle = stats;
                ConfigureJustForYouItems();
            }
        }
    }

    private void FindUsers(string where)
    {
        // Two requests, because logins are compared by the week and everything else over all time.
        List<OnlineUserStatisticsRequest> wanted =
        [
            Wanted(StatisticAggregationPeriod.AllTime, Likeness.AllTime.Keys),
            Wanted(StatisticAggregationPeriod.Weekly, Likeness.Logins),
        ];
        User.RequestFindUsersOnline(where, (long)EloRanking, wanted, PLACEHOLDER_COUNT)
            .Then(Take, Failed)
            .Finally(() => receivedUsersResponse = true);

        void Take(List<UserWithStatEntries> found)
        {
            (receivedUsersResponse, opponentsStats) = (true, found);
            ConfigureJustForYouItems();
        }
    }

    private static void Failed(Exception error) => Log.Warning($"[JustForYouController] {error.Message}");

    /// <summary>
    /// Runs after either answer. With one still lacking, all ten places are placeholders; with
    /// both, places without a suggestion are marked Empty.
    /// </summary>
    private void ConfigureJustForYouItems()
    {
        JustForYouItems = regularStatsBundle != null && opponentsStats != null
            ? FilledUp(Suggestions(regularStatsBundle, opponentsStats), LoadStatus.Empty)
            : FilledUp([], LoadStatus.Placeholder);
        OnJustForYouRefresh.Raise("[JustForYouController] suggestions");
    }

    private static IEnumerable<JustForYouItem> Suggestions(RegularStatsBundle own, List<UserWithStatEntries> found)
    {
        // A random start, then in turn, so neighbours differ: a start of 2 gives backgrounds 3, 1,
        // 2, 3.
        var first = Random.Shared.Next(Backgrounds);
        // Shuffled because an earlier reason takes its opponent away from later ones. Each reason
        // gives one item at most, so the seven in Likeness.All fill no more than seven of the ten
        // places.
        return Likeness.Suggest(Likeness.All.AsEnumerable().Shuffle(), Likeness.StatsOf(own), Candidates(found))
            .Select((item, place) => item with { BackgroundIndex = ((first + place) % Backgrounds) + 1, LoadState = LoadStatus.Valid });
    }
}
