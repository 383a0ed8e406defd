using System.Text.Json;
using System.Text.Json.Nodes;
using Base;

namespace Engine;

/// <summary>Small values that this machine remembers, such as the window's size. What belongs to the player lies elsewhere.</summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    // Otherwise a key that stands there twice is found only when a value is asked for.
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly string path = Path.Combine(App.Current.DataFolder, "preferences.json");
    private readonly JsonObject values;

    public Preferences() => values = Read();

    public static Preferences Current => World.Current.Get<Preferences>();

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>The value, or the other one when there is none of that type.</summary>
    public T Get<T>(string key, T otherwise) =>
        values[key] is JsonValue value && value.TryGetValue<T>(out var known) ? known : otherwise;

    /// <summary>Texts, numbers and switches can be kept.</summary>
    public void Set<T>(string key, T value)
    {
        var next = JsonValue.Create(value);
        if (!JsonNode.DeepEquals(values[key], next))
        {
            values[key] = next;
            Write();
        }
    }

    public void Remove(string key)
    {
        if (values.Remove(key))
        {
            Write();
        }
    }

    private JsonObject Read()
    {
        if (!File.Exists(path))
        {
            return [];
        }

        try
        {
            return JsonNode.Parse(File.ReadAllText(path), documentOptions: Strict) as JsonObject ?? throw new JsonException("It holds no object.");
        }
        catch (JsonException error)
        {
            Log.Warning($"[Preferences] '{path}' is broken and was set aside: {error.Message}");
            File.Move(path, path + ".broken", overwrite: true);
            return [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Preferences] '{path}' can't be read: {error.Message}");
            return [];
        }
    }

    /// <summary>Written aside first, so that there never is half a file.</summary>
    private void Write()
    {
        try
        {
            Directory.CreateDirectory(App.Current.DataFolder);
            using (var file = File.Create(path + ".new"))
            {
                JsonSerializer.Serialize(file, values, Readable);
                file.Flush(flushToDisk: true);
            }

            BusyFile.Insist(() => File.Move(path + ".new", path, overwrite: true));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[Preferences] '{path}' can't be written: {error.Message}");
        }
    }
}
