/*
 * Shows one tile back with its rarity, its cards and the picture of its set, and lets the player
 * equip it or leave for its journey. Initialise comes before all else, since it stores the tile
 * back and the journey that the other methods read. SetupUI then fills the popup once, while
 * ShowOwnership runs again after equipping, to choose between padlock, mark and button.
 */
using BrastelApi.Happenings;
using Game.Collections;

namespace KOV.Quintle.Popups;

/// <summary>One tile back: its cards, where they are found, and whether it is the player's.</summary>
public sealed class TileAlbumPopupController : PopUp
{
    private ProgressionRewardUnlockable tile = null!;
    private SetJourney? journey;

    public required Text TileNameTitle { get; init; }

    public required RarityMark Rarity { get; init; }

    public required Panel Background { get; init; }

    /// <summary>Covers the background where the tile back has a set.</summary>
    public required Picture SetPicture { get; init; }

    public required RewardTileItem TileItem { get; init; }

    public required TileCardGroupController Cards { get; init; }

    public required SceneObject Padlock { get; init; }

    public required SceneObject EquippedMark { get; init; }

    public required Button EquipButton { get; init; }

    public required CardSource Source { get; init; }

    public required Button GoToEventButton { get; init; }

    public void Initialise(ProgressionRewardUnlockable unlockable, HappeningData? happening, MapEventConfiguration? mapConfig)
    {
        (tile, journey) = (unlockable, SetJourney.Of(happening, mapConfig));
        // Handlers add up with each call, so Initialise belongs to a popup once; a second call
        // would make one click equip twice.
        EquipButton.Clicked += Button_EquipTile;
        GoToEventButton.Clicked += Button_GoToEvent;
        SetupUI();
    }

    public void Button_EquipTile()
    {
        TileRewardUtil.EquipTile(tile, UserStateUtil.Data);
        // This reads the player's state again, so it has to follow EquipTile.
        ShowOwnership();
        EquippedMark.PopIn();
    }

    /// <summary>
    /// Does nothing without a journey, when SetupUI has hidden the button as well.
    /// </summary>
    public void Button_GoToEvent() => journey?.Open();

    private void SetupUI()
    {
        var set = TileRewardUtil.GetThemedSetFromUnlockable(tile.UnlockableID);
        TileNameTitle.Key = tile.UnlockableNameTranslationKey;
        Rarity.ShowWithName(tile.Rarity);
        TileItem.Initialize(tile.GetContainer());
        Cards.Initialize(tile.GetContainer());
        Background.Fill = TileLook.Ground(RewardUtil.GetRarityUiData(tile.Rarity).Ground);
        SetPicture.Name = set?.Head ?? "";
        Source.Show(set, journey);
        // A tile back that needs no shards has no cards to find. The parent of Cards is switched,
        // so whatever else it holds goes with them.
        Source.Object.Active = Cards.Object.Parent!.Active = tile.ShardsToUnlock.Count > 0;
        GoToEventButton.Object.Active = set != null && journey != null;
        ShowOwnership();
    }

    private void ShowOwnership()
    {
        // Just one of the three shows: the padlock if the tile back isn't owned, the mark if it is
        // owned and equipped, the button if it is owned but not equipped.
        var isOwned = RewardUtil.IsUnlockableAcquired(tile.UnlockableID, UserStateUtil.Data);
        var isEquipped = UserStateUtil.PublicData.CurrentTileback == tile.UnlockableID;
        (Padlock.Active, EquippedMark.Active, EquipButton.Object.Active) = (!isOwned, isOwned && isEquipped, isOwned && !isEquipped);
    }
}
