/*
 * Moves between the screens of the help centre inside one shared scroll list, keeping those
 * already made for reuse. Push hides the current view, finds or creates the one asked for, gives
 * it its model and hands it to Show. Pop turns the list round so that the view below becomes
 * current, and closes the help centre at the root view. Disable notes the language, and Enable
 * clears the views if it has changed since.
 */
namespace KovCenterTool;

/// <summary>
/// Leads forwards and back through the help centre's screens. There is one of each kind: the last of the list is shown,
/// and one that was left waits at its start.
/// </summary>
public sealed class NavigationController : NavigationViewController, ITakesEscape
{
    private readonly List<ViewController> views = [];
    private ViewController? rootView;
    private Language? languageOfViews;

    public ViewController? CurrentView => views.LastOrDefault();

    /// <summary>
    /// With a single view this is that view itself, and with none it is null.
    /// </summary>
    public ViewController? PreviousView => views is [.., var below, _] ? below : CurrentView;

    public bool IsCurrentView<T>() => CurrentView is T;

    /// <summary>
    /// Gives -1 if there is no such view. Pop moves views to the front, so an index is no measure
    /// of depth and changes as the player goes back.
    /// </summary>
    public int ViewIndex<T>() => views.FindIndex(view => view is T);

    public T Push<T>(IViewModel model) where T : ViewController, new()
    {
        var view = views.OfType<T>().LastOrDefault();
        if (view != null && view == CurrentView)
        {
            Say($"Tryed to push View [{typeof(T)}] but it is already active");
        }
        else
        {
            // Must come before the list changes, since CurrentView is read from its end.
            CurrentView?.Hide();
            if (view != null)
            {
                Say($"Reactivating View [{typeof(T)}] as it is already in the stack");
                // Taken out and added again at the end: from [C, A, B], pushing C gives [A, B, C],
                // and back then leads to B.
                views.Remove(view);
            }

            views.Add(view ??= Create<T>());
        }

        view.Model = model;
        Show(view, from: view == rootView ? 0 : 1);
        return view;
    }

    /// <summary>Back from the first screen closes the help centre.</summary>
    public void Pop()
    {
        if (CurrentView is not { } current || current == rootView)
        {
            KovCenter.HelpCenter.Close();
            return;
        }

        Say($"Pop View [{current.GetType().Name}]");
        current.Hide();
        views.Remove(current);
        // With A as root, [A, B, C] becomes [C, A, B] and B is shown; the next Pop gives [B, C, A]
        // and shows A, where a further one closes.
        views.Insert(0, current);
        Say($"Pop complete > Activating View [{CurrentView.GetType()}]");
        Show(CurrentView, from: -1);
    }

    /// <summary>
    /// Names the root without adding or showing it. The back button is hidden while this view is
    /// the current one.
    /// </summary>
    public void SetRootView(ViewController view)
    {
        rootView = view;
        Say($"Setting Root View as [{view.GetType().Name}]");
        UpdateNavBar();
    }

    public void ClearViewCache()
    {
        Say($"Clearing views cache, views in stack: {views.Count}");
        views.DestroyAll();
        Say("Views cache cleared");
    }

    public bool Escaped()
    {
        Pop();
        return true;
    }

    protected override void Enable()
    {
        HidePreloader();
        // Nothing is noted before the first Disable, so the first Enable clears as well.
        if (languageOfViews != Localisation.GetCurrentLanguage())
        {
            ClearViewCache();
        }
    }

    protected override void Disable() => languageOfViews = Localisation.GetCurrentLanguage();

    private T Create<T>() where T : ViewController, new()
    {
        var view = new T();
        var made = new SceneObject(typeof(T).Name) { new Column(), new SlidesIn(), view };
        // Stays inactive until Show, so that nothing is enabled before the model and the slide
        // direction are set.
        made.Active = false;
        List.Content.Add(made);
        // Takes the logo's place, which moves the logo below the new screen.
        made.Place = GetTopSiblingIndex();
        // Push adds the view after this returns, so the count is still 0 for the first one.
        if (views.Count == 0)
        {
            Say($"Creating Root View as [{typeof(T)}]");
            rootView = view;
        }

        Say($"Pushing View [{typeof(T)}] and also adding it to the Stack");
        return view;
    }

    private void Show(ViewController view, int from)
    {
        List.View.StopMoving();
        // The screens share one list, so a new one would otherwise open where the last was
        // scrolled to.
        List.View.Scrolled = Vector2.Zero;
        // Set before the view is shown, because SlidesIn reads it when enabled. Create puts a
        // SlidesIn on each object it makes.
        view.Object.Get<SlidesIn>()!.From = from;
        view.Show();
        UpdateNavBar();
    }

    private void UpdateNavBar()
    {
        if (CurrentView == rootView)
        {
            NavBar.HideBackButton();
        }
        else
        {
            NavBar.ShowBackButton();
        }
    }

    private void Say(string line) => KovLogger.Log(line, this);
}
