/*
 * Shows how many wildcards the player owns and opens the selector on a press. UpdateButton works
 * everything out afresh from the user data, the match and the wildcard controller, and runs again
 * whenever the controller announces a change. The press itself spends nothing.
 */
namespace MatchMain;

/// <summary>The player's wildcards. It asks before it spends one.</summary>
public sealed class WildcardButton : SceneComponent
{
    public required Button Button { get; init; }

    public required LetterTile Tile { get; init; }

    public required Badge Count { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    public void UpdateButton()
    {
        var data = UserStateUtil.Data;
        // Missing user data fails the pattern, so the button stays hidden then, as it does until
        // both tutorials are done.
        Object.Active = data is { CompletedGameTutorial: true, CompletedTobiroChallengeTutorial: true }
            && !CurrentMatch.IsDailyChallenge
            && WildcardController.Instance.IsWildcardAvailable
            && Match.IsRoundOpen;
        var count = WildcardController.Instance.Owned;
        // Dark both when none is owned and while one is already in play.
        Tile.Style = count > 0 && !Match.IsWildCardActive ? TileStyle.Wildcard : TileStyle.DarkWildcard;
        Count.Number = count;
    }

    protected override void Wake()
    {
        Button.Clicked += Click;
        WildcardController.Instance.OnWildcardsUpdated += WhileAlive(UpdateButton);
    }

    private static void Click()
    {
        if (Match.lockState == MatchModel.LockState.unlocked)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_WILDCARD_BUTTON_CLICKED);
            TopCanvasScript.getInstance().ShowWilecardSelector();
        }
    }
}
