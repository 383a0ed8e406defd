/*
 * Handles one button in four roles, set by IsSwap and IsVideo. UpdateButton brings the price and
 * visibility, Click spends gems or starts the video, and both ways of paying end in Use.
 * CheckVideo keeps the button's interactable state current, on events and by a timer.
 */
namespace MatchMain;

/// <summary>A swap or a hint for gems, or the same for a video.</summary>
public sealed partial class DualSwapHintButton : PricedButton
{
    private const float SecondsBetweenChecks = 5;

    private float nextCheck = SecondsBetweenChecks;

    /// <summary>Otherwise a hint.</summary>
    public required bool IsSwap { get; init; }

    /// <summary>Paid by a video, otherwise by gems.</summary>
    public required bool IsVideo { get; init; }

    /// <summary>Null on video buttons.</summary>
    public Text? Cost { get; init; }

    /// <summary>Says that a click also puts something to collect on the board.</summary>
    public required Picture Collectible { get; init; }

    public void UpdateButton(long cost, long diamondTotal)
    {
        if (Cost != null)
        {
            Cost.Content = $"{cost}";
        }

        SetPrice(cost, diamondTotal);
        CheckVideo();
        // Overrides the visibility the caller has just set: a hint disappears when the screen has
        // none to give.
        Object.Active = IsSwap || Screen.IsHintAvailable;
        ShowCollectible();
    }

    protected override void Enable()
    {
        AdManager.Instance.VideoAvailabilityChanged += VideoChanged;
        // Availability may have changed while the button wasn't subscribed.
        CheckVideo();
    }

    protected override void Disable() => AdManager.Instance.VideoAvailabilityChanged -= VideoChanged;

    protected override void Frame()
    {
        nextCheck -= Clock.Current.FrameTime;
        // The event tells only of videos, while HasLetters can change without it, so video buttons
        // also look every 5 seconds.
        if (IsVideo && nextCheck <= 0)
        {
            nextCheck = SecondsBetweenChecks;
            CheckVideo();
        }
    }

    protected override void Click()
    {
        // The connection is tested only once the match is unlocked, so a locked match brings up no
        // popup.
        if (Match.lockState != MatchModel.LockState.unlocked || !ConnectionManager.HasConnectionElsePopup() || IsBusy || !HasLetters)
        {
            return;
        }

        if (IsVideo)
        {
            OfferVideo();
        }
        else if (Price == TooDear)
        {
            SwapReport.Paid(IsSwap, Price, "not enough gems", AnalyticsInterface.GetNewLinkID());
            Screen.AddGemsClick();
        }
        else
        {
            SwapReport.Paid(IsSwap, Price, null, AnalyticsInterface.GetNewLinkID());
            Use(Price);
            RestForAMoment();
        }
    }

    /// <summary>
    /// A zero marks a free place, and only the first maxLetterCount entries count. With a count of
    /// 3, the entries 1, 0, 2 have room, but 1, 2, 1, 0 have none.
    /// </summary>
    private static bool HasRoomForCollectibles() =>
        Match.CollectiblesActive
        && Match.scoreLines1.Exists(line => !line.IsUsed && line.collectibles.Take(line.maxLetterCount).Contains(0));

    private void ShowCollectible()
    {
        var theme = CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>()?.Theme;
        Collectible.Name = CollectibleLook.Picture(theme);
        // The parent is the disc behind the picture, so both go together.
        Collectible.Object.Parent!.Active = theme != null && HasRoomForCollectibles();
    }

    private void Use(int gems)
    {
        if (IsSwap)
        {
            Screen.BonusSwapClick(gems);
            SwapReport.Swapped(isPaid: !IsVideo, IsVideo);
        }
        else
        {
            Screen.BonusHintClick(gems);
        }
    }

    private void VideoChanged(bool available) => CheckVideo();

    /// <summary>
    /// Gem buttons need only letters, which HasLetters also grants while they are being dealt.
    /// </summary>
    private void CheckVideo() =>
        Button.Interactable = HasLetters && (!IsVideo || AdManager.Instance.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.PvpSwapOrHint));
}
