/// <summary>Says that something is on its way, or that it can't come without a connection.</summary>
public sealed class LoadingSpinner : SceneComponent
{
    public required Text StateText { get; init; }

    /// <summary>The term of what it says while there is a connection.</summary>
    public string Awaited { get; init; } = "loading_text";

    public void UpdateText() => StateText.Key = ConnectionManager.HasConnection ? Awaited : "unavailable_offline";

    protected override void Enable() => UpdateText();

    protected override void Wake()
    {
        ConnectionManager.getInstance().AppLostConnection += WhileAlive(UpdateText);
        ConnectionManager.getInstance().AppReConnected += WhileAlive(UpdateText);
    }
}
