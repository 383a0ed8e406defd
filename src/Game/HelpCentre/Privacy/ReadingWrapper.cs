namespace KovCenterTool;

/// <summary>A long text, to be read and closed.</summary>
public abstract class ReadingWrapper : AbstractViewWrapper
{
    public required ReadingSheet Sheet { get; init; }

    protected override void Wake()
    {
        Sheet.OkButton.OnClick += Close;
        Sheet.CloseButton.Clicked += Close;
    }

    protected override void Enable() => Sheet.OkButton.Localise("ok");
}
