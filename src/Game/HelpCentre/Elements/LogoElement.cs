namespace KovCenterTool;

public sealed class LogoElement : BaseElement
{
    public required Picture LogoImage { get; init; }

    public SKColor Color { get => LogoImage.Tint ?? SKColors.White; set => LogoImage.Tint = value; }

    public override void ApplyTheme() => (Color, BackgroundColor) = (Theme.LogoForegroundColor, Theme.LogoBackgroundColor);
}

/// <summary>Gives the picture of its object the logo of whose game this is.</summary>
public sealed class LogoSelector : SceneComponent
{
    protected override void Wake() =>
        Object.Get<Picture>()?.Name = KovCenterSettings.Company == Company.Publisher ? "signs/seal-fill" : "own/blossom-sign";
}
