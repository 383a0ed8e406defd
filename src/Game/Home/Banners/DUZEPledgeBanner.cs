/// <summary>Leads to what we have promised.</summary>
public sealed class DUZEPledgeBanner : BaseBanner
{
    public override void OnClick()
    {
        PopupManager.Instance?.ShowDUZEPledgePopup();
        SendClickAnalytics();
    }
}
