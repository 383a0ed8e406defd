namespace MorlenMultiplayer;

/// <summary>Questions to a room's history.</summary>
public static class CommandInvocationStackExtensions
{
    public static List<ICommandInvocation> GetAllAvailableInvocations(
        this ICommandInvocationStack stack, params string[] commands) =>
        [.. stack.EnumeratorFromTheBeginning().Where(invocation => commands.Contains(invocation.Command))];

    /// <summary>What one player did of one kind, oldest first.</summary>
    public static IEnumerable<ICommandInvocation> By(this ICommandInvocationStack stack, long userId, string command) =>
        stack.EnumeratorFromTheBeginning().Where(made => made.InvokerUserId == userId && made.Command == command);

    public static ICommandInvocation GetLastInvocation(this ICommandInvocationStack stack, params string[] commands) =>
        stack.GetLastInvocationByPredicateOrNull(invocation => commands.Contains(invocation.Command))
        ?? throw new InvalidOperationException("could not find a invocation of commands " + string.Join(", ", commands));

    public static ICommandInvocation? GetLastInvocationByPredicateOrNull(
        this ICommandInvocationStack stack, Func<ICommandInvocation, bool> predicate) =>
        stack.EnumeratorFromTheEnd().FirstOrDefault(predicate);

    public static ICommandInvocation GetLastInvocationByPredicate(
        this ICommandInvocationStack stack, Func<ICommandInvocation, bool> predicate) =>
        stack.GetLastInvocationByPredicateOrNull(predicate)
        ?? throw new InvalidOperationException(
            "could not find a invocation that matches the predicate: " + predicate.Method.Name);
}
