using Engine;

/// <summary>One free swap or hint, as a numbered slot in its button.</summary>
public sealed class SwapSlot : SceneComponent
{
    public void Init(int swapNumber)
    {
    }
}
