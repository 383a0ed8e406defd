using System.Buffers.Binary;

/// <summary>
/// A language's short words in a form that is searched as it lies in the file: for each word its mask, its length
/// and its letters.
/// </summary>
internal static class WordCacheFile
{
    private const int LongestWord = 7;
    private const int HeadLength = 9;

    public static byte[] Make(DAWGDictionary graph, CancellationToken cancelled)
    {
        var file = new MemoryStream();
        Span<byte> head = stackalloc byte[HeadLength];
        var words = new WordIterator(graph);
        while (words.Next() is { } word)
        {
            cancelled.ThrowIfCancellationRequested();
            if (word.Length > LongestWord)
            {
                continue;
            }

            var letters = Latin1.Bytes(word);
            BinaryPrimitives.WriteInt64LittleEndian(head, WordMaskUtil.CreateMaskFromByteArray(letters));
            head[^1] = (byte)letters.Length;
            file.Write(head);
            file.Write(letters);
        }

        return file.ToArray();
    }

    /// <summary>The words of a file, or null when it is damaged.</summary>
    public static List<WordCandidate>? Read(byte[] file)
    {
        var words = new List<WordCandidate>(file.Length / (HeadLength + LongestWord));
        for (var at = 0; at < file.Length;)
        {
            if (file.Length - at < HeadLength)
            {
                return null;
            }

            var mask = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(at));
            var length = file[at + HeadLength - 1];
            at += HeadLength;
            if (length is < 1 or > LongestWord || length > file.Length - at)
            {
                return null;
            }

            var letters = file.AsMemory(at, length);
            if (WordMaskUtil.CreateMaskFromByteArray(letters.Span) != mask)
            {
                return null;
            }

            words.Add(new WordCandidate(mask, letters));
            at += length;
        }

        return words.Count > 0 ? words : null;
    }
}
