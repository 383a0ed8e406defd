/*
 * Checks the collection helpers: the priority queue, sorted unique adding, replacing, shuffling
 * and lists kept under a key. Several of them change the list they are called on, and
 * AddRangeUnique changes its argument too.
 */
using Global;

namespace Base.Tests;

public class CollectionTests
{
    [Fact]
    public void The_queue_gives_the_highest_priority_first_and_equals_in_order_of_arrival()
    {
        var queue = new PriorityQueue<string>();
        queue.Enqueue("A", 5);
        queue.Enqueue("B", 5);
        queue.Enqueue("C", 7);
        queue.Enqueue("D", 1);
        // Values runs from the last to leave to the first, so of the two with priority 5 the later
        // B stands before A.
        Assert.Equal(["D", "B", "A", "C"], queue.Values);
        Assert.Equal("C", queue.Peek());
        // The fifth call meets an empty queue and gets null instead of an exception.
        Assert.Equal(["C", "A", "B", "D", null], Enumerable.Range(0, 5).Select(_ => queue.Dequeue()));
        Assert.Equal(0, queue.Count);
    }

    [Fact]
    public void Adding_uniquely_sorts_and_removes_repeats()
    {
        List<int> levels = [3, 1, 3];
        // The whole list is sorted and cleared of repeats, including the second 3 that was there
        // before.
        levels.AddUnique(2);
        levels.AddUnique(2);
        Assert.Equal([1, 2, 3], levels);

        List<string> range = ["b", "c", "c"];
        // What the target already has is skipped, here "b", but repeats within the range are kept.
        // The "b" is also taken out of the range itself, as the next assertion shows.
        Assert.Equal(["a", "b", "c", "c"], new List<string> { "a", "b" }.AddRangeUnique(range));
        Assert.Equal(["c", "c"], range);
    }

    [Fact]
    public void Only_the_first_match_is_replaced()
    {
        List<int> list = [1, 2, 2];
        Assert.True(list.Replace(item => item == 2, 9));
        Assert.Equal([1, 9, 2], list);
        Assert.False(list.Replace(item => item == 7, 9));
        Assert.False(((List<int>?)null).Replace(item => item == 1, 9));
    }

    [Fact]
    public void Shuffles_keep_every_element_and_the_fixed_end()
    {
        var cards = Enumerable.Range(0, 50).ToList();
        cards.Shuffle();
        // Fifty cards keep their order by chance once in 50! shuffles, so this doesn't fail at
        // random in practice.
        Assert.NotEqual(Enumerable.Range(0, 50), cards);
        Assert.Equal(Enumerable.Range(0, 50), cards.Order());

        var first = cards[0];
        cards.ShuffleAllExceptFirst();
        Assert.Equal(first, cards[0]);
        var last = cards[^1];
        cards.ShuffleAllExceptLast();
        Assert.Equal(last, cards[^1]);
        Assert.Equal(Enumerable.Range(0, 50), cards.Order());
    }

    [Fact]
    public void A_key_collects_its_values()
    {
        var groups = new Dictionary<string, List<int>>();
        groups.AddOrCreate("gems", 1);
        groups.AddOrCreate("gems", 1);
        Assert.Equal([1, 1], groups["gems"]);
    }
}
