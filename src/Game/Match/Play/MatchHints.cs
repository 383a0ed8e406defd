using static TutorialTerms;

namespace MatchMain;

/// <summary>Knows when a hint helps in a match and when it would disturb. One that has to wait keeps its turn.</summary>
internal static class MatchHints
{
    private static bool IsInMatch => Stage.Current.Scenes.Active == SceneNames.Match;

    private static MatchModel Match => MatchModel.getInstance();

    private static bool IsBuildingWord => Match.IsRoundOpen && Match.IsItMyGo && Match.GetRackTiles().Count > 0;

    /// <summary>Players come to play: a match has room for one lesson, beside what popups explain about themselves.</summary>
    public static bool IsWelcome(string hint) => !IsInMatch || hint switch
    {
        _ when CurrentMatch.IsDailyChallenge => false,
        HINT_FIRST_CARD_PACK or HINT_FIRST_TILE_UNLOCK => true,
        _ when SlidesScript.IsSlideOpen || TopCanvasScript.getInstance() is { IsBoardCovered: true } => false,

        // The clock would run on behind it.
        _ when CurrentMatch.Report is { TimeLimitType: not TimeLimitTypes.None } => false,

        // It speaks of the word that has lain on the rack for a while.
        HINT_SUBMIT_WORDS => true,
        _ when IsBuildingWord => false,

        // Whoever skipped the first match learns here how to lay a word, and needs both tips for that.
        HINT_MAKE_WORDS => true,
        _ => CurrentMatch.Report is not { HasShownHint: true },
    };

    public static void Remember()
    {
        if (IsInMatch && CurrentMatch.Report is { } report)
        {
            report.HasShownHint = true;
        }
    }
}
