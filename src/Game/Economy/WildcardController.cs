/// <summary>Wildcards: everybody gets one for nothing, and a match spends them.</summary>
public sealed class WildcardController
{
    public event Action? OnWildcardsUpdated;

    public static WildcardController Instance => World.Current.Get<WildcardController>();

    public bool IsWildcardAvailable => GameModel.getInstance().WildcardSettings.Enabled;

    public int Owned => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard);

    internal static void Join(GameEvents game)
    {
        game.Started += Instance.Start;
        game.SettingsChanged += Instance.Start;
        game.DocumentsMerged += Instance.Start;
    }

    /// <summary>Gives the free one, and those that older versions kept elsewhere. Called once the settings are known.</summary>
    public void Start()
    {
        var data = UserStateUtil.Data;
        var inventory = InventoryController.Instance;
        if (IsWildcardAvailable && !data.HasReceivedFreeWildcard && Owned == 0)
        {
            data.HasReceivedFreeWildcard = true;
            inventory.SetCurrencyAmount(EventCurrencies.Wildcard, 1);
            Log.Info("FREE WILDCARD AWARDED");
        }

        if (data.Wildcards > 0)
        {
            var old = data.Wildcards;
            data.Wildcards = 0;
            inventory.AwardCurrency(EventCurrencies.Wildcard, old);
            Log.Info("WILDCARDS MIGRATED");
        }
    }

    /// <summary>Spends one; says whether there was one.</summary>
    public bool ActivateWildcard() => InventoryController.Instance.TrySpendAmount(EventCurrencies.Wildcard, 1);

    public void AwardWildcards(int amount)
    {
        InventoryController.Instance.AwardCurrency(EventCurrencies.Wildcard, amount);
        OnWildcardsUpdated.Raise("[WildcardController] new wildcards");
    }
}
