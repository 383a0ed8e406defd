/*
 * A notice with two looks, one for loading and one for an error. Show sets the state, the text and
 * then the colours, and an error also starts a timer that hides the notice. The timer runs under a
 * name, so that the next Show can stop it.
 */
namespace KovCenterTool;

public enum PreloaderState
{
    Hidden = 0,
    Loading = 1,
    Error = 2,
}

/// <summary>Says that articles are on their way, or for a while that they can't be had.</summary>
public sealed class PreloaderElement : BaseElement
{
    private const float SecondsOfAnError = 5;
    private const string Hiding = "Hiding";

    public required Text Label { get; init; }

    public PreloaderState State { get; private set; }

    public override void Show() => Show(PreloaderState.Loading);

    public void Show(string customLoadingText)
    {
        // Show comes first because it replaces the label; the custom text is then added behind a
        // colon.
        Show();
        Label.Content += ": " + customLoadingText;
    }

    public void Show(PreloaderState state)
    {
        // Without this, the timer of an earlier error could hide a loading notice that was shown
        // within its five seconds.
        Stop(Hiding);
        base.Show();
        State = state;
        Label.Content = state == PreloaderState.Hidden ? "" : Localisation.GetString(IsError ? "loading_error" : "loading");
        // Needs the new State, since the colours depend on IsError.
        ApplyTheme();
        if (IsError)
        {
            TriggerAutoHide(SecondsOfAnError);
        }
    }

    public void TriggerAutoHide(float delay)
    {
        Run(Later(), Hiding);

        IEnumerable<Wait?> Later()
        {
            yield return Wait.Seconds(delay);
            Hide();
        }
    }

    public override void ApplyTheme()
    {
        Label.Font = new Font(Theme.TitleFont, Theme.BodyFontSize);
        Label.Colour = IsError ? Theme.PreloaderErrorForegroundColor : Theme.PreloaderLoadingForegroundColor;
        BackgroundColor = IsError ? Theme.PreloaderErrorBackgroundColor : Theme.PreloaderLoadingBackgroundColor;
    }

    private bool IsError => State == PreloaderState.Error;
}
