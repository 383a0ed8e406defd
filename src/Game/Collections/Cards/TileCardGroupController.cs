/*
 * Hands a tile back's cards to the existing card slots in order, hides slots left over, and shows
 * no cards beyond the slots.
 */
namespace KOV.Quintle.Popups;

/// <summary>The cards of one tile back, side by side.</summary>
public sealed class TileCardGroupController : SceneComponent
{
    /// <summary>
    /// Hidden slots are included, or a tile back with more cards could not bring them back.
    /// </summary>
    public IEnumerable<TileCardController> Cards => Object.FindAll<TileCardController>(inactive: true);

    public void Initialize(ProgressionRewardUnlockableContainer unlockable)
    {
        foreach (var (i, card) in Cards.Index())
        {
            card.Object.Active = i < unlockable.ShardsToUnlock.Count;
            if (card.Object.Active)
            {
                card.Initialize(unlockable, unlockable.ShardsToUnlock[i]);
            }
        }
    }
}
