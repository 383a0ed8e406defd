/*
 * Shows one tile back of a set on a button, and reports a click by passing itself on, so that the
 * listener can read Data. Initialize has to run before a click is handled, because Data is null
 * until then.
 */
using Game.Collections;

namespace KOV.Quintle.Popups;

/// <summary>One tile back in the popup of its set.</summary>
public sealed class TileThemedSetButtonController : SceneComponent
{
    public event Action<TileThemedSetButtonController>? OnTileClicked;

    public required Button Button { get; init; }

    public required RewardTileItem TileItem { get; init; }

    public required RarityMark Name { get; init; }

    public required ClipPlayer Animator { get; init; }

    public ProgressionRewardUnlockable Data { get; private set; } = null!;

    /// <param name="animOffset">The part of its sway at which it begins.</param>
    public void Initialize(ProgressionRewardUnlockable tile, float animOffset)
    {
        Data = tile;
        Button.Kind = ButtonKind.Secondary with { Face = Fill.Down(RewardUtil.GetRarityUiData(tile.Rarity).Pale, Colours.Page) };
        Name.Show(tile.Rarity, tile.UnlockableNameTranslationKey);
        TileItem.Initialize(tile.GetContainer());
        // The offset is a share of the clip, not seconds: 0.05 of its 4 seconds starts the sway
        // 0.2 seconds in.
        Animator.Play(TileLook.IdleSpin, animOffset * TileLook.IdleSpin.Length);
    }

    protected override void Wake() => Button.Clicked += () => OnTileClicked?.Invoke(this);
}
