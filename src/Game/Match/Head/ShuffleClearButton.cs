using Engine;

namespace MatchMain;

/// <summary>Shuffles the tray, or clears the rack when letters lie there.</summary>
public sealed class ShuffleClearButton : SceneComponent
{
    public void UpdateButton()
    {
    }
}
