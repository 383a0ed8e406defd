/*
 * Times the rolling offer's animations, partly by moving values and partly by calling methods by
 * name at set seconds. The popup's clip calls on its rows in turn: purchased, unlocked, revealed.
 * The other clips belong to a single row and its padlock.
 */
namespace Game.Campaigns;

internal static class RollingClips
{
    public static readonly Clip UnlockNextOffer = new("UnlockNextOffer", 1.9f)
    {
        { 0.01f, nameof(CampaignRollingOfferPopup.StartFirstSubOfferPurchasedAnimation) },
        { 1.6f, nameof(CampaignRollingOfferPopup.StartSecondSubOfferUnlockedAnimation) },
        { 1.8f, nameof(CampaignRollingOfferPopup.StartThirdSubOfferRevealedAnimation) },
    };

    public static readonly Clip Purchased = new("LadderSubOfferPurchased", 1.55f)
    {
        Fold((1.25f, 1), (1.55f, 0, Ease.InOutQuart)),
        { 0.05f, nameof(CampaignRollingOfferItem.StartTokenParticlesFX) },
    };

    /// <summary>
    /// Padlock lasts 0.5 s, so when started at 0.01 s it is over at 0.51 s, before Open is called
    /// at 0.55 s.
    /// </summary>
    public static readonly Clip Unlocked = new("LadderSubOfferUnlocked", 0.6f)
    {
        { 0.01f, nameof(CampaignRollingOfferItem.StartPadlockAnimation) },
        { 0.55f, nameof(CampaignRollingOfferItem.Open) },
    };

    public static readonly Clip Revealed = new("LadderSubOfferRevealed", 0.4f) { Fold((0, 0), (0.4f, 1, Ease.OutQuart)) };

    public static readonly Clip Padlock = new("LadderPadlockOpens", 0.5f)
    {
        ClipTrack.Angle("", (0, 0), (0.06f, 14), (0.14f, -14), (0.22f, 10), (0.5f, -40)),
        ClipTrack.ShiftY("", (0.24f, 0), (0.5f, -90, Ease.InCubic)),
        ClipTrack.Opacity("", (0.34f, 1), (0.5f, 0)),
    };

    /// <summary>
    /// The clip has to play on an object that carries a CampaignRollingOfferItem, since the item is
    /// looked up there.
    /// </summary>
    private static ClipTrack Fold(params ClipKey[] keys) =>
        ClipTrack.Of("Fold", "", (row, open) => row.Get<CampaignRollingOfferItem>()!.Fold(open), keys);
}
