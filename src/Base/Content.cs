using System.Text.Json;

namespace Base;

/// <summary>The files that ship with the game: data only, read by name.</summary>
public static class Content
{
    private static readonly Lazy<string> Found = new(Find);

    /// <summary>The folder beside the program, or the repository's while developing.</summary>
    public static string Folder => Found.Value;

    /// <summary>A shipped file's path, or null when there is none of that name.</summary>
    public static string? PathOf(string name)
    {
        var path = Path.GetFullPath(Path.Combine(Folder, name));
        var inside = path.StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);
        return inside && File.Exists(path) ? path : null;
    }

    /// <summary>A shipped file's bytes, or null when it is missing or can't be read, which the log then tells.</summary>
    public static byte[]? Read(string name)
    {
        if (PathOf(name) is not { } path)
        {
            return null;
        }

        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Content] Can't read '{name}': {error.Message}");
            return null;
        }
    }

    /// <summary>What a shipped JSON file holds; null when it is missing or broken, which the log then tells.</summary>
    public static T? ReadJson<T>(string name, JsonSerializerOptions? options = null) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Read(name) ?? throw new JsonException("It is missing."), options)
                ?? throw new JsonException("It is empty.");
        }
        catch (JsonException error)
        {
            Log.Error($"[Content] Can't use '{name}': {error.Message}");
            return null;
        }
    }

    /// <summary>Names of the shipped files in a folder that match a pattern, in a fixed order.</summary>
    public static IEnumerable<string> List(string folder, string pattern)
    {
        var path = Path.Combine(Folder, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, pattern).Select(file => $"{folder}/{Path.GetFileName(file)}").Order(StringComparer.Ordinal)
            : [];
    }

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "fonts")))
            {
                return content;
            }
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
