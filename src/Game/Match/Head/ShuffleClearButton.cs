using Engine;
using Game.Widgets;

namespace MatchMain;

/// <summary>Shuffles the tray, or clears the rack when letters lie there.</summary>
public sealed class ShuffleClearButton : SceneComponent
{
    public required Button Button { get; init; }

    public required Picture Icon { get; init; }

    public required Text Label { get; init; }

    private static Model Match => Model.getInstance();

    public void UpdateButton()
    {
        Object.Active = UserStateUtil.Data.CompletedGameTutorial
            && Match is { matchState: Model.MatchState.active, roundStage: Model.RoundStage.swapping };
        var clears = Match.GetRackTiles().Count > 0;
        Icon.Name = clears ? "signs/arrow-fat-lines-down-fill" : "signs/shuffle-bold";
        Label.Key = clears ? "match_clear" : "match_shuffle";
    }

    protected override void Wake() => Button.Clicked += Click;

    private void Click()
    {
        if (Match.lockState != Model.LockState.unlocked)
        {
            return;
        }

        // A wildcard stays on the rack, so there is nothing to clear when it lies there alone.
        var rack = Match.GetRackTiles().Count;
        if (rack == 0 || (rack == 1 && Match.IsWildCardActive))
        {
            Controller.getInstance().Shuffle();
        }
        else
        {
            Controller.getInstance().Clear();
        }

        UpdateButton();
    }
}
