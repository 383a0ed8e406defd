/// <summary>Makes a button share the link that invites a friend.</summary>
public sealed class ExternalLinkItem : SceneComponent
{
    public required Clickable Button { get; init; }

    public string FromLocation { get; init; } = "SocialTab";

    protected override void Added() => Button.Clicked += Share;

    private void Share()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            DynamicLinkCreator.Instance.CreateFriendLink(FromLocation);
        }
    }
}
