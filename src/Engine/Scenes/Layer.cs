namespace Engine;

/// <summary>Lifts an object with its children out of its siblings' order, to a place of its own on the screen.</summary>
public sealed class Layer : SceneComponent
{
    private int level;
    private bool takesInput = true;

    /// <summary>Higher layers lie in front of lower ones; what is in no layer lies at 0.</summary>
    public int Level { get => level; set => Set(ref level, value); }

    /// <summary>Nearer boxes cover farther ones, whatever their place among the children.</summary>
    public bool ByDepth { get; init; }

    /// <summary>What is in it is seen wherever it goes, also beside the canvas.</summary>
    public bool SpansWindow { get; init; }

    /// <summary>Off: pointers go through to what lies below.</summary>
    public bool TakesInput { get => takesInput; set => Set(ref takesInput, value); }
}
