namespace Samples;

/// <summary>
/// Marks a static function that brings a screen up, for the viewer and as its test. It runs in the game of Robin, a
/// prepared player at a table with the real service; it may take that <see cref="Player"/>, who can tap and wait and
/// whose table seats others, and may return an object to be added to the scene.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>Seconds until everything worth seeing is on the screen.</summary>
    public float Ready { get; set; } = 1;

    public string Scene { get; set; } = Table.EmptyScene;

    public int Level { get; set; } = 1;

    public int Tickets { get; set; } = 12;

    public int Gems { get; set; } = 240;

    public int Coins { get; set; } = 1850;
}
