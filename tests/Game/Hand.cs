using System.Numerics;
using Engine;

namespace Game.Tests.Match;

/// <summary>A player's hand on the mouse. Places are those of the canvas.</summary>
internal sealed class Hand(MatchTable table)
{
    private readonly PointerInput input = table.Game.Stage.Input;
    private Vector2 place;

    public static Vector2 MiddleOf(SceneObject target)
    {
        var (low, high) = target.Box.CanvasBounds();
        return (low + high) / 2;
    }

    public void Tap(SceneObject target)
    {
        Press(MiddleOf(target));
        Release();
    }

    public void Press(Vector2 at)
    {
        place = at;
        input.Press(at);
        table.Game.Steps();
    }

    /// <summary>Moves in small steps, as a hand does.</summary>
    public void MoveTo(Vector2 to)
    {
        var from = place;
        for (var step = 1; step <= 8; step++)
        {
            place = Vector2.Lerp(from, to, step / 8f);
            input.Move(place);
            table.Game.Steps();
        }
    }

    public void Release()
    {
        input.Release(place);
        table.Game.Steps();
    }

    public void Drag(SceneObject target, Vector2 to)
    {
        Press(MiddleOf(target));
        MoveTo(to);
        Release();
    }
}
