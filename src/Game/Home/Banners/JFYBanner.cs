using MorlenMultiplayer;

/// <summary>Suggests an opponent, and says in what they are like the player.</summary>
public sealed class JFYBanner : BaseBanner
{
    private JustForYouItem? item;

    public required Clickable ViewProfileButton { get; init; }

    public required Text OpponentNameText { get; init; }

    public required Text LabelText { get; init; }

    /// <summary>Hidden for reasons that have no number.</summary>
    public required Chip Stats { get; init; }

    public required Avatar Avatar { get; init; }

    public required SceneObject TimerIcon { get; init; }

    public required SceneObject OnlineIcon { get; init; }

    public required Picture BannerBackground { get; init; }

    public void Init(JustForYouItem suggestion, bool inCarousel)
    {
        item = suggestion;
        AnalyticsName = item.LabelID;
        Init(inCarousel);
        OpponentNameText.Content = item.Opponent.DisplayName;
        Avatar.TrySetProfileImageFromDisplayUser(item.Opponent);
        TimerIcon.Active = item.LabelID == "jfy_label_plays_at_your_pace";
        OnlineIcon.Active = item.LabelID == "jfy_label_currently_online";
        Stats.Label = item.LabelID switch
        {
            "jfy_label_similar_quintle_rate" => $"{item.OpponentStat}%",
            "jfy_label_similar_best_pvp_word_score" or "jfy_label_similar_average_game_score" or "jfy_label_similar_highest_game_score"
                or "jfy_label_similar_current_win_streak" or "jfy_label_similar_highest_win_streak" => $"{item.OpponentStat}",
            _ => "",
        };
        Stats.Object.Active = Stats.Label != "";
        LabelText.Key = item.LabelID;
        BannerBackground.Name = item.BackgroundIndex % 2 == 1 ? "own/banner-rival-1" : "own/banner-rival-2";
    }

    public override void OnClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            // The suggestion may change while an advert plays.
            var chosen = item!;
            BeforeMatch.Advertise(InterstitialGameType.Classic, _ => SendChallenge(chosen));
        }
    }

    public void ViewProfileButtonPressed()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance().ShowStats(item!.Opponent, "JustForYouBanner");
            SendClickAnalytics();
        }
    }

    protected override void Wake() => ViewProfileButton.Clicked += ViewProfileButtonPressed;

    private void SendChallenge(JustForYouItem chosen)
    {
        MatchController.getInstance()
            .SendChallenge(new UserIdParticipant(chosen.Opponent.ID), StartLocation.HomeScreen, StartState.JustForYou, null, chosen);
        SendClickAnalytics();
    }
}
