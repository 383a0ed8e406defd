using System.Runtime.InteropServices;
using Base;

public static class ListExtensions
{
    /// <summary>Adds the item and leaves the list sorted and without repeats.</summary>
    public static void AddUnique<T>(this List<T> list, T item)
    {
        var distinct = list.Append(item).Distinct().Order().ToList();
        list.Clear();
        list.AddRange(distinct);
    }

    /// <summary>Overwrites the first match; false when there is none.</summary>
    public static bool Replace<T>(this List<T>? list, Predicate<T> search, T replacement)
    {
        var index = list?.FindIndex(search) ?? -1;
        if (index < 0)
        {
            return false;
        }

        list![index] = replacement;
        return true;
    }

    public static void Shuffle<T>(this List<T> list) => Luck.Current.Random.Shuffle(CollectionsMarshal.AsSpan(list));

    public static void ShuffleAllExceptFirst<T>(this List<T> list)
    {
        if (list.Count > 1)
        {
            Luck.Current.Random.Shuffle(CollectionsMarshal.AsSpan(list)[1..]);
        }
    }

    public static void ShuffleAllExceptLast<T>(this List<T> list)
    {
        if (list.Count > 1)
        {
            Luck.Current.Random.Shuffle(CollectionsMarshal.AsSpan(list)[..^1]);
        }
    }

    /// <summary>Appends what the source lacks; the range keeps only what was appended.</summary>
    public static List<string> AddRangeUnique(this List<string> source, List<string> range)
    {
        range.RemoveAll(source.Contains);
        source.AddRange(range);
        return source;
    }
}
