/// <summary>The green tickets that the rounds of the tile-match game cost.</summary>
public static class MiniGameTickets
{
    public const string ItemId = "RuruVeze";

    public static int Owned => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.MiniGameTicket, ItemId);

    /// <summary>What each chapter, and each new event, begins with.</summary>
    public static EventReward ForStart => Of(GameData.Instance.RuruVezeConfiguration.Settings.EventStartTicketCount);

    public static EventReward Of(int amount) => new(EventCurrencies.MiniGameTicket, amount, ItemId);
}
