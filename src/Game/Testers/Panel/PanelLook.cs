/*
 * Builds the whole screen of the testers' panel, once DebugPanel first needs it. Each tab is a
 * pair of a button in the head and a page below it, and PanelTabs gets the same pairs to switch
 * between them. The pages start hidden, and PanelTabs opens the first when it wakes, so the order
 * of the array decides which tab testers see first.
 */
using KOV.Quintle.Debug;

namespace Game.Testers;

internal static class PanelLook
{
    /// <summary>
    /// Height of the strip with the buttons, by which the pages are inset. Its second row ends at
    /// 70 + 52 = 122, which leaves 10 below.
    /// </summary>
    private const float Head = 132;

    public static SceneObject Make()
    {
        var close = Plain.Button("Close", Plain.Close, "x-bold");
        (Button Button, SceneObject Page)[] tabs =
        [
            Tab("Options", Box.At(12, 10, 176, 52), OptionsLook.Make(rows => new OptionsTabController { Rows = rows })),
            Tab("Popups", Box.At(196, 10, 175, 52), OptionsLook.Make(rows => new PopupTestTabController { Rows = rows })),
            Tab("Progression", Box.At(379, 10, 175, 52), OptionsLook.Make(rows => new ProgressionTabController { Rows = rows })),
            Tab("Console", Box.At(562, 10, 176, 52), EntriesLook.Console()),
            Tab("User state", Box.At(12, 70, 146, 52), UserstateLook.Make()),
            Tab("Settings data", Box.At(166, 70, 176, 52), SettingsDataLook.Make()),
            Tab("Events", Box.At(350, 70, 116, 52), EntriesLook.Events()),
            Tab("System", Box.At(474, 70, 118, 52), SystemLook.Make()),
        ];
        return new SceneObject("TestersPanel")
        {
            new Layer { Level = Levels.Testers },
            new Panel { Fill = Plain.Ground },
            new SceneObject("Pages", Box.Inset(0, Head, 0, 0)) { tabs.Select(tab => tab.Page) },
            new SceneObject("Head", Box.At(0, 0, Stage.Width, Head))
            {
                new Panel { Fill = Colours.DarkBlue },
                tabs.Select(tab => tab.Button.Object),
                new SceneObject("Close", Box.At(600, 70, 138, 52)) { close },
            },
            new PanelTabs { Tabs = tabs, CloseButton = close },
        };
    }

    private static (Button, SceneObject) Tab(string name, Box box, SceneObject page)
    {
        var button = Plain.Button(name, Plain.Tab);
        // Placing the button in an object of its own is what gives Make a Button.Object to add to
        // the head.
        _ = new SceneObject(name, box) { button };
        page.Active = false;
        return (button, page);
    }
}
