/*
 * Opens the testers' panel at its various tabs. Each sample first appoints Robin as a tester and
 * then opens a tab, or enters a value as Progression does. Console and Events share ChooseEntry,
 * which filters the rows and taps one of them.
 */
namespace Game.Testers;

internal static class PanelSamples
{
    [Sample("TestersOptions")]
    public static void Options(Player robin) => Tester.Appoint(robin).Open("Options");

    [Sample("TestersPopups")]
    public static void Popups(Player robin) => Tester.Appoint(robin).Open("Popups");

    [Sample("TestersProgression")]
    public static void Progression(Player robin) => Tester.Appoint(robin).Enter("MatchmakingRating", 300);

    [Sample("TestersConsole")]
    public static void Console(Player robin) => ChooseEntry(robin, "Console", "Runtime logging");

    [Sample("TestersEvents", Scene = SceneNames.Home)]
    public static void Events(Player robin) => ChooseEntry(robin, "Events", "");

    [Sample("TestersUserState")]
    public static void UserState(Player robin) => Tester.Appoint(robin).Open("User state");

    [Sample("TestersSettingsData")]
    public static void SettingsData(Player robin)
    {
        Tester.Appoint(robin).Open("Settings data");
        robin.Tap("AdFreeUnlimitedSettings");
    }

    [Sample("TestersSystem")]
    public static void System(Player robin) => Tester.Appoint(robin).Open("System");

    private static void ChooseEntry(Player robin, string tab, string filter)
    {
        Tester.Appoint(robin).Open(tab);
        robin.Tap("EntriesTab/Filter");
        robin.Type(filter);
        // Picks the last of the rows that are open once the filter is typed. At least one has to
        // be left, because Last throws when nothing matches.
        robin.Tap(robin.Sees("EntriesTab/Rows")!.Children.Last(robin.IsOpen));
    }
}
