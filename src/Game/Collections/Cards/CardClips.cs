/*
 * Holds the keyframes for cards in a row and for large won cards, as times in seconds with values.
 * Tracks find their parts by name, so "Card", "Card/Done", "Turn" and "Amount" must match the
 * objects that TileCardLook builds.
 */
using KOV.Quintle.Popups;

namespace Game.Collections;

/// <summary>How single cards move.</summary>
internal static class CardClips
{
    /// <summary>
    /// Ends at 1.1, where Bump starts and ends and where Settle and Complete start. The card stays
    /// enlarged between them without a jump.
    /// </summary>
    public static readonly Clip Swell = new("TileCard_FadeIn", 0.15f) { ClipTrack.Scale("Card", (0, 1), (0.15f, 1.1f, Ease.OutQuad)) };

    public static readonly Clip Bump = new("TileCard_Bump", 0.2f)
    {
        ClipTrack.Scale("Card", (0, 1.1f), (0.06f, 1.2f, Ease.OutQuad), (0.2f, 1.1f, Ease.InOutSine)),
    };

    public static readonly Clip Settle = new("TileCard_FadeOut", 0.2f) { ClipTrack.Scale("Card", (0, 1.1f), (0.2f, 1, Ease.OutQuad)) };

    public static readonly Clip Complete = new("TileCard_FadeOutCompleted", 0.5f)
    {
        ClipTrack.Scale("Card", (0, 1.1f), (0.12f, 1.25f, Ease.OutQuad), (0.5f, 1, Ease.OutBack)),
        ClipTrack.Scale("Card/Done", (0, 0), (0.15f, 1.6f, Ease.OutQuad), (0.45f, 1, Ease.OutBack)),
    };

    /// <summary>
    /// Sways wider with each key: 0.5 at 0.05 s, -1 at 0.1 s, up to 6.5 at 0.65 s, then back to 0.
    /// </summary>
    public static readonly Clip Tremble = new("TileCard_Tremble", 0.7f)
    {
        ClipTrack.Angle("Turn", [.. Enumerable.Range(0, 14).Select(i => new ClipKey(i * 0.05f, i * (i % 2 - 0.5f))), (0.7f, 0)]),
        ClipTrack.Scale("Turn", (0, 1), (0.6f, 1.15f), (0.7f, 1)),
    };

    /// <summary>
    /// The card is edge-on at 0.15 s, halfway through its turn, so Sparkle at 0.2 s comes when the
    /// front is showing.
    /// </summary>
    public static readonly Clip Flip = new("TileCard_Flip", 0.55f)
    {
        ClipTrack.Of("TurnY", "Turn", (card, by) => card.Box.Turn = new(0, by, 0), (0, 180), (0.3f, 0, Ease.InOutSine)),
        ClipTrack.Scale("Turn", (0, 1), (0.25f, 1.28f, Ease.OutQuad), (0.55f, 1, Ease.OutBack)),
        ClipTrack.ShiftY("Turn", (0, 0), (0.25f, 44, Ease.OutQuad), (0.5f, 0, Ease.InOutSine)),
        ClipTrack.Scale("Amount", (0.3f, 0), (0.55f, 1, Ease.OutBack)),
        { 0.2f, nameof(TileCardController3D.Sparkle) },
    };
}
