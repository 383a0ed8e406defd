using Engine;

namespace MatchMain;

/// <summary>What lies over one of the player's score lines: multiplier badges and collectibles.</summary>
public sealed class SlotOverlayLineSprite : SceneComponent
{
    public ScoreLineData? scoreLine { get; private set; }

    public void Setup()
    {
    }

    public void SetScoreLineData(ScoreLineData line, int index) => scoreLine = line;

    public void UpdateWord()
    {
    }

    public void DisplayCollectibles(bool shouldAnimate, CollectibleAnimParams animParams, int step)
    {
    }

    public void AddNewCollectible(int chosenPos, CollectibleAnimParams animParams)
    {
    }

    public SlotOverlaySprite? GetSlotOverlaySprite(int pos) => null;
}
