/// <summary>Makes a button share the link that invites a friend.</summary>
public sealed class ExternalLinkItem : SceneComponent
{
    public required Clickable Button { get; init; }

    public string FromLocation { get; init; } = "SocialTab";

    protected override void Added() => Button.Clicked += Share;

    [Awaits(Feature.Profiles, "with a connection: DynamicLinkCreator.CreateFriendLink(FromLocation)")]
    private void Share() => ConnectionManager.HasConnectionElsePopup();
}
