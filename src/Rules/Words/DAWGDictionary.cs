using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>
/// All words of a language as a graph in which words share their beginnings and endings, read where it lies.
/// A node has four bytes: a letter, two flags and the number of the first node that may follow. Nodes that may stand
/// at the same place follow one another; the last one says so. Node 0 ends every walk, first letters start at node 1.
/// </summary>
public sealed class DAWGDictionary
{
    public const int EndOfList = 0x200000;
    public const int EndOfWord = 0x100000;
    public const int ChildMask = 0xFFFFF;

    private const int HeaderLength = 8;

    private byte[] _dawg = [];

    /// <summary>Reads a shipped graph: its checksum, its length and its nodes. Null when it is damaged.</summary>
    public static DAWGDictionary? Read(byte[] asset)
    {
        if (asset.Length < HeaderLength + 8)
        {
            return null;
        }

        var length = BinaryPrimitives.ReadUInt32BigEndian(asset.AsSpan(4));
        if (length == 0 || length > asset.Length - HeaderLength || length % 4 != 0)
        {
            return null;
        }

        var nodes = asset[HeaderLength..(HeaderLength + (int)length)];
        if (Checksum(nodes) != BinaryPrimitives.ReadUInt32BigEndian(asset))
        {
            return null;
        }

        var graph = new DAWGDictionary();
        graph.SetDAWG(nodes);
        return graph;
    }

    public static byte[] Write(byte[] nodes)
    {
        var asset = new byte[HeaderLength + nodes.Length];
        BinaryPrimitives.WriteUInt32BigEndian(asset, Checksum(nodes));
        BinaryPrimitives.WriteInt32BigEndian(asset.AsSpan(4), nodes.Length);
        nodes.CopyTo(asset, HeaderLength);
        return asset;
    }

    public static uint Checksum(ReadOnlySpan<byte> nodes)
    {
        var sum = uint.MaxValue;
        foreach (var node in MemoryMarshal.Cast<byte, uint>(nodes))
        {
            sum = BitOperations.Crc32C(sum, node);
        }

        return ~sum;
    }

    public void SetDAWG(byte[] nodes) => _dawg = nodes;

    public bool ContainsWord(string word)
    {
        Span<byte> letters = stackalloc byte[64];
        return Encode(word, ref letters) && ContainsWord(letters);
    }

    public bool ContainsWord(ReadOnlySpan<byte> wordBytes) => Find(wordBytes) is > 0 and var last && isEndWord(last);

    public bool ContainsPrefix(string word)
    {
        Span<byte> letters = stackalloc byte[64];
        return Encode(word, ref letters) && Find(letters) > 0;
    }

    public byte readChar(int node) => _dawg[node * 4];

    public bool isEndList(int node) => (readLong(node) & EndOfList) != 0;

    public bool isEndWord(int node) => (readLong(node) & EndOfWord) != 0;

    public uint readLong(int node) => BinaryPrimitives.ReadUInt32BigEndian(_dawg.AsSpan(node * 4));

    /// <summary>The first node of the letters that may follow this one, or 0.</summary>
    public int getOffset(int node) => (int)(readLong(node) & ChildMask);

    /// <summary>The node of the last letter, or 0 when no word begins like this.</summary>
    private int Find(ReadOnlySpan<byte> letters)
    {
        ReadOnlySpan<byte> nodes = _dawg;
        var found = 0;
        var node = 1;
        foreach (var letter in letters)
        {
            var at = node * 4;
            while (nodes[at] != letter)
            {
                if ((nodes[at + 1] & (EndOfList >> 16)) != 0)
                {
                    return 0;
                }

                at += 4;
            }

            found = at / 4;
            node = getOffset(found);
        }

        return found;
    }

    /// <summary>Upper-cases the word into the buffer; false when it has a letter that no graph can hold.</summary>
    private static bool Encode(string word, ref Span<byte> letters)
    {
        if (word.Length > letters.Length)
        {
            return false;
        }

        for (var i = 0; i < word.Length; i++)
        {
            var letter = char.ToUpperInvariant(word[i]);
            if (letter > byte.MaxValue)
            {
                return false;
            }

            letters[i] = (byte)letter;
        }

        letters = letters[..word.Length];
        return true;
    }
}
