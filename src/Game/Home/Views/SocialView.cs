namespace Default;

/// <summary>The tab of friends. It is locked until the player's level opens matches against people.</summary>
public sealed class SocialView : View
{
    public required LockedTabOverlay LockedOverlay { get; init; }

    /// <summary>All that the lock takes the place of.</summary>
    public required SceneObject Content { get; init; }

    /// <summary>Shown until the list of friends has come.</summary>
    public required SceneObject AvailabilityBanner { get; init; }

    public static SocialView? getInstance() => InScene<SocialView>.Instance;

    protected override void Wake() => InScene<SocialView>.Instance = this;

    [Awaits(Feature.Friends, "hide the banner at the first refresh of the list, CheckEnableFriendsContent, ShowAddFriendPopup")]
    protected override void Start()
    {
        AnalyticsInterface.Instance.OnTabOpened("Social");
        LockedOverlay.Init(MatchController.GetUnlockLevel(), Model.View.friends);
        LockedOverlay.Object.Active = GameData.Instance.UseProgressionRoad() && !MatchController.IsUnlocked();
        Content.Active = !LockedOverlay.Object.Active;
    }
}
