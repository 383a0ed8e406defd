/// <summary>Says that something is on its way, or that it can't come without a connection.</summary>
public sealed class LoadingSpinner : SceneComponent
{
    public required Text StateText { get; init; }

    public void UpdateText() => StateText.Key = ConnectionManager.HasConnection ? "loading_text" : "unavailable_offline";

    protected override void Wake()
    {
        UpdateText();
        ConnectionManager.getInstance().AppLostConnection += WhileAlive(UpdateText);
        ConnectionManager.getInstance().AppReConnected += WhileAlive(UpdateText);
    }
}
