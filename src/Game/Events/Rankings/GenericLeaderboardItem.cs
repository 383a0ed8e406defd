using Game.Events;

/// <summary>One place of a ranking: who holds it, with how many points, and what it pays.</summary>
public class GenericLeaderboardItem : SceneComponent
{
    private DisplayUser? displayUser;
    private int points;
    private SceneObject? stats;

    public event Action? OnPlayerStatsOpened;

    public event Action? OnPlayerStatsClosed;

    public required RankingRowParts Parts { get; init; }

    public int Position { get; private set; }

    public bool IsMine { get; private set; }

    /// <param name="isFilled">Off for a place that nobody holds.</param>
    public virtual void Initialise(int position, int points, bool isMine, bool isFilled, DisplayUser? displayUser, EventReward? reward)
    {
        (Position, this.points, IsMine, this.displayUser) = (position, points, isMine, isFilled ? displayUser : null);
        Parts.Place.Content = $"{position}";
        Parts.Badge.Name = RankingArt.Metal("place", position);
        Parts.ShowHolder(isFilled, isMine);
        Parts.Button.Interactable = this.displayUser != null;
        if (this.displayUser is { } user)
        {
            Parts.Avatar.ResetAvatarAndSetProfileFromDisplayUser(user);
            Parts.Name.Content = user.DisplayName;
        }

        Parts.Score.Number = points;
        Parts.Reward.Object.Active = reward != null;
        Parts.Reward.Initialise(reward);
    }

    public void UseShorthandForPoints() => Parts.Score.Content = Texts.ShortNumber(points);

    /// <summary>For a row that floats over its list.</summary>
    public void SetShadowActive(bool active) => Parts.Shadow.Active = active;

    public virtual void ViewProfile()
    {
        if (displayUser == null)
        {
            return;
        }

        Log.Info("[LeaderboardItem]: View profile clicked, opening stats slide for DisplayUser: " + displayUser.Username);
        var pages = SlidesScript.getInstance();
        pages.ShowStats(displayUser, "Leaderboard");

        // Without a connection no page comes, and whoever stepped aside for it would never be called back.
        if (pages.IsShowing(SlideType.Stats) && stats == null)
        {
            stats = pages.CurrentScreen;
            pages.SlideUnloaded += OnStatsSlideClosed;
            OnPlayerStatsOpened?.Invoke();
        }
    }

    /// <summary>Other pages may have been opened from that one, and among them those of more players.</summary>
    public void OnStatsSlideClosed(SlideType closed)
    {
        if (!SlidesScript.getInstance().IsOpen(stats!))
        {
            StopWaiting();
            OnPlayerStatsClosed?.Invoke();
        }
    }

    protected override void Wake() => Parts.Button.Clicked += ViewProfile;

    protected override void Destroyed() => StopWaiting();

    private void StopWaiting()
    {
        if (stats != null && SlidesScript.HasInstance)
        {
            SlidesScript.getInstance().SlideUnloaded -= OnStatsSlideClosed;
        }

        stats = null;
    }
}
