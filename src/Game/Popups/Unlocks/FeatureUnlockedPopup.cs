/// <summary>Tells of a feature that a level has opened, and offers the way there.</summary>
public sealed class FeatureUnlockedPopup : PopUp
{
    /// <summary>
    /// Kept from Initialise for the two ways there, which read it only when they are clicked.
    /// </summary>
    private FeaturePanelPair feature = new();

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Picture FeatureImage { get; init; }

    public required Button ContinueButton { get; init; }

    public required Button GoToEventButton { get; init; }

    public required Button GoToTabButton { get; init; }

    public void Initialise(FeaturePanelPair? featurePanelPair)
    {
        if (featurePanelPair == null)
        {
            // This closes the popup while Show is still initialising it; EnqueuePopup then ignores
            // one that is no longer alive.
            DismissPopup();
            return;
        }

        feature = featurePanelPair;
        Title.Key = feature.UnlockPopupTitleKey;
        // The event's name fills {0}; for a feature without an event configuration, the popup's
        // title does.
        Description.Translate(feature.UnlockPopupDescKey, Texts.Get(feature.EventConfig?.EventName ?? feature.UnlockPopupTitleKey));
        FeatureImage.Name = FeaturePictures.Of(feature.UnlockPopupImageName);
        // Handlers are added here, so Initialise must run once per popup: a second call would make
        // each click act twice.
        ContinueButton.Clicked += DismissPopup;
        GoToEventButton.Clicked += GoToStoredEvent;
        GoToTabButton.Clicked += GoToStoredTab;
        // GoToStoredEvent passes on both values, so one alone is not enough to offer the button.
        GoToEventButton.Object.Active = feature is { HappeningData: not null, EventConfig: not null };
        GoToTabButton.Object.Active = feature.UnlockedView != HomeTab.none;
        if (GoToEventButton.Object.Active || GoToTabButton.Object.Active)
        {
            // With a way there on offer, continuing turns into the refusal.
            ContinueButton.Text.Key = "notification_popup_deny";
            ContinueButton.Kind = ButtonKind.Quiet;
        }
    }

    public void GoToStoredEvent()
    {
        // Clears the waiting popups as well, whereas DismissPopup would bring the next one to the
        // front of the event.
        PopupManager.Instance?.DismissAllPopups();
        SlidesScript.getInstance().CloseSlidesAndOpenEvent(feature.HappeningData, feature.EventConfig, "ProgressionFeatureUnlockedPopup");
    }

    public void GoToStoredTab()
    {
        // The road, on which this comes up, would hide the tab.
        PopupManager.Instance?.DismissAllPopups();
        SlidesScript.getInstance().CloseAllSlides();
        Default.TabsScript.getInstance()?.Open(feature.UnlockedView);
    }
}
