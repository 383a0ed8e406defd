namespace MorlenConnector;

/// <summary>One attempt to send a request; needed until its answer is read.</summary>
public sealed class SerializedRequest
{
    public required string URI { get; init; }

    public string? Description { get; init; }

    public bool Persisted { get; init; }

    public required byte[] EncryptionKey { get; init; }

    /// <summary>The vector of this attempt.</summary>
    public required byte[] EncryptionSalt { get; init; }

    public required byte[] EncryptedBody { get; init; }

    public override string ToString() =>
        $"command->{URI}, salt->{Encryption.ByteArrayToHexString(EncryptionSalt)}, body->{Encryption.ByteArrayToHexString(EncryptedBody)}";
}
