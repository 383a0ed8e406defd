/// <summary>Tells of several events and of the chat at once, a page for each.</summary>
public sealed class LevelFeatureUnlockedPopupOLD : PaginatedSlidesPopup
{
    /// <summary>Makes the page of each kind of event that has one.</summary>
    public required IReadOnlyDictionary<QVEventType, Func<SceneObject>> EventSlides { get; init; }

    public required Func<SceneObject> ChatUnlockedSlide { get; init; }

    public required Button GoToEventButton { get; init; }

    public required SceneObject SlidesSpawnRoot { get; init; }

    /// <summary>
    /// Null on the chat page, which carries no event, and while CurrentSlide lies outside Slides.
    /// </summary>
    private EventConfigurationBase? ShownEvent => Slides.ElementAtOrDefault(CurrentSlide)?.CustomData as EventConfigurationBase;

    public void Initialise(IReadOnlyList<EventConfigurationBase> eventUnlocks, bool chatUnlock)
    {
        // One event without a page closes the whole popup, chat page included, because the lookup
        // of its page below would throw.
        if ((eventUnlocks.Count == 0 && !chatUnlock) || !eventUnlocks.All(rules => EventSlides.ContainsKey(EventUtil.GetEventType(rules))))
        {
            DismissPopup();
            return;
        }

        Slides = [.. eventUnlocks.Select(rules => Add(EventSlides[EventUtil.GetEventType(rules)](), rules))];
        if (chatUnlock)
        {
            // The chat page comes last, so the events keep the indexes of their list.
            Slides = [.. Slides, Add(ChatUnlockedSlide(), null)];
            TestEnableChat();
        }

        GoToEventButton.Clicked += GoToEvent;
        Initialize();
    }

    public override void LoadSlide(int index)
    {
        base.LoadSlide(index);
        GoToEventButton.Object.Active = ShownEvent != null;
        if (ShownEvent is { } rules)
        {
            DescText?.Translate(Slides[index].TranslationDescKey, Texts.Get(rules.EventName ?? ""));
            // With two pages, such as one event and the chat, the button keeps its usual text.
            if (Slides.Count == 1)
            {
                NextButton.Text.Key = "notification_popup_deny";
            }
        }
    }

    public void GoToEvent()
    {
        // Read before the popups are dismissed, so that the event to open doesn't depend on what
        // dismissing does to the slides.
        var rules = ShownEvent;
        PopupManager.Instance?.DismissAllPopups();
        SlidesScript.getInstance().CloseSlidesAndOpenEvent(null, rules, "LevelFeatureUnlockedPopup");
    }

    /// <summary>
    /// Runs only when the chat page is added. Just a permission level of exactly -1 becomes 1, and
    /// only from the required player level on; a stored 0 or 1 stays as it is.
    /// </summary>
    private static void TestEnableChat()
    {
        var shown = UserStateUtil.PublicData;
        if (UserStateUtil.Data.CurrentLevel >= ChatController.GetChatSettings().ChatXPLevelRequired && shown.ChatPermissionLevel == -1)
        {
            shown.ChatPermissionLevel = 1;
            UserStateUtil.WriteDataToDiskAndServer(shown);
        }
    }

    private PaginatedSlide Add(SceneObject page, EventConfigurationBase? rules)
    {
        // The page's root must carry a PaginatedSlide, or the next line throws. Pages join the
        // popup inactive.
        var slide = page.Get<PaginatedSlide>()!;
        (slide.CustomData, page.Active) = (rules, false);
        SlidesSpawnRoot.Add(page);
        return slide;
    }
}
