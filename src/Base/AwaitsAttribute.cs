namespace Base;

/// <summary>
/// Marks code that lacks a step until a feature is there. Whoever finishes the feature deletes its value from
/// <see cref="Feature"/>, and the compiler lists what still waits. Both types go with the last value.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class AwaitsAttribute(Feature feature, string step) : Attribute
{
    public Feature Feature { get; } = feature;

    public string Step { get; } = step;
}
