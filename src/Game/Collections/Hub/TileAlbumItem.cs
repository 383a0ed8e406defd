/*
 * Shows one tile back in progress: its look, its cards and where to find more of them. Initialize
 * looks up the tile's themed set and the journey tied to it, and these choose the background, the
 * pack picture and whether the card points to packs or to an event. Presses open the album popup
 * or the journey, and a reward update makes the cards tween to their current progress.
 */
using Game.Collections;
using KOV.Quintle.Popups;

/// <summary>A tile back that the player is collecting, with how far its cards have come.</summary>
public sealed class TileAlbumItem : SceneComponent
{
    /// <summary>
    /// Null when the tile belongs to no set or SetJourney.Of finds nothing; the entry then shows
    /// the hint about packs instead of the event button.
    /// </summary>
    private SetJourney? journey;

    public required Button Button { get; init; }

    public required Text TileNameTitle { get; init; }

    public required RewardTileItem TileItem { get; init; }

    public required Panel Background { get; init; }

    public required RarityMark RarityIcon { get; init; }

    public required SceneObject EpicEffect { get; init; }

    public required ClipPlayer Animator { get; init; }

    public required SceneObject FindCardsInPacks { get; init; }

    public required Picture Pack { get; init; }

    public required Button EventButton { get; init; }

    public required TileCardGroupController Cards { get; init; }

    public ProgressionRewardUnlockable Unlockable { get; private set; } = null!;

    private float AnimOffset { get; set; }

    /// <param name="animOffsetTime">The part of its sway at which the tile begins.</param>
    public void Initialize(ProgressionRewardUnlockable unlockable, float animOffsetTime)
    {
        (Unlockable, AnimOffset) = (unlockable, animOffsetTime);
        var set = TileRewardUtil.GetThemedSetFromUnlockable(unlockable.UnlockableID);
        journey = set == null ? null : SetJourney.Of(RewardUtil.GetActiveHappeningAssociatedWithThemedSet(set));
        TileItem.Initialize(unlockable.GetContainer());
        TileNameTitle.Key = unlockable.UnlockableNameTranslationKey;
        RarityIcon.Show(unlockable.Rarity);
        EpicEffect.Active = unlockable.Rarity == Rarity.Epic;
        // A tile without a set, or whose set has no gradient, takes the ground of its rarity.
        Background.Fill = TileLook.Ground(set?.BackgroundGradient ?? RewardUtil.GetRarityUiData(unlockable.Rarity).Ground);
        (FindCardsInPacks.Active, EventButton.Object.Active) = (journey == null, journey != null);
        // Depends on the set and not on the journey, so a themed tile keeps the rare pack even
        // when no journey is found.
        Pack.Name = set == null ? "own/card-pack-common" : "own/card-pack-rare";
        EventButton.Icon = EventUtil.GetThumbIcon(journey?.Map) ?? "";
        Cards.Initialize(unlockable.GetContainer());
    }

    public void Button_GoToTileAlbumScreen()
    {
        // The pattern fails both when there is no popup manager and when an album popup is already
        // the current one, so a second press can't stack another.
        if (PopupManager.Instance is { CurrentPopupType: not PopupTypes.TileAlbumPopup } popups)
        {
            popups.ShowTileAlbumPopup(Unlockable, journey?.Happening);
        }
    }

    public void Button_GoToEvent() => journey?.Open();

    protected override void Wake()
    {
        Button.Clicked += Button_GoToTileAlbumScreen;
        EventButton.Clicked += Button_GoToEvent;
        RewardManager.Instance.RewardUiUpdated += WhileAlive(() =>
        {
            // OfType passes over cards of other kinds.
            foreach (var card in Cards.Cards.OfType<TileCardController2D_Simple>())
            {
                card.TweenToCurrentProgress();
            }
        });
    }

    /// <summary>
    /// The remainder keeps the start inside the clip: an offset of 1.25 begins a quarter of the way
    /// through. The offset is read at this moment, which is why the slide calls Initialize before
    /// it adds the entry to its list.
    /// </summary>
    protected override void Enable() => Animator.Play(TileLook.IdleSpin, AnimOffset % 1 * TileLook.IdleSpin.Length);
}
