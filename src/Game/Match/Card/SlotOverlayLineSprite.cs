/*
 * Passes the state of one score line on to the overlay of each of its slots. Setup and
 * SetScoreLineData prepare the slots; UpdateWord then drives the multiplier badges and
 * DisplayCollectibles the collectibles, independently of each other.
 */
namespace MatchMain;

/// <summary>What lies over one of the player's score lines: multiplier badges and collectibles.</summary>
public sealed class SlotOverlayLineSprite : SceneComponent
{
    public required IReadOnlyList<SlotOverlaySprite> Slots { get; init; }

    public ScoreLineData? scoreLine { get; private set; }

    public void Setup()
    {
        foreach (var slot in Slots)
        {
            slot.Setup();
        }
    }

    public void SetScoreLineData(ScoreLineData line, int index)
    {
        scoreLine = line;
        for (var i = 0; i < Slots.Count; i++)
        {
            Slots[i].SetData(line, i);
        }
    }

    public void UpdateWord()
    {
        // A word counts here only while it is previewed. In other states each slot gets null,
        // which takes a shown badge away.
        var word = scoreLine is { lineState: ScoreLineData.LineState.preview } ? scoreLine.word ?? "" : "";
        for (var i = 0; i < Slots.Count; i++)
        {
            Slots[i].AnimateMultiplierValue(i < word.Length ? word[i].ToString() : null);
        }
    }

    public void DisplayCollectibles(bool shouldAnimate, CollectibleAnimParams animParams, int step)
    {
        foreach (var slot in Slots)
        {
            // Hands over the word in any state, so the slot can tell whether it is covered.
            slot.DisplayCollectibles(shouldAnimate, animParams, step, scoreLine?.word);
        }
    }

    public void AddNewCollectible(int chosenPos, CollectibleAnimParams animParams)
    {
        if (scoreLine != null && GetSlotOverlaySprite(chosenPos) is { } slot)
        {
            // The slot keeps its own copy of the number of collectibles, so it must be read again
            // before the animation. Step 0 avoids the stagger between lines.
            slot.SetData(scoreLine, chosenPos);
            slot.DisplayCollectibles(true, animParams, 0, scoreLine.word);
        }
    }

    public SlotOverlaySprite? GetSlotOverlaySprite(int pos) => pos >= 0 && pos < Slots.Count ? Slots[pos] : null;
}
