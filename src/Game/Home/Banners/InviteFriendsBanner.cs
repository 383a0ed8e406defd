/// <summary>Offers the link that invites a friend.</summary>
public sealed class InviteFriendsBanner : BaseBanner
{
    public override void OnClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            DynamicLinkCreator.Instance.CreateFriendLink("Carousel");
        }

        SendClickAnalytics();
    }
}
