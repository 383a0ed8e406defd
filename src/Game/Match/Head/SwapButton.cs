using Engine;

namespace MatchMain;

/// <summary>The free swaps of the round.</summary>
public sealed class SwapButton : SceneComponent
{
    public void UpdateButton(int freeSwapsRemainingCount, long swapCost, long diamondTotal)
    {
    }
}
