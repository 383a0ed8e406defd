using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using MorlenConnector;

namespace Service.Http;

/// <summary>
/// What the service shows over HTTPS. It signs it itself, once and for good: games know it by the fingerprint in the secrets
/// file, and keep their accounts under it.
/// </summary>
public static class Certificate
{
    private const string FileName = "certificate.pfx";

    /// <summary>
    /// The folder's secrets, with the certificate entered into them. It is made at the first start, and outlives secrets that
    /// were lost, so that a friend's copy of them can be put back.
    /// </summary>
    public static WireSecrets NameInSecrets(string folder)
    {
        var secretsPath = Path.Combine(folder, LocalService.SecretsFile);
        var secrets = WireSecrets.LoadOrCreate(secretsPath);
        if (secrets.Fingerprint == null)
        {
            using var certificate = Read(folder) ?? Create(folder);
            secrets = secrets with { Fingerprint = WireSecrets.FingerprintOf(certificate) };
            secrets.Save(secretsPath);
        }

        return secrets;
    }

    public static X509Certificate2 Load(string folder, WireSecrets secrets)
    {
        return Read(folder) is { } certificate && WireSecrets.FingerprintOf(certificate).Equals(secrets.Fingerprint, StringComparison.OrdinalIgnoreCase)
            ? certificate
            : throw new InvalidDataException($"{FileName} isn't the one that {LocalService.SecretsFile} names. Put a copy back.");
    }

    private static X509Certificate2? Read(string folder)
    {
        try
        {
            return X509CertificateLoader.LoadPkcs12FromFile(Path.Combine(folder, FileName), password: null);
        }
        catch (Exception error) when (error is CryptographicException or FileNotFoundException)
        {
            return null;
        }
    }

    private static X509Certificate2 Create(string folder)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var since = DateTimeOffset.UnixEpoch.AddYears(50);
        var certificate = new CertificateRequest("CN=Quintle", key, HashAlgorithmName.SHA256).CreateSelfSigned(since, since.AddYears(100));
        PrivateFile.Write(Path.Combine(folder, FileName), certificate.Export(X509ContentType.Pkcs12));
        return certificate;
    }
}
