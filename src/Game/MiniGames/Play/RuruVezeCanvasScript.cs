/*
 * Shows how many tickets and gems the player has during a level. Init fills both; after that the
 * gems follow the purse, while the tickets keep the amount read at the start.
 */
namespace RuruVeze;

/// <summary>The tickets and gems above the lawn.</summary>
public sealed class RuruVezeCanvasScript : SceneComponent
{
    public required Balance Tickets { get; init; }

    public required Balance Gems { get; init; }

    public required Clickable GemShopButton { get; init; }

    public void Init()
    {
        Tickets.Amount = MiniGameTickets.Owned;
        Gems.Amount = Purse.Gems.Amount;
        Purse.Gems.Changed += WhileAlive(UpdateGemWallet);
        GemShopButton.Clicked += OpenMiniShop;
    }

    public void Dispose() => GemShopButton.ForgetListeners();

    private static void OpenMiniShop()
    {
        // The shop opens only while the match is in play.
        if (RuruVezeController.Instance is { MatchData.State: RuruVezeGameState.Playing } game)
        {
            game.ShowShop(RuruVezePopupType.MiniShopGemButton);
        }
    }

    private void UpdateGemWallet() => Gems.CountTo(Purse.Gems.Amount);
}
