/*
 * Presents a tile back that the player has just won and offers to equip it. Initialize fills the
 * popup and connects its buttons, PopupActivated picks which of them show, and FirstShown starts
 * the animation. That animation then calls Chime, Cheer and ReadyForHints by name, so they have to
 * stay public methods with matching parameters.
 */
using Game.Collections;

namespace KOV.Quintle.Popups;

/// <summary>Celebrates a tile back that has just become the player's.</summary>
public class TileUnlockedPopupController : PopUp
{
    private ProgressionRewardUnlockableContainer unlockable = null!;

    public required Text TileName { get; init; }

    public required RarityMark Rarity { get; init; }

    public required RewardTileItem TileItem { get; init; }

    /// <summary>
    /// Null in the popup for a streak, which shows a count of days instead.
    /// </summary>
    public TileCardGroupController? Cards { get; init; }

    public required Button EquipButton { get; init; }

    /// <summary>Stands in for the two others during a match, whose tiles can't change.</summary>
    public Button? ContinueButton { get; init; }

    public required ClipPlayer Animation { get; init; }

    public required Particles Burst { get; init; }

    /// <summary>
    /// Meant to run once for a popup, before it is shown: each call adds the click handlers again.
    /// </summary>
    public virtual void Initialize(ProgressionRewardUnlockableContainer tile)
    {
        unlockable = tile;
        Cards?.Initialize(tile);
        TileItem.Initialize(tile);
        TileName.Key = tile.UnlockableNameTranslationKey;
        Rarity.ShowWithName(tile.Rarity);
        EquipButton.Clicked += EquipTileAndDismiss;
        ContinueButton?.Clicked += DismissPopup;
    }

    public override void PopupActivated()
    {
        // A popup built without a Continue button keeps the other two, even in a match.
        var onlyContinues = ContinueButton != null && Stage.Scenes.Active == SceneNames.Match;
        ContinueButton?.Object.Active = onlyContinues;
        EquipButton.Object.Active = CloseButton!.Object.Active = !onlyContinues;
    }

    public override void EscapeClicked() => DismissPopup();

    public void EquipTileAndDismiss()
    {
        TileRewardUtil.EquipTile(unlockable, UserStateUtil.Data);
        DismissPopup();
    }

    /// <summary>Called by the animation for each card.</summary>
    public void Chime(string note) => AudioManager.instance?.PlaySound("TileSparkle", int.Parse(note));

    /// <summary>Called by the animation when the tile comes.</summary>
    public void Cheer()
    {
        Burst.Burst(48);
        AudioManager.instance?.PlaySound("LootboxUnlockCharacter");
    }

    /// <summary>Called by the animation at its end.</summary>
    public void ReadyForHints()
    {
        // Only a player with exactly one acquired tile back gets the hint and the overview; from
        // the second on nothing happens here.
        if (TileRewardUtil.AcquiredTiles == 1)
        {
            TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_FIRST_TILE_UNLOCK, 1, true, true, UserStateUtil.Data);
            PopupManager.Instance?.ShowTilesOverviewPopup();
        }
    }

    /// <summary>
    /// The tutorial clip, whose buttons come a second later, plays only if the menu match tutorial
    /// is unfinished and no slide is open. Both names have to match the clips made in
    /// TileUnlockedLook.
    /// </summary>
    protected override void FirstShown() => Animation.Play(
        UserStateUtil.Data.CompletedMenuMatchTutorial || SlidesScript.IsSlideOpen ? "TileUnlock_Regular" : "TileUnlock_Tutorial");
}
