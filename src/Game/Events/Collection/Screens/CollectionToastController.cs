/*
 * Keeps a toast in step with a running collection event: the count, the ring around it, the next
 * prize and the player's place. Initialise comes first, since the other methods read the happening
 * and content that it stores. From then on a change in the number of collectables leads to
 * UpdateCounter, which starts a tween, and each step of that tween draws through ShowCount. The
 * place is read again whenever the last popup is dismissed.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>Counts the player's collectables towards the next prize, and shows their place in the ranking.</summary>
public sealed class CollectionToastController : ToastControllerBase
{
    private const float GoesAfter = 0.5f;

    private HappeningData happening = null!;
    private CollectionEventContent content = null!;
    private Tween? counting;
    /// <summary>
    /// The count as last drawn, with fractions while it is moving. A new tween starts from here, so
    /// an interrupted one goes on without a jump.
    /// </summary>
    private float displayedCount;
    /// <summary>
    /// Remembered so that the prize's picture is set only when the prize changes, not on each step
    /// of the tween.
    /// </summary>
    private EventReward? shownPrize;

    public required Text Counter { get; init; }

    public required Ring ProgressFill { get; init; }

    public required PrizePicture NextPrize { get; init; }

    public required PlaceTab Place { get; init; }

    private static CollectionEventMethods Collection => CollectionEventMethods.Get();

    public void Initialise(HappeningData activeHappening)
    {
        happening = activeHappening;
        content = Collection.GetEventContent<CollectionEventContent>(happening)!;
        CollectionArt.Of(content).ShowCollectables(Object);
        UpdateCounter(0);
        UpdateLeaderboardPosition();
        Initialise(happening.Id!, happening.EndTimeUtc, happening.DurationOfHappening);
        // Hands over the difference. If the number drops, the difference is negative, so nothing
        // is received and the lower count is there at once.
        Collection.OnCollectablesValueChanged += WhileAlive<int, int>((before, now) => UpdateCounter(now - before));
        PopupManager.Instance?.OnLastPopupDismissed += WhileAlive<PopupTypes>(_ => UpdateLeaderboardPosition());
    }

    /// <param name="amountRewarded">With 0 the count is there at once.</param>
    public void UpdateCounter(int amountRewarded)
    {
        if (amountRewarded > 0)
        {
            Receive(amountRewarded, GetCounterSoundTag());
        }

        var tiers = Collection.GetRewardTiers(happening);
        // The total is read afresh, and the amount rewarded only decides on sound and duration.
        // With a last tier at 100, 130 collectables count as 100. The list of tiers must not be
        // empty.
        var target = Math.Clamp(Collection.GetObtainedCollectables(happening), 0, tiers[^1].ItemsNeeded);
        // Two tweens at once would both write displayedCount, so the old one ends first.
        counting?.Stop();
        ShowCount(displayedCount, tiers);
        counting = Object.Count(displayedCount, target, amountRewarded > 0 ? 1 : 0, count => ShowCount(count, tiers));
    }

    public string GetCounterSoundTag() => content.Theme switch
    {
        CollectionTheme.Golf => "LootBoxItemGetGolfBall",
        CollectionTheme.Music => "LootBoxItemGetMusicNote",
        _ => "LootBoxItemGetTicket",
    };

    public void UpdateLeaderboardPosition()
    {
        // Without a room the tab keeps what it showed before. A position below 1 is shown as #1.
        if (Collection.GetHappeningRoom(happening) is { } room)
        {
            Place.Show($"#{Math.Max(1, HappeningRoomMethods.GetMyPosition(room))}");
        }
    }

    public override void OnClickHandler()
    {
        base.OnClickHandler();
        // The progress popup still has something to show while prizes are left or a ranking
        // exists. Otherwise the event is over for this player, and the toast goes away half a
        // second after the click.
        if (!Collection.AreAllRewardTiersCollected(happening) || content.LeaderboardsEnabled)
        {
            PopupManager.Instance?.ShowCollectionProgressPopup(happening);
        }
        else
        {
            PopupManager.Instance?.ShowCollectionCompletedPopup(happening);
            After(GoesAfter, () => EventToasts.Collections?.DestroyToast(this));
        }

        AnalyticsInterface.Instance.OnTapCollectionToast();
    }

    public override void OnToastExpired() => Collection.TellOfEnd();

    private void ShowCount(float count, List<RewardTier> tiers)
    {
        displayedCount = count;
        var whole = (int)MathF.Round(count);
        // Takes the first tier that needs more than the rounded count, so the tiers must be in
        // rising order. With tiers at 10 and 25, a count of 9.6 rounds to 10 and already shows
        // "10/25", with the ring at 9.6 / 25 = 0.384. At 25 none is found, and the last tier
        // stands in to keep the ring full and its prize in view.
        var next = tiers.Find(tier => tier.ItemsNeeded > whole);
        var (needed, prize) = next ?? tiers[^1];
        Counter.Content = next == null ? Texts.Get("max_collection_tier_reached") : $"{whole}/{needed}";
        ProgressFill.Amount = Math.Min(1, count / needed);
        if (!prize.ContentEquals(shownPrize))
        {
            NextPrize.Show(shownPrize = prize);
        }
    }
}
