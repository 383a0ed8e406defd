/*
 * Shows how far the running collection has come and folds into its toast when closed. Initialise
 * stores the happening and content and must run before CanBeShown or FirstShown, which use them.
 * Derived popups extend FirstShown and share the protected Happening and Content.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>How far the player's collection has come. It closes into the collection's toast.</summary>
public class CollectionProgressPopup : CollapsablePopupBase
{
    public required CollectionScene Scene { get; init; }

    public required Countdown Timer { get; init; }

    /// <summary>Says in which matches there is something to collect.</summary>
    public required Text Where { get; init; }

    public required Button InfoButton { get; init; }

    public required Button YesButton { get; init; }

    public required CollectionRewardBarBase RewardBar { get; init; }

    protected static CollectionEventMethods Collection => CollectionEventMethods.Get();

    protected HappeningData Happening { get; private set; } = null!;

    protected CollectionEventContent Content { get; private set; } = null!;

    public void Initialise(HappeningData activeHappening)
    {
        Happening = activeHappening;
        Content = Collection.GetEventContent<CollectionEventContent>(Happening)!;
        Timer.End = Happening.EndTimeUtc;
        Timer.Ended += DismissPopup;
        InfoButton.Clicked += InfoClick;
        YesButton.Clicked += CloseClicked;
    }

    /// <summary>
    /// The popup may have waited its turn, so the running period is checked again here.
    /// </summary>
    public override bool CanBeShown() => HappeningsTimeUtil.IsInRunningPeriod(Happening);

    public void InfoClick()
    {
        AnalyticsInterface.Instance.OnTapCollectionInfoButton();
        CollectionInfoController.Open(Happening);
    }

    protected override void FirstShown()
    {
        Scene.Show(Content, Collection.GetChestsWon(Happening));
        Where.Key = "collection_where_" + CollectionArt.Of(Content).Name;
        // Initialise comes before StartScroll, which needs the tiers and the count it sets.
        RewardBar.Initialise(Happening, Content);
        RewardBar.StartScroll();
    }

    protected override void CloseClicked()
    {
        var toast = EventToasts.Collection();
        // With no toast to fold into, or with a slide open, the popup goes without the animation.
        CollapseToToastAndDismiss(toast?.SourceId ?? "", skipAnimation: toast == null || SlidesScript.IsSlideOpen);
    }

    protected override void Paused(bool paused)
    {
        // On return from a pause a visible popup is dismissed instead of going on with the figures
        // it was filled with.
        if (!paused && Object.ActiveInScene)
        {
            DismissPopup();
        }
    }
}
