/// <summary>Leads to what we have promised.</summary>
public sealed class DUZEPledgeBanner : BaseBanner
{
    [Awaits(Feature.Startup, "first: ShowDUZEPledgePopup")]
    public override void OnClick() => SendClickAnalytics();
}
