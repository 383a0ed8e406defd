/*
 * Reads the JSON files of the sounds folder into libraries, where each property is a tag with its
 * clips and an optional volume. AudioManager goes through All when it wakes and keeps the first
 * entry of each tag.
 */
using System.Text.Json;

/// <summary>A tag and the clips that it plays together or by their index.</summary>
public sealed record AudioEntry(string tag, SoundClip[] clip);

/// <summary>The sounds of one area of the game, from one shipped file.</summary>
public sealed class AudioLibrarySO
{
    private const string Folder = "sounds";

    /// <summary>
    /// The files are read at the first call of All and then kept. OfType drops the nulls that Read
    /// returns for broken files.
    /// </summary>
    private static readonly Lazy<AudioLibrarySO[]> Shipped =
        new(() => [.. Content.List(Folder, "*.json").Select(Read).OfType<AudioLibrarySO>()]);

    public required IReadOnlyList<AudioEntry> _audioEntries { get; init; }

    public static IEnumerable<AudioLibrarySO> All() => Shipped.Value;

    private static AudioLibrarySO? Read(string file)
    {
        try
        {
            using var json = JsonDocument.Parse(Content.Read(file));
            // The entries are copied into a list here, while the document is still open and the
            // catch below can still see their errors.
            return new AudioLibrarySO { _audioEntries = [.. json.RootElement.EnumerateObject().Select(ReadEntry)] };
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            Log.Error($"[AudioLibrarySO] '{file}' is broken, its sounds are missing: {error.Message}");
            return null;
        }
    }

    private static AudioEntry ReadEntry(JsonProperty entry)
    {
        var level = entry.Value.TryGetProperty("volume", out var volume) ? volume.GetSingle() : 1;
        // An entry without "clips" throws, which costs the whole file its sounds.
        var clips = entry.Value.GetProperty("clips").EnumerateArray();
        return new AudioEntry(entry.Name, [.. clips.Select(clip => new SoundClip($"{Folder}/{clip.GetString()}", level))]);
    }
}
