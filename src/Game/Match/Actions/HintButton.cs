/*
 * Offers a gem hint for the first unused line while the match is active, and spends the price that
 * UpdateButton stored last.
 */
namespace MatchMain;

/// <summary>A hint for gems, where no video can pay for it.</summary>
public sealed class HintButton : PricedButton
{
    public required Text Cost { get; init; }

    public void UpdateButton(long swapCost, long diamondTotal)
    {
        // A line of 5 letters with 5 revealed has nothing left to hint at, so the button goes.
        Object.Active = Match is { matchState: MatchModel.MatchState.active, roundStage: not MatchModel.RoundStage.submitting }
            && Match.GetFirstUnusedScoreLine() is { } line
            && line.hintRevealCount != line.maxLetterCount;
        Cost.Content = $"{swapCost}";
        SetPrice(swapCost, diamondTotal);
    }

    protected override void Click()
    {
        if (Match.lockState != MatchModel.LockState.unlocked || IsBusy)
        {
            return;
        }

        if (Price == TooDear)
        {
            Screen.AddGemsClick();
            return;
        }

        // Hidden at once; the next UpdateButton decides whether it returns.
        Object.Active = false;
        Screen.BonusHintClick(Price);
        RestForAMoment();
    }
}
