/*
 * Shows the final standings of an ended collection and lets the player claim what their place
 * earned. Initialise has to run before the popup is shown, because FirstShown reads the room and
 * content it stores. FirstShown takes the standings once and passes them to the reward bar, the
 * head and the leaderboard, so that they agree on score and place. The button and escape both lead
 * to ClaimRewards, which finishes the happening and leaves the handing out to Claimed.
 */
using Backend;
using BrastelApi.Happenings;
using Game.Events;

/// <summary>The final ranking of a collection. Its button claims the prize and the medal of the player's place.</summary>
public sealed class CollectionLeaderboardEndedPopup : PopUp
{
    private HappeningData happening = null!;
    private CollectionEventContent content = null!;
    private QvHappeningsRoom room = null!;
    /// <summary>
    /// Set by the first claim and not set back here, so further taps or escapes do nothing. It also
    /// keeps a late medal animation from playing.
    /// </summary>
    private bool isClaiming;

    public required Panel Sky { get; init; }

    public required Text Title { get; init; }

    /// <summary>The head's things for the first three places, and those for all others.</summary>
    public required ChildSelector Variants { get; init; }

    public required IReadOnlyList<Picture> MedalImages { get; init; }

    /// <summary>Takes the player's own row.</summary>
    public required SceneObject OwnPlace { get; init; }

    public required CollectionRewardBarCompact RewardsBar { get; init; }

    public required CollectionLeaderboard Leaderboard { get; init; }

    public required Button ClaimButton { get; init; }

    public void Initialise(HappeningData endedHappening, CollectionEventContent happeningContent, QvHappeningsRoom happeningRoom)
    {
        (happening, content, room) = (endedHappening, happeningContent, happeningRoom);
        ClaimButton.Clicked += ClaimRewards;
    }

    /// <summary>
    /// Escape takes the same path as the button, so leaving this way still claims the prize.
    /// </summary>
    public override void EscapeClicked() => ClaimRewards();

    public void ClaimRewards()
    {
        if (!isClaiming)
        {
            isClaiming = true;
            ClaimButton.Interactable = false;
            // FinishHappening is passed as a function for Claim to run, and the resulting rewards
            // arrive in Claimed. Nothing is handed out before that callback.
            EventPrizes.Claim(this, () => CollectionEventMethods.Get().FinishHappening(happening), Claimed);
        }
    }

    protected override void FirstShown()
    {
        var standings = Standings.Of(room);
        // The bar reads 0 as "look up the obtained count", so a score of 0 falls back to
        // GetObtainedCollectables, while any other score is shown as it stands.
        RewardsBar.Initialise(happening, content, standings.MyScore);
        RewardsBar.StartScroll();
        DisplayFinalLeaderboardData(standings);
        AudioManager.instance?.PlaySound(standings.MyPlace <= 3 ? "MusicFestivalCompletedPopup" : "MusicFestivalEndedPopup");
        // One detour serves both events, so the popup that steps aside for a player's stats is the
        // one that comes back after them.
        var detour = new StatsDetour(this);
        Leaderboard.OnLeaderboardPlayerStatsOpened += detour.StepAside;
        Leaderboard.OnLeaderboardPlayerStatsClosed += detour.ComeBack;
    }

    private void DisplayFinalLeaderboardData(Standings standings)
    {
        var (place, art) = (standings.MyPlace, CollectionArt.Of(content));
        // Place 2 selects child 0, the medals, and the title "ranking_place_2". Place 7 selects
        // child 1 and "ranking_well_played". The indices follow the order in which Make adds
        // "Medals" and "Others".
        var hasMedal = place is >= 1 and <= 3;
        art.ShowCollectables(Object);
        Sky.Fill = art.Sky;
        Variants.SelectChild(hasMedal ? 0 : 1);
        Title.Key = hasMedal ? $"ranking_place_{place}" : "ranking_well_played";
        // Without a reward for this place the button only offers to continue, but a click still
        // runs ClaimRewards, so the happening is finished either way.
        ClaimButton.Text.Key = EventUtil.GetLeaderboardRewardForPosition(place, content.LeaderboardBuckets).Count > 0
            ? "event_complete_claim"
            : "continue_button";
        foreach (var medal in MedalImages)
        {
            medal.Name = RankingArt.Metal("medal", place);
        }

        var own = RankingRowParts.Make(CollectionLeaderboard.Width, Colours.OwnRow, art.Collectable);
        own.Parts.Button.TakesHits = false;
        OwnPlace.Add(own.Object);
        standings.Fill(own, place, content.LeaderboardBuckets, showEmptyMedals: hasMedal);
        // Subscribed before Initialise, so the event is not missed if the rows are filled during
        // that call.
        Leaderboard.OnLeaderboardPopulated += () => After(Motion.Fill, PlayMedalPopAnimation);
        Leaderboard.Initialise(content, standings, isOver: true);

        // Once the medal is booked, the rows would count it twice.
        void PlayMedalPopAnimation()
        {
            if (!isClaiming)
            {
                own.PlayMedalPopAnimation(place);
                // The list may hold no row for the player, whereas the own row above it is there
                // in any case.
                Leaderboard.MyLeaderboardItem?.PlayMedalPopAnimation(place);
            }
        }
    }

    private void Claimed(List<EventReward> rewards)
    {
        var linkID = AnalyticsInterface.GetNewLinkID();
        // All rewards of one claim share a link ID, so they can be told to belong together.
        rewards.ForEach(reward => EventPrizes.HandOut(reward, "Collection Leaderboard", linkID));
        EventPrizes.OfferAtHome(rewards);
        // An empty reward list gives the default value here instead of throwing.
        AnalyticsInterface.Instance.OnCollectionLeaderboardEnded(happening, room, rewards.FirstOrDefault(), UserStateUtil.PublicData);
    }

    [Template("Collection/LeaderboardEnded")]
    private static SceneObject Make()
    {
        SceneObject[] medals =
        [
            RankingArt.Thing("", 170, 140, 100, 12),
            RankingArt.Thing("", 446, 140, 100, -12),
            RankingArt.Thing("", 308, 146, 136),
        ];
        var popup = new CollectionLeaderboardEndedPopup
        {
            Sky = new Panel(),
            Title = new Text { Font = Fonts.Title with { Size = 52 }, ShrinkTo = 0.6f },
            Variants = new ChildSelector(),
            MedalImages = [.. medals.Select(medal => medal.Get<Picture>()!)],
            OwnPlace = new SceneObject("OwnPlace", Box.At(12, 226, CollectionLeaderboard.Width, RankingRowParts.Height)),
            RewardsBar = CollectionRewardBarCompact.Make(),
            Leaderboard = CollectionLeaderboard.Make(460),
            ClaimButton = Buttons.Primary(),
        };
        return new PopupBuilder()
            .Art(
                popup.Sky,
                330,
                PrizeClips.TurningRays(Box.Around(new(308, 160), 900)),
                new SceneObject("Title", Box.At(24, 6, 568, 70)) { popup.Title },
                new SceneObject("Variants")
                {
                    popup.Variants,
                    new SceneObject("Medals")
                    {
                        medals,
                        RankingArt.Sprinkles((50, 50), (40, 188), (96, 110), (566, 60), (520, 118), (578, 190)),
                    },
                    new SceneObject("Others")
                    {
                        CollectionArt.Piece(180, 150, 70, 12), CollectionArt.Piece(436, 150, 70, -12), CollectionArt.Piece(308, 146, 120),
                    },
                },
                popup.OwnPlace)
            .Add(popup.RewardsBar.Object)
            .Add(popup.Leaderboard.Object)
            .Button(popup.ClaimButton, "Claim", 420)
            .Build(popup);
    }
}
