/*
 * Lists the tile backs of a set and leads to the album of each, or to the journey where the set is
 * won. Initialise stores the set and journey and decides what is visible. PopupActivated relies on
 * that set when it fills the buttons, and also brings the popup back after a click on a tile back
 * has made it transparent.
 */
using BrastelApi.Happenings;
using Game.Collections;

namespace KOV.Quintle.Popups;

/// <summary>The tile backs of a set, and the way to the journey in which they are won.</summary>
public sealed class TileThemedSetPopupController : PopUp
{
    private ThemedUnlockableSet set = null!;
    private SetJourney? journey;

    public required Picture Head { get; init; }

    public required Picture Sticker { get; init; }

    public required Text Title { get; init; }

    public required IReadOnlyList<TileThemedSetButtonController> TileButtons { get; init; }

    public required CardSource DescAvailable { get; init; }

    public required SceneObject DescComingSoon { get; init; }

    public required Button GoToEventButton { get; init; }

    public void Initialise(ThemedUnlockableSet themedSet, HappeningData? happening, MapEventConfiguration? journeysConfig)
    {
        set = themedSet;
        // A happening that is null or not running gives no journey, even if a map was passed.
        journey = happening?.IsRunning() == true ? SetJourney.Of(happening, journeysConfig) : null;
        (Head.Name, Sticker.Name) = (set.Head, set.CardPackStickerSprite);
        (Title.Key, Title.Colour) = (set.NameTranslationFullKey, set.TextColor);
        DescAvailable.Show(set, journey);
        GoToEventButton.Object.Active = journey != null;
        // Cards can be had through a running journey or because this set is the one now in packs;
        // failing both, the coming-soon text takes this place.
        DescAvailable.Object.Active = journey != null || set == TileRewardUtil.GetSetInPacks(UserStateUtil.Data);
        DescComingSoon.Active = !DescAvailable.Object.Active;
        GoToEventButton.Clicked += Button_GoToEvent;
        foreach (var (i, button) in TileButtons.Index())
        {
            // With three tile backs and four buttons, the button at index 3 is hidden.
            button.Object.Active = i < set.AssociatedTiles.Count;
            button.OnTileClicked += OnTileClicked;
        }
    }

    public override void PopupActivated()
    {
        Object.Opacity = 1;
        BindAllTileButtons();
    }

    public void Button_GoToEvent() => journey?.Open();

    private void BindAllTileButtons()
    {
        // Zip ends with the shorter list, so the hidden buttons are left without Data.
        foreach (var (i, (button, tile)) in TileButtons.Zip(set.AssociatedTiles).Index())
        {
            // Each button begins its sway 0.2 seconds further on than the one before, so they
            // don't move in step.
            button.Initialize(tile, i * 0.05f);
        }
    }

    /// <summary>The set would stick out from behind the album, so it hides until it is in front again.</summary>
    private void OnTileClicked(TileThemedSetButtonController button)
    {
        Object.Opacity = 0;
        PopupManager.Instance?.ShowTileAlbumPopup(button.Data, journey?.Happening);
    }
}
