/*
 * Lays out the console and the events tab from one plan: a filter and three counters on top, the
 * list in the middle and the chosen entry in full below. Console and Events differ only in their
 * signs and in the controller they create. Make gathers the pieces in EntryParts and gives them to
 * that controller, an EntriesTab, which does all the work from then on.
 */
using KOV.Quintle.Debug;

namespace Game.Testers;

/// <summary>The console and the list of events look alike.</summary>
internal static class EntriesLook
{
    private const int RowsInSight = 16;

    public static SceneObject Console() => Make(
        parts => new QXConsoleTabController { Parts = parts },
        [("signs/info-fill", Plain.Grey), ("signs/warning-fill", Plain.Amber), ("signs/x-circle-fill", Plain.Red)]);

    public static SceneObject Events() => Make(
        parts => new EventsTabController { Parts = parts },
        [("signs/list-bold", Plain.Grey), ("signs/chart-bar-fill", Colours.Purple), ("signs/flag-fill", Plain.Amber)]);

    private static SceneObject Make(Func<EntryParts, EntriesTab> controller, (string Name, SKColor Colour)[] signs)
    {
        // The magnifying glass ends at 14 + 22 = 36, so a padding of 46 starts the typed text 10
        // after it.
        var (filter, copy, detail) = (Plain.Field(padding: 46), Plain.Button("Copy entry", sign: "copy-fill"), Plain.Page());
        (filter.Back, filter.Placeholder.Content) = (SKColors.White, "Filter");
        var counters = signs.Select(Counter).ToList();
        var list = List(signs);
        var whole = Plain.Scrolling(detail);
        // ShowInFull puts the first line between <b> marks, which this text has to read as bold.
        detail.Marks = true;
        return new SceneObject("EntriesTab")
        {
            new SceneObject("Filter", Box.At(12, 12, 386, 46))
            {
                filter,
                House.Picture("signs/magnifying-glass-bold", Box.At(14, 12, 22, 22)),
            },
            counters.Select(counter => counter.Object),
            list.Object,
            new SceneObject("Detail", Box.At(12, 786, Plain.Width, 396))
            {
                Plain.Card(),
                new SceneObject("Whole", Box.Inset(0, 12, 0, 68)) { new Mask(), whole, whole.Content, ScrollBar.Beside(whole) },
                new SceneObject("Copy", Box.At(490, 337, 220, 44)) { copy },
            },
            controller(new EntryParts(filter.Field, counters, list, detail, whole, copy)),
        };
    }

    private static Button Counter((string Name, SKColor Colour) sign, int kind)
    {
        var counter = Plain.Button("");
        // Three counters fit: they start at 406, 519 and 632, and the last ends at 738. A fourth
        // would begin at 745, past the edge of the cards.
        _ = new SceneObject($"Kind{kind}", Box.At(406 + kind * 113, 12, 106, 43))
        {
            counter,
            new SceneObject("Sign", Box.At(16, 10, 22, 22)) { new Picture { Name = sign.Name, Tint = sign.Colour } },
            new SceneObject("Count", Box.At(42, 0, 56, 43)) { Plain.Label(align: Align.Centre) },
        };
        return counter;
    }

    private static EntryList List((string, SKColor)[] signs)
    {
        // One row more than fits, since a list scrolled by part of a row shows pieces of 17: at 10
        // down, row 0 still has 34 in sight and row 16 has 10. EntryList moves these same rows
        // about instead of making more.
        var rows = Enumerable.Range(0, RowsInSight + 1).Select(_ => Row()).ToList();
        // The height stays 0 until EntryList.Show sets it from the number of entries.
        var content = new SceneObject("Rows", Box.At(0, 0, Plain.Width, 0)) { rows.Select(row => row.Area.Object) };
        var view = new ScrollView { Content = content };
        var list = new EntryList { View = view, Rows = rows, Signs = signs };
        _ = new SceneObject("Entries", Box.At(0, 70, Stage.Width, RowsInSight * Plain.RowHeight))
        {
            new SceneObject("Card", Box.Inset(12, 0, 12, 0)) { Plain.Card(), new Mask { Radius = 14 }, view, view.Content },
            ScrollBar.Beside(view),
            list,
        };
        return list;
    }

    private static EntryRow Row()
    {
        var time = new Text { Font = Plain.Small, Colour = Colours.TextSoft, Align = Align.Left };
        var line = new Text { Font = Fonts.Note, Align = Align.Left, ShrinkTo = 1 };
        var row = new EntryRow(new ClickArea(), new Panel(), new Picture(), time, line);
        // The pieces must be in an object before List reads row.Area.Object, and EntryList moves
        // and hides the row through that same object.
        _ = new SceneObject("Entry", Box.At(0, 0, Plain.Width, Plain.RowHeight))
        {
            row.Ground,
            row.Area,
            new SceneObject("Sign", Box.At(13, 11, 22, 22)) { row.Sign },
            new SceneObject("Time", Box.At(44, 0, 90, Plain.RowHeight)) { time },
            new SceneObject("Line", Box.At(138, 0, 576, Plain.RowHeight)) { row.Line },
        };
        return row;
    }
}
