using System.Globalization;

/// <summary>One free swap or hint, as a numbered slot in its button.</summary>
public sealed class SwapSlot : SceneComponent
{
    public required Text Number { get; init; }

    /// <summary>Shown while it can be used.</summary>
    public required SceneObject ActiveContainer { get; init; }

    public required SceneObject InactiveContainer { get; init; }

    public void Init(int swapNumber) => Number.Content = swapNumber.ToString(CultureInfo.InvariantCulture);
}
