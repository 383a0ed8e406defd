/*
 * Follows one invitation link through its uses: copied by the sender, opened in a browser,
 * received by the sender, by a friend who is just starting, and by that friend again during an
 * outage. Friend lists are read after each use to see what it has done. The data folder that Kill
 * returns lets Kim come back as the same player.
 */
using Engine;
using Game.Social;
using Global;

namespace Journeys;

/// <summary>A player shares a link. Whoever starts the game with it has a new friend; the sender gets nothing from it.</summary>
public sealed class Invitation : Journey
{
    public override void Play(Table table)
    {
        table.IsShared = true;
        var anna = Duellist.Join(table, "Änna Berg").Player;
        // Kim joins and is killed at once, which leaves an account and a data folder but no
        // running game. The link can so meet a game that is starting.
        var away = table.Kill(Duellist.Join(table, "Kim").Player);

        anna.Enter();
        Default.TabsScript.getInstance()!.Open(HomeTab.friends);
        anna.Wait(0.5f);
        anna.Tap(anna.Stage.Root.FindAll<ExternalLinkItem>().First().Object);
        anna.Tap("Copy");
        var link = Clipboard.Current.Text.Split(' ')[^1];
        anna.Expect("the message is copied", Clipboard.Current.Text == "Come and play Quintle with me! " + link && anna.Reads("Copied"));
        using var browser = new HttpClient(new HttpClientHandler
        {
            UseProxy = false,
            ServerCertificateCustomValidationCallback = HttpClientHandler.DangerousAcceptAnyServerCertificateValidator,
        });
        anna.Expect("a browser is told what to do", browser.GetStringAsync(link).Result.Contains("You are invited"));

        IncomingLinks.Receive(link);
        anna.Wait(0.5f);
        anna.Expect("her own link does nothing", FriendsListController.Instance.FriendUserIds.Count == 0);

        var kim = table.Join("Kim", dataFolder: away);
        // The link arrives before the home screen is up and must be kept until then.
        IncomingLinks.Receive(link);
        kim.Until("Kim is at home", () => Default.TabsScript.getInstance() != null, 60);
        kim.Wait(0.5f);
        Default.TabsScript.getInstance()!.Open(HomeTab.friends);
        kim.Until("she is his friend", () => FriendsListController.Instance.IsFriend(anna.Account.PlayerName!) && kim.Reads("Änna Berg"));

        var friends = FriendsListController.Instance;
        // Single throws unless there is exactly one friend, so this also proves that the link
        // added nobody else.
        friends.RemoveFriend(friends.FriendUserIds.Single(), null, null);
        kim.Until("he has none again", () => friends.FriendUserIds.Count == 0);
        table.StopService();
        // With the service away the link can't be redeemed, and then the game is killed too. The
        // friend can come back below just because the data folder has kept the link.
        IncomingLinks.Receive(link);
        kim.Wait(2);
        away = table.Kill(kim);
        table.StartService();
        kim = table.Join("Kim", dataFolder: away);
        kim.Until("her link brings her back, also after an outage", () => FriendsListController.Instance.FriendUserIds.Count == 1, 60);
    }
}
