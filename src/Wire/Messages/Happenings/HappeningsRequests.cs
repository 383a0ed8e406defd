namespace MorlenConnector;

public static class HappeningsRequests
{
    /// <summary>Asks what is on in a span of time, given on the wall clock of the device.</summary>
    [API("happenings/list", description = "")]
    public sealed class ListHappeningsRequest : Request<HappeningsResponses>
    {
        public long searchStartEpochSecondsClientTimeZone { get; set; }

        public string? clientTimeZoneId { get; set; }

        public long searchDurationSeconds { get; set; }
    }
}
