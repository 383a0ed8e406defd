namespace MorlenMultiplayer;

/// <summary>The newest part of a room's history, oldest first.</summary>
public interface ICommandInvocationStack
{
    int AvailableInvocations { get; }

    /// <summary>Also counts those that are no longer held.</summary>
    int TotalInvocations { get; }

    ICommandInvocation? GetLastInvocation();

    IReadOnlyList<ICommandInvocation> GetAllAvailableInvocations();

    IEnumerable<ICommandInvocation> EnumeratorFromTheEnd();

    IEnumerable<ICommandInvocation> EnumeratorFromTheBeginning();
}

public sealed class ListCommandInvocationStack(int total, IEnumerable<ICommandInvocation> invocations)
    : ICommandInvocationStack
{
    private readonly IReadOnlyList<ICommandInvocation> held = [.. invocations];

    public ListCommandInvocationStack() : this(0, [])
    {
    }

    public int AvailableInvocations => held.Count;

    public int TotalInvocations => total;

    public ICommandInvocation? GetLastInvocation() => held.LastOrDefault();

    public IReadOnlyList<ICommandInvocation> GetAllAvailableInvocations() => held;

    public IEnumerable<ICommandInvocation> EnumeratorFromTheEnd() => held.Reverse();

    public IEnumerable<ICommandInvocation> EnumeratorFromTheBeginning() => held;
}

/// <summary>Adds to a history without touching it.</summary>
public sealed class WrappedMutableCommandInvocationStack(ICommandInvocationStack wrapped) : ICommandInvocationStack
{
    private readonly List<ICommandInvocation> added = [];

    public int AvailableInvocations => wrapped.AvailableInvocations + added.Count;

    public int TotalInvocations => wrapped.TotalInvocations + added.Count;

    public void AddCommandInvocation(ICommandInvocation invocation) => added.Add(invocation);

    public ICommandInvocation? GetLastInvocation() => added.LastOrDefault() ?? wrapped.GetLastInvocation();

    public IReadOnlyList<ICommandInvocation> GetAllAvailableInvocations() => [.. EnumeratorFromTheBeginning()];

    public IEnumerable<ICommandInvocation> EnumeratorFromTheEnd() =>
        Enumerable.Reverse(added).Concat(wrapped.EnumeratorFromTheEnd());

    public IEnumerable<ICommandInvocation> EnumeratorFromTheBeginning() =>
        wrapped.EnumeratorFromTheBeginning().Concat(added);
}
