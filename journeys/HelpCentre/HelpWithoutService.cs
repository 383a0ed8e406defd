/*
 * Stops the table's service while a player is in the help centre, and checks what the game tells
 * at each failure. Loading an article and searching lead back to the start page with a reason,
 * while a message stays in the conversation with a mark. After the service's return the message
 * has to arrive exactly once. The last part starts the same player's game with no service at all.
 */
using Global;

namespace Journeys;

/// <summary>The service goes away while Robin reads. Every failure is told, and what was written is sent once when it is back.</summary>
public sealed class HelpWithoutService : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 6 });
        robin.Tap("Settings");
        FindAnAnswer.OpenHelp(robin);
        table.StopService();
        robin.Choose("Playing a match");
        robin.Expect("back at the start, and told why", robin.Reads("could not be loaded") && robin.Reads("How can we help?"));
        robin.SearchHelp("swap");
        robin.Expect("the same for a search", robin.Reads("could not be loaded") && robin.Reads("How can we help?"));

        robin.Tap("Contact");
        robin.WriteToSupport("Is anybody there?");
        // SpinUntil gives false after ten milliseconds, so it never fulfils the wait. It only
        // lends each check some real time, in which the failure can arrive.
        robin.Until("the message is marked", () => robin.Reads("Not sent") || SpinWait.SpinUntil(() => false, 10));
        table.StartService();
        robin.UntilConnected();
        robin.Wait(1);
        // Tapped only if the mark is still there, as the button is needed only then.
        if (robin.Reads("Not sent"))
        {
            robin.Tap("Retry");
        }

        robin.Until("it has arrived", () => robin.Reads("automatic reply") && !robin.Reads("Not sent"));
        robin.Expect("once", Directory.GetFiles(Path.Combine(table.Folder, "service", "outbox")).Length == 1);
        robin.Tap("Conversation/Back");
        robin.SearchHelp("swap");
        robin.Expect("the search that failed can be made again", robin.Reads("swaps and wildcards"));

        table.Leave(robin);
        table.StopService();
        robin = table.Join(dataFolder: robin.DataFolder, isAlone: true);
        robin.Until("the game says why it is alone", () => PopupManager.IsPopupOpen);
        robin.Tap("Close");
        robin.Tap("Settings");
        robin.Tap("HelpCentre");
        robin.Until("without a login the game says what lacks", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.OfflineError);
    }
}
