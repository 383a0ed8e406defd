using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace MorlenConnector;

/// <summary>
/// The form in which every message travels: JSON text, compressed, then encrypted under the shared key and a vector.
/// An answer uses the vector of its request.
/// </summary>
public static class Envelope
{
    /// <summary>What this build speaks. It grows with each change that games or services of before would misunderstand.</summary>
    public const int Protocol = 2;

    /// <summary>Games that speak it know that their account may be played elsewhere, and then wait until the player is back.</summary>
    public const int StandsAside = 2;

    /// <summary>What the service still understands. Games that speak an older one are asked to update; the first ones say 0.</summary>
    public const int OldestProtocol = 0;

    /// <summary>The header that carries the vector as hex digits.</summary>
    public const string VectorHeader = "payload-session";

    public const int VectorLength = 16;

    /// <summary>Of a request. An answer may be as long as its text.</summary>
    public const int MaxBodyLength = 1 << 20;
    public const int MaxTextLength = 8 << 20;

    public static byte[] Seal(byte[] key, byte[] vector, object message) =>
        Encryption.SerializeCompressEncrypt(key, vector, message, WireJson.Options);

    public static T Open<T>(byte[] key, byte[] vector, byte[] body) => (T)Open(key, vector, body, typeof(T));

    public static object Open(byte[] key, byte[] vector, byte[] body, Type type) => Read(Unpack(key, vector, body), type);

    public static T Read<T>(byte[] unpacked) => (T)Read(unpacked, typeof(T));

    public static object Read(byte[] unpacked, Type type)
    {
        using var text = new MemoryStream(unpacked);
        try
        {
            return JsonSerializer.Deserialize(text, type, WireJson.Options)
                ?? throw new BadEnvelopeException($"The body holds no {type.Name}.");
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            throw new BadEnvelopeException($"The body is no {type.Name}.", e);
        }
    }

    /// <summary>The text inside as it was written, byte-order mark included.</summary>
    public static byte[] Unpack(byte[] key, byte[] vector, byte[] body, int longestText = MaxTextLength)
    {
        if (body.Length > MaxTextLength)
        {
            throw new BadEnvelopeException("The body is too large.");
        }

        try
        {
            return Encryption.ReadCompressedDataWithGzip(Encryption.Decrypt(body, key, vector), longestText);
        }
        catch (Exception e) when (e is CryptographicException or InvalidDataException or ArgumentException)
        {
            throw new BadEnvelopeException($"The body can't be decrypted and unpacked to at most {longestText} bytes.", e);
        }
    }

    public static byte[] ReadVector(string? header)
    {
        if (header?.Length == 2 * VectorLength && header.All(char.IsAsciiHexDigit))
        {
            return Convert.FromHexString(header);
        }

        throw new BadEnvelopeException($"The header {VectorHeader} must hold {2 * VectorLength} hex digits.");
    }

    /// <summary>The signature of a request: 40 lower-case hex digits.</summary>
    public static string Ticket(string signingConstant, string? version, string path, string? session, string? timestamp)
    {
        var command = path[(path.LastIndexOf('/') + 1)..];
        return Encryption.sha1(signingConstant + version + command + session + timestamp).ToLowerInvariant();
    }

    /// <summary>Whether the request was signed by somebody who knows the secrets, for this very path.</summary>
    public static bool IsSigned(Request request, string path, string signingConstant) =>
        IsSigned(new Signature(request.userId, request.session, request.version, request.timestamp, request.ticket), path, signingConstant);

    public static bool IsSigned(Signature request, string path, string signingConstant)
    {
        var expected = Ticket(signingConstant, request.version, path, request.session, request.timestamp);
        return CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(request.ticket ?? ""));
    }
}
