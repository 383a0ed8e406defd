/*
 * Shows one suggested opponent and offers two clicks: the card sends a challenge, the profile
 * button opens the opponent's statistics. Init must run before either, since both read the item it
 * stores. Both need a connection, and each reports its click after its own action has been asked
 * for.
 */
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
        // The label's id serves three ends: analytics name, text key and the test for the two
        // icons below.
        AnalyticsName = item.LabelID;
        Init(inCarousel);
        OpponentNameText.Content = item.Opponent.DisplayName;
        Avatar.TrySetProfileImageFromDisplayUser(item.Opponent);
        TimerIcon.Active = item.LabelID == Reasons.AtYourPace;
        OnlineIcon.Active = item.LabelID == Reasons.Online;
        Stats.Label = item.Figure;
        Stats.Object.Active = Stats.Label != "";
        LabelText.Key = item.LabelID;
        // Odd indexes take the first picture, others the second: 3 gives banner-rival-1, 4 gives
        // banner-rival-2.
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

    /// <summary>
    /// The base class wires the card's own click from Buttons; this button needs a handler of its
    /// own.
    /// </summary>
    protected override void Wake() => ViewProfileButton.Clicked += ViewProfileButtonPressed;

    private void SendChallenge(JustForYouItem chosen)
    {
        MatchController.getInstance()
            .SendChallenge(new UserIdParticipant(chosen.Opponent.ID), StartLocation.HomeScreen, StartState.JustForYou, null, chosen);
        SendClickAnalytics();
    }
}
