/*
 * Shows one happening's chapter number and progress on the home screen. MiniGameToastsManager
 * calls Initialise when it shows the toast; that stores the happening, which both the progress
 * refresh and the click then read. From Wake on, the toast also listens to the inventory and
 * passes new tickets and boosters on to Receive, with a sound for each currency.
 */
using BrastelApi.Happenings;

/// <summary>The mini-game on the home screen: the chapter's number, a ring for its progress, and the way to its map.</summary>
public sealed class MiniGameToastController : ToastControllerBase
{
    private HappeningData happening = null!;

    public required Text Chapter { get; init; }

    public required Ring ProgressBar { get; init; }

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    public void Initialise(HappeningData shown)
    {
        // Must come first, because UpdateMiniGameProgress reads the field.
        happening = shown;
        UpdateMiniGameProgress();
        Initialise(shown.Id!, shown.EndTimeUtc, shown.DurationOfHappening);
    }

    public void UpdateMiniGameProgress()
    {
        ProgressBar.Amount = Methods.GetAbsoluteProgress(happening);
        Chapter.Content = $"{Methods.GetChapterNumber(happening)}";
    }

    public override void OnClickHandler()
    {
        base.OnClickHandler();
        Methods.OpenMap(happening);
    }

    public override void OnToastExpired() => Methods.TellOfEnd();

    protected override void Wake() => InventoryController.Instance.OnInventoryCurrencyUpdate += WhileAlive<InventoryCurrencyData>(Count);

    private void Count(InventoryCurrencyData added)
    {
        // Only a gain counts: an update of 0 or -1 is dropped, and so is one that comes while a
        // slide is open.
        if (!IsOn
            || SlidesScript.IsSlideOpen
            || added is not { Currency: EventCurrencies.MiniGameTicket or EventCurrencies.MiniGameBooster, Amount: > 0 })
        {
            return;
        }

        var sound = added.Currency == EventCurrencies.MiniGameBooster ? "LootBoxItemGetGolfBall" : "LootBoxItemGetTicket";
        Receive(added.Amount, sound);
    }
}
