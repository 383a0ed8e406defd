/// <summary>
/// Sets of letters as bits. A mask says which letters a word has, never how many, and some letters share a bit:
/// what passes a mask still needs its letters counted.
/// </summary>
public static class WordMaskUtil
{
    public static int GetBitShift(byte letter) => (char)letter switch
    {
        'Å' or 'Ñ' or 'Ü' => 26,
        'Ä' or 'Æ' => 27,
        'Ö' or 'Ø' => 28,
        _ => letter - 'A',
    };

    public static long CreateMask(byte letter) => 1L << GetBitShift(letter);

    public static long CreateMaskFromByteArray(ReadOnlySpan<byte> letters)
    {
        var mask = 0L;
        foreach (var letter in letters)
        {
            mask |= CreateMask(letter);
        }

        return mask;
    }
}
