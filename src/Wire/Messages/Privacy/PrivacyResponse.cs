/*
 * Carries how far a player's requests for a copy or a deletion of the data have come. One reply
 * type serves all the privacy calls, with a separate part for each kind of request, null when
 * there is none to report. The state arrives as text, and GetState turns it into a
 * DataRequestState.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class PrivacyResponse : Response
{
    public DataDumpRequestStatus? dataRequestStatus { get; set; }

    public DataRemovalRequestStatus? dataRemovalStatus { get; set; }

    [JsonIgnore]
    public bool HasDataDumpStatus => dataRequestStatus != null;

    /// <summary>
    /// True as soon as the part is there, even if its GetState gives None, as it does for a removal
    /// that was carried out.
    /// </summary>
    [JsonIgnore]
    public bool HasDataRemovalStatus => dataRemovalStatus != null;
}

public enum DataRequestState
{
    None = 0,
    Pending = 1,
    Ready = 2,
    Expired = 3,
    Processed = 4,
}

public sealed class DataDumpRequestStatus : Response
{
    public long userId { get; set; }

    public string? email { get; set; }

    public string? state { get; set; }

    /// <summary>Opens the copy.</summary>
    public string? password { get; set; }

    /// <summary>Where the copy lies, if that is on the player's own machine.</summary>
    public string? folder { get; set; }

    [JsonIgnore]
    public bool HasPassword => !string.IsNullOrEmpty(password);

    /// <summary>
    /// The match is exact: "READY" gives Ready, while "ready", null or an unknown word gives None.
    /// "PROCESSED" is told apart here but not in DataRemovalRequestStatus.
    /// </summary>
    public DataRequestState GetState() => state switch
    {
        "PENDING" => DataRequestState.Pending,
        "READY" => DataRequestState.Ready,
        "EXPIRED" => DataRequestState.Expired,
        "PROCESSED" => DataRequestState.Processed,
        _ => DataRequestState.None,
    };
}

public sealed class DataRemovalRequestStatus : Response
{
    public long userId { get; set; }

    public string? state { get; set; }

    public string? email { get; set; }

    public long timeCreated { get; set; }

    /// <summary>A removal that was carried out counts as none.</summary>
    public DataRequestState GetState() => state switch
    {
        "PENDING" => DataRequestState.Pending,
        "READY" => DataRequestState.Ready,
        "EXPIRED" => DataRequestState.Expired,
        _ => DataRequestState.None,
    };
}
