using System.Buffers.Binary;

namespace Service.Players;

/// <summary>Looks at the head of a picture, so that nobody hands other players something that isn't one, or a giant.</summary>
public static class Jpeg
{
    public static bool IsSmall(ReadOnlySpan<byte> data, int largestSide)
    {
        if (!data.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8, 0xFF]))
        {
            return false;
        }

        for (var at = 2; at + 9 <= data.Length && data[at] == 0xFF;)
        {
            var marker = data[at + 1];
            if (HoldsSize(marker))
            {
                var height = BinaryPrimitives.ReadUInt16BigEndian(data[(at + 5)..]);
                var width = BinaryPrimitives.ReadUInt16BigEndian(data[(at + 7)..]);
                return width > 0 && width <= largestSide && height > 0 && height <= largestSide;
            }

            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[(at + 2)..]);
        }

        return false;
    }

    private static bool HoldsSize(byte marker) => marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
}
