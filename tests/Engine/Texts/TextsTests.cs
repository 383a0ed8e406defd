/*
 * Checks how labels follow the language, and whether the shipped tables and the code agree. The
 * first tests switch Texts.Current.Language in the world of a TestStage and read labels back. The
 * later ones go through all of TextTables.Shipped and through the source files, gathering every
 * fault before they fail, so that one run names them all. Three regular expressions define what
 * counts as a term, as a use of one, and as a value inside a text.
 */
using System.Text;
using System.Text.RegularExpressions;
using Base;

namespace Engine.Tests;

public sealed partial class TextsTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Labels_follow_the_language_until_they_get_a_text_of_their_own()
    {
        var label = new Text { Key = "time_days_hours" };
        stage.Add(new SceneObject("Label") { label });
        label.Translate("time_days_hours", 2, 6);
        Assert.Equal("2d 6h", label.Content);

        Texts.Current.Language = "da";
        // The label keeps the values 2 and 6 and fills them into the new language's text, without
        // a frame in between.
        Assert.Equal("2 d 6 t", label.Content);

        // Setting Content cuts the label loose from its key, so the change of language below must
        // leave it alone.
        label.Content = "Soon";
        Texts.Current.Language = "en";
        Assert.Equal("Soon", label.Content);
    }

    [Fact]
    public void A_hidden_label_catches_up_when_it_is_shown()
    {
        var label = new Text { Key = "months_csv" };
        var scene = stage.Add(new SceneObject("Label") { label });
        scene.Active = false;
        Texts.Current.Language = "sv";
        // The language changed while the label was inactive, so activating it has to bring the
        // text up to date.
        scene.Active = true;

        Assert.StartsWith("januari,", label.Content);
    }

    [Theory]
    [InlineData("en", "60%", "12.5%")]
    [InlineData("sv", "60 %", "12,5 %")]
    public void Percentages_are_written_as_the_language_has_it(string language, string whole, string exact)
    {
        Texts.Current.Language = language;
        Assert.Equal((whole, exact), (Texts.Percent(60), Texts.Percent(12.5, decimals: 1)));
    }

    [Fact]
    public void A_broken_table_is_named_and_the_others_are_read()
    {
        var tables = new TextTables();
        tables.Add("texts/broken.json", "{ \"a\": "u8.ToArray());
        tables.Add("texts/good.json", "{ \"home_play\": { \"en\": \"Play {0}\" } }"u8.ToArray());
        var texts = new Texts(tables);

        Assert.Contains("texts/broken.json", Assert.Single(stage.Errors));
        Assert.Equal("Play 3", texts.Find("home_play", 3));
        // A term without a text comes back as itself, so a gap shows on the screen as the bare
        // term.
        Assert.Equal("home_quit", Translations.Get("home_quit"));
    }

    [Fact]
    public void Every_term_speaks_every_language_and_keeps_its_values()
    {
        var faults = new StringBuilder();
        foreach (var (term, texts) in TextTables.Shipped.Terms)
        {
            // Settings documents name the anniversary's terms with its capital.
            if (!TermShape().IsMatch(term.Replace("kovBirthday", "birthday")))
            {
                faults.AppendLine($"{term}: terms are lower-case words joined by underscores");
            }

            foreach (var language in TextTables.Languages.Where(language => string.IsNullOrWhiteSpace(texts.GetValueOrDefault(language))))
            {
                faults.AppendLine($"{term}: no text in {language}");
            }

            // Every language must use the placeholders and tags of the English text. If English is
            // missing it counts as empty, so any value elsewhere is a fault.
            foreach (var (language, text) in texts.Where(text => Values(text.Value) != Values(texts.GetValueOrDefault("en", ""))))
            {
                faults.AppendLine($"{term}: {language} has other values than English: {text}");
            }

            foreach (var (language, text) in texts.Where(text => text.Value.Contains('\'') || text.Value.Contains('"') || text.Value.Contains("...")))
            {
                faults.AppendLine($"{term}: {language} has a typewriter's marks: {text}");
            }
        }

        Assert.Empty(faults.ToString());
        // With no terms at all the loop would find no faults, and the test would pass without
        // having checked anything.
        Assert.NotEmpty(TextTables.Shipped.Terms);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Every_term_that_the_code_names_has_a_text()
    {
        // The sources are expected in a folder src beside the content folder.
        var source = Path.Combine(Content.Folder, "..", "src");
        var named =
            from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
            from Match use in TermUse().Matches(File.ReadAllText(file))
            select (Term: use.Groups["term"].Value, File: Path.GetFileName(file));

        // A term used several times in files of the same name is reported once.
        var terms = named.ToHashSet();
        Assert.NotEmpty(terms);
        Assert.Empty(terms.Where(use => !TextTables.Shipped.Terms.ContainsKey(use.Term)).Select(use => $"{use.Term} in {use.File}"));
    }

    /// <summary>
    /// Makes texts comparable whatever their word order: "{1} of {0}" and "{0}: {1}, {0}" both give
    /// "{0} {1}".
    /// </summary>
    private static string Values(string text) =>
        string.Join(' ', ValueShape().Matches(text).Select(match => match.Value).Distinct().Order());

    /// <summary>
    /// Finds terms written as literals in calls to Get or Translate, or set as a Key. A term put
    /// together at run time, or one with capitals, is not seen by this pattern.
    /// </summary>
    [GeneratedRegex("""
        (?:(?:Texts|Translations)\.Get\(|\.Translate\(|\bText\s*\{[^}]*?\bKey = |\.Text\.Key = )"(?<term>[a-z0-9_]+)"
        """)]
    private static partial Regex TermUse();

    /// <summary>
    /// Accepts time_days_hours, but no capitals, doubled underscores or underscores at either end.
    /// </summary>
    [GeneratedRegex("^[a-z0-9]+(_[a-z0-9]+)*$")]
    private static partial Regex TermShape();

    /// <summary>
    /// Matches numbered placeholders with any format they carry, so {0} and {0:N0} differ, and tags
    /// in angle brackets.
    /// </summary>
    [GeneratedRegex(@"\{\d[^}]*\}|<[^>]+>")]
    private static partial Regex ValueShape();
}
