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

    /// <summary>The folder's secrets. At the first start the certificate is made and entered into them.</summary>
    public static WireSecrets NameInSecrets(string folder)
    {
        var secretsPath = Path.Combine(folder, LocalService.SecretsFile);
        var secrets = WireSecrets.LoadOrCreate(secretsPath);
        if (secrets.Fingerprint == null)
        {
            using var certificate = Create();
            PrivateFile.Write(Path.Combine(folder, FileName), certificate.Export(X509ContentType.Pkcs12));
            secrets = secrets with { Fingerprint = WireSecrets.FingerprintOf(certificate) };
            secrets.Save(secretsPath);
        }

        return secrets;
    }

    public static X509Certificate2 Load(string folder, WireSecrets secrets)
    {
        try
        {
            var certificate = X509CertificateLoader.LoadPkcs12FromFile(Path.Combine(folder, FileName), password: null);
            if (WireSecrets.FingerprintOf(certificate).Equals(secrets.Fingerprint, StringComparison.OrdinalIgnoreCase))
            {
                return certificate;
            }
        }
        catch (Exception error) when (error is CryptographicException or FileNotFoundException)
        {
            // Said below.
        }

        throw new InvalidDataException($"{FileName} isn't the one that {LocalService.SecretsFile} names. Put a copy back.");
    }

    private static X509Certificate2 Create()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var since = DateTimeOffset.UnixEpoch.AddYears(50);
        return new CertificateRequest("CN=Quintle", key, HashAlgorithmName.SHA256).CreateSelfSigned(since, since.AddYears(100));
    }
}
