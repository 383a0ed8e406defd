/*
 * Tests text from shaping and line breaking through marks and links to drawing and fonts. Some
 * tests use a Text component, on a stage where its box matters. Others call ShapedText, TextLayout
 * or TextMarks directly and compare character ranges. Widths are mostly measured from the words
 * themselves, which keeps the expected breaks independent of exact glyph sizes.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class TextTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Breaks_at_gaps_and_cuts_words_that_are_wider_than_a_line()
    {
        var text = new Text { Content = "one two\nthree Donaudampfschifffahrt", Wraps = true };
        // At 1000 only the line break in the content splits the text, so half the height is one
        // line.
        var one = text.HeightAt(1000) / 2;

        // "one two", "three", and the long word in two pieces or more.
        Assert.True(text.HeightAt(100) >= 4 * one);
        // Measure gives the width of the widest unwrapped line. At just that width nothing more
        // may break.
        Assert.Equal(text.HeightAt(text.Measure().X), 2 * one, 2f);
    }

    [Fact]
    public void Is_measured_once_until_it_changes()
    {
        var text = new Text { Content = "one two", Wraps = true };
        var (size, height) = (text.Measure(), text.HeightAt(60));
        // The second round asks for the same width, 60, and must answer without allocating. The
        // comparison hands Assert.True a plain bool, so the check adds no bytes of its own to the
        // count.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.True(text.Measure() == size && text.HeightAt(60) == height);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // Content and LineHeight must each void the kept sizes, or the old ones would come back
        // here. The text is still one unwrapped line, so doubling the line height doubles its
        // height.
        text.Content = "one two three four";
        Assert.True(text.Measure().X > size.X && text.HeightAt(60) > height);
        text.LineHeight *= 2;
        Assert.Equal(2 * size.Y, text.Measure().Y, 2f);
    }

    [Fact]
    public void A_number_follows_the_language_and_is_never_cut()
    {
        var text = new Text { Number = 12_345_678 };
        stage.Add(new SceneObject("Text", Box.Sized(70, 30)) { text });
        Assert.False(text.IsCut);
        // The number is not set again: its text has to follow the language by itself.
        Texts.Current.Language = "de";
        Assert.Equal("12.345.678", text.Content);

        // The same characters given as ordinary content are cut in this box, which shows that the
        // number is spared for being a number and not because it fits.
        text.Content = "12.345.678";
        Assert.True(text.IsCut);
    }

    [Fact]
    public void A_mark_stays_with_its_word()
    {
        const string words = "Bien joué !";
        var shaped = new ShapedText(words, new Font("Baloo2-SemiBold.ttf", 26));
        // The line has room for "Bien joué" and one unit more, but not for the mark. Filling it
        // would leave "!" alone on the next line, so the word moves down with it. A line's range
        // keeps its trailing space.
        var lines = shaped.Break(shaped.Width(0, "Bien joué".Length) + 1);
        Assert.Equal(["Bien ", "joué !"], lines.Select(line => words[line.Start..line.End]));
    }

    /// <summary>
    /// The second string sets the width: the lines are as wide as it, plus one unit. The full stop
    /// in "5." ends no sentence, so no line breaks there. "one two three four five" would fit, but
    /// leaves "six" alone, so the break comes earlier. A comma draws the break after "add up," but
    /// not after "Yes,", which would leave a very short line. A line break in the text stays and
    /// belongs to neither line.
    /// </summary>
    [Theory]
    [InlineData("Done! It is yours now.", "It is yours now.", "Done! |It is yours now.")]
    [InlineData("On 5. May we are all away", "May we are all away", "On 5. May we |are all away")]
    [InlineData("one two three four five six", "one two three four five", "one two three |four five six")]
    [InlineData("one two\nthree four", "one two", "one two|three |four")]
    [InlineData("Your points add up, win or lose", "Your points add up, win", "Your points add up, |win or lose")]
    [InlineData("Yes, two three four five six", "Yes, two three four five", "Yes, two three |four five six")]
    public void Centred_lines_end_with_a_sentence_or_a_comma_or_are_of_like_length(string words, string widest, string expected)
    {
        var font = new Font("Baloo2-SemiBold.ttf", 26);
        var width = new ShapedText(widest, font).Width(0, widest.Length) + 1;
        Assert.Equal(expected, string.Join('|', new ShapedText(words, font).BreakEvenly(width).Select(line => words[line.Start..line.End])));
    }

    /// <summary>
    /// The third value is the part of the content that is left before the dots. "Hello" also loses
    /// its comma, and the fox is two chars long, so a cut must not fall between them. The scale
    /// never goes below 0.85, the lower limit given in the rules.
    /// </summary>
    [Theory]
    [InlineData("Quit", 200, "Quit")]
    [InlineData("Quit the match", 155, "Quit the match")]
    [InlineData("Quit the match", 100, "Quit the")]
    [InlineData("Hello, everybody", 80, "Hello")]
    [InlineData("🦊🐼🦉", 60, "🦊")]
    public void Too_long_shrinks_a_little_then_ends_in_dots(string content, float width, string kept)
    {
        var shaped = new ShapedText(content, new Font("Baloo2-SemiBold.ttf", 26));
        using var lines = new TextLayout(shaped, new SKSize(width, 40), new TextRules(false, true, 0, 0.85f, 1.3f));

        Assert.Equal(kept, content[..lines[0].End]);
        Assert.True(lines.Width <= width + 0.1f);
        Assert.InRange(lines.Scale, 0.85f, 1);
    }

    /// <summary>
    /// With 0.9 of its width the word fits at a scale above the limit of 0.85, so it stays whole on
    /// one line. With 0.6 shrinking could not save it, so it is broken in two at full size.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 1)]
    [InlineData(0.6f, 2)]
    public void A_wrapped_text_shrinks_if_that_keeps_a_word_whole(float room, int lineCount)
    {
        var word = new ShapedText("Goldtruhe", new Font("Baloo2-SemiBold.ttf", 26));
        using var lines = new TextLayout(word, new SKSize(word.Width(0, 9) * room, 90), new TextRules(true, true, 0, 0.85f, 1.3f));
        Assert.Equal((lineCount, lineCount > 1), (lines.Count, lines.Scale == 1));
    }

    [Fact]
    public void Marks_are_switches_of_their_own_and_unknown_ones_stay()
    {
        var (plain, styles) = TextMarks.Read("<b><color=#FF5BC5>A</b>B</color><ul> 1 < 2 <link=\"terms\">C</link>");

        // The styles are pairs of a start in this plain text and the style from there on. "</b>"
        // ends only the bold, so B at 1 is still pink. The unknown "<ul>" counts as text, which
        // puts C at 13.
        Assert.Equal("AB<ul> 1 < 2 C", plain);
        var pink = SKColor.Parse("#FF5BC5");
        Assert.Contains((0, new TextStyle(true, pink)), styles);
        Assert.Contains((1, new TextStyle(false, pink)), styles);
        Assert.Contains((13, new TextStyle(Link: "terms")), styles);
    }

    [Fact]
    public void What_a_person_typed_is_shown_as_typed_even_inside_marks()
    {
        var typed = "<b>Léa</b> <color=red>";
        var (plain, styles) = TextMarks.Read($"<b>{Text.AsTyped(typed)}</b>");

        // AsTyped puts word joiners (U+2060) into the text so that its marks are not read. They
        // have to be taken out before comparing.
        Assert.Equal(typed, plain.Replace("\u2060", ""));
        Assert.Equal(3, styles.Count);
    }

    [Fact]
    public void A_link_is_hit_where_it_stands()
    {
        var text = new Text { Content = "Read <link=terms>the terms</link>", Marks = true, TakesHits = true, Align = Align.Left };
        stage.Add(new SceneObject("Text", Box.Sized(400, 40)) { text });

        // The box spans -200 to 200 and the text starts at its left: -190 is on "Read", -100 on
        // the link, 190 behind the text. The last place has the x of the link but lies above the
        // box.
        Assert.Null(text.LinkAt(new Vector2(-190, 0)));
        Assert.Equal("terms", text.LinkAt(new Vector2(-100, 0)));
        Assert.Null(text.LinkAt(new Vector2(190, 0)));
        Assert.Null(text.LinkAt(new Vector2(-100, 30)));
    }

    [Fact]
    public void A_place_in_the_text_and_its_character_agree_on_every_line()
    {
        var text = new Text { Content = "ab 🦊 cd ef gh ij", Wraps = true, Align = Align.Right };
        stage.Add(new SceneObject("Text", Box.Sized(70, 200, 30, 50)) { text });

        // The fox takes the characters 3 and 4, so 5 is the space after it. Both of its halves are
        // left out.
        foreach (var character in new[] { 0, 1, 5, 6, 9, 12, 16 })
        {
            // PlaceOf gives a place within the box, ToCanvas brings it to the canvas, where
            // CharacterAt expects it. Half a unit to the right puts it inside the character and
            // not on the border to the one before.
            Assert.Equal(character, text.CharacterAt(text.Box.ToCanvas(text.PlaceOf(character) + new Vector2(0.5f, 0))));
        }
    }

    [Fact]
    public void Only_visible_lines_of_a_long_text_become_glyphs()
    {
        var content = string.Join('\n', Enumerable.Range(0, 3000).Select(line => $"\"line\": {line},"));
        var text = new Text { Content = content, Align = Align.Left };
        stage.Add(new SceneObject("Text", Box.Sized(700, 3000 * 34)) { text });
        stage.Stage.Step();

        using var surface = SKSurface.Create(new SKImageInfo(750, 1334));
        // The stage draws around the middle of the canvas, so the origin has to move there.
        surface.Canvas.Translate(375, 667);
        stage.Stage.Draw(surface.Canvas);

        // The box allots 34 units to a line, so about 1334 / 34 = 39 of the 3000 lines are in
        // view.
        Assert.InRange(text.DrawnLines, 30, 60);
    }

    [Fact]
    public void A_missing_font_is_named_and_texts_are_shown_in_another()
    {
        var text = new Text { Content = "Hello", Font = new Font("NoSuchFont.ttf", 26) };

        Assert.True(text.Measure().X > 40);
        // Single also makes sure that the missing font is reported once, not for each use.
        Assert.Contains("NoSuchFont.ttf", Assert.Single(stage.Errors));
    }

    [Fact]
    public void So_is_a_broken_one()
    {
        var whole = Base.Content.Read("fonts/Baloo2-SemiBold.ttf")!;
        // Only the first 20000 bytes are handed over. Read must still return a face whose letters
        // have outlines, and report the file by name.
        using var font = new SKFont(FontFace.Read("Torn.ttf", whole[..20000]));
        using var letter = font.GetGlyphPath(font.GetGlyph('A'));
        Assert.False(letter!.IsEmpty);
        Assert.Contains("Torn.ttf", Assert.Single(stage.Errors));
    }
}
