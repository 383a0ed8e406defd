/*
 * Shows one tile back in the hub's inventory list and lets the player put it to use. Initialize
 * fills it from an unlockable and sets the locked or owned look; a press then goes to the slide,
 * which equips the tile. The selected mark isn't changed by the press itself but by
 * UpdateGraphicsSelected, which the slide calls on its entries when the equipped tile changes.
 */
using Game.Collections;

/// <summary>One of all tile backs. The player's own can be pressed, and are then in use.</summary>
public sealed class InventoryTileItem : SceneComponent
{
    private static readonly ButtonKind InUse = ButtonKind.Secondary with { Face = Colours.OwnRow, Side = Colours.Claimable };

    private TilesHubSlide hub = null!;
    private bool isAcquired;

    public required Button Button { get; init; }

    public required Text NameText { get; init; }

    public required RarityMark RarityImage { get; init; }

    public required RewardTileItem TileItem { get; init; }

    public required SceneObject LockedGround { get; init; }

    public required SceneObject LockedState { get; init; }

    public required SceneObject SelectedState { get; init; }

    public required ClipPlayer Hop { get; init; }

    public ProgressionRewardUnlockableContainer Unlockable { get; private set; } = null!;

    public void Initialize(ProgressionRewardUnlockableContainer unlockable, TilesHubSlide tilesHubSlide, bool acquired)
    {
        (Unlockable, hub, isAcquired) = (unlockable, tilesHubSlide, acquired);
        Object.Name = unlockable.UnlockableID;
        TileItem.Initialize(unlockable);
        TileItem.Object.Opacity = acquired ? 1 : 0.86f;
        RarityImage.Show(unlockable.Rarity);
        // The pattern rejects both null and an empty translation, and UnlockableName is shown
        // instead.
        NameText.Content = unlockable.TranslatedDisplayName is { Length: > 0 } name ? name : unlockable.UnlockableName;
        LockedState.Active = LockedGround.Active = !acquired;
        Button.Enabled = acquired;
        // Sets only the starting state; later changes come through the slide's OnTilebackEquipped.
        UpdateGraphicsSelected(unlockable.UnlockableID == UserStateUtil.PublicData.CurrentTileback);
    }

    public void UpdateGraphicsSelected(bool selected) =>
        (SelectedState.Active, Button.Kind) = (selected, selected ? InUse : ButtonKind.Secondary);

    public void Button_SelectTile()
    {
        // Checked here as well as through Button.Enabled, because this method is public and can be
        // called without the button.
        if (isAcquired)
        {
            hub.SelectTile(this);
            Hop.Play();
        }
    }

    protected override void Wake() => Button.Clicked += Button_SelectTile;
}
