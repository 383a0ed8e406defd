using BrastelApi.Singleton;

namespace Global;

/// <summary>
/// The stack of full-screen pages over a scene. One is shown, those below it wait hidden, and all end with their scene.
/// Features open their pages through members of their own, which lie in a file of their area.
/// </summary>
public sealed partial class SlidesScript : Singleton<SlidesScript>, ITakesEscape
{
    private readonly Stack<Page> hidden = new();
    private Page? current;
    private Page? loading;
    private Unloading? unloading;

    public event Action<SlideType>? SlideLoading;

    public event Action<SlideType>? SlideLoaded;

    public event Action<SlideType>? SlideUnloading;

    public event Action<SlideType>? SlideUnloaded;

    /// <summary>The player went back from the last page. Closing all at once doesn't raise it.</summary>
    public event Action? LastSlideUnloaded;

    public static bool IsSlideOpen => HasInstance && !getInstance().isEmpty;

    public required SceneObject ScreenParent { get; init; }

    public required BackButton BackButton { get; init; }

    /// <summary>A page that goes is the current one until it has gone.</summary>
    public SceneObject? CurrentScreen => current?.Screen;

    public SlideType CurrentSlideType => current?.Kind ?? SlideType.None;

    public bool isEmpty => current == null;

    public bool ChatIsVisible => CurrentSlideType == SlideType.Chat;

    /// <summary>Whether coming back to a minimised window closes all pages.</summary>
    public bool CloseSlidesOnPause { get; set; } = true;

    public static SlidesScript getInstance() => Instance!;

    public T? GetCurrentSlide<T>(bool searchChildren = false) where T : class =>
        searchChildren ? CurrentScreen?.Find<T>() : CurrentScreen?.Get<T>();

    /// <summary>A page of that kind is current, and not on its way out.</summary>
    public bool IsShowing(SlideType kind) => CurrentSlideType == kind && unloading == null;

    /// <summary>That page is current, or waits below others.</summary>
    public bool IsOpen(SceneObject page) => hidden.Append(current).Append(unloading?.Restored).Any(open => open?.Screen == page);

    public void SetBackButtonActive(bool active) => BackButton.Object.Active = active;

    /// <param name="hideScreen">The page that is open waits below the new one; otherwise the new one replaces it.</param>
    /// <param name="snapSlide">The page is there at once.</param>
    public void InstantiateAndLoadScreen(
        SceneTemplate template,
        SlideType slideType,
        bool hideScreen,
        Action<SceneObject>? onInstantiate = null,
        Action<SceneObject>? onLoaded = null,
        bool showBackButton = true,
        bool snapSlide = false)
    {
        loading?.FinishMoving();
        if (template.Make(ScreenParent) is not { } screen)
        {
            return;
        }

        MakeRoom(hideScreen);
        var page = loading = current = new Page(slideType, screen);

        // A page that fails to fill itself still comes, so that the player can leave it.
        onInstantiate.Raise("[SlidesScript] setting a page up", screen);
        SlideLoading.Raise("[SlidesScript] loading", slideType);
        if (!showBackButton)
        {
            SetBackButtonActive(false);
        }

        page.ComeIn(() =>
        {
            loading = null;
            SetBackButtonActive(showBackButton);
            onLoaded.Raise("[SlidesScript] a page has come", screen);
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_SLIDE_LOADED);
            SlideLoaded.Raise("[SlidesScript] loaded", slideType);
        });
        if (snapSlide)
        {
            page.FinishMoving();
        }
    }

    public void GoBack()
    {
        loading?.FinishMoving();
        SetBackButtonActive(false);
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_BACK_CLICKED);
        if (current != null && unloading == null)
        {
            hidden.TryPop(out var below);
            below?.Unhide();
            Unload(new Unloading(current, below, ClosesAll: false));
        }
    }

    public void CloseAllSlides()
    {
        loading?.FinishMoving();
        if (unloading is { ClosesAll: false } back)
        {
            // Going back has begun: the page that was coming back goes as well.
            back.Restored?.Screen.Destroy();
            unloading = back with { Restored = null, ClosesAll = true };
        }
        else if (current != null && unloading == null)
        {
            Unload(new Unloading(current, null, ClosesAll: true));
        }
    }

    /// <summary>While a page is open, nothing behind it hears Escape.</summary>
    public bool Escaped()
    {
        if (current == null)
        {
            return false;
        }

        if (CurrentSlideType != SlideType.PlayerSurvey && !TutorialManager.Instance.IsGuiding)
        {
            GoBack();
        }

        return true;
    }

    protected override void Wake()
    {
        SetBackButtonActive(false);
        Stage.Scenes.Leaving += _ => DropAll();

        // Pages that wait hold words that were written once: they would come back in a mix of two languages.
        Texts.Current.LanguageChanged += DestroyHidden;
    }

    protected override void Paused(bool paused)
    {
        if (!paused && CloseSlidesOnPause && !AdManager.Instance.JustWatchedAd && !TutorialManager.Instance.IsGuiding)
        {
            CloseAllSlides();
        }
    }

    /// <summary>A page that is going goes on by itself, and no longer decides what is current afterwards.</summary>
    private void MakeRoom(bool keepsOpenPage)
    {
        var open = unloading == null ? current : unloading.Restored;
        if (unloading is { ClosesAll: true })
        {
            DestroyHidden();
        }

        unloading = null;
        if (open != null && (keepsOpenPage || open != current))
        {
            hidden.Push(open);
            open.Hide();
        }
        else if (open != null)
        {
            SendOut(open);
        }
    }

    private void Unload(Unloading next)
    {
        unloading = next;
        SendOut(next.Page);
    }

    private void SendOut(Page page)
    {
        page.GoOut(() => Unloaded(page));
        SlideUnloading.Raise("[SlidesScript] unloading", page.Kind);
    }

    private void Unloaded(Page page)
    {
        var ended = unloading?.Page == page ? unloading : null;
        if (ended != null)
        {
            (unloading, current) = (null, ended.Restored);
            if (ended.ClosesAll)
            {
                DestroyHidden();
            }

            BackButton.ShowFor(CurrentSlideType);
        }

        SlideUnloaded.Raise("[SlidesScript] unloaded", page.Kind);
        page.Screen.Destroy();
        if (ended is { ClosesAll: false } && current == null)
        {
            LastSlideUnloaded.Raise("[SlidesScript] last unloaded");
        }
    }

    private void DestroyHidden()
    {
        foreach (var page in hidden.Reverse())
        {
            page.Screen.Destroy();
        }

        hidden.Clear();
    }

    private void DropAll()
    {
        hidden.Clear();
        (current, loading, unloading) = (null, null, null);
        BackButton.ShowFor(SlideType.None);
        while (ScreenParent.Children is [var first, ..])
        {
            first.DestroyNow();
        }
    }

    private sealed record Unloading(Page Page, Page? Restored, bool ClosesAll);
}
