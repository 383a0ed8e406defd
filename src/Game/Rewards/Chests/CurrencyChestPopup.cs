/*
 * Leads the player through a chest in two phases, divided by startedSequence. Initialize has to
 * come first, since the prize it stores is read by nearly all that follows. OpenLootBox then
 * starts the chest, the mat and the tray together, and ClaimRewards first hurries the tray and
 * then closes the popup.
 */
namespace Default;

/// <summary>Opens a chest: what it holds is paid as it opens, and then laid on the tray one by one.</summary>
public sealed class CurrencyChestPopup : PopUp
{
    private const float OpensByItself = 1.5f;

    private WaitingPrize prize = null!;
    private List<EventReward> storedRewards = [];
    private bool startedSequence;

    public required Text Title { get; init; }

    public required Chip Subtitle { get; init; }

    /// <summary>Covers the screen behind, unless the prize wants that seen.</summary>
    public required SceneObject Ground { get; init; }

    public required OpeningChest Chest { get; init; }

    public required PrizeTray Tray { get; init; }

    public required ClipPlayer PopupAnimation { get; init; }

    public required Button OpenButton { get; init; }

    public required Button ClaimButton { get; init; }

    /// <summary>
    /// Reveals the contents once and keeps the list, so that the tray and the reports speak of the
    /// same prizes. Call it once per popup: a second call would fill the tray again and add the
    /// click handlers twice.
    /// </summary>
    public void Initialize(WaitingPrize waiting)
    {
        (prize, storedRewards) = (waiting, waiting.Reveal());
        var (box, table) = (prize.LootboxAndSet?.LootBox, GameData.Instance.RewardTable);
        Ground.Active = !prize.TransparentBackground;
        // The title is hidden only when the background is transparent and the prize brings no
        // title of its own.
        Title.Object.Active = !prize.TransparentBackground || prize.TitleKey != "";
        Title.Key = prize.TitleKey != "" ? prize.TitleKey : box?.NameTranslationKey ?? "view_button_rewards";
        Subtitle.Object.Active = prize.SubtitleKey != "";
        Subtitle.Text.Key = prize.SubtitleKey;
        // Both pictures come from the same source: a box without an open picture gets the default
        // closed one too, so the chest does not change its look as it opens.
        var hasLook = box is { OpenImage.Length: > 0 };
        Chest.Show(hasLook ? box!.LootBoxImage : table.ChestDefaultClosed, hasLook ? box!.OpenImage : table.ChestDefaultOpen);
        Tray.Fill(storedRewards);
        OpenButton.Object.Active = !prize.AutoOpen;
        ClaimButton.Object.Active = false;
        OpenButton.Clicked += OpenLootBox;
        Chest.Button.Clicked += OpenLootBox;
        ClaimButton.Clicked += ClaimRewards;
    }

    /// <summary>
    /// Once the opening has begun the popup may still be shown, even if the prize has been paid and
    /// no longer waits.
    /// </summary>
    public override bool CanBeShown() => startedSequence || prize.IsWaiting;

    /// <summary>
    /// Does what the button of the current phase does, so leaving an unopened chest opens it first.
    /// </summary>
    public override void EscapeClicked() => (startedSequence ? ClaimRewards : (Action)OpenLootBox)();

    public void OpenLootBox()
    {
        Settle();
        // The button, the chest itself, the escape key and the timer can all lead here; the first
        // one wins and the others do nothing.
        if (!startedSequence && IsOn)
        {
            startedSequence = true;
            Chest.Open();
            OpenButton.Object.Active = false;
            ClaimButton.Object.Active = true;
            PopupAnimation.Play("RewardBoxPopup_ControlOpen");
            Tray.Lay();
        }
    }

    /// <summary>The first time it lands all prizes, the second time it closes.</summary>
    public void ClaimRewards()
    {
        if (Tray.IsLaid)
        {
            DismissPopup();
        }
        else
        {
            Tray.LayAtOnce();
        }
    }

    protected override void FirstShown()
    {
        PopupAnimation.Play("RewardBoxPopup_Appear");
        AudioManager.instance?.PlaySound("LootBoxSpawning");
        if (prize.AutoOpen)
        {
            // The timer is not stopped when the player taps the chest earlier; OpenLootBox ignores
            // the late call.
            After(OpensByItself, OpenLootBox);
        }
    }

    protected override void PayOut()
    {
        // A prize that no longer waits is neither reported nor paid again.
        if (prize.IsWaiting)
        {
            AnalyticsInterface.Instance.OnLootboxOpen(prize.LootboxID, storedRewards, prize.LinkID);
            AnalyticsInterface.Instance.OnCurrencyChestAwarded(storedRewards, prize.LootboxAndSet, prize.FromLocation, prize.LinkID);
            prize.Pay();
        }
    }
}
