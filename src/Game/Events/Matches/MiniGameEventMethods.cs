using BrastelApi.Happenings;

/// <summary>The levels of the mini-game, a map a chapter. Progress outlives the happenings, and goes on in the next.</summary>
public sealed class MiniGameEventMethods() : MatchEventMethods(typeof(MapEventConfiguration), "miniGame")
{
    public static MiniGameEventMethods Get() => World.Current.Get<MiniGameEventMethods>();

    public string? GetCustomDataProgressId(HappeningData? happening) => GetHappeningCustomData(happening)?.ProgressId;

    public bool HasUserState(QvPrivateUserStateData data, string progressId) => data.MiniGamesProgressUserStates.ContainsKey(progressId);

    /// <summary>The player's progress, made when it is missing; null for what is no happening of the mini-game.</summary>
    public MiniGameProgressUserState? GetCreateMiniGamesProgressUserState(HappeningData? happening, bool writeMissingToServer) =>
        GetCustomDataProgressId(happening) is { Length: > 0 } progressId
            ? GetOrCreate(Data.MiniGamesProgressUserStates, progressId, happening!, writeMissingToServer)
            : null;

    /// <summary>All levels that the game has are won.</summary>
    [Awaits(Feature.TileMatch, "take the number of levels from the game data's settings of the mini-game")]
    public bool HasFinishedEvent(HappeningData happening) =>
        Progress(happening).Level >= (ClientProperties.Get("RuruVezeConfiguration", new LevelList([])).Levels?.Count ?? 0);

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

    [Awaits(Feature.TileMatch,
        "then, unless HasFinishedEvent: ShowMiniGamesIntroPopup unless SeenHappeningIntroPopupForThisEvent; CreateToastForMiniGameEvent")]
    public override void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (CanDisplayPopups())
        {
            base.TriggerHomeScenePopups(refreshBefore);
        }
    }

    private MiniGameProgressUserState Progress(HappeningData happening) =>
        GetCreateMiniGamesProgressUserState(happening, writeMissingToServer: false) ?? new();

    private sealed record LevelList(List<int>? Levels);
}
