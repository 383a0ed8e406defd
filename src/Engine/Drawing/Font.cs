using SkiaSharp;

namespace Engine;

/// <summary>A face at a size, in canvas units.</summary>
public sealed record Font(string File, float Size)
{
    /// <summary>The face, read once; a broken or missing file gives another face and a line in the log.</summary>
    public SKTypeface Face => FontFace.Of(File).Typeface;
}
