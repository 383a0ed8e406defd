using System.Text;

/// <summary>One byte a letter: how word graphs and word caches keep words.</summary>
internal static class Latin1
{
    // The platform's own Latin-1 turns letters that it lacks into similar ones, and so non-words into words.
    private static readonly Encoding Strict =
        Encoding.GetEncoding("iso-8859-1", new EncoderReplacementFallback("?"), DecoderFallback.ReplacementFallback);

    public static byte[] Bytes(string word) => Strict.GetBytes(word);

    public static string Text(ReadOnlySpan<byte> letters) => Strict.GetString(letters);
}
