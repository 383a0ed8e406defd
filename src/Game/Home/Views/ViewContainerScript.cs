/*
 * Keeps the shown view in step with the tab stored in HomeModel. ChangeView writes the model and
 * SyncToModelView builds the new view beside the old one, slides both and ends in Loaded, which
 * removes the old view and tells the listeners. RefreshView replaces the view in place without a
 * slide. A running tween in loading is what locks the container, so each way out of a slide has to
 * pass through EndSlide.
 */
namespace Default;

/// <summary>Holds the view of the current tab, and slides the next one in from the side on which its tab stands.</summary>
public sealed class ViewContainerScript : SceneComponent
{
    private const float Seconds = 0.3f;

    /// <summary>
    /// The order matters: comparing two places decides from which side a view comes. A tab that
    /// isn't listed has no view, and asking for it leaves the present one standing.
    /// </summary>
    private static readonly (HomeTab View, string Template)[] Sources =
    [
        (HomeTab.shop, "Views/Shop"),
        (HomeTab.friends, "Views/Social"),
        (HomeTab.home, "Views/Home"),
        (HomeTab.events, "Views/Events"),
        (HomeTab.rewards, "Views/Rewards"),
    ];

    private SceneObject? screen;
    /// <summary>
    /// The view on its way out; null when no slide is running.
    /// </summary>
    private SceneObject? previous;
    private Tween? loading;

    public event Action<HomeTab>? OnViewLoaded;

    /// <summary>Null outside the home screen.</summary>
    public static ViewContainerScript? Instance => InScene<ViewContainerScript>.Instance;

    /// <summary>What is seen with the home view but outlives it.</summary>
    public required SceneObject MovesWithHome { get; init; }

    public HomeTab CurrentView { get; private set; }

    /// <summary>A view is on its way, and clicks on tabs are lost.</summary>
    public bool ViewLocked => loading != null;

    public T? GetCurrentView<T>() where T : class => screen?.Get<T>();

    /// <summary>
    /// SyncToModelView takes the wanted view from the model, so that has to be written first.
    /// </summary>
    public void ChangeView(HomeTab view)
    {
        HomeModel.getInstance().currentView = view;
        SyncToModelView();
    }

    public void SyncToModelView()
    {
        if (ViewLocked)
        {
            return;
        }

        // The old view is read before Make overwrites CurrentView, as the direction depends on
        // both.
        var (old, view) = (CurrentView, HomeModel.getInstance().currentView);
        PlayEntrance(view);
        if (view == old || IndexOf(view) < 0)
        {
            return;
        }

        previous = screen;
        Make(view);
        // From home at place 2 to shop at place 0 this is minus one width: the shop starts on the
        // left and moves to 0, while home moves out to the right.
        var distance = Math.Sign(IndexOf(view) - IndexOf(old)) * Box.Width;
        // The first view has nothing to push out, but still counts as loading for one step, so
        // Loaded runs for it as well.
        loading = previous == null
            ? After(1f / Stage.StepsPerSecond, Loaded)
            : Object.Count(0, 1, Seconds, Slide).With(Ease.OutQuart).Then(Loaded);
        // Puts the new view at its starting place at once; otherwise it could be seen over the old
        // one before the tween's first step.
        if (previous != null)
        {
            Slide(0);
        }

        void Slide(float part)
        {
            Put(previous, old, -distance * part);
            Put(screen, view, distance * (1 - part));
        }
    }

    /// <summary>Builds the view anew where it stands.</summary>
    public void RefreshView(bool force = false)
    {
        var view = HomeModel.getInstance().currentView;
        if (IndexOf(view) < 0 || (!force && (ViewLocked || TutorialManager.Instance.TutorialRunning)))
        {
            return;
        }

        // A forced refresh can come in the middle of a slide, so the tween and the leaving view
        // are cleared before the new one is built.
        EndSlide();
        screen?.DestroyNow();
        Make(view);
        MoveWithHome(view == HomeTab.home ? 0 : Box.Width);
    }

    protected override void Wake()
    {
        InScene<ViewContainerScript>.Instance = this;

        // These two are full of prices and counts that are written once.
        Texts.Current.LanguageChanged += WhileAlive(() =>
        {
            if (CurrentView is HomeTab.shop or HomeTab.rewards)
            {
                RefreshView();
            }
        });
    }

    protected override void Paused(bool paused)
    {
        // Runs on the return to the game, not on leaving it. Coming back from an ad doesn't
        // rebuild the view.
        if (!paused && screen is { ActiveInScene: true } && !AdManager.Instance.JustWatchedAd)
        {
            RefreshView();
        }
    }

    private static int IndexOf(HomeTab view) => Array.FindIndex(Sources, source => source.View == view);

    private static void PlayEntrance(HomeTab view)
    {
        if (view == HomeTab.shop)
        {
            AudioManager.instance?.PlaySound("EnterShop");
        }
    }

    /// <summary>
    /// The view must be listed in Sources, which both callers check. The former screen is only
    /// forgotten here; the caller has to keep or destroy it first.
    /// </summary>
    private void Make(HomeTab view)
    {
        CurrentView = view;
        screen = Templates.Make(Sources[IndexOf(view)].Template, Object);
    }

    private void Put(SceneObject? shown, HomeTab view, float x)
    {
        shown?.Box.X = x;
        if (view == HomeTab.home)
        {
            MoveWithHome(x);
        }
    }

    /// <summary>A wide window would show what waits beside the canvas.</summary>
    private void MoveWithHome(float x)
    {
        MovesWithHome.Box.X = x;
        MovesWithHome.Opacity = 1 - Math.Abs(x) / Box.Width;
    }

    private void EndSlide()
    {
        loading?.Stop();
        previous?.Destroy();
        (loading, previous) = (null, null);
    }

    private void Loaded()
    {
        // Unlocks before anybody is told, so that a listener can change the view at once.
        EndSlide();
        GetCurrentView<View>()?.OnViewLoaded();
        OnViewLoaded.Raise("[ViewContainerScript] view loaded", CurrentView);
    }
}
