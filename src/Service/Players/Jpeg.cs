using System.Buffers.Binary;

namespace Service.Players;

/// <summary>Looks at the head of a picture, so that nobody hands other players something that isn't one, or a giant.</summary>
public static class Jpeg
{
    private const byte Baseline = 0xC0;

    /// <summary>
    /// Whether it is as games make them, and no larger than that. A head that can be read in two ways is none, nor is a
    /// picture in several passes, which takes any amount of memory to read.
    /// </summary>
    public static bool IsSmall(ReadOnlySpan<byte> data, int largestSide)
    {
        if (!data.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8]))
        {
            return false;
        }

        for (var at = 2; at + 9 <= data.Length && data[at] == 0xFF;)
        {
            var marker = data[at + 1];
            if (marker == Baseline)
            {
                var height = BinaryPrimitives.ReadUInt16BigEndian(data[(at + 5)..]);
                var width = BinaryPrimitives.ReadUInt16BigEndian(data[(at + 7)..]);
                return width > 0 && width <= largestSide && height > 0 && height <= largestSide;
            }

            if (!IsTableOrNote(marker))
            {
                return false;
            }

            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[(at + 2)..]);
        }

        return false;
    }

    private static bool IsTableOrNote(byte marker) => marker is 0xC4 or 0xDB or 0xDD or (>= 0xE0 and <= 0xEF) or 0xFE;
}
