using Engine;

namespace MatchMain;

/// <summary>Says whether the opponent thinks or is away.</summary>
public sealed class ThinkingBubble : SceneComponent
{
    public void SetStatus(bool isThinking)
    {
    }
}
