using Engine;

namespace MatchMain;

/// <summary>A swap or a hint, for gems or for a video.</summary>
public sealed class DualSwapHintButton : SceneComponent
{
    public void UpdateButton(long cost, long diamondTotal)
    {
    }

    public void DebugWatchAdClick()
    {
    }
}
