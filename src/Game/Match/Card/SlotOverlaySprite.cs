using Engine;

namespace MatchMain;

/// <summary>What lies over one slot of the player's lines.</summary>
public sealed class SlotOverlaySprite : SceneComponent
{
    public void Setup()
    {
    }

    public void SetData(ScoreLineData line, int pos)
    {
    }

    public void AnimateMultiplierValue(string? letter)
    {
    }

    public void PlayMultiplierAnim()
    {
    }

    public void PlayCollectedAnim()
    {
    }

    public void DisplayCollectibles(
        bool shouldAnimate, CollectibleAnimParams animParams, int step, string? existingWord)
    {
    }
}
