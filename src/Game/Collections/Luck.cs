namespace Game.Collections;

/// <summary>The chance behind collecting. Tests put a generator of their own here.</summary>
internal sealed class Luck
{
    public static Luck Current => World.Current.Get<Luck>();

    public Random Random { get; set; } = new();
}

internal static class LuckyPicks
{
    /// <summary>Any of them, each as likely; null when there are none.</summary>
    public static T? PickOne<T>(this List<T> choices) where T : class =>
        choices.Count == 0 ? null : choices[Luck.Current.Random.Next(choices.Count)];
}
