/*
 * Component of the hint button; calling UpdateButton changes nothing.
 */
using Engine;

namespace MatchMain;

public sealed class HintButton : SceneComponent
{
    public void UpdateButton(long swapCost, long diamondTotal)
    {
    }
}
