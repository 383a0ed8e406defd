using System.Net.Security;

namespace MorlenConnector;

/// <summary>No authority vouches for a service at somebody's home: its secrets file names the one certificate to trust.</summary>
internal static class ServiceCertificate
{
    /// <summary>Null, which leaves the decision to the system, where the secrets name none.</summary>
    public static RemoteCertificateValidationCallback? Check(string? fingerprint) => fingerprint == null
        ? null
        : (_, shown, _, _) =>
            shown != null && WireSecrets.FingerprintOf(shown).Equals(fingerprint, StringComparison.OrdinalIgnoreCase);
}
