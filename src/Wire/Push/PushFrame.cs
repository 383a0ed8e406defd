namespace MorlenConnector;

/// <summary>The form of a message on the push channel: a fresh vector, then a sealed body.</summary>
public static class PushFrame
{
    /// <summary>Each end asks after so long a silence whether the other is there, and waits as long for the answer.</summary>
    public static readonly TimeSpan Pulse = TimeSpan.FromSeconds(10);

    public static byte[] Seal(byte[] key, object message)
    {
        var vector = Encryption.SecuredRandom(Envelope.VectorLength);
        return [.. vector, .. Envelope.Seal(key, vector, message)];
    }

    public static T Open<T>(byte[] key, ReadOnlySpan<byte> frame, int longestText = Envelope.MaxTextLength)
    {
        if (frame.Length < Envelope.VectorLength)
        {
            throw new BadEnvelopeException("The frame is too short.");
        }

        var vector = frame[..Envelope.VectorLength].ToArray();
        return Envelope.Read<T>(Envelope.Unpack(key, vector, frame[Envelope.VectorLength..].ToArray(), longestText));
    }
}
