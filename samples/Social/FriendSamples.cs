/*
 * Shows the social tab with and without friends, and the steps of finding, requesting and adding
 * one. Other players are seated or registered at Robin's table first, and the tab is opened
 * afterwards. Added builds on Found, and Request returns a single row to be added to the scene.
 */
namespace Samples;

internal static class FriendSamples
{
    [Sample("SocialTab", Level = 12, Scene = SceneNames.Home, Ready = 1.5f)]
    public static void Friends(Player robin)
    {
        var (me, noor) = (new Duellist(robin), Duellist.Join(robin.Table, "Noor"));
        // Robin follows five people: Noor, who is seated because she sends a challenge, and four
        // who are registered by name.
        me.Follow([noor.Id, .. "Finn Bruno Elsa Maya".Split(' ').Select(robin.Table.Register)]);
        noor.Challenge(me.Id);
        CardSamples.Met(robin, ("Amara", 2, 1), ("Sven", 0, 1), ("Pia", 0, 0), ("Ravi", 3, 3));
        robin.Tap("SocialTab");
    }

    [Sample("SocialNoFriends", Level = 12, Scene = SceneNames.Home)]
    public static void Nobody(Player robin) => robin.Tap("SocialTab");

    [Sample("PopupFindFriend", Level = 3, Scene = SceneNames.Home)]
    public static void Find() => PopupManager.Instance!.ShowAddFriendPopup();

    [Sample("PopupFoundFriend", Level = 3, Scene = SceneNames.Home)]
    public static void Found(Player robin)
    {
        var milo = Duellist.Join(robin.Table, "Milo");
        robin.Tap("SocialTab");
        // Milo has to be seated, because the search uses the player name of his account.
        new Duellist(robin).Search(milo.Player.Account.PlayerName!);
    }

    [Sample("PopupNotShared", Level = 3, Scene = SceneNames.Home)]
    public static void NotShared(Player robin)
    {
        // Announced beforehand, because creating the link here is expected to report that it was
        // not shared.
        robin.Tolerate("not shared");
        DynamicLinkCreator.Instance.CreateFriendLink("SocialTab");
    }

    [Sample("FriendRequest")]
    public static SceneObject Request()
    {
        var row = Templates.Make("Cards/FriendRequest")!;
        // The row is filled by hand, so no second player is needed.
        row.Get<FriendRequestTileItem>()!.SetupFriendItem(new DisplayUser { DisplayName = "Milo", ImageSprite = "bear" });
        return row;
    }

    [Sample("PopupFriendAdded", Level = 3, Scene = SceneNames.Home, Ready = 1.5f)]
    public static void Added(Player robin)
    {
        Found(robin);
        // The search result must have arrived before its Add button can be tapped.
        robin.Wait(0.5f);
        robin.Tap("Found/Add");
    }
}
