/*
 * Sorts addresses into images and texts by the extension found in them. CreateAsset refuses an
 * invalid address or an extension outside the FileType, and otherwise lets the handler of that
 * kind make the asset. The same extension lists make the pattern by which the disk cache finds a
 * file's name in an address.
 */
using Kov.Core.Utils;

namespace Kov.Core.AssetManager;

/// <summary>Tells by an address what kind of file it names.</summary>
public static class AssetManagerUtils
{
    private static readonly (AssetType, string[]) Images = (AssetType.Image, ["jpg", "jpeg", "png", "tga", "exr"]);
    private static readonly (AssetType, string[]) Texts =
        (AssetType.Text, ["json", "txt", "html", "htm", "xml", "bytes", "csv", "yaml", "fnt"]);

    public static IReadOnlyList<(AssetType Type, string[] Extensions)> GetTypesToExtensions(FileType fileType) => fileType switch
    {
        FileType.Images => [Images],
        FileType.Texts => [Texts],
        FileType.Any => [Images, Texts],
        _ => throw new AssetManagerException($"There is no file type {fileType}."),
    };

    public static string GetFileNameSearchRegex(FileType fileType) =>
        ConstructFileNameSearchRegex(GetTypesToExtensions(fileType).SelectMany(kind => kind.Extensions));

    /// <summary>
    /// For "jpg" and "png" the pattern ends in (jpg|png) and finds "my-pic.PNG" in a longer
    /// address.
    /// </summary>
    public static string ConstructFileNameSearchRegex(IEnumerable<string> extensions) => $@"[\w-]+\.(?i)({string.Join('|', extensions)})";

    /// <summary>One that can't be had comes back with the status of an error.</summary>
    public static Asset CreateAsset(string url, FileType fileType, IReadOnlyDictionary<AssetType, AssetHandler> handlers)
    {
        if (!url.IsValidUri())
        {
            return Refused($"url is not valid: '{url}'");
        }

        foreach (var (type, extensions) in GetTypesToExtensions(fileType))
        {
            // The result is the list's own lower-case spelling: "Pic.JPG?v=2" gives "jpg", which
            // the image handler needs to choose an encoder. The list's order decides, so "html"
            // has to stand before "htm".
            if (Array.Find(extensions, known => url.Contains('.' + known, StringComparison.OrdinalIgnoreCase)) is { } extension)
            {
                return handlers[type].CreateAsset(type, url, extension);
            }
        }

        return Refused($"extension in url '{url}' is invalid for fileType '{fileType}");

        Asset Refused(string reason) => new(AssetType.Undefined, url, null) { Status = AssetStatus.Error, ErrorMessage = reason };
    }
}
