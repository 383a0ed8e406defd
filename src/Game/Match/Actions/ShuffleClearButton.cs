namespace MatchMain;

/// <summary>Shuffles the tray, or clears the rack when letters lie there.</summary>
public sealed class ShuffleClearButton : SceneComponent
{
    public required Button Button { get; init; }

    public required Picture Icon { get; init; }

    public required Text Label { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    /// <summary>A wildcard stays on the rack, so there is nothing to clear when it lies there alone.</summary>
    private static bool Clears => Match.GetRackTiles().Any(tile => !tile.IsWildcard);

    /// <summary>In the first match it only helps out where all letters are up.</summary>
    public void UpdateButton()
    {
        Object.Active = Match.IsRoundOpen && (UserStateUtil.Data.CompletedGameTutorial || Match.GetTrayTiles().Count == 0);
        Icon.Name = Clears ? "signs/arrow-fat-lines-down-fill" : "signs/shuffle-bold";
        Label.Key = Clears ? "match_clear" : "match_shuffle";
    }

    protected override void Wake() => Button.Clicked += Click;

    private void Click()
    {
        if (Match.lockState != MatchModel.LockState.unlocked)
        {
            return;
        }

        if (Clears)
        {
            MatchScreen.getInstance().Clear();
        }
        else
        {
            MatchScreen.getInstance().Shuffle();
        }

        UpdateButton();
    }
}
