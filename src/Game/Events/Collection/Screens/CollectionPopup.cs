/*
 * Drives one popup in three variants: the intro to a collection, its completion and its end.
 * Initialise must come first, since CanBeShown and FirstShown read the happening and variant it
 * stores. The intro enters the happening when shown, and its button opens the info page and then
 * continues behind it. The other two variants finish the happening as soon as they are shown, and
 * their button merely dismisses.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>Announces a collection, or says that it is complete or over.</summary>
public sealed class CollectionPopup : PopUp
{
    /// <summary>The end for a player who never reached the collection's ranking.</summary>
    public const string PlainEnding = "Collection/Ended";

    private const float CurtainIsClosed = 0.5f;

    private HappeningData happening = null!;
    private CollectionEventContent content = null!;
    private bool isExplaining;

    public enum Variant
    {
        Intro = 0,
        Completed = 1,
        Ended = 2,
    }

    public required CollectionScene Scene { get; init; }

    public required Text Title { get; init; }

    public required Button Button { get; init; }

    public Countdown? Timer { get; init; }

    public Variant PopupVariant { get; private set; }

    private static CollectionEventMethods Collection => CollectionEventMethods.Get();

    public void Initialise(HappeningData shown, Variant variant)
    {
        (happening, PopupVariant) = (shown, variant);
        content = Collection.GetEventContent<CollectionEventContent>(happening)!;
        // Only an ended collection shows the chests really won. The other variants pass the
        // largest int, which no count can exceed.
        Scene.Show(content, chestsWon: variant == Variant.Ended ? Collection.GetChestsWon(happening) : int.MaxValue);
        Timer?.End = happening.EndTimeUtc;
        Timer?.Ended += DismissPopup;
        Button.Clicked += variant == Variant.Intro ? LetsPlayClick : DismissPopup;
        if (variant == Variant.Intro)
        {
            Title.Key = "collection_intro_title_" + CollectionArt.Of(content).Name;
        }
    }

    /// <summary>Nothing is collected for a new one while the last still owes its result.</summary>
    public override bool CanBeShown() =>
        PopupVariant != Variant.Intro || (HappeningsTimeUtil.IsInRunningPeriod(happening) && !Collection.HasRewardHappening(out _));

    public void LetsPlayClick()
    {
        // The collection may have run out while the intro was open, and then there is nothing left
        // to explain.
        if (!Collection.HasActiveHappening())
        {
            DismissPopup();
        }
        else if (!isExplaining)
        {
            isExplaining = true;
            Collection.StopIntro(happening);
            var page = CollectionInfoController.Open(happening);
            // The info page is opened first, and what lies behind it changes half a second later.
            After(CurtainIsClosed, () => GoOnBehind(page));
        }
    }

    protected override void FirstShown()
    {
        // The variant's name is part of the sound key: Ended gives "MusicFestivalEndedPopup".
        // Renaming an enum member changes the key.
        AudioManager.instance?.PlaySound($"MusicFestival{PopupVariant}Popup");
        if (PopupVariant == Variant.Intro)
        {
            Collection.EnterHappening(happening);
            return;
        }

        EventToasts.Collections?.DestroyToast(EventToasts.Collections.GetToastWithID<CollectionToastController>(happening.Id!));
        CampaignsController.Instance.RemoveInactiveToasts();
        Collection.FinishHappening(happening);
        QvTrackingHelpers.TrackHappeningFinished(happening);
    }

    private void GoOnBehind(CollectionInfoController? page)
    {
        if (!content.LeaderboardsEnabled || Collection.GetHappeningRoom(happening) != null)
        {
            PopupManager.Instance?.ShowCollectionProgressPopup(happening, Object.Place);
            DismissPopup();
        }
        else if (page.Alive())
        {
            // The player still has to join a ranking, so the intro stays until the info page is
            // closed. If that page is already gone, it is dismissed at once.
            page.OnCloseClicked += WhileAlive(DismissPopup);
        }
        else
        {
            DismissPopup();
        }
    }
}
