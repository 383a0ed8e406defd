using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>What client and service must share to understand each other. The service makes it, the game reads it.</summary>
public sealed record WireSecrets(
    [property: JsonPropertyName("sharedKey")] string SharedKey,
    [property: JsonPropertyName("signingConstant")] string SigningConstant,
    [property: JsonPropertyName("passwordSalt")] string PasswordSalt)
{
    private const string LowerCase = "abcdefghijklmnopqrstuvwxyz";
    private const string Digits = "0123456789";

    /// <summary>The key of all bodies.</summary>
    [JsonIgnore]
    public byte[] Key { get; } = ReadKey(SharedKey);

    /// <summary>Of the certificate that the service shows over HTTPS.</summary>
    [JsonPropertyName("fingerprint"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? Fingerprint { get; init; }

    /// <summary>Of the file that they were read from.</summary>
    [JsonIgnore]
    public string FileName { get; private init; } = LocalService.SecretsFile;

    public static WireSecrets Create() => new(
        Encryption.ByteArrayToHexString(Encryption.SecuredRandom(32)),
        RandomNumberGenerator.GetString(LowerCase + Digits, 6),
        RandomNumberGenerator.GetString(LowerCase + LowerCase.ToUpperInvariant(), 8));

    public static WireSecrets Load(string path)
    {
        try
        {
            var secrets = JsonSerializer.Deserialize<WireSecrets>(File.ReadAllText(path));
            if (secrets is { SigningConstant: not null, PasswordSalt: not null })
            {
                return secrets with { FileName = Path.GetFileName(path) };
            }
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            // Said below, without the content.
        }

        throw new InvalidDataException(
            $"'{path}' must hold sharedKey (64 hex digits), signingConstant and passwordSalt.");
    }

    /// <summary>Reads the file, or makes it with new secrets. Two programs that do so at once end with the same ones.</summary>
    public static WireSecrets LoadOrCreate(string path)
    {
        using var oneAtATime = new Mutex(initiallyOwned: false, "Quintle.Secrets");
        try
        {
            oneAtATime.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // Its owner was killed; now it is ours.
        }

        try
        {
            if (!File.Exists(path))
            {
                Create().Save(path);
            }

            return Load(path);
        }
        finally
        {
            oneAtATime.ReleaseMutex();
        }
    }

    public static string FingerprintOf(X509Certificate certificate) => certificate.GetCertHashString(HashAlgorithmName.SHA256);

    public void Save(string path) => PrivateFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(this));

    public override string ToString() => nameof(WireSecrets);

    private static byte[] ReadKey(string sharedKey) =>
        sharedKey?.Length == 64 ? Convert.FromHexString(sharedKey) : throw new FormatException("The key needs 64 hex digits.");
}
