namespace KovCenterTool;

/// <summary>
/// The white frame of a screen in the overlay, which behaves as a popup's does. Only the one that came last is seen.
/// </summary>
public sealed class OverlaySheet : SceneComponent, ITakesEscape
{
    private readonly ClickArea beside = new();
    private readonly SceneObject shield = new("Shield") { new HitArea() };
    private readonly PopupFrame frame;

    public OverlaySheet(PopupBuilder builder) => frame = builder.Sheet().Get<PopupFrame>()!;

    /// <summary>Escape and a click beside the frame press it too, where it is shown.</summary>
    public Button CloseButton => frame.Close;

    private static List<OverlaySheet> Open => World.Current.Get<List<OverlaySheet>>();

    public bool Escaped()
    {
        if (Open is [.., var top])
        {
            top.Dismiss();
        }

        return true;
    }

    protected override void Added() => Object.Add([new SceneObject("Beside") { beside }, frame.Object, shield]);

    protected override void Wake() => beside.Clicked += Dismiss;

    protected override void Enable()
    {
        Open.LastOrDefault()?.frame.Object.Active = false;
        Open.Add(this);
        AudioManager.instance?.PlaySound("PopupAppear");
        Appear();
    }

    protected override void Disable()
    {
        var wasOnTop = Open.LastOrDefault() == this;
        Open.Remove(this);
        if (wasOnTop && Open is [.., { Object.ActiveInScene: true } below])
        {
            below.Appear();
        }
    }

    /// <summary>Whoever clicks twice shall not answer what has only just come up.</summary>
    private void Appear()
    {
        frame.Object.Active = shield.Active = true;
        frame.Appear(() => shield.Active = false);
    }

    private void Dismiss()
    {
        if (frame.HasClose)
        {
            CloseButton.Click();
        }
    }
}
