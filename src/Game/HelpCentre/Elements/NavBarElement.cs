/*
 * The bar on top of the help centre, with a title and two buttons, one to go back a screen and one
 * to close.
 */
namespace KovCenterTool;

public sealed class NavBarElement : TitleElement
{
    public required GenericButton BackButton { get; init; }

    public required GenericButton DoneButton { get; init; }

    public void HideBackButton() => BackButton.Hide();

    public void ShowBackButton() => BackButton.Show();

    public override void ApplyTheme()
    {
        Style(Theme.ForTitles, Theme.NavbarForegroundColor, Theme.NavbarBackgroundColor);
        BackButton.TextColor = DoneButton.TextColor = Theme.NavbarForegroundColor;
        BackButton.BackgroundColor = DoneButton.BackgroundColor = Theme.NavbarBackgroundColor;
    }

    protected override void Enable() => Localise("kov_help_center");

    protected override void OnStart()
    {
        // Both handlers are bound to the wrapper found at this moment, so a KovCenter must be
        // registered in the scene before this runs.
        BackButton.OnClick += KovCenter.HelpCenter.Navigation.Pop;
        DoneButton.OnClick += KovCenter.HelpCenter.Close;
    }
}
