using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;
using Game.Maps;

/// <summary>The shapes of the maps in the colours of a theme. Each is made once.</summary>
public static partial class JourneyThemeSprite
{
    private static readonly ConcurrentDictionary<(MapTheme, string), PictureFile> Known = new();

    /// <param name="shape">As "island" or "bridge-across".</param>
    /// <returns>Null for a shape that the game doesn't have.</returns>
    public static PictureFile? LoadThemeSprite(MapTheme theme, string shape)
    {
        if (Known.TryGetValue((theme, shape), out var known))
        {
            return known;
        }

        var path = $"pictures/own/journey-{shape}.svg";
        if (Content.Read(path) is not { } file)
        {
            Log.Error("ERROR: Tried loading a journeys sprite using an invalid file path: " + path);
            return null;
        }

        var colours = MapTheme.Drawn.Palette.ToDictionary(role => role.Value, role => theme.Palette[role.Key]);
        var drawing = AnyColour().Replace(Encoding.UTF8.GetString(file), colour => colours.GetValueOrDefault(colour.Value, colour.Value));
        return Known.GetOrAdd((theme, shape), PictureFile.Decode(Encoding.UTF8.GetBytes(drawing), path));
    }

    [GeneratedRegex("#[0-9A-F]{6}")]
    private static partial Regex AnyColour();
}
