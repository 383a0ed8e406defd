using Base;

/// <summary>Covers the screen while the player has to wait for the service.</summary>
public sealed class SpinnerCanvasScript
{
    public static SpinnerCanvasScript Instance => World.Current.Get<SpinnerCanvasScript>();

    /// <summary>Raised when it comes or goes.</summary>
    public event Action<bool>? Changed;

    public bool IsShown { get; private set; }

    public void ShowSpinner() => Set(true);

    public void HideSpinner() => Set(false);

    private void Set(bool shown)
    {
        if (IsShown != shown)
        {
            IsShown = shown;
            Changed?.Invoke(shown);
        }
    }
}
