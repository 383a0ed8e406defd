/// <summary>Leads to where friends are found and invited.</summary>
public sealed class InviteFriendsBanner : BaseBanner
{
    [Awaits(Feature.Profiles, "open the invitation itself in place of the tab")]
    public override void OnClick()
    {
        Default.TabsScript.getInstance()?.Open(Default.Model.View.friends);
        SendClickAnalytics();
    }
}
