using MorlenConnector;

namespace Game.Analytics;

/// <summary>Stands in for a service that finds out where players come from. All it is told goes to the game's own.</summary>
internal static class AttributionService
{
    private const string DeviceIdKey = "AttributionDeviceId";

    /// <summary>Made by chance at the first start; it says nothing about the machine.</summary>
    public static string DeviceId
    {
        get
        {
            if (Preferences.Current.Get(DeviceIdKey, "") is not { Length: > 0 } id)
            {
                Preferences.Current.Set(DeviceIdKey, id = Guid.NewGuid().ToString("N"));
            }

            return id;
        }
    }

    public static void Track(AttributionReport report)
    {
        var values = TrackVars.Create().Add("token", report.Token);
        if (report.Revenue is { } revenue)
        {
            values.Add("revenue", revenue).Add("currency", report.Currency).Add("transactionId", report.TransactionId);
        }

        Reports.Current.Send(ReportChannel.Attribution, report.Name, values);
    }

    public static void TrackAdRevenue(string network, string unit, string placement, double revenue, string currency) =>
        Reports.Current.Send(ReportChannel.Attribution, "ad revenue", TrackVars.Create()
            .Add("source", "mediation")
            .Add("revenue", revenue)
            .Add("currency", currency)
            .Add("network", network)
            .Add("unit", unit)
            .Add("placement", placement));
}
