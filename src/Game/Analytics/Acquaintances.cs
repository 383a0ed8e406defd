namespace Game.Analytics;

/// <summary>Whom the player knows, as far as reports ask.</summary>
internal static class Acquaintances
{
    public static IReadOnlyCollection<long> Friends => FriendsListController.Instance.FriendUserIds;
}
