/// <summary>A word as the searches want it: its letters as bytes, and which letters it has as a mask.</summary>
public readonly struct WordCandidate(long mask, ReadOnlyMemory<byte> bytes)
{
    public WordCandidate(string word) : this(Latin1.Bytes(word))
    {
    }

    private WordCandidate(byte[] bytes) : this(WordMaskUtil.CreateMaskFromByteArray(bytes), bytes)
    {
    }

    public long Mask => mask;

    public ReadOnlySpan<byte> Bytes => bytes.Span;

    public int Length => bytes.Length;

    public string Word => Latin1.Text(bytes.Span);
}
