using System.Diagnostics.CodeAnalysis;

/// <summary>Tables come from outside. One that fails a check is left out, and the one before it stays.</summary>
internal static class TableCheck
{
    public static void Require([DoesNotReturnIf(false)] bool isSound, string flaw)
    {
        if (!isSound)
        {
            throw new InvalidDataException(flaw);
        }
    }

    /// <summary>The tables come anew with every answer of the service; the log hears of each flaw once.</summary>
    public static void Report(string line)
    {
        if (World.Current.Get<Reported>().Add(line))
        {
            Log.Error(line);
        }
    }

    /// <summary>The list is there, and so is each of its entries.</summary>
    public static bool IsFull<T>([NotNullWhen(true)] IEnumerable<T?>? list) where T : class => list?.All(entry => entry != null) == true;

    private sealed class Reported : HashSet<string>;
}
