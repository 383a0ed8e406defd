/*
 * Turns taps, presses and drags into pointer input on the game's stage and steps the game after
 * each event, so that it reacts before the next one comes. The last position is remembered between
 * calls: Press sets it, MoveTo starts from it and Release lets go there, so a Press has to come
 * first.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>A player's hand on the mouse. Places are those of the canvas.</summary>
internal sealed class Hand(TestGame game)
{
    private Vector2 place;

    public static Vector2 MiddleOf(SceneObject target)
    {
        var (low, high) = target.Box.CanvasBounds();
        return (low + high) / 2;
    }

    public void Tap(SceneObject target) => Tap(MiddleOf(target));

    public void Tap(Vector2 at)
    {
        Press(at);
        Release();
    }

    public void Press(Vector2 at)
    {
        place = at;
        game.Stage.Input.Press(at);
        game.Steps();
    }

    /// <summary>Moves in small steps, as a hand does.</summary>
    public void MoveTo(Vector2 to)
    {
        var from = place;
        for (var step = 1; step <= 8; step++)
        {
            // At step 8 the fraction is exactly 1, so the hand ends on the target; a move from 0
            // to -20 goes in steps of 2.5.
            place = Vector2.Lerp(from, to, step / 8f);
            game.Stage.Input.Move(place);
            game.Steps();
        }
    }

    public void Release()
    {
        game.Stage.Input.Release(place);
        game.Steps();
    }

    public void Drag(SceneObject target, Vector2 to)
    {
        Press(MiddleOf(target));
        MoveTo(to);
        Release();
    }
}
