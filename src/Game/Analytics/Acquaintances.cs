namespace Game.Analytics;

/// <summary>Whom the player knows, as far as reports ask.</summary>
internal static class Acquaintances
{
    [Awaits(Feature.Friends, "the user ids of FriendsListController")]
    public static IReadOnlyCollection<long> Friends => [];
}
