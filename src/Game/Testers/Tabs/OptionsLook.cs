/*
 * Builds the options tab and its cards. Card lays a category's options out in two columns and asks
 * Button or Value for each row; Value picks a control by the property's type. Each row also gets
 * the component that joins its control to the option: OptionButton, OptionSwitch, OptionStepper or
 * OptionField.
 */
using System.Reflection;

namespace Game.Testers;

internal static class OptionsLook
{
    private const int LongestInAColumn = 30;
    private const float Top = 44;
    private const float Face = 42;

    public static SceneObject Make(Func<ScrollList, SceneComponent> controller) =>
        new("OptionsTab") { Plain.List(out var rows), controller(rows) };

    public static SceneObject Card(IGrouping<string, Option> category)
    {
        var warns = category.Key.Contains("CAUTION", StringComparison.Ordinal);
        var rows = new List<SceneObject>();
        var cell = 0;
        foreach (var option in category)
        {
            // Properties need a whole row for label and control, and so does a button with a label
            // over 30 characters.
            var isWide = option.Member is PropertyInfo || option.Label.Length > LongestInAColumn;
            // Cells are half rows. A wide option moves on to an even cell: after one short button,
            // cell 1 becomes 2, so it starts at x 12 on the second row and leaves cell 4 for the
            // next.
            cell += isWide ? cell % 2 : 0;
            var box = Box.At(12 + cell % 2 * 355, Top + cell / 2 * Plain.Step, isWide ? 700 : 345, Face);
            rows.Add(option.Member is PropertyInfo value ? Value(option, value.PropertyType, box) : Button(option, warns, box));
            cell += isWide ? 2 : 1;
        }

        // Rounds up to whole rows: three cells take two.
        var card = Plain.Card(category.Key, Top + (cell + 1) / 2 * Plain.Step + 4, warns);
        card.Add(rows);
        return card;
    }

    private static SceneObject Button(Option option, bool warns, Box box)
    {
        var button = Plain.Button(option.Label, warns ? Plain.Caution : null);
        return new SceneObject(option.Member.Name, box) { button, new OptionButton { Option = option, Button = button } };
    }

    private static SceneObject Value(Option option, Type type, Box box)
    {
        var label = new SceneObject("Label", Box.At(4, 0, 330, Face)) { Plain.Label(option.Label) };
        var row = new SceneObject(option.Member.Name, box) { label };
        if (type == typeof(bool))
        {
            var (toggle, place) = (new Toggle(), Box.At(608, -7, 104, 56));
            // The middle of the box is at -7 + 28 = 21, half of Face, and the scale brings its
            // height of 56 down to about 41, within the row.
            place.Scale = new Vector2(0.73f);
            row.Add(new SceneObject("Switch", place) { toggle });
            row.Add(new OptionSwitch { Option = option, Toggle = toggle });
        }
        else if (type == typeof(int))
        {
            AddStepper(row, option);
        }
        else
        {
            // What is left must hold text, as OptionField casts the value to string.
            var input = Plain.Field();
            row.Add(new SceneObject("Field", Box.At(450, 0, 250, Plain.RowHeight)) { input });
            row.Add(new OptionField { Option = option, Field = input.Field });
        }

        return row;
    }

    private static void AddStepper(SceneObject row, Option option)
    {
        var (less, more, input) = (Plain.Button("", sign: "minus-bold"), Plain.Button("", sign: "plus-bold"), Plain.Field());
        var range = Plain.Label(option.Range is { } limits ? $"{limits.Least} to {limits.Most}" : "", Align.Right);
        (range.Font, range.Colour) = (Plain.Small, Colours.TextSoft);
        input.Field.Text.Align = Align.Centre;
        row.Add(new SceneObject("Range", Box.At(316, 0, 120, Face)) { range });
        row.Add(new SceneObject("Less", Box.At(450, 0, 56, Face)) { less });
        row.Add(new SceneObject("Field", Box.At(514, 0, 122, Plain.RowHeight)) { input });
        row.Add(new SceneObject("More", Box.At(644, 0, 56, Face)) { more });
        row.Add(new OptionStepper { Option = option, Less = less, More = more, Field = input.Field });
    }
}
