/*
 * Writes a chat message and blocks a player while the service is stopped, then kills the game
 * before either can be sent. The data folder is what carries both over to the next start, after
 * which the block must stand and Kim must receive the words.
 */
using BrastelApi;
using Global;

namespace Journeys;

/// <summary>The game is closed while the service is away. What was written arrives all the same, and who was blocked stays so.</summary>
public sealed class SaidWhileAway : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        // Pat is registered without joining, as the block needs no more than an account.
        var stranger = table.Register("Pat");
        robin.Challenge(kim.Id);
        kim.Accept();
        robin.AwaitTurn();

        table.StopService();
        robin.Player.Tap("ChatButton");
        robin.Player.Tap("ChatField");
        robin.Player.Type("See you tomorrow");
        robin.Player.Press(Engine.Key.Enter);
        robin.Player.Wait(0.5f);
        Complaints.Block(stranger);
        robin.Player.Wait(0.5f);
        var folder = table.Kill(robin.Player);

        table.StartService();
        var later = table.Join("Robin", dataFolder: folder);
        later.Until("the block stands", () => Complaints.HasBlocked(stranger));
        // Exactly 1: the message was neither lost nor sent twice.
        kim.Player.Until("the words are there", () => Brastel.Instance!.Get<ChatMethods>()!.GetUnreadMessages() == 1);
        kim.Player.Tap("ChatPreview");
        kim.Player.Until("as they were written", () => kim.Player.Reads("See you tomorrow"));
    }
}
