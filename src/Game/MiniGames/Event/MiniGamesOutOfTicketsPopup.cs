/// <summary>No ticket is left for a round: matches earn some, and so does a video.</summary>
public sealed class MiniGamesOutOfTicketsPopup : PopUp
{
    public required Clickable StartMatchButton { get; init; }

    public required Clickable WatchVideoButton { get; init; }

    /// <summary>
    /// Checked on activation, so the button shows only if the settings allow this kind of ad at
    /// that moment.
    /// </summary>
    public override void PopupActivated() =>
        WatchVideoButton.Object.Active = AdManager.Instance.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.MiniGamesTickets);

    protected override void Wake()
    {
        StartMatchButton.Clicked += StartMatch;
        WatchVideoButton.Clicked += WatchVideo;
    }

    private void StartMatch()
    {
        DismissPopup();
        SlidesScript.getInstance().ShowCreateGame();
    }

    private void WatchVideo()
    {
        // Locked before the video starts, so that a second tap can't start another. VideoFinished
        // unlocks it only if the video was not watched.
        WatchVideoButton.Interactable = false;
        var usage = AdManager.Instance.SaveAdWatched(RewardedAdType.MiniGamesTickets);
        AdManager.Instance.PlayRewardedVideo("MiniGamesTickets", $"{EventCurrencies.MiniGameTicket}", 1, usage.AdType, VideoFinished);
    }

    private void VideoFinished(bool isWatched)
    {
        if (!isWatched)
        {
            WatchVideoButton.Interactable = true;
            return;
        }

        // The ticket has to be among the unclaimed rewards before the next call, which is handed
        // the same user data to award from.
        UserStateUtil.Data.UnclaimedMatchRewards.Add(MiniGameTickets.Of(1));
        RewardManager.Instance.AwardCurrencyBarRewards(UserStateUtil.Data);
        DismissPopup();
    }
}
