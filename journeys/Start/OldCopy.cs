using Base;
using Engine;
using MorlenConnector;

namespace Journeys;

/// <summary>The host has updated, and the player's copy is too old for it. It says so, at once and at each start.</summary>
public sealed class OldCopy : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.UntilConnected();
        table.StopService();
        table.StartService(oldestProtocol: Envelope.Protocol + 1);
        IsToldToUpdate(robin);

        table.Leave(robin);
        IsToldToUpdate(table.Join(dataFolder: robin.DataFolder));
        IsToldToUpdate(table.JoinAsNewcomer("Kim"));
    }

    private static void IsToldToUpdate(Player player)
    {
        player.Tolerate(ServerError.FORCE_UPGRADE);
        player.Until("the game asks for the new one", () => player.Reads(Texts.Get("force_update")));
        player.Wait(3);
        player.Press(Key.Escape);
        player.Expect("nothing else is left to do", player.Reads(Texts.Get("force_update")) && !App.Current.QuitAsked);
        player.Picture($"old-copy-of-{player.Name}");
    }
}
