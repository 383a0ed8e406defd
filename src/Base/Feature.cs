namespace Base;

/// <summary>What is still being built; see <see cref="AwaitsAttribute"/>.</summary>
public enum Feature
{
    Help,
}
