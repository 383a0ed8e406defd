/*
 * Walks a tree through a queue, lazily: children join at the end, behind what is left of their
 * parent's level.
 */
namespace Kov.Core.Ui;

public interface ITreeElement<out T>
{
    T? Parent { get; }

    IEnumerable<T> Children { get; }
}

public static class ITreeElementExtensions
{
    /// <summary>The root, then its children, then theirs.</summary>
    public static IEnumerable<T> ElementsByLevel<T>(this T? root) where T : class, ITreeElement<T>
    {
        var waiting = new Queue<T?>([root]);
        while (waiting.TryDequeue(out var element))
        {
            // A null root ends up here too, so it gives an empty sequence.
            if (element == null)
            {
                continue;
            }

            yield return element;
            foreach (var child in element.Children)
            {
                waiting.Enqueue(child);
            }
        }
    }
}
