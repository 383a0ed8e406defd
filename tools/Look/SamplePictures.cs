using Global;
using Journeys;
using Samples;
using SkiaSharp;

namespace Look;

/// <summary>Draws samples one after the other. One that fails doesn't keep the others from being seen.</summary>
internal static class SamplePictures
{
    /// <param name="prefixes">All samples are meant where there is none.</param>
    public static IReadOnlyList<string> NamesWith(IReadOnlyList<string> prefixes)
    {
        var names = Viewer.Samples.Where(name => prefixes.Count == 0 || prefixes.Any(name.StartsWith)).ToList();
        return names.Count > 0 ? names : throw new FormatException("No sample's name begins so.");
    }

    /// <summary>Each in full size in a file of its own.</summary>
    /// <returns>Whether every sample came up without an error or a cut text.</returns>
    public static bool Write(string folder, ViewOptions options, IReadOnlyList<string> names)
    {
        var isWhole = true;
        foreach (var name in names)
        {
            isWhole &= Draw(name, options.Language, new(options.Width, options.Height), image => Save(image, Path.Combine(folder, name + ".png")));
        }

        return isWhole;
    }

    /// <returns>Whether nothing is wrong with the sample; else the faults are printed.</returns>
    public static bool Draw(string name, LocaleUtil.LOCALE language, Engine.Screen screen, Action<SKImage> take)
    {
        try
        {
            using var table = new QuickTable();
            var player = Viewer.Show(table, name, language, screen: screen);
            using var image = Viewer.Draw(player, screen);
            take(image);
            var cut = Viewer.CutTexts(player).ToList();
            cut.ForEach(text => Console.Error.WriteLine($"{name}: Cut: {text}"));
            return cut.Count == 0;
        }
        catch (JourneyException error)
        {
            Console.Error.WriteLine($"{name}: {error.Message}");
            return false;
        }
    }

    public static void Save(SKImage image, string path)
    {
        using var file = File.Create(path);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }
}
