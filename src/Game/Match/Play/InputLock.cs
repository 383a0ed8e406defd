namespace MatchMain;

/// <summary>The one that says what the player's hand may do. Tiles, buttons and lines only read it from the model.</summary>
internal sealed class InputLock(MatchModel model, SceneComponent screen)
{
    private readonly Queue<Action> early = new();
    private Routine? holder;

    public bool IsOpen => model.lockState == MatchModel.LockState.unlocked;

    public void Open() => model.lockState = MatchModel.LockState.unlocked;

    /// <summary>Also ends what the hand had set moving, so that it can't open the lock again.</summary>
    public void Close() => Set(MatchModel.LockState.locked);

    /// <summary>For steps whose end isn't the end of the movement: somebody else opens.</summary>
    public void CloseAndRun(IEnumerable<Wait?> steps) => Hold(MatchModel.LockState.locked, steps);

    public void CloseDuring(IEnumerable<Wait?> steps) => Hold(MatchModel.LockState.locked, ThenOpen(steps));

    /// <summary>While a tile flies, the next may be tapped. All else waits until the last has landed.</summary>
    public void OnlyTapsDuring(IEnumerable<Wait?> steps) => Hold(MatchModel.LockState.tileTapsOnly, ThenOpen(steps));

    public void KeepEarlyTap(Action tap) => early.Enqueue(tap);

    public void ForgetEarlyTaps() => early.Clear();

    public void DoEarlyTaps()
    {
        while (model.lockState != MatchModel.LockState.locked && early.TryDequeue(out var tap))
        {
            tap();
        }
    }

    private void Hold(MatchModel.LockState state, IEnumerable<Wait?> steps)
    {
        Set(state);
        holder = screen.Run(steps, nameof(InputLock));
    }

    private void Set(MatchModel.LockState state)
    {
        holder?.Stop();
        model.lockState = state;
    }

    private IEnumerable<Wait?> ThenOpen(IEnumerable<Wait?> steps)
    {
        foreach (var wait in steps)
        {
            yield return wait;
        }

        Open();
    }
}
