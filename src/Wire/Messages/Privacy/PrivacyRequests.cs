namespace MorlenConnector;

/// <summary>Asks for a copy of the player's data.</summary>
[API("privacy/requestDataDump")]
public sealed class RequestDataDumpRequest : Request<PrivacyResponse>
{
    public string? email { get; set; }
}

/// <summary>Asks that the player's data be deleted.</summary>
[API("privacy/requestDataRemoval")]
public sealed class RequestDataRemovalRequest : Request<PrivacyResponse>
{
    public string? email { get; set; }
}

[API("privacy/cancelDataRemoval")]
public sealed class CancelDataRemovalRequest : Request<PrivacyResponse>;

[API("privacy/getPrivacyRequestStatus")]
public sealed class GetPrivacyRequestStatusRequest : Request<PrivacyResponse>;

[API("privacy/acceptTermsOfService")]
public sealed class AcceptTermsRequest : Request<PrivacyResponse>;
