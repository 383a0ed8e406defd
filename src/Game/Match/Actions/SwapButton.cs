/*
 * Offers letter swaps, first the free ones and then those with a price. Wake makes one slot for
 * each zero among the match report's swap costs. UpdateButton turns the current counts into faces,
 * slots and a price, and Click goes by the price as it last stood. A press either leads to the gem
 * offer or runs Swap, which hands the swap to the screen and reports it.
 */
using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>The free swaps of the round, one numbered place for each; after them a price.</summary>
public sealed class SwapButton : PricedButton
{
    private readonly List<SwapSlot> slots = [];

    public required SceneObject FreeFace { get; init; }

    public required SceneObject PriceFace { get; init; }

    public required SceneObject SlotRow { get; init; }

    public required Text Cost { get; init; }

    public void UpdateButton(int freeSwapsRemainingCount, long swapCost, long diamondTotal)
    {
        var isFree = freeSwapsRemainingCount > 0;
        FreeFace.Active = isFree;
        PriceFace.Active = !isFree;
        Cost.Content = $"{swapCost}";
        SetPrice(isFree ? 0 : swapCost, diamondTotal);
        Button.Interactable = HasLetters;
        for (var i = 0; i < slots.Count; i++)
        {
            // Slots empty from the right: with three slots and two swaps left, indexes 0 and 1 are
            // active and index 2 is inactive.
            slots[i].ActiveContainer.Active = i < freeSwapsRemainingCount;
            slots[i].InactiveContainer.Active = i >= freeSwapsRemainingCount;
        }
    }

    protected override void Wake()
    {
        base.Wake();
        // Without a report or a cost list there are no slots, and the button still works.
        var free = CurrentMatch.Report?.SwapCost?.Count(cost => cost == 0) ?? 0;
        for (var number = 1; number <= free; number++)
        {
            var slot = Templates.Make("Match/SwapSlot", SlotRow)!.Get<SwapSlot>()!;
            slot.Init(number);
            slots.Add(slot);
        }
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
        }
        else if (HasLetters)
        {
            Swap();
            RestForAMoment();
        }
    }

    private void Swap()
    {
        // Read before SwapClick runs, so the choice of report below goes by the stage in which the
        // player pressed.
        var wasDealing = Match.roundStage == MatchModel.RoundStage.dealing;
        if (Price > 0)
        {
            Screen.BonusSwapClick(Price);
            SwapReport.Swapped(isPaid: true, isVideo: false);
            return;
        }

        TrackingApi.Trackeconomy_precursor("free_swap", "free swap");
        Screen.SwapClick();
        if (wasDealing)
        {
            AnalyticsInterface.Instance.OnUseStart();
        }
        else
        {
            SwapReport.Swapped(isPaid: false, isVideo: false);
        }
    }
}
