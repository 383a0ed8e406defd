namespace MorlenConnector;

/// <summary>The way in which everything that asks the service over HTTP gets there.</summary>
internal static class ServiceDoor
{
    /// <param name="fingerprint">Of the certificate to trust.</param>
    public static SocketsHttpHandler Make(string? fingerprint) => new()
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new LocalServiceProxy(),
        SslOptions = { RemoteCertificateValidationCallback = ServiceCertificate.Check(fingerprint) },

        // The service holds only so many lines for each address, and a list of strangers has a portrait for each.
        MaxConnectionsPerServer = 16,

        // Spare connections die with the line for pushes. They must be gone when that is noticed, or each costs a time-out.
        PooledConnectionIdleTimeout = PushFrame.Pulse * 0.7,
    };
}
