/*
 * Follows one player through the data pages: a request for a copy, a removal that is cancelled,
 * and a second removal that is carried out. Time is skipped only while the player's game is
 * closed, and each return uses the same data folder. Open and Remove also serve the journey in
 * which the removal falls due during play.
 */
using Engine;
using Global;
using KovCenterTool;

namespace Journeys;

/// <summary>A player asks for a copy of their data, then for its removal, thinks better of it, and at last means it.</summary>
public sealed class MyData : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 6, Scene = Table.EmptyScene });
        Open(robin, "RequestData");
        robin.Tap("RequestDataView/Email");
        robin.Type("x@");
        robin.Tap("Send");
        robin.Expect("half an address is refused", robin.Reads("not an email address"));
        robin.Tap("RequestDataView/Email");
        robin.Press(Key.End);
        robin.Type("example.org");
        robin.Tap("Send");
        robin.Expect("the request is pending", robin.Reads("We are working on your request"));
        robin.Press(Key.Escape);
        robin.Tap("RequestData");
        robin.Until("the password is shown", () => robin.Reads("The password that opens it"));
        robin.Press(Key.Escape);

        robin.Tap("RemoveData");
        robin.Tap("TellMe");
        robin.Tap("RemoveDataView/Email");
        robin.Type("robin@example.org");
        Remove(robin);

        table.Leave(robin);
        table.Skip(TimeSpan.FromDays(2));
        robin = table.Join(prepared: new() { Scene = Table.EmptyScene }, dataFolder: robin.DataFolder);
        Open(robin, "RemoveData");
        // 14 days were granted and 2 have been skipped, which leaves 12.
        robin.Until("the days are counted", () => robin.Reads("12 days remaining"));
        table.StopService();
        // Each look waits up to 10 milliseconds of real time, so the lost connection has time to
        // show.
        robin.Until("the game misses the service", () => SpinWait.SpinUntil(() => !ConnectionManager.HasConnection, 10));
        robin.Tap("CancelRemoval");
        // The count has to stand unchanged, since the service never heard of the cancellation.
        robin.Expect("a cancellation that fails says so", robin.Reads("didn’t work") && robin.Reads("12 days remaining"));
        table.StartService();
        robin.UntilConnected();
        robin.Tap("CancelRemoval");
        robin.Wait(0.5f);
        robin.Expect("all is as at first", robin.Reads("cannot be undone") && robin.Sees("CancelRemoval") == null);

        Remove(robin);
        var before = robin.Account.PlayerName;
        table.Leave(robin);
        table.Skip(TimeSpan.FromDays(15));
        // 15 days are past the 14 granted by the second removal. The service is running already,
        // so StartService just returns it, and TidyUp is awaited before Robin joins again.
        table.StartService().TidyUp().Wait();
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Tolerate("unknown username");
        robin.AcceptTermsAndLanguage();
        robin.Expect("somebody new begins", robin.Account.PlayerName != before && UserStateUtil.Data.CurrentLevel == 1);
    }

    /// <summary>
    /// The game must be heading for the empty scene, or the wait for it fails.
    /// </summary>
    internal static void Open(Player player, string choice)
    {
        player.UntilScene(Table.EmptyScene);
        KovCenter.DataManagement.Open(QVKovCenter.PlayerLanguage);
        player.Tap(choice);
    }

    /// <summary>
    /// Needs the removal page open and no removal pending; it ends with the full 14 days shown.
    /// </summary>
    internal static void Remove(Player player)
    {
        player.Tap("RemoveDataView/Remove");
        player.Tap("ConfirmRemoval");
        player.Wait(0.5f);
        player.Expect("there is time to think", player.Reads("14 days remaining"));
    }
}
