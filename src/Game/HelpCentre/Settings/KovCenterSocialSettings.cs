namespace KovCenterTool;

/// <summary>Where the three buttons below the contact bar lead; by default to pages of the game's service.</summary>
public sealed class KovCenterSocialSettings
{
    public string TwitterProfileAddress { get => field ?? ServicePages.AddressOf(ServicePages.FanPage); set; }

    public string SocialPageProfileAddress { get => field ?? ServicePages.AddressOf(ServicePages.Community); set; }

    public string WebsiteAddress { get => field ?? ServicePages.AddressOf(ServicePages.Store); set; }

    public bool Validate() => TwitterProfileAddress.IsValidUri() && SocialPageProfileAddress.IsValidUri() && WebsiteAddress.IsValidUri();
}
