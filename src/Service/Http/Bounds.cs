namespace Service.Http;

/// <summary>Keeps a single request from keeping the service busy for long.</summary>
public static class Bounds
{
    /// <summary>The list that a client sent, empty when it sent none.</summary>
    public static List<T> AtMost<T>(this List<T>? list, int most) => list switch
    {
        null => [],
        _ when list.Count > most => throw Refused.Bad($"No more than {most} at once."),
        _ when list.Exists(entry => entry is null) => throw Refused.Bad("An entry is empty."),
        _ => list,
    };
}
