/// <summary>A kind of chest or pack on a button, with how many of them there are.</summary>
public sealed class LootboxController : SceneComponent
{
    public required LootBox LootBox { get; init; }

    public required Button Button { get; init; }

    public required Badge AmountBadge { get; init; }

    public int Amount { get; set; }

    public bool PlayerHasThisLootbox => Amount > 0;

    public void OpenLootBox() => ConnectionManager.HasConnectionElsePopup();

    protected override void Wake()
    {
        Button.Clicked += OpenLootBox;
        RewardManager.Instance.ConsumableAwarded += WhileAlive(Refresh);
    }

    protected override void Enable() => Refresh();

    private void Refresh() => (Button.Icon, Button.Interactable, AmountBadge.Number) = (LootBox.LootBoxImage, PlayerHasThisLootbox, Amount);
}
