using System.Collections.Concurrent;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>A face at a size, in canvas units.</summary>
public sealed record Font(string File, float Size)
{
    private static readonly ConcurrentDictionary<string, SKTypeface> Faces = new();

    /// <summary>The face, read once; a broken or missing file gives the system's own face and a line in the log.</summary>
    public SKTypeface Face => Faces.GetOrAdd(File, Load);

    private static SKTypeface Load(string file)
    {
        var bytes = Content.Read("fonts/" + file);
        if (bytes != null && SKTypeface.FromStream(new MemoryStream(bytes)) is { } face)
        {
            return face;
        }

        Log.Error($"[Font] Can't read the font '{file}'; the system's own is used.");
        return SKTypeface.Default;
    }
}
