/*
 * Builds the system tab: a list of facts in cards and, below it, a place that takes the taps for a
 * test report. SystemTabController fills the list through Card, which makes a striped row for each
 * entry.
 */
using KOV.Quintle.Debug;

namespace Game.Testers;

internal static class SystemLook
{
    public static SceneObject Make()
    {
        var crash = Plain.Label("Tap three times for a test report", Align.Centre);
        (crash.Font, crash.Colour) = (Plain.Small, Colours.TextSoft);
        return new SceneObject("SystemTab")
        {
            Plain.List(out var rows, Box.Inset(0, 0, 0, 64)),
            new SceneObject("TestReport", Box.At(205, 1142, 340, Plain.RowHeight)) { new HitArea(), crash, new TripleTapCrash() },
            new SystemTabController { Rows = rows },
        };
    }

    public static SceneObject Card(IGrouping<string, InfoEntry> category)
    {
        // One row more than the entries, for the heading: four entries take five rows and 12 more.
        var card = Plain.Card(category.Key, (category.Count() + 1) * Plain.RowHeight + 12);
        card.Add(category.Select(Row));
        return card;
    }

    private static SceneObject Row(InfoEntry entry, int place)
    {
        // Asked once, when the row is made, so the text does not follow later changes.
        var value = new Text { Content = $"{entry.Value()}", Font = Fonts.Note, Align = Align.Right };
        return new SceneObject(entry.Label, Box.At(0, (place + 1) * Plain.RowHeight, Plain.Width, Plain.RowHeight))
        {
            new Panel { Fill = place % 2 == 0 ? Plain.Stripe : SKColors.White },
            new SceneObject("Label", Box.Inset(16, 0, 360, 0)) { Plain.Label(entry.Label) },
            new SceneObject("Value", Box.Inset(200, 0, 16, 0)) { value },
        };
    }
}
