/*
 * Chooses between free swaps, paid swaps and hints from the match report's cost list and the swaps
 * used this round, then has ActionBar.Arrange space the row. UpdateButtons is the entry and has to
 * be called again after a change, since nothing here watches the match.
 */
namespace MatchMain;

/// <summary>Decides which action buttons fit the moment.</summary>
public sealed class ActionButtons : SceneComponent
{
    public required WildcardButton WildcardButton { get; init; }

    public required SwapButton SwapButton { get; init; }

    public required DualSwapHintButton GemSwapButton { get; init; }

    public required DualSwapHintButton VideoSwapButton { get; init; }

    public required HintButton HintButton { get; init; }

    public required DualSwapHintButton GemHintButton { get; init; }

    public required DualSwapHintButton VideoHintButton { get; init; }

    public required ShuffleClearButton ShuffleClearButton { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    public void UpdateButtons()
    {
        // Otherwise the whole row leaves as it is.
        if (!Match.IsRoundOpen)
        {
            return;
        }

        ShuffleClearButton.UpdateButton();
        WildcardButton.UpdateButton();
        // Comes last because Places reads whether the wildcard button is active.
        UpdateSwapsAndHints();
    }

    private void UpdateSwapsAndHints()
    {
        var costs = CurrentMatch.Report?.SwapCost ?? [];
        // With costs 0, 0, 10, 20 and one swap used, 1 is free; after three it is -1, so the tests
        // below use <= 0.
        var free = costs.Count(cost => cost == 0) - Match.SwapsUsedThisRound;
        var isHint = CurrentMatch.Report?.SwapType == SwapTypes.Hint;
        // Hints all cost the first price above zero. Find gives 0 if there is none, and then no
        // hint is offered.
        var cost = isHint ? costs.Find(price => price > 0) : NextPrice(costs);
        var isOffered = cost > 0 || (free > 0 && !isHint);
        var gems = Purse.Gems.Amount;

        HintButton.Object.Active = false;
        SwapButton.Object.Active = isOffered && !isHint && free > 0;
        if (SwapButton.Object.Active)
        {
            SwapButton.UpdateButton(free, cost, gems);
        }

        Offer(GemSwapButton, isOffered && !isHint && free <= 0);
        Offer(VideoSwapButton, isOffered && !isHint && free <= 0);
        Offer(GemHintButton, isOffered && isHint);
        Offer(VideoHintButton, isOffered && isHint);
        ActionBar.Arrange(Places(isHint, free > 0));

        void Offer(DualSwapHintButton button, bool isShown)
        {
            // Set before the update, because UpdateButton may switch a hint off again.
            button.Object.Active = isShown;
            if (isShown)
            {
                button.UpdateButton(cost, gems);
            }
        }
    }

    /// <summary>What a video paid for doesn't raise the price, and the last price holds for all further swaps.</summary>
    private static int NextPrice(List<int> costs)
    {
        // With costs 0, 0, 10, 20 and three swaps used, one of them by video, the index is 2 and
        // the price 10. From index 3 on it stays 20.
        var paid = Match.SwapsUsedThisRound - Match.SwapsRewardedVideoThisRound;
        return costs.Count == 0 ? 0 : costs[Math.Clamp(paid, 0, costs.Count - 1)];
    }

    /// <summary>A button that hides for a moment keeps its place.</summary>
    private SceneObject[] Places(bool isHint, bool isFree)
    {
        if (isHint)
        {
            return [VideoHintButton.Object, GemHintButton.Object, ShuffleClearButton.Object];
        }

        SceneObject[] swaps = isFree ? [SwapButton.Object] : [GemSwapButton.Object, VideoSwapButton.Object];

        // In the first match the swap is in the middle.
        SceneObject[] wildcards =
            WildcardButton.Object.Active || !UserStateUtil.Data.CompletedGameTutorial ? [WildcardButton.Object] : [];
        return [.. wildcards, .. swaps, ShuffleClearButton.Object];
    }
}
