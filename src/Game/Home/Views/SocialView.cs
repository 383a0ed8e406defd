namespace Default;

/// <summary>The tab of friends. It is locked until the player's level opens matches against people.</summary>
public sealed class SocialView : View
{
    public required LockedTabOverlay LockedOverlay { get; init; }

    /// <summary>All that the lock takes the place of.</summary>
    public required SceneObject Content { get; init; }

    /// <summary>Shown until the list of friends has come.</summary>
    public required SceneObject AvailabilityBanner { get; init; }

    /// <summary>Shown while the player has friends.</summary>
    public SceneObject? FriendsRoot { get; init; }

    private static FriendsListController Friends => FriendsListController.Instance;

    public static SocialView? getInstance() => InScene<SocialView>.Instance;

    public void CheckEnableFriendsContent() => FriendsRoot?.Active = Friends.FriendList.HasFriends;

    protected override void Wake() => InScene<SocialView>.Instance = this;

    [Awaits(Feature.Friends, "the buttons that find and invite friends: ShowAddFriendPopup")]
    protected override void Start()
    {
        AnalyticsInterface.Instance.OnTabOpened("Social");
        LockedOverlay.Init(MatchController.GetUnlockLevel(), Model.View.friends);
        LockedOverlay.Object.Active = GameData.Instance.UseProgressionRoad() && !MatchController.IsUnlocked();
        Content.Active = !LockedOverlay.Object.Active;
        AvailabilityBanner.Active = !Friends.ReceivedFriendsList;
        CheckEnableFriendsContent();
        Friends.errorOccured += WhileAlive(CheckEnableFriendsContent);
        Friends.friendsRefreshed += WhileAlive<bool>(_ =>
        {
            AvailabilityBanner.Active = false;
            CheckEnableFriendsContent();
        });
    }
}
