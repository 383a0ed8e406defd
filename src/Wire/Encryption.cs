using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace MorlenConnector;

/// <summary>Ciphers, hashes and compression of everything that travels or lies on disk. All text is UTF-8.</summary>
public static class Encryption
{
    private const int ChunkSize = 16384;

    public static byte[] Encrypt(byte[] data, byte[] key, byte[] salt)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return aes.EncryptCbc(data, salt);
    }

    public static byte[] Decrypt(byte[] data, byte[] key, byte[] salt)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return aes.DecryptCbc(data, salt);
    }

    public static byte[] CompressWithGzip(byte[] data)
    {
        using var output = new MemoryStream();
        using (var gzip = new GZipStream(output, CompressionLevel.Fastest))
        {
            gzip.Write(data);
        }

        return output.ToArray();
    }

    /// <summary>Unpacks at most <paramref name="limit"/> bytes; a few hostile ones could otherwise fill the memory.</summary>
    public static byte[] ReadCompressedDataWithGzip(byte[] data, int limit = int.MaxValue)
    {
        using var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress);
        return ReadFully(gzip, limit);
    }

    public static byte[] ReadFully(Stream input, int limit = int.MaxValue)
    {
        using var all = new MemoryStream();
        var chunk = new byte[ChunkSize];
        while (input.Read(chunk) is > 0 and var count)
        {
            if (all.Length + count > limit)
            {
                throw new InvalidDataException($"More than {limit} bytes.");
            }

            all.Write(chunk, 0, count);
        }

        return all.ToArray();
    }

    public static byte[] SerializeCompressEncrypt(
        byte[] key, byte[] salt, object? data, JsonSerializerOptions serializer, bool bypassCompression = false)
    {
        using var text = new MemoryStream();
        Utils.SerializeToStream(data, text, serializer);
        var plain = text.ToArray();
        return Encrypt(bypassCompression ? plain : CompressWithGzip(plain), key, salt);
    }

    public static T? DecryptDecompressDeserialize<T>(
        byte[] key, byte[] salt, byte[] data, JsonSerializerOptions serializer, bool bypassCompression = false)
    {
        var plain = Decrypt(data, key, salt);
        using var text = new MemoryStream(bypassCompression ? plain : ReadCompressedDataWithGzip(plain));
        return Utils.DeserializeFromStream<T>(text, serializer);
    }

    /// <summary>40 upper-case hex digits.</summary>
    public static string sha1(string s) => Convert.ToHexString(SHA1.HashData(Encoding.UTF8.GetBytes(s)));

    /// <summary>A hash that is slow on purpose: 32 upper-case hex digits.</summary>
    public static string sha1WithSalt(string s, byte[] salt) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(s, salt, 65536, HashAlgorithmName.SHA1, 16));

    /// <summary>How a password leaves the device: 40 lower-case hex digits.</summary>
    public static string Encode(string s, string passwordSalt) => sha1(passwordSalt + s).ToLowerInvariant();

    public static string ByteArrayToHexString(byte[] ba) => Convert.ToHexString(ba);

    /// <summary>Reads pairs of hex digits; a last single one is ignored.</summary>
    public static byte[] StringToByteArray(string hex) => Convert.FromHexString(hex.AsSpan(0, hex.Length / 2 * 2));

    public static byte[] SecuredRandom(int length) => RandomNumberGenerator.GetBytes(length);
}
