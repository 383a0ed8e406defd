/*
 * Three buttons that lead to the game's pages outside, each reported as an interaction.
 */
namespace KovCenterTool;

public sealed class SocialBarElement : BaseElement
{
    public required GenericButton NewsButton { get; init; }

    public required GenericButton CommunityButton { get; init; }

    public required GenericButton WebsiteButton { get; init; }

    public override void ApplyTheme() => BackgroundColor = Theme.GenericElementBackgroundColor;

    protected override void OnStart()
    {
        // The addresses are read at the click and not here, so a later change of the settings
        // still counts.
        NewsButton.OnClick += () => Open("Twitter", KovCenterSettings.SocialSettings.TwitterProfileAddress);
        CommunityButton.OnClick += () => Open("Community", KovCenterSettings.SocialSettings.SocialPageProfileAddress);
        WebsiteButton.OnClick += () => Open("Website", KovCenterSettings.SocialSettings.WebsiteAddress);
    }

    private static void Open(string element, string address)
    {
        // Reported before the address is checked, so a click counts even if nothing can be opened.
        KovCenter.Report(element);
        if (address.IsValidUri())
        {
            Links.Current.Open(address);
        }
    }
}
