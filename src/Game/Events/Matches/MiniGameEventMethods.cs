using BrastelApi.Happenings;

/// <summary>The levels of the mini-game, a map a chapter. Progress outlives the happenings, and goes on in the next.</summary>
public sealed class MiniGameEventMethods() : MatchEventMethods(typeof(MapEventConfiguration), "miniGame")
{
    public bool TakesTickets => HasActiveHappening(out var happening) && !HasFinishedEvent(happening);

    public static MiniGameEventMethods Get() => World.Current.Get<MiniGameEventMethods>();

    public string? GetCustomDataProgressId(HappeningData? happening) => GetHappeningCustomData(happening)?.ProgressId;

    public bool HasUserState(QvPrivateUserStateData data, string progressId) => data.MiniGamesProgressUserStates.ContainsKey(progressId);

    /// <summary>The player's progress, made when it is missing; null for what is no happening of the mini-game.</summary>
    public MiniGameProgressUserState? GetCreateMiniGamesProgressUserState(HappeningData? happening, bool writeMissingToServer) =>
        GetCustomDataProgressId(happening) is { Length: > 0 } progressId
            ? GetOrCreate(Data.MiniGamesProgressUserStates, progressId, happening!, writeMissingToServer)
            : null;

    /// <summary>All levels that the game has are won, and the last chapter's prize is taken.</summary>
    public bool HasFinishedEvent(HappeningData happening) =>
        Progress(happening).Level >= GameData.Instance.RuruVezeConfiguration.Settings.Levels.Count && !IsChapterUnclaimed(happening);

    /// <summary>Goes on to the next chapter. Nothing happens unless the player stands at the goal.</summary>
    /// <returns>As <see cref="OwedPrize.Claim"/>.</returns>
    public Promise<List<EventReward>> ClaimChapterRewards(HappeningData happening)
    {
        if (!IsChapterUnclaimed(happening))
        {
            return Promise<List<EventReward>>.Resolved([]);
        }

        var prize = $"{GetCustomDataProgressId(happening)}/{GetChapterNumber(happening)}";
        Progress(happening).TotalMapCompletions++;
        SetChapterComplete(happening);
        return PrizeClaims.Claim(prize, GetEventContent<MapEventConfiguration>(happening)!.GetEventCompletionRewards());
    }

    /// <summary>The intro is due once in each happening; asking about a new one makes it so.</summary>
    public bool SeenHappeningIntroPopupForThisEvent(HappeningData happening)
    {
        if (HasFinishedEvent(happening))
        {
            return false;
        }

        var progress = Progress(happening);
        if (progress.LastEventEnteredId != happening.Id)
        {
            (progress.LastEventEnteredId, progress.SeenEventIntro) = (happening.Id!, false);
            UserStateUtil.WriteDataToDisk(Data);
        }

        return progress.SeenEventIntro;
    }

    public int GetChapterNumber(HappeningData happening) => Progress(happening).Chapter + 1;

    /// <summary>Within the chapter, counted from 1.</summary>
    public int GetCurrentLevelNumber(HappeningData happening) => Progress(happening).RoundsCompleted + 1;

    /// <summary>The share of the chapter's map that lies behind the player.</summary>
    public float GetAbsoluteProgress(HappeningData happening) =>
        (float)Progress(happening).RoundsCompleted / GetEventContent<MapEventConfiguration>(happening)!.RoundConfigurations.Count;

    /// <summary>Goes on to the next chapter's map. The caller writes the document.</summary>
    public void SetChapterComplete(HappeningData happening)
    {
        var progress = Progress(happening);
        progress.Chapter++;
        progress.ResetRounds();
        (progress.SeenEventIntro, progress.LastEventEnteredId, progress.SeenInitialMapScroll) = (false, "", false);
    }

    public void DeleteData(HappeningData? happening)
    {
        if (GetCustomDataProgressId(happening) is { Length: > 0 } progressId)
        {
            Data.MiniGamesProgressUserStates.Remove(progressId);
            UserStateUtil.WriteDataToDisk(Data);
        }
    }

    public void DeleteAllProgress()
    {
        foreach (var happening in GetAllEvents())
        {
            DeleteData(happening);
        }
    }

    /// <summary>The path of a template of the mini-games, if the game has it.</summary>
    public string? LoadPrefabFromRelativeResourcePath(string? relativePath) => FindTemplate("MiniGames/", relativePath);

    public string? LoadHomeToastPrefab(HappeningData happening) => LoadPrefabFromRelativeResourcePath("Toasts/MiniGamesToastRuruVeze");

    public override bool CanDisplayPopups() => base.CanDisplayPopups() && IsHomeInView();

    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (CanDisplayPopups())
        {
            base.TriggerHomeScenePopups(refreshBefore);
            TryShowStartedPopupForActiveHappenings();
        }
    }

    public void TryShowStartedPopupForActiveHappenings()
    {
        if (HasActiveHappening(out var happening) && !HasFinishedEvent(happening))
        {
            // It leads to the map, over which whatever still waited would come up.
            HomeScreen.getInstance()?.WhenFree(() => ShowIntro(happening));
            CreateToastForMiniGameEvent(happening);
        }
    }

    public void CreateToastForMiniGameEvent(HappeningData happening) =>
        ToastsContainer.Instance?.GetManager<MiniGameToastsManager>()?.GetOrCreateToastForHappening(happening);

    /// <summary>The home screen opens the map of the current event when the player comes back.</summary>
    public void MakeCurrent(HappeningData happening, EventConfigurationBase? map) =>
        MatchController.getInstance().SetEvent(map, happening);

    /// <summary>From the home screen.</summary>
    public void OpenMap(HappeningData happening)
    {
        var map = GetEventContent<MapEventConfiguration>(happening);
        MakeCurrent(happening, map);
        HomeScreen.getInstance()?.ShowEvent(happening, map, "HomePage", fromHomeScreen: true, completedEvent: false);
    }

    private void ShowIntro(HappeningData happening)
    {
        if (!SeenHappeningIntroPopupForThisEvent(happening))
        {
            PopupManager.Instance?.ShowMiniGamesIntroPopup(happening);
        }
    }

    private bool IsChapterUnclaimed(HappeningData happening) =>
        Progress(happening).RoundsCompleted >= GetEventContent<MapEventConfiguration>(happening)?.RoundConfigurations.Count - 1;

    private MiniGameProgressUserState Progress(HappeningData happening) =>
        GetCreateMiniGamesProgressUserState(happening, writeMissingToServer: false) ?? new();
}
