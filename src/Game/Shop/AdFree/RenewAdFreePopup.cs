/// <summary>Says, once in a player's life, that the time without adverts is nearly over, and offers more.</summary>
public sealed class RenewAdFreePopup : PopUp
{
    public required Button PurchaseButton { get; init; }

    public required Button DismissButton { get; init; }

    public required Countdown TimeLeft { get; init; }

    /// <summary>The time was bought, ends within a day, and nobody has said so yet.</summary>
    public static bool IsDue => UserStateUtil.Data is { ShownRepurchaseAdFree: false } data
        && !(data.ReceivedAdFreeViaGemPack && !data.PurchasedAdFree)
        && data.AdFreeEndTime > ServerTimeUtil.GetServerTime()
        && PracticeStore.IsAdFreeDue
        && PracticeStore.AdFreePack != null
        && !AdManager.Instance.HasAdFreeUnlimited();

    public void PurchaseAdFree() =>
        PracticeStore.Instance.Buy(PracticeStore.AdFreePack, "RenewAdFree", WhileAlive<bool>(OnPurchase));

    protected override void FirstShown()
    {
        UserStateUtil.Data.ShownRepurchaseAdFree = true;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        AnalyticsInterface.Instance.OnShownRepurchaseAdFree();
        PurchaseButton.Label = PracticeStore.EntryOf(PracticeStore.AdFreePack)?.PriceText ?? "";
        TimeLeft.End = UserStateUtil.Data.AdFreeEndTime;
        PurchaseButton.Clicked += PurchaseAdFree;
        DismissButton.Clicked += DismissPopup;
    }

    private void OnPurchase(bool isBought)
    {
        if (isBought)
        {
            AnalyticsInterface.Instance.OnRepurchaseAdFree();
            DismissPopup();
        }
    }
}
