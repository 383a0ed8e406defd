using System.Numerics;

namespace Engine;

/// <summary>What a pointer does, in canvas units: the origin in the middle, y up.</summary>
public readonly record struct Pointer(Vector2 Place, Vector2 Moved, SceneObject? Over);

/// <summary>Hears what is pressed and released on it. The release comes wherever the pointer is by then.</summary>
public interface ITakesPress
{
    void Pressed(Pointer pointer);

    void Released(Pointer pointer) { }

    /// <summary>The press became a drag of something else, as when a list is pulled by its row.</summary>
    void TakenOver() { }
}

/// <summary>Hears presses that end where they began.</summary>
public interface ITakesClick
{
    void Clicked(Pointer pointer);
}

/// <summary>Hears drags that begin on it or on a child that wants none. An end always comes.</summary>
public interface ITakesDrag
{
    /// <summary>Leaves drags in other directions to what lies farther out; when nobody wants one, the nearest has it.</summary>
    bool WantsDrag(Vector2 towards) => true;

    void DragBegun(Pointer pointer) { }

    void Dragged(Pointer pointer);

    void DragEnded(Pointer pointer) { }
}

/// <summary>Hears when the pointer comes and goes.</summary>
public interface ITakesHover
{
    void Entered();

    void Left();
}

/// <summary>Hears the mouse wheel: lines to the right and up.</summary>
public interface ITakesWheel
{
    bool WantsWheel(Vector2 lines) => true;

    void Scrolled(Vector2 lines);
}

/// <summary>Hears Escape. The frontmost taker that wants it, gets it.</summary>
public interface ITakesEscape
{
    /// <summary>True when nobody else should hear it.</summary>
    bool Escaped();
}
