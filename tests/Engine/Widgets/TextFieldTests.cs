/*
 * Checks a TextField through keys, typed text, unsettled input and the mouse. Add builds a field
 * of 400 with a masked room of 380 inside, which holds the Text that shows the value. Most tests
 * set Value, call Focus, send keys and let the stage step before they read Value or Text. Where
 * the caret matters, a visible character is typed and then looked for in the value.
 */
namespace Engine.Tests;

public class TextFieldTests
{
    /// <summary>
    /// One Backspace takes the whole family sign, although it is five UTF-16 units. In "^Left +End
    /// type" the caret jumps before "you", the rest is selected and "all" replaces it. Three
    /// letters typed in a row are undone by a single ^Z. In "+Left Left Right" the first key
    /// selects "c", Left merely drops the selection at its start, 2, and Right leads back to 3.
    /// </summary>
    [Theory]
    [InlineData("type", "", "Hi you", "Hi you", 6)]
    [InlineData("Home Delete", "Hi you", "", "i you", 0)]
    [InlineData("Left Left Backspace", "Hi you", "", "Hi ou", 3)]
    [InlineData("Backspace", "ok 👩‍👧", "", "ok ", 3)]
    [InlineData("^Backspace", "Hi you", "", "Hi ", 3)]
    [InlineData("^Left +End type", "Hi you", "all", "Hi all", 6)]
    [InlineData("^A ^X ^V ^V", "ab", "", "abab", 4)]
    [InlineData("^A type ^Z", "ab", "c", "ab", 2)]
    [InlineData("Left type type type ^Z", "ab", "c", "ab", 1)]
    [InlineData("+Left Left Right", "abc", "", "abc", 3)]
    public void Keys_do_what_they_do_everywhere(string keys, string before, string typed, string after, int caret)
    {
        using var world = new TestStage();
        var field = Add(world);
        field.Value = before;
        // Focus puts the caret behind the last character, and the expected positions count from
        // there.
        field.Focus();
        foreach (var key in keys.Split(' '))
        {
            if (key == "type")
            {
                world.Stage.Keys.Type(typed);
            }
            else
            {
                // A leading ^ stands for Control and + for Shift. The rest must be the name of a
                // Key, or Enum.Parse throws.
                var modifier = key[0] == '^' ? KeyModifiers.Control : key[0] == '+' ? KeyModifiers.Shift : KeyModifiers.None;
                world.Stage.Keys.Press(Enum.Parse<Key>(key.TrimStart('^', '+')), modifier);
            }
        }

        world.Steps();
        Assert.Equal(after, field.Value);
        // The caret is read by typing a bar and finding its index. This comes after the check of
        // the value, because it changes it.
        world.Stage.Keys.Type("|");
        world.Steps();
        Assert.Equal(caret, field.Value.IndexOf('|'));
    }

    [Fact]
    public void What_is_written_keeps_to_filter_and_limit_and_is_told_once()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var field = Add(world);
        field.Limit = 4;
        // A returned '\0' drops the character. With "A" already there, "b1c\ndef" adds B, C and D,
        // which reaches the limit of 4, so e and f find no room.
        field.Filter = (_, _, character) => char.IsLetter(character) ? char.ToUpperInvariant(character) : '\0';
        field.Changed += text => heard.Add("changed " + text);
        field.Ended += text => heard.Add("ended " + text);
        field.Value = "A";
        Assert.True(world.Stage.Keys.Holder == null);
        field.Focus();
        world.Stage.Keys.Type("b1c\ndef");
        world.Steps();
        // A digit is filtered out and leaves the value as it was, so no second "changed" may be
        // heard. Setting Value from code above is not told either.
        world.Stage.Keys.Type("9");
        world.Stage.Keys.Press(Key.Enter);
        world.Steps();
        Assert.Equal(["changed ABCD", "ended ABCD"], heard);
        Assert.False(field.HasKeyboard);
    }

    [Fact]
    public void Escape_leaves_the_words_unsent_and_only_then_closes_what_is_around_them()
    {
        using var world = new TestStage();
        var field = Add(world);
        field.Ended += _ => Assert.Fail("sent");
        var page = new Page();
        field.Object.Parent!.Add(new SceneObject("Page") { page });
        // The page now lies around the field, so an Escape that the field does not use can reach
        // it. The first one takes the keyboard from the field, the second counts on the page.
        field.Object.MoveTo(page.Object);
        field.Value = "Hi";
        field.Focus();
        Escape();
        Assert.Equal(("Hi", false, 0), (field.Value, field.HasKeyboard, page.Escapes));
        Escape();
        Assert.Equal(1, page.Escapes);

        void Escape()
        {
            world.Stage.Keys.Press(Key.Escape);
            world.Stage.Keys.Release(Key.Escape);
            world.Steps();
        }
    }

    [Fact]
    public void Unsettled_text_is_shown_at_the_caret_but_is_no_value_yet()
    {
        using var world = new TestStage();
        var field = Add(world);
        field.Value = "ab";
        field.Focus();
        world.Stage.Keys.Press(Key.Left);
        // The caret stands between a and b, and the unsettled accent is shown there. The settled
        // letter then takes its place instead of joining it.
        world.Stage.Keys.Compose("´", 1);
        world.Steps();
        Assert.Equal("a´b", field.Text.Content);
        Assert.Equal("ab", field.Value);
        world.Stage.Keys.Type("é");
        world.Steps();
        Assert.Equal("aéb", field.Value);
        Assert.Equal("aéb", field.Text.Content);
    }

    [Fact]
    public void The_mouse_places_the_caret_and_selects_and_long_text_moves_under_it()
    {
        using var world = new TestStage();
        var field = Add(world);
        // Sixty letters are wider than the room, which the last part of the test needs.
        field.Value = new string('m', 60);
        var canvas = field.Text.Box.ToCanvas(field.Text.PlaceOf(3));
        world.Stage.Input.Press(canvas);
        world.Steps();
        world.Stage.Input.Move(canvas with { X = canvas.X + 60 });
        world.Steps();
        world.Stage.Input.Release(canvas with { X = canvas.X + 60 });
        // Replaces what the drag over 60 selected. The length falls below 60 only if at least two
        // letters were selected, since the dash adds one.
        world.Stage.Keys.Type("-");
        world.Steps();
        Assert.StartsWith("mmm-m", field.Value);
        Assert.True(field.Value.Length < 60);

        world.Stage.Keys.Press(Key.End);
        world.Steps();
        var end = field.Text.Box.ToCanvas(field.Text.PlaceOf(field.Value.Length));
        // The room ends at 190 from the middle. The end of the text must be moved back to near
        // that edge when the caret goes there.
        Assert.InRange(end.X, 100, 200);
    }

    [Fact]
    public void In_a_text_of_several_lines_keys_go_up_and_down_and_a_selection_spans_them()
    {
        using var world = new TestStage();
        var field = Add(world);
        field.Text.Wraps = true;
        field.Value = "one two three four five six seven eight nine ten eleven twelve";
        field.Focus();
        // From the end of the text, Home goes to the very start, not to the start of the last
        // line. Down then leads into the second line.
        Press(Key.Home);
        Press(Key.Down);
        world.Stage.Keys.Type("|");
        world.Steps();
        // The bar marks where the second line was entered, so this is the rest of the text from
        // there, bar included.
        var below = field.Value[field.Value.IndexOf('|')..];
        Assert.InRange(below.Length, 10, 50);

        Press(Key.Home);
        Press(Key.Down, KeyModifiers.Shift);
        Press(Key.Right, KeyModifiers.Shift);
        // Counts the places covered from the start up to and including the bar: one for each of
        // the two lines. Delete must then remove exactly this stretch.
        Assert.Equal(2, field.Text.PlacesOf(0, field.Value.Length - below.Length + 1).Count());
        Press(Key.Delete);
        Assert.Equal(below[1..], field.Value);

        void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
        {
            world.Stage.Keys.Press(key, modifiers);
            world.Steps();
        }
    }

    private static TextField Add(TestStage world)
    {
        var text = new Text { Align = Align.Left, Fits = false };
        var field = new TextField { Text = text };
        world.Add(new SceneObject("Field", Box.Sized(400, 60))
        {
            field,
            new SceneObject("Room", Box.Inset(10, 0, 10, 0)) { new Mask(), new SceneObject("Words") { text } },
        });
        world.Steps();
        return field;
    }

    private sealed class Page : SceneComponent, ITakesEscape
    {
        public int Escapes { get; private set; }

        /// <summary>
        /// Counts the call and answers true, since the raised count is above 0.
        /// </summary>
        public bool Escaped() => ++Escapes > 0;
    }
}
