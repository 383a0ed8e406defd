using Backend;

/// <summary>A card about one other player. The portrait opens their statistics; the rest does what its chip says.</summary>
public abstract class DynamicItem : SortableItem, IPlayerTile
{
    public required MatchCard Card { get; init; }

    public required Clickable ViewProfileButton { get; init; }

    public long UserId => Opponent.ID;

    public string DisplayName => Opponent.DisplayName;

    public string Username => Opponent.Username;

    public bool IsPvPWithUnknownOpponent { get; private set; }

    public bool IsOnline { get; private set; }

    public bool WasOnline { get; private set; }

    public DateTime SortingDateTime { get; private set; }

    public StartLocation StartLocation { get; private set; }

    public SceneObject AvatarObject => ViewProfileButton.Object;

    /// <summary>Of two who may have met.</summary>
    public bool ShowsWins { get; private set; }

    public DisplayUser Opponent { get; private set; } = new();

    protected BaseTileHolder? Holder { get; private set; }

    protected QvRoom? Room { get; private set; }

    protected UserVersusInfo? Versus { get; private set; }

    /// <summary>There is nobody behind the portrait whom one could look at.</summary>
    protected virtual bool IsNobody => Room is { } room && !room.IsClientBotRoom() && room.OtherPlayer() == null;

    public virtual void SetupTileItem(
        BaseTileHolder? ourHolder,
        DisplayUser displayUser,
        bool isOnline,
        bool allowActions,
        bool awaitingResponseFriend,
        StartLocation location,
        QvRoom? room)
    {
        (Holder, StartLocation, IsOnline, WasOnline) = (ourHolder, location, isOnline, isOnline);
        ShowOpponent(displayUser);
        UpdateTileItem(allowActions, awaitingResponseFriend, room);
    }

    public virtual void UpdateTileItem(bool allowActions, bool awaitingResponseFriend, QvRoom? room)
    {
        Room = room;
        IsPvPWithUnknownOpponent = room?.IsUnmatched() == true;
        SortingDateTime = TileSorterUtil.SortingTimeOf(room);
        SetOnlineStatus(IsOnline);

        // A click on a portrait that leads nowhere is a click on the card.
        ViewProfileButton.TakesHits = !IsNobody && room?.IsClientBotRoom() != true && StartLocation != StartLocation.Tutorial;
    }

    /// <summary>Names and pictures change while a card is kept.</summary>
    public void ShowOpponent(DisplayUser user)
    {
        Opponent = user;
        Card.Name.Content = user.DisplayName;
        Card.Portrait.Show(user);
    }

    public virtual void SetVersusStats()
    {
        Versus = SaveDataManager.Instance.UserVersusInfos.GetValueOrDefault(UserId);
        ShowsWins = true;
        Card.ShowWins(Versus?.YourWins ?? 0, Versus?.TheirWins ?? 0);
    }

    public void RankByOnlineStatus() => WasOnline = IsOnline;

    public virtual void SetOnlineStatus(bool isOnline)
    {
        IsOnline = isOnline;
        Card.IsOnline = UserStateUtil.Data.CompletedTobiroChallengeTutorial && !IsNobody ? isOnline : null;
    }

    /// <summary>The card was clicked.</summary>
    protected abstract void Act();

    protected override void Added()
    {
        ViewProfileButton.Clicked += ViewProfile;
        Card.Clicked += () =>
        {
            if (!Card.IsResting)
            {
                Act();
            }
        };
    }

    private void ViewProfile()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance().ShowStats(Opponent, $"{StartLocation}");
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_OPPONENT_STATS_CLICKED);
        }
    }
}
