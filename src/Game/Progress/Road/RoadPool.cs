/*
 * Serves a long road with few items: Update takes back those whose places went out of sight and
 * gives them to places that came into sight, calling make only when none is spare.
 */
namespace Game.Progress;

/// <summary>Keeps an item on each place of the road that can be seen, and moves those that can't to the next ones.</summary>
internal sealed class RoadPool<T>(IReadOnlyList<RoadMap.Stretch> places, Func<T> make, Action<T, int> fill)
    where T : SceneComponent
{
    private readonly Dictionary<int, T> used = [];
    private readonly Stack<T> free = new();

    public T? At(int place) => used.GetValueOrDefault(place);

    public void Update(float scrolled)
    {
        // This pass must come first, so that what it frees can be used again by the next one.
        for (var i = 0; i < places.Count; i++)
        {
            if (!places[i].IsSeen(scrolled) && used.Remove(i, out var gone))
            {
                gone.Object.Active = false;
                free.Push(gone);
            }
        }
        for (var i = 0; i < places.Count; i++)
        {
            if (places[i].IsSeen(scrolled) && !used.ContainsKey(i))
            {
                var item = used[i] = free.TryPop(out var spare) ? spare : make();
                item.Box.CopyFrom(places[i].Box);
                item.Object.Active = true;
                fill(item, i);
            }
        }
    }

    /// <summary>
    /// Writes the contents anew where no place has changed. The fill must not call Update, as
    /// adding to the dictionary would break this loop.
    /// </summary>
    public void FillAgain()
    {
        foreach (var (place, item) in used)
        {
            fill(item, place);
        }
    }
}
