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

    /// <summary>Of a player's claims for one prize the first is granted, as often as it is sent.</summary>
    [API("happenings/claimPrize")]
    public sealed class ClaimPrizeRequest : Request<ClaimPrizeResponse>
    {
        public string? prize { get; set; }

        public string? claimId { get; set; }
    }
}
