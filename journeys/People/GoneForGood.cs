/*
 * Lets Kim ask for the removal of the account and then plays two matches against Robin. The first
 * ends while Kim is still there and offers a rematch as usual; the second is still open when the
 * account goes. Robin must then win against an unnamed opponent, with neither a rematch nor a card
 * left over.
 */
using Engine;
using Global;
using MorlenConnector;

namespace Journeys;

/// <summary>
/// Kim's account is removed while a match with Robin goes on. Robin has won it against somebody, with whom nothing more is
/// offered.
/// </summary>
public sealed class GoneForGood : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        kim.Player.Account.Root.QueueExecutor.QueueRequest(new RequestDataRemovalRequest());
        kim.Player.Wait(1);
        // After these 13.5 days Kim can still be challenged. The further day below makes 14.5, and
        // by then the removal is through.
        table.Skip(TimeSpan.FromDays(13.5));

        robin.Challenge(kim.Id);
        kim.Accept();
        robin.AwaitTurn();
        kim.AwaitTurn();
        kim.GiveUp();
        robin.AwaitResult();
        robin.Player.Tap("OutroHome");
        robin.AwaitCard("FriendCard", "Rematch");

        kim.AwaitResult();
        kim.Player.Tap("OutroHome");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.PlayRound();
        robin.Player.Until("Kim is awaited", () => robin.IsWaiting);
        robin.GoHome();
        table.Leave(kim.Player);
        table.Skip(TimeSpan.FromDays(1));
        // Wait blocks until the tidying is done, so Robin's card is not looked for before the
        // match has been closed.
        table.StartService().TidyUp().Wait();

        robin.TapCard("RoomMatch", "See result");
        robin.AwaitResult();
        robin.Player.Picture("won");
        robin.Player.Expect("Robin has won against somebody", robin.Report.WinnerId == robin.Id && robin.Player.Reads(Texts.Get("unknown_opponent_name")));
        robin.Player.Expect("who takes no rematch", !robin.Player.Reads("Rematch"));
        robin.Player.Tap("OutroHome");
        robin.Player.UntilScene(SceneNames.Home);
        robin.Player.Wait(1);
        robin.Player.Picture("home");
        robin.Player.Expect("no card is left of them", robin.Player.Sees("FriendCard") == null && robin.Player.Sees("RoomMatch") == null);
    }
}
