using System.Collections;

namespace Engine;

/// <summary>A value at a time, and how the movement towards it is spread.</summary>
public readonly record struct ClipKey(float Time, float Value, Ease? Ease = null)
{
    public static implicit operator ClipKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator ClipKey((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

/// <summary>At this time a component's method of that name is called, with the text if it takes one.</summary>
public readonly record struct ClipEvent(float Time, string Handler, string? Argument = null);

/// <summary>An animation as data: tracks of values and events. One clip serves any number of objects.</summary>
public sealed class Clip(string name, float length, bool loops = false) : IEnumerable<ClipTrack>
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipEvent> events = [];

    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;

    public bool Loops { get; } = loops;

    public IReadOnlyList<ClipTrack> Tracks => tracks;

    public IReadOnlyList<ClipEvent> Events => events;

    public void Add(ClipTrack track) => tracks.Add(track);

    public void Add(float time, string handler, string? argument = null)
    {
        events.Add(new ClipEvent(time, handler, argument));
        events.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    public IEnumerator<ClipTrack> GetEnumerator() => tracks.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
