using System.Runtime.InteropServices;
using BrastelApi;
using Game.Testers;

namespace KOV.Quintle.Debug;

/// <summary>Facts for a tester's report: those that the game has added, and those of the program and the machine.</summary>
internal sealed class SystemTabController : SceneComponent
{
    public required ScrollList Rows { get; init; }

    private static InfoEntry[] Own =>
    [
        new("Game", "Version", () => App.Current.Version),
        new("Game", "Scene", () => Stage.Current.Scenes.Active),
        new("Game", "Service", () => Brastel.Instance?.QueueExecutor.ApiUrl ?? "none"),
        new("Game", "Connected", () => App.Current.NetworkReachable),
        new("Machine", "System", () => App.Current.OsText),
        new("Machine", "Processor", () => App.Current.DeviceModel),
        new("Machine", "Runtime", () => RuntimeInformation.FrameworkDescription),
    ];

    protected override void Enable() =>
        Rows.Show(DebugPanel.Current.Information.Concat(Own).GroupBy(entry => entry.Category), SystemLook.Card);
}
