/*
 * Keeps the queued moves on a stack, so that Use undoes the newest and Clear forgets them all.
 */
namespace RuruVeze;

public interface IUndoable
{
    void Undo();
}

/// <summary>Takes back the moves since the last three vanished, the newest first.</summary>
public sealed class UndoController : IBoosterController
{
    private readonly Stack<IUndoable> undoStack = new();

    public IReadOnlyList<string> Sounds { get; } = ["RemoveFromRack", "PopupAppear", "RoundSwooshIn"];

    public void Queue(IUndoable move) => undoStack.Push(move);

    public void Clear() => undoStack.Clear();

    public bool CanUse() => undoStack.Count > 0;

    public void Use()
    {
        // Popped before it is undone, and an empty stack makes this do nothing.
        if (undoStack.TryPop(out var move))
        {
            move.Undo();
        }
    }
}
