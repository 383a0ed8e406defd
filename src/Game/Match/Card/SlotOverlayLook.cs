/*
 * Builds the overlay for one line of the player's card: for each slot a hidden multiplier mark and
 * three pictures for collectibles, all handed to a SlotOverlaySprite. The line's
 * SlotOverlayLineSprite collects these in slot order.
 */
using MatchMain;

namespace Game.Match.Card;

/// <summary>What lies above a line of the player's card: badges and things to collect.</summary>
internal static class SlotOverlayLook
{
    /// <summary>
    /// Index and slots must be those of the score line beneath, since both take their place from
    /// LineBox.
    /// </summary>
    public static SceneObject Make(int index, int slots)
    {
        SceneObject[] over = [.. Enumerable.Range(0, slots).Select(MakeSlot)];
        return new SceneObject($"Overlay{index}", ScoreLineLook.LineBox(index, slots))
        {
            over,
            new SlotOverlayLineSprite { Slots = [.. over.Select(slot => slot.Get<SlotOverlaySprite>()!)] },
        };
    }

    private static SceneObject MakeSlot(int position)
    {
        var mark = new BonusMark();
        var markClips = new ClipPlayer(OverlayClips.ShowMultiplier, OverlayClips.HideMultiplier, OverlayClips.CommitMultiplier);
        var marked = new SceneObject("Mark", ScoreLineLook.MarkBox()) { mark, markClips };
        // Starts inactive, so no badge is visible before a clip is played.
        marked.Active = false;
        // Three pictures are the limit for a slot; a larger number of collectibles still shows
        // three.
        Picture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => new Picture { TakesHits = false })];
        var collected = new ClipPlayer(OverlayClips.Collected);
        return new SceneObject($"Over{position}", ScoreLineLook.SlotBox(position))
        {
            new SceneObject("Collectibles")
            {
                // The pictures start at -4, 20 and 44 and are 36 wide, so neighbours overlap by
                // 12. They end at 90, which is 16 below the slot.
                pictures.Select((picture, i) => new SceneObject($"Collectible{i}", Box.At(-4 + 24 * i, 54, 36, 36)) { picture }),
                collected,
            },
            marked,
            new SlotOverlaySprite
            {
                Multiplier = mark, MultiplierAnim = markClips, Collectibles = pictures, CollectiblesAnim = collected,
            },
        };
    }
}
