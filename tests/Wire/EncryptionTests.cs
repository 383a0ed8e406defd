/*
 * Pins the encryption, hex and hash helpers to fixed results, so that a change which would make
 * stored files or password hashes unreadable to other programs shows up.
 */
using MorlenConnector;

namespace Wire.Tests;

public sealed class EncryptionTests
{
    private static readonly byte[] Key = [.. Enumerable.Range(0, 32).Select(i => (byte)i)];

    [Fact]
    public void A_stored_text_has_the_bytes_that_other_programs_expect()
    {
        var vector = Encryption.StringToByteArray("C07A5E19D2B84F63A1E0C97D5B3264F8");

        var file = Encryption.SerializeCompressEncrypt(Key, vector, "abc", WireJson.Options, bypassCompression: true);

        Assert.Equal("EA172C6E8809E9B30482BE8F56FFBF80", Encryption.ByteArrayToHexString(file));
        Assert.Equal("abc", Encryption.DecryptDecompressDeserialize<string>(Key, vector, file, WireJson.Options, true));
    }

    /// <summary>
    /// The odd fifth digit is dropped: "0aFf1" gives the two bytes 0A and FF.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("0aFf1", 2)]
    public void Hex_is_read_in_pairs(string hex, int length) =>
        Assert.Equal(length, Encryption.StringToByteArray(hex).Length);

    [Fact]
    public void Passwords_are_hashed_with_the_salt_in_front()
    {
        Assert.Equal("A9993E364706816ABA3E25717850C26C9CD0D89D", Encryption.sha1("abc"));
        // Salt "a" before "bc" makes "abc", so this is the digest above in lower case.
        Assert.Equal("a9993e364706816aba3e25717850c26c9cd0d89d", Encryption.Encode("bc", "a"));
    }
}
