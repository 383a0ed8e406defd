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
    public required SceneObject FriendsRoot { get; init; }

    public required SceneObject TopButtons { get; init; }

    /// <summary>In the place of those two for a player who has none.</summary>
    public required SceneObject NoFriends { get; init; }

    public required IReadOnlyList<Button> FindButtons { get; init; }

    /// <summary>The sections that come and go with their cards.</summary>
    public required List<SceneObject> Suggestions { get; init; }

    /// <summary>Moves a panel that is all alone into the middle.</summary>
    public required SceneObject GapAbove { get; init; }

    private static FriendsListController Friends => FriendsListController.Instance;

    public static SocialView? getInstance() => InScene<SocialView>.Instance;

    public void ShowAddFriendPopup() => PopupManager.Instance?.ShowAddFriendPopup();

    public void CheckEnableFriendsContent()
    {
        FriendsRoot.Active = Friends.FriendList.HasFriends;
        NoFriends.Active = !FriendsRoot.Active && !AvailabilityBanner.Active;
        TopButtons.Active = !NoFriends.Active;
    }

    protected override void Wake() => InScene<SocialView>.Instance = this;

    protected override void LateFrame() => GapAbove.Active = NoFriends.Active && !Suggestions.Exists(section => section.Active);

    protected override void Start()
    {
        foreach (var button in FindButtons)
        {
            button.Clicked += ShowAddFriendPopup;
        }

        AnalyticsInterface.Instance.OnTabOpened("Social");
        LockedOverlay.Init(MatchController.GetUnlockLevel(), HomeTab.friends);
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
