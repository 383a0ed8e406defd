using Engine;

namespace MatchMain;

/// <summary>Give up, skip the round, or go on.</summary>
public sealed class InGameMenuScript : SceneComponent
{
    public void UpdateButtons(bool canResign, bool canResignAndBlock, bool canSkipRound)
    {
    }
}
