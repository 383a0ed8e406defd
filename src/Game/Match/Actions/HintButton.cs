namespace MatchMain;

/// <summary>A hint for gems, where no video can pay for it.</summary>
public sealed class HintButton : PricedButton
{
    public required Text Cost { get; init; }

    public void UpdateButton(long swapCost, long diamondTotal)
    {
        Object.Active = Match is { matchState: Model.MatchState.active, roundStage: not Model.RoundStage.submitting }
            && Match.GetFirstUnusedScoreLine() is { } line
            && line.hintRevealCount != line.maxLetterCount;
        Cost.Content = $"{swapCost}";
        SetPrice(swapCost, diamondTotal);
    }

    protected override void Click()
    {
        if (Match.lockState != Model.LockState.unlocked || IsBusy)
        {
            return;
        }

        if (Price == TooDear)
        {
            Controller.AddGemsClick();
            return;
        }

        Object.Active = false;
        Controller.BonusHintClick(Price);
        RestForAMoment();
    }
}
