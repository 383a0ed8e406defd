namespace RuruVeze;

public enum BoosterButtonState
{
    Locked = 0,
    Free = 1,
    Paid = 2,
}

/// <summary>White with how many the player owns, purple with the price, grey when there is nothing to do.</summary>
public sealed class BoosterButton : SceneComponent
{
    private BoosterModel model = null!;

    public required float ExecuteTime { get; init; }

    public required Button Button { get; init; }

    public required Text Label { get; init; }

    public required Text CostText { get; init; }

    public required SceneObject Price { get; init; }

    public required Badge Inventory { get; init; }

    public BoosterButtonState State { get; private set; }

    public void Initialize(BoosterModel booster)
    {
        model = booster;
        model.ExecuteTime = ExecuteTime;
        Object.Active = model.Enabled;
        CostText.Content = $"{model.GemCost}";
        Button.Clicked += Click;
        Toggle(isUsable: false);
    }

    public void Toggle(bool isUsable)
    {
        // A grey button gives back the colours that it had before, so they change while it has them.
        Button.Interactable = true;
        UpdateState();
        Button.Interactable = isUsable;
    }

    public void Dispose() => Button.ForgetListeners();

    private void UpdateState()
    {
        State = !model.Enabled ? BoosterButtonState.Locked : model.Owned > 0 ? BoosterButtonState.Free : BoosterButtonState.Paid;
        Inventory.Number = model.Owned;
        Price.Active = State == BoosterButtonState.Paid;
        Button.Kind = Price.Active ? ButtonKind.Price : ButtonKind.Secondary;
        Label.Colour = Button.Kind.Text;
    }

    private void Click()
    {
        EventSystem.TriggerEvent(new BoosterClickEvent(model));
        Toggle(Button.Interactable);
    }
}
