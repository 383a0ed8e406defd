using Global;

namespace Journeys;

/// <summary>Nothing can be written any more. The game says so once, and goes on.</summary>
public sealed class FullDisk : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Tolerate("unfinished");
        foreach (var folder in Directory.GetDirectories(robin.DataFolder, ".unfinished", SearchOption.AllDirectories))
        {
            // Where a file lies, no folder can be made for what is to be written.
            Directory.Delete(folder, recursive: true);
            File.WriteAllBytes(folder, []);
        }

        robin.Tap("Play");
        new WordRobot(robin).PlayRound();
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("it is said", () => robin.Reads("your disk may be full"));
        robin.Wait(0.5f);
        robin.Press(Engine.Key.Escape);
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Wait(3);
        robin.Expect("once is enough", !PopupManager.IsPopupOpen);
    }
}
