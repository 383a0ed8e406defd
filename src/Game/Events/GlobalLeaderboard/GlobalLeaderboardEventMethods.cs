using BrastelApi.Happenings;
using Game.Events;
using Kov.Core.Utils;
using static GlobalLeaderboardHandler;

/// <summary>Everybody's match points on two leaderboards, that of the world and that of the player's language.</summary>
public sealed class GlobalLeaderboardEventMethods() : EventMethodsBase(typeof(GlobalLeaderboardEventContent), "globalLeaderboard")
{
    public const string GLOBAL_REGION_PARTITION = "global";

    private const string Tag = $"[{nameof(GlobalLeaderboardEventMethods)}]";
    private const double LongestWait = 30;

    private readonly Dictionary<string, GlobalLeaderboardHandler> handlers = [];
    private string? loadedAfterEnd;
    private bool hasFailed;
    private bool isRankUp;

    public event Action? OnInitialised;

    /// <summary>With the points, and whether they brought a better place.</summary>
    public event Action<int, bool>? OnGlobalLeaderboardStatusChanged;

    /// <summary>The player's places are known, if the player has any.</summary>
    public bool Initialised { get; private set; }

    private static GlobalLeaderboardUserState State => Data.GlobalLeaderboardUserState;

    public static GlobalLeaderboardEventMethods Get() => World.Current.Get<GlobalLeaderboardEventMethods>();

    public bool SeenHappeningIntroPopup(HappeningData? happening) => IsOwn(happening) && State.IntroPopupsSeen > 0;

    public bool IsIntroDue(HappeningData happening) => !IsOwn(happening) || State.IntroPopupsSeen < Content(happening).IntroPopsLimit;

    /// <summary>
    /// Makes the player's state that of this happening, and says whether it is. It isn't while the one before still owes
    /// its prizes, which a new beginning would wipe out. The caller writes the document.
    /// </summary>
    public bool EnterHappening(HappeningData happening)
    {
        if (!IsOwn(happening) && !GetRewardStateHappenings().Any(RewardStateRequirementsMet))
        {
            Log.Info($"{Tag}: Resetting global leaderboard userstate to happening {happening.Id}");
            var waiting = WaitingPoints(happening);
            Data.GlobalLeaderboardUserState =
                new() { LastSeenHappeningId = happening.Id!, DictionaryCode = UserStateUtil.WordLanguage };
            UserStateUtil.OnceWritten(() => CommitValueToLeaderboards(waiting));
        }

        return IsOwn(happening);
    }

    public GlobalLeaderboardHandler GetCachedHandler(HappeningData happening, Size size)
    {
        var state = IsOwn(happening) ? State : new() { DictionaryCode = UserStateUtil.WordLanguage };
        return size == Size.Global
            ? GetOrCreateLeaderboardHandler(happening, GLOBAL_REGION_PARTITION, state.LastJoinedGlobalLeaderboardID)
            : GetOrCreateLeaderboardHandler(happening, state.DictionaryCode.ToString(), state.LastJoinedLocaleLeaderboardID);
    }

    /// <summary>
    /// Adds a match's points to both leaderboards of the active happening; they wait while it can't be entered. Without
    /// points or happening nobody is called.
    /// </summary>
    public void CommitValueToLeaderboards(int value, Action? onValueCommitted = null, Action? onError = null)
    {
        if (value <= 0 || !HasActiveHappening(out var happening))
        {
            return;
        }

        if (!EnterHappening(happening))
        {
            (State.WaitingPoints, State.WaitingHappeningId) = (WaitingPoints(happening) + value, happening.Id!);
            UserStateUtil.WriteDataToDiskAndServer(Data);
            return;
        }

        var (world, locale) = (GetCachedHandler(happening, Size.Global), GetCachedHandler(happening, Size.Locale));
        var before = (World: world.Rank, Locale: locale.Rank);
        isRankUp = false;
        Promise.All([world.CommitValueToServer(value), locale.CommitValueToServer(value)]).Then(Committed, Failed);

        void Committed()
        {
            Log.Info($"{Tag}: Value of ({value}) committed to stats leaderboards");
            isRankUp = world.Rank < before.World || locale.Rank < before.Locale;
            KeepPlaces(happening, world, locale);
            AnalyticsInterface.Instance.OnGlobalLeaderboardScoreSubmitted(world, locale);
            onValueCommitted?.Invoke();
        }

        void Failed(Exception error)
        {
            Action<string> log = error is LeaderboardClosedException ? Log.Warning : Log.Error;
            log($"{Tag}: Error when attempting to commit score to stats leaderboard. {error.Message}");
            onError?.Invoke();
        }
    }

    /// <summary>The points of a match have reached the home screen.</summary>
    public void AwardGlobalLeaderboardPoints(int points) => OnGlobalLeaderboardStatusChanged.Raise($"{Tag} points", points, isRankUp);

    /// <summary>What the player's place on one of the leaderboards pays.</summary>
    public List<EventReward> GetRewards(HappeningData happening, Size size) =>
        EventUtil.GetLeaderboardRewardForPosition(GetCachedHandler(happening, size).Rank ?? 0, Content(happening).GetBucketsForSize(size));

    /// <summary>Claims the prizes and medals of both final places. Nothing happens a second time, nor before they are known.</summary>
    /// <returns>As <see cref="OwedPrize.Claim"/>.</returns>
    public Promise<List<EventReward>> ClaimRewards(HappeningData happening)
    {
        if (!Initialised || loadedAfterEnd != happening.Id || !RewardStateRequirementsMet(happening))
        {
            return Promise<List<EventReward>>.Resolved([]);
        }

        State.EndedPopupSeen = true;
        var claim = PrizeClaims.Claim(
            happening.Id!, [.. GetRewards(happening, Size.Global), .. GetRewards(happening, Size.Locale)]);
        EventPrizes.AwardMedal(GetCachedHandler(happening, Size.Global).Rank ?? 0);
        EventPrizes.AwardMedal(GetCachedHandler(happening, Size.Locale).Rank ?? 0);
        RefreshHappeningsCache();
        return claim;
    }

    /// <summary>The places of the last match may be hours old. What is known stays until the service has answered.</summary>
    public void RefreshPlaces(HappeningData happening)
    {
        if (HasJoined(happening))
        {
            FetchPlaces(happening).Then(() => OnInitialised.Raise($"{Tag} places"));
        }
    }

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (!CanDisplayPopups())
        {
            return;
        }

        base.TriggerHomeScenePopups(refreshBefore);
        if (!Initialised)
        {
            OnInitialised -= TriggerPopupsOnceInitialised;
            OnInitialised += TriggerPopupsOnceInitialised;
            if (hasFailed)
            {
                Initialise();
            }

            return;
        }

        if (HasRewardHappening(out var ended))
        {
            PopupManager.Instance?.ShowGlobalLeaderboardEndedPopup(ended);
        }

        if (HasActiveHappening(out var happening) && IsIntroDue(happening))
        {
            PopupManager.Instance?.ShowGlobalLeaderboardIntroPopup(happening);
        }

        EventToasts.GlobalLeaderboard();
    }

    /// <summary>Like its siblings, the path of a template; null where the content names none that the game has.</summary>
    public string? LoadHomeToastPrefab(HappeningData happening) => Template(Content(happening).HomeBadgeFilePath);

    public string? LoadIntroPopupPrefab(HappeningData happening) => Template(Content(happening).IntroPopupFilePath);

    public string? LoadExplanationOverlayPrefab(HappeningData happening) => Template(Content(happening).ExplanationPopupFilePath);

    public string? LoadEndedPopupPrefab(HappeningData happening) => Template(Content(happening).EndedPopupFilePath);

    protected override void Initialise() => CoroutineRunner.Run(LoadPlaces(), Tag);

    /// <summary>Prizes go by the final places, not by those of the player's last match.</summary>
    protected override void OnCacheRefreshed()
    {
        if (HasRewardHappening(out var happening) && happening.Id != loadedAfterEnd)
        {
            Initialise();
        }
    }

    protected override bool RewardStateRequirementsMet(HappeningData happening) => HasJoined(happening) && !State.EndedPopupSeen;

    protected override bool ClaimedRequirementsMet(HappeningData happening) => HasJoined(happening) && State.EndedPopupSeen;

    private static bool IsOwn(HappeningData? happening) => State.LastSeenHappeningId == happening?.Id;

    private static int WaitingPoints(HappeningData happening) =>
        State.WaitingHappeningId == happening.Id ? State.WaitingPoints : 0;

    private static bool HasJoined(HappeningData? happening) => IsOwn(happening) && State.JoinedLeaderboard;

    private static void SetLeaderboardInfoInUserstate(string globalId, string localeId)
    {
        if (globalId.Length > 0 && localeId.Length > 0)
        {
            State.JoinedLeaderboard = true;
            (State.LastJoinedGlobalLeaderboardID, State.LastJoinedLocaleLeaderboardID) = (globalId, localeId);
        }
    }

    private void KeepPlaces(HappeningData happening, GlobalLeaderboardHandler world, GlobalLeaderboardHandler locale)
    {
        // The documents may have been merged anew meanwhile.
        if (EnterHappening(happening))
        {
            SetLeaderboardInfoInUserstate(world.ServerLeaderboardId, locale.ServerLeaderboardId);
            State.LastKnownGlobalLeaderboardPlacement = world.Rank ?? 0;
            State.LastKnownLocaleLeaderboardPlacement = locale.Rank ?? 0;
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }
    }

    /// <summary>The game may have ended before it heard where the first points had landed.</summary>
    private void JoinUnheard(HappeningData happening) => FetchPlaces(happening).Then(() =>
    {
        KeepPlaces(happening, GetCachedHandler(happening, Size.Global), GetCachedHandler(happening, Size.Locale));
        OnInitialised.Raise($"{Tag} places");
    });

    private GlobalLeaderboardEventContent Content(HappeningData happening) => GetEventContent<GlobalLeaderboardEventContent>(happening)!;

    private string? Template(string? relativePath) => FindTemplate("GlobalLeaderboards/", relativePath);

    private GlobalLeaderboardHandler GetOrCreateLeaderboardHandler(HappeningData happening, string regionPartition, string serverId)
    {
        var id = CreateLocalLeaderboardID(happening, regionPartition);
        if (!handlers.TryGetValue(id, out var handler))
        {
            handlers[id] = handler = new GlobalLeaderboardHandler(happening, Content(happening), regionPartition);
        }

        // The first score may have been sent from another device.
        if (handler.ServerLeaderboardId.Length == 0)
        {
            handler.ServerLeaderboardId = serverId;
        }

        return handler;
    }

    private Promise FetchPlaces(HappeningData happening) =>
        Promise.All(Enum.GetValues<Size>().Select(size => GetCachedHandler(happening, size).FetchEntriesFromServer()));

    private IEnumerable<Wait?> LoadPlaces()
    {
        Initialised = hasFailed = false;
        loadedAfterEnd = HasRewardHappening(out var ended) ? ended.Id : null;
        if (GetActiveHappening() is { } running && !HasJoined(running))
        {
            JoinUnheard(running);
        }

        if ((ended ?? GetActiveHappening()) is { } happening && HasJoined(happening))
        {
            var deadline = Clock.Current.RealTime + LongestWait;
            var places = FetchPlaces(happening);
            yield return Wait.While(() => places.IsPending && Clock.Current.RealTime < deadline);
            hasFailed = !places.IsResolved;
        }

        if (hasFailed)
        {
            Log.Warning($"{Tag}: The player's places could not be fetched.");
            yield break;
        }

        Initialised = true;
        OnInitialised.Raise($"{Tag} places");
    }

    private void TriggerPopupsOnceInitialised()
    {
        OnInitialised -= TriggerPopupsOnceInitialised;
        TriggerHomeScenePopups(refreshBefore: false);
    }
}
