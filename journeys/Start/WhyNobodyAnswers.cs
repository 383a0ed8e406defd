using Global;
using MorlenConnector;

namespace Journeys;

/// <summary>
/// The service is gone when somebody comes to play, and the next time it has other secrets than the player's file. Each time
/// the window says so, once, and "Try again" finds the service when it is back.
/// </summary>
public sealed class WhyNobodyAnswers : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin = table.Join(dataFolder: table.Kill(robin));
        table.StopService();
        robin.Until("nothing runs at the address", () => robin.Reads("No service runs there") && robin.Reads($"{new Uri(robin.Account.Root.QueueExecutor.ApiUrl).Authority}"));
        robin.Wait(0.5f);
        robin.Picture("nobody");

        table.StartService();
        robin.Tap("Confirm");
        robin.Until("all is well", () => robin.Reads("Connected again") && robin.Reads("Fits this service"));
        robin.Until("the window goes by itself", () => !PopupManager.IsPopupOpen);

        table.Leave(robin);
        WireSecrets.Create().Save(Path.Combine(table.Folder, "service", LocalService.SecretsFile));
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Tolerate("isn't the service that the secrets file belongs to");
        robin.Until("the secrets are another service's", () => robin.Reads("Belongs to another service"));
        robin.Tap("Confirm");
        robin.Until("they still are", () => robin.Reads("Belongs to another service"));
        robin.Picture("secrets");

        robin.Tap("Deny");
        new WordRobot(robin).PlayRound();
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Wait(3);
        robin.Expect("once is enough", !PopupManager.IsPopupOpen);
    }
}
