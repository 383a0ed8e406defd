/*
 * Shows a sample pack and picks the words that go with it. The first case that fits wins: no set,
 * then a set that is in the packs now and has no journey, then events. A journey therefore leads
 * to its event even when packs hold the set too.
 */
namespace Game.Collections;

/// <summary>The pale box that says where cards are found.</summary>
public sealed class CardSource : SceneComponent
{
    public required RewardCardPackItem Pack { get; init; }

    public required Text FindInTitle { get; init; }

    public required Text FindInDesc { get; init; }

    /// <param name="set">Without one, the cards come in any pack.</param>
    public void Show(ThemedUnlockableSet? set, SetJourney? journey)
    {
        // The sample is one rare pack, tied to the set by its ID, or to none.
        Pack.Initialise(new EventReward(EventCurrencies.CardPackRare, 1, set?.ID ?? ""));
        (FindInTitle.Key, FindInDesc.Key) =
            set == null ? ("tile_album_find_in_card_packs_title", "tile_album_find_in_card_packs_desc")
            : journey == null && set == TileRewardUtil.GetSetInPacks(UserStateUtil.Data)
                ? ("tile_album_find_in_card_packs_title", "tile_album_find_in_better_packs_desc")
            : (journey?.Map.EventName ?? "tile_album_find_in_events_title_generic", "tile_album_find_in_events_desc");
    }
}
