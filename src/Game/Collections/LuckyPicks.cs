namespace Game.Collections;

internal static class LuckyPicks
{
    /// <summary>Any of them, each as likely; null when there are none.</summary>
    public static T? PickOne<T>(this List<T> choices) where T : class =>
        choices.Count == 0 ? null : choices[Luck.Current.Random.Next(choices.Count)];
}
