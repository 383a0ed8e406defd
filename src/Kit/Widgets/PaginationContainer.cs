/*
 * Keeps the index of the current page and a row of dots that follows it. Initialize sets the page
 * count and builds the dots; Next and Previous go through GoToIndex, which switches only the dots
 * concerned, while ShowAll sets them all after building and on Enable.
 */
namespace Game.Widgets;

/// <summary>A dot for each page, the current one highlighted.</summary>
public sealed class PaginationContainer : SceneComponent
{
    private readonly List<PaginationDot> dots = [];
    /// <summary>
    /// At -1, before Initialize, every move ends at index 0.
    /// </summary>
    private int maxIndex = -1;

    public Func<SceneObject> DotTemplate { get; init; } = PaginationDot.Make;

    public bool DotsEnabled { get; init; } = true;

    public bool HideDotsOnSingleSlide { get; init; }

    public int CurrentIndex { get; private set; }

    public IReadOnlyList<PaginationDot> Dots => dots;

    /// <summary>Begins with the first of that many pages; dots of earlier pages go.</summary>
    public void Initialize(int amount)
    {
        dots.DestroyAll();
        maxIndex = amount - 1;
        CurrentIndex = 0;
        for (var i = 0; DotsEnabled && i < amount; i++)
        {
            var made = DotTemplate();
            Object.Add(made);
            dots.Add(made.Find<PaginationDot>(inactive: true)!);
        }

        ShowAll();
        // Comes after ShowAll, and hides the dot's object without removing it from the list.
        if (HideDotsOnSingleSlide && dots.Count == 1)
        {
            dots[0].Object.Active = false;
        }
    }

    public void GoToIndex(int index)
    {
        var previous = CurrentIndex;
        // Stops at the ends without wrapping: of three pages, Next on index 2 gives min(3, 2) = 2.
        // The index moves even when there are no dots.
        CurrentIndex = Math.Max(0, Math.Min(index, maxIndex));
        if (dots.Count == 0)
        {
            return;
        }

        dots[CurrentIndex].SwitchToActiveState();
        // When the index stays, greying the previous dot would undo the highlight just given.
        if (previous != CurrentIndex)
        {
            dots[previous].SwitchToGreyedState();
        }
    }

    public void Next() => GoToIndex(CurrentIndex + 1);

    public void Previous() => GoToIndex(CurrentIndex - 1);

    protected override void Enable() => ShowAll();

    private void ShowAll()
    {
        for (var i = 0; i < dots.Count; i++)
        {
            if (i == CurrentIndex)
            {
                dots[i].SwitchToActiveState();
            }
            else
            {
                dots[i].SwitchToGreyedState();
            }
        }
    }
}
