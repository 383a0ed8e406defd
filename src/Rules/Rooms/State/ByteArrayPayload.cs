namespace MorlenMultiplayer;

/// <summary>Bytes that mean something only to the game; see <see cref="BytePayloadUtil"/>.</summary>
public interface IPayload
{
    bool Empty { get; }

    byte[] GetByteArray();
}

public interface IMutablePayload : IPayload
{
    void SetByteArray(byte[] bytes);
}

public sealed class ByteArrayPayload(byte[]? bytes = null) : IMutablePayload
{
    private byte[]? held = bytes?.ToArray();

    public bool Empty => held == null;

    public static ByteArrayPayload CopyOf(IPayload other) => new(other.Empty ? null : other.GetByteArray());

    public byte[] GetByteArray() => held?.ToArray() ?? throw new InvalidOperationException("The payload is empty.");

    public void SetByteArray(byte[] bytes) => held = [.. bytes];
}
