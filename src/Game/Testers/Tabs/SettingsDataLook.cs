/*
 * Builds the settings tab and its rows. Make joins a list to its controller, which calls Row for
 * each setting and then fills it through Initialise.
 */
using KOV.Quintle.Debug;

namespace Game.Testers;

internal static class SettingsDataLook
{
    public static SceneObject Make() =>
        new("SettingsDataTab") { Plain.List(out var rows, spacing: 4), new SettingsDataTabController { Rows = rows } };

    public static ExpandableSetting Row()
    {
        var row = new ExpandableSetting
        {
            ToggleButton = new ClickArea(),
            SettingNameText = Plain.Label(),
            SettingDataText = Plain.Page(),
            Caret = new Picture { Tint = Colours.TextSoft },
        };
        // The object is not kept here, since the caller reaches it as the row's Object. The data
        // begins one RowHeight down and follows the row's bottom edge, so it has no height until
        // the row is opened and grows.
        _ = new SceneObject("Setting", Box.Sized(Plain.Width, Plain.RowHeight))
        {
            Plain.Card(),
            new SceneObject("Data", Box.Inset(16, Plain.RowHeight, 16, 0)) { row.SettingDataText },
            new SceneObject("Head", Box.At(0, 0, Plain.Width, Plain.RowHeight))
            {
                row.ToggleButton,
                new SceneObject("Name", Box.Inset(16, 0, 50, 0)) { row.SettingNameText },
                new SceneObject("Caret", Box.At(688, 11, 22, 22)) { row.Caret },
            },
            row,
        };
        return row;
    }
}
