using BrastelApi.Singleton;

namespace Global;

/// <summary>
/// The one queue of popups. One is in front; the others wait their turn, the most important first. It outlives the
/// scenes, and so do the popups.
/// </summary>
public sealed partial class PopupManager : Singleton<PopupManager>, ITakesEscape
{
    /// <summary>More than any priority.</summary>
    private const int FirstOfAll = 100;

    private readonly PriorityQueue<Entry?> queue = new();
    private Entry? current;
    private Entry? aside;
    private bool isClearing;

    /// <summary>A popup came to the front without having waited.</summary>
    public event Action<PopupTypes>? OnPopupDisplayed;

    /// <summary>A popup was closed; the next one is in front already.</summary>
    public event Action<PopupTypes>? OnPopupDismissed;

    /// <summary>A popup was closed and none is left.</summary>
    public event Action<PopupTypes>? OnLastPopupDismissed;

    /// <summary>Higher ones come first.</summary>
    public enum Priority
    {
        LEVEL_10 = 10,
        LEVEL_40 = 40,
        LEVEL_50 = 50,
        LEVEL_60 = 60,
        LEVEL_70 = 70,
        LEVEL_80 = 80,
        LEVEL_90 = 90,
    }

    public static bool IsPopupOpen => HasInstance && Instance!.CurrentPopupType != PopupTypes.None;

    /// <summary>Where popups are made.</summary>
    public required SceneObject PopupContainer { get; init; }

    public SceneObject? CurrentPopup => current?.Popup;

    public PopupTypes CurrentPopupType => current?.Type ?? PopupTypes.None;

    public bool HasPopup => CurrentPopup.Alive();

    /// <summary>None is in front, waits, or is still on its way out.</summary>
    public bool IsAtRest => PopupContainer.Children.Count == 0;

    public bool HasPopupTypeActive(PopupTypes popupType) => CurrentPopupType == popupType || IsPopupQueued(popupType);

    public bool IsAnyPopupQueued() => queue.Count > 0;

    /// <summary>Whether one of that kind waits; the one in front doesn't count.</summary>
    public bool IsPopupQueued(PopupTypes popupType) => queue.Values.Any(entry => entry!.Type == popupType);

    public PopupTypes PeekNextPopup() => queue.Peek()?.Type ?? PopupTypes.None;

    /// <summary>Shows a popup that is ready, or lets it wait.</summary>
    /// <param name="forceActive">Shows it at once; the one in front waits below it and stays visible.</param>
    /// <param name="destroyPrevious">The one in front goes for good instead.</param>
    /// <param name="allowDuplicatesInQueue">Off: it is dropped when one of its kind waits already.</param>
    public void EnqueuePopup(
        SceneObject newPopup,
        PopupTypes popupType,
        bool forceActive = false,
        bool destroyPrevious = false,
        bool allowDuplicatesInQueue = true,
        Priority priority = Priority.LEVEL_50)
    {
        // It may have closed itself while it was initialised.
        if (!newPopup.Alive())
        {
            return;
        }

        Log($"Enqueuing a new popup \n(popupType : {popupType}) \n(priority : {priority}) \n"
            + $"(forceActive : {forceActive}) \n(destroyPrevious : {destroyPrevious}) \n"
            + $"(allowDuplicatesInQueue : {allowDuplicatesInQueue}) \n(_currentPopup : {CurrentPopup?.Name ?? "Null"}|{CurrentPopupType})");
        if ((HasPopup || isClearing) && !forceActive)
        {
            if (!allowDuplicatesInQueue && IsPopupQueued(popupType))
            {
                Discard(newPopup);
                return;
            }

            Queue(new Entry(newPopup, popupType), priority);
            SetPopupActive(newPopup, false);
        }
        else
        {
            if (HasPopup && destroyPrevious)
            {
                Discard(CurrentPopup);
            }
            else if (HasPopup)
            {
                Queue(current, priority);
            }

            current = new Entry(newPopup, popupType);
            if (popupType == PopupTypes.MiniShop)
            {
                AnalyticsInterface.Instance.OnShopOpened(popupShop: true, fromTab: false);
            }

            SetPopupActive(newPopup, true);
            OnPopupDisplayed.Raise("[PopupManager] displayed", popupType);
        }

        AnalyticsInterface.Instance.OnOpenPopup(popupType);
    }

    /// <summary>Runs once, when the popups that are open now have been closed.</summary>
    public void AfterLastPopup(Action then)
    {
        OnLastPopupDismissed += Run;

        void Run(PopupTypes dismissed)
        {
            OnLastPopupDismissed -= Run;
            then();
        }
    }

    /// <summary>Closes the popup in front and shows the next. Safe to call when there is none.</summary>
    public void DismissPopup()
    {
        var dismissed = CurrentPopupType;
        Close(CurrentPopup);
        current = Next();
        if (current == null)
        {
            OnPopupDismissed.Raise("[PopupManager] dismissed", dismissed);
            OnLastPopupDismissed.Raise("[PopupManager] last dismissed", dismissed);
        }
        else
        {
            SetPopupActive(current.Popup, true);
            OnPopupDismissed.Raise("[PopupManager] dismissed", dismissed);
        }

        if (dismissed == PopupTypes.LevelUp && !GameData.Instance.UseProgressionRoad())
        {
            ProgressionManager.Instance.CashOutLevelRewards();
        }

        CheckHints(dismissed);
    }

    /// <summary>
    /// Hides the popup in front, as a page opens, and pages lie below popups. What is asked for on the page comes at once;
    /// what has waited before waits on.
    /// </summary>
    public void StepAside()
    {
        CurrentPopup!.Active = false;
        queue.Enqueue(aside = current, FirstOfAll);
        current = null;
    }

    /// <summary>The page has gone. A popup that it has left behind is in front of the one that stepped aside.</summary>
    public void ComeBack(SceneObject popup)
    {
        if (popup == aside?.Popup)
        {
            EndDetour();
            popup.Active = popup == CurrentPopup;
        }
    }

    /// <summary>Closes that popup, whether it is in front or waits; nothing when it has gone already.</summary>
    public void Dismiss(SceneObject popup)
    {
        if (popup == aside?.Popup)
        {
            EndDetour();
        }

        if (popup == CurrentPopup)
        {
            DismissPopup();
        }
        else
        {
            queue.RemoveAll(entry => entry!.Popup == popup);
            Close(popup);
        }
    }

    /// <summary>
    /// Closes the popup in front and forgets all that wait, also those that listeners add meanwhile. What they hold is paid.
    /// </summary>
    public void DismissAllPopups()
    {
        var dismissed = current;
        aside = null;
        isClearing = true;
        if (dismissed != null && HasPopup)
        {
            Close(dismissed.Popup);
            OnPopupDismissed.Raise("[PopupManager] dismissed", dismissed.Type);
            OnLastPopupDismissed.Raise("[PopupManager] last dismissed", dismissed.Type);
        }

        while (queue.Dequeue() is { } waiting)
        {
            Discard(waiting.Popup);
        }

        isClearing = false;

        // A listener may have forced a new one to the front.
        if (current == dismissed)
        {
            current = null;
        }
    }

    /// <summary>Shows or hides one popup. One that has nothing to show any more makes room for the next.</summary>
    public void SetPopupActive(SceneObject popupObject, bool active)
    {
        if (active)
        {
            AudioManager.instance?.PlaySound("PopupAppear");
            popupObject.Place = int.MaxValue;
        }

        if (popupObject.Get<PopUp>() is not { } popup)
        {
            popupObject.Active = active;
        }
        else if (popup.CanBeShown())
        {
            popupObject.Active = active;
            if (active)
            {
                ((Action)popup.Activate).Raise($"[PopupManager] activating '{popupObject.Name}'");
            }
        }
        else
        {
            popupObject.Active = false;
            if (popupObject == CurrentPopup)
            {
                DismissPopup();
            }
        }
    }

    /// <summary>Only the popup in front hears Escape, and nothing behind it does.</summary>
    public bool Escaped()
    {
        if (!HasPopup)
        {
            return false;
        }

        if (CurrentPopup!.Get<PopUp>() is { IsClosing: false } popup)
        {
            popup.EscapeClicked();
        }

        return true;
    }

    public void Log(string message) => Base.Log.Info($"<color=yellow>[{GetType().Name}]:</color> {message}");

    /// <summary>At home, new coins and tiles may be worth a hint.</summary>
    private static void CheckHints(PopupTypes dismissed)
    {
        if (Stage.Current.Scenes.Active != SceneNames.Home || SlidesScript.IsSlideOpen)
        {
            return;
        }

        if (dismissed is PopupTypes.CurrencyChestPopup or PopupTypes.CardPackPopup)
        {
            var coins = (int)MoneyManager.getInstance().DustWalletData.GetAmount();
            TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_SHOP_DUST, coins, true, true, UserStateUtil.Data);
        }

        if (dismissed is PopupTypes.CurrencyChestPopup or PopupTypes.UnlockableChest or PopupTypes.DEPRECATED_1)
        {
            TutorialManager.Instance.CheckShowHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, UserStateUtil.Data);
        }
    }

    private static void Discard(SceneObject? popup)
    {
        popup?.Get<PopUp>()?.Settle();
        popup?.Destroy();
    }

    private static void Close(SceneObject? popup)
    {
        if (popup is { ActiveInScene: true } && popup.Get<PopUp>() is { } shown)
        {
            // While it is still in front, so that popups which its rewards bring wait their turn.
            shown.Settle();
            shown.Leave();
        }
        else
        {
            Discard(popup);
        }
    }

    private void Queue(Entry? entry, Priority priority) => queue.Enqueue(entry, (int)priority + (aside == null ? 0 : FirstOfAll));

    private Entry? Next() => aside != null && queue.Peek() == aside ? null : queue.Dequeue();

    private void EndDetour()
    {
        aside = null;
        if (!HasPopup)
        {
            current = queue.Dequeue();
        }
    }

    private bool IsKnown(SceneObject? popup) => popup == CurrentPopup || queue.Values.Any(entry => entry!.Popup == popup);

    private sealed record Entry(SceneObject Popup, PopupTypes Type);
}
