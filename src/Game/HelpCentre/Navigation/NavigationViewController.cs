/*
 * Holds the parts that surround the screens and keeps the scroll list clear of the footer. Wake
 * notes the list's full height, and LateFrame works out the current height from it.
 */
namespace KovCenterTool;

/// <summary>What stands around the help centre's screens.</summary>
public abstract class NavigationViewController : SceneComponent
{
    // The list ends below the footer's round corners.
    private const float UnderFooter = 8;

    /// <summary>
    /// Kept apart from the list's own height, which LateFrame overwrites; subtracting from that
    /// would shrink the list again with each frame.
    /// </summary>
    private float wholeHeight;

    /// <summary>Holds the screens, and the logo below them.</summary>
    public required ScrollList List { get; init; }

    public required NavBarElement NavBar { get; init; }

    public required SearchElement Search { get; init; }

    public required LogoElement LogoElement { get; init; }

    public required FooterBarElement FooterBar { get; init; }

    public required PreloaderElement Preloader { get; init; }

    public void ShowPreloader(PreloaderState state = PreloaderState.Loading) => Preloader.Show(state);

    public void ShowPreloader(string customLoadingText) => Preloader.Show(customLoadingText);

    public void HidePreloader() => Preloader.Hide();

    public int GetTopSiblingIndex() => LogoElement.Object.Place;

    protected override void Wake() => wholeHeight = List.Box.Height;

    /// <summary>
    /// With a full height of 1000 and a footer of 120 at shift 0, 112 is taken off and 888 left. At
    /// a shift of -120 the sum is below 0, and the list keeps all 1000.
    /// </summary>
    protected override void LateFrame() => List.Box.Height =
        wholeHeight - (FooterBar.IsOn ? Math.Max(0, FooterBar.Box.Height + FooterBar.Box.Shift.Y - UnderFooter) : 0);
}
