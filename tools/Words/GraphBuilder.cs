using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Words;

/// <summary>
/// Turns words into the nodes of a <see cref="DAWGDictionary"/>. Two places at which the same endings may follow
/// share the nodes of these endings.
/// </summary>
sealed class GraphBuilder
{
    private readonly string[] words;
    private readonly List<int> nodes = [DAWGDictionary.EndOfList];
    private readonly Dictionary<string, int> lists = [];

    private GraphBuilder(string[] words) => this.words = words;

    public static byte[] Build(IEnumerable<string> words)
    {
        string[] sorted = [.. words.Distinct().Order(StringComparer.Ordinal)];
        var builder = new GraphBuilder(sorted);

        // First letters have a fixed place, which is kept for them until their endings are known.
        var firstLetters = sorted.Select(word => word[0]).Distinct().Count();
        builder.nodes.AddRange(new int[firstLetters]);
        var first = builder.ListAt(0, sorted.Length, depth: 0);
        first.CopyTo(CollectionsMarshal.AsSpan(builder.nodes)[1..]);
        if (builder.nodes.Count > DAWGDictionary.ChildMask + 1)
        {
            throw new InvalidDataException("There are more nodes than the format can count.");
        }

        var bytes = new byte[builder.nodes.Count * 4];
        for (var i = 0; i < builder.nodes.Count; i++)
        {
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(i * 4), builder.nodes[i]);
        }

        return bytes;
    }

    /// <summary>The nodes for the letters at one depth of some neighbouring words that begin alike.</summary>
    private int[] ListAt(int from, int to, int depth)
    {
        var list = new List<int>();
        while (from < to)
        {
            var letter = words[from][depth];
            var next = from;
            while (next < to && words[next][depth] == letter)
            {
                next++;
            }

            var node = letter << 24;
            if (words[from].Length == depth + 1)
            {
                node |= DAWGDictionary.EndOfWord;
                from++;
            }

            list.Add(from < next ? node | Place(ListAt(from, next, depth + 1)) : node);
            from = next;
        }

        list[^1] |= DAWGDictionary.EndOfList;
        return [.. list];
    }

    /// <summary>The number of a list's first node; an equal list, or the end of a longer one, is used again.</summary>
    private int Place(int[] list)
    {
        if (!lists.TryGetValue(Key(list), out var place))
        {
            place = nodes.Count;
            nodes.AddRange(list);
            for (var i = 0; i < list.Length; i++)
            {
                lists.TryAdd(Key(list.AsSpan(i)), place + i);
            }
        }

        return place;
    }

    private static string Key(ReadOnlySpan<int> list) => new(MemoryMarshal.Cast<int, char>(list));
}
