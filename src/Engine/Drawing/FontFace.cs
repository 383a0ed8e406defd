/*
 * Finds, loads and keeps font faces, and picks for each character a face that can show it. Of
 * reads a file through Load and Read and remembers the result, even when another face had to stand
 * in for a broken file. For tries the emoji face, this face, its fallbacks and the system's fonts
 * in that order. Shaper and fallbacks are made only at first use.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using Base;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>One font file, ready to shape and to draw.</summary>
internal sealed class FontFace
{
    private const string Usual = "Baloo2-SemiBold.ttf";
    private const string Emoji = "NotoColorEmoji.ttf";

    private static readonly ConcurrentDictionary<string, FontFace> Known = new();
    /// <summary>
    /// Keeps null as well, so the system is asked only once for a character that it can't show
    /// either.
    /// </summary>
    private static readonly ConcurrentDictionary<int, FontFace?> Foreign = new();

    private readonly SKFont glyphs;
    private readonly Lazy<SKShaper> shaper;
    private readonly Lazy<FontFace[]> fallbacks;

    private FontFace(SKTypeface typeface, string file)
    {
        Typeface = typeface;
        glyphs = new SKFont(typeface);
        IsColoured = file == Emoji;
        shaper = new Lazy<SKShaper>(() => new SKShaper(typeface));
        // Has to wait for its first use: the emoji face is among its own fallbacks, so loading
        // them in the constructor would never end.
        fallbacks = new Lazy<FontFace[]>(() => [.. FallbacksOf(file).Select(Of)]);
    }

    public SKTypeface Typeface { get; }

    /// <summary>Whether its signs are small pictures, which take neither colour nor outline.</summary>
    public bool IsColoured { get; }

    public SKShaper Shaper => shaper.Value;

    public static FontFace Of(string file) => Known.GetOrAdd(file, static file => new FontFace(Load(file), file));

    /// <summary>The heaviest cut of the same family.</summary>
    public static FontFace Bold(string file)
    {
        // "Baloo2-SemiBold.ttf" keeps "Baloo2-" and becomes "Baloo2-ExtraBold.ttf". If there is no
        // such file, the given one is used.
        var heavy = file[..(file.IndexOf('-') + 1)] + "ExtraBold.ttf";
        return Of(Content.PathOf("fonts/" + heavy) == null ? file : heavy);
    }

    /// <summary>This face, or the first of its fallbacks that can show one character as a person sees it.</summary>
    public FontFace For(ReadOnlySpan<char> character)
    {
        System.Text.Rune.DecodeFromUtf16(character, out var first, out _);
        // Comes before the face's own glyphs, which may hold a plain form of the same sign. Only
        // the first code point is looked up.
        if (IsEmoji(character, first.Value) && Of(Emoji) is var emoji && emoji.Has(first.Value))
        {
            return emoji;
        }

        if (Has(first.Value))
        {
            return this;
        }

        foreach (var fallback in fallbacks.Value)
        {
            if (fallback.Has(first.Value))
            {
                return fallback;
            }
        }

        return Foreign.GetOrAdd(first.Value, FromSystem) ?? this;
    }

    /// <summary>
    /// U+FE0F asks for the coloured form and U+20E3 draws a keycap round a digit. Not everything
    /// from 0x1F000 on is an emoji, so For also asks whether the emoji face has the glyph.
    /// </summary>
    private static bool IsEmoji(ReadOnlySpan<char> character, int first) =>
        first >= 0x1F000 || character.Contains('\uFE0F') || character.Contains('\u20E3');

    private static IEnumerable<string> FallbacksOf(string file)
    {
        yield return file.Contains("ExtraBold") ? "MPlusRounded-ExtraBold.ttf" : "MPlusRounded-Bold.ttf";
        yield return "NotoSans-Bold.ttf";
        yield return "NotoSansArabic-Bold.ttf";
        yield return "NotoSansHebrew-Bold.ttf";
        yield return Emoji;
    }

    /// <summary>People write their names in more scripts than the game ships.</summary>
    private static FontFace? FromSystem(int character) =>
        SKFontManager.Default.MatchCharacter(character) is { } typeface ? new FontFace(typeface, "") : null;

    private static SKTypeface Load(string file) => Read(file, Content.Read("fonts/" + file));

    internal static SKTypeface Read(string file, byte[]? bytes)
    {
        if (bytes != null && IsWhole(bytes) && SKTypeface.FromStream(new MemoryStream(bytes)) is { } face)
        {
            return face;
        }

        Log.Error($"[Font] Can't read the font '{file}'; another is used.");
        // The usual face can't stand in for itself, as Of would call Read again without end.
        return file == Usual ? SKTypeface.Default : Of(Usual).Typeface;
    }

    /// <summary>Of a file that was cut off Skia still reads the widths, and then draws nothing.</summary>
    private static bool IsWhole(ReadOnlySpan<byte> file)
    {
        const int head = 12;
        const int entry = 16;
        var tables = file.Length < head ? 0 : BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        // The table directory starts at byte 12 with 16 bytes for each table, so three tables end
        // at 60. Each entry holds its table's offset at 8 and length at 12.
        for (var at = head; at < head + tables * entry; at += entry)
        {
            // Added as long, since two large 32-bit numbers could wrap round to a small sum and
            // pass.
            if (at + entry > file.Length
                || (long)BinaryPrimitives.ReadUInt32BigEndian(file[(at + 8)..]) + BinaryPrimitives.ReadUInt32BigEndian(file[(at + 12)..]) > file.Length)
            {
                return false;
            }
        }

        return tables > 0;
    }

    private bool Has(int character) => glyphs.ContainsGlyph(character);
}
