/// <summary>Shows how many tickets or boosters of a mini-game the player has, and counts when more come.</summary>
public sealed class InventoryCurrencyItem : SceneComponent
{
    private const float Tick = 0.08f;
    private const float Seconds = 1;

    private EventCurrencies currency;
    private string? itemId;

    public required Balance Balance { get; init; }

    public bool EnabledAudio { get; init; } = true;

    /// <summary>
    /// The fields are set before the balance, because GetAmount reads them.
    /// </summary>
    public void Init(EventCurrencies shown, string? id)
    {
        (currency, itemId) = (shown, id);
        Balance.Icon = RewardUtil.GetConsumableImage(shown, id) ?? "";
        Balance.Amount = GetAmount();
    }

    public int GetAmount() => currency == EventCurrencies.None ? 0 : InventoryController.Instance.GetCurrencyAmount(currency, itemId);

    protected override void Wake() => InventoryController.Instance.OnInventoryCurrencyUpdate += WhileAlive<InventoryCurrencyData>(Updated);

    private void Updated(InventoryCurrencyData update)
    {
        // The update tells only which currency changed, so the difference is taken from the
        // inventory and the shown balance. When another item of the same currency changed, it is 0
        // and nothing is played.
        var difference = GetAmount() - Balance.Amount;
        if (!IsOn || update.Currency != currency || difference == 0)
        {
            return;
        }

        if (EnabledAudio)
        {
            // A gain of 5 sounds for 0.4 seconds, and one of 20 for 1 second instead of 1.6; a
            // loss gets the shortest time, 0.08. The count below takes a second in each case.
            var sounding = Math.Clamp(difference * Tick, Tick, Seconds);
            AudioManager.instance?.RepeatPlayOverTime("LootBoxItemGetTicket", sounding, Tick, 0, AudioSourceChannel.Secondary, 0.3f, 1, 0);
        }

        Balance.CountTo(GetAmount(), Seconds);
    }
}
