namespace RuruVeze;

/// <summary>A booster in one level. One that nothing stands behind isn't offered.</summary>
public sealed class BoosterModel(BoosterSettings settings)
{
    public BoosterType BoosterType => settings.BoosterType;

    public string BoosterId => settings.BoosterId;

    public bool Enabled => settings is { Enabled: true, Receiver: not null };

    public int GemCost => settings.GemCost;

    public IBoosterController? Receiver => settings.Receiver;

    /// <summary>So many seconds no tile can be taken after its use.</summary>
    public float ExecuteTime { get; set; } = 1;

    public int Owned => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.MiniGameBooster, BoosterId);
}
