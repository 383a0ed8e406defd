/*
 * Covers colours as text in JSON and the palettes that paint named texts and panels with them.
 * Changes are imported into a palette first and reach the screen when that palette is applied;
 * FetchColours goes the other way and reads the colours back from the objects.
 */
using System.Globalization;
using System.Text.Json;
using Engine;
using SkiaSharp;

namespace Game.Tests;

public class PaletteTests
{
    /// <summary>
    /// A missing alpha becomes 1. Three decimals are kept and ties go to the even digit, so 0.0625
    /// gives 0.062 and 0.1875 gives 0.188. Malformed text gives half grey and one logged error,
    /// while a JSON null gives the same grey without an error.
    /// </summary>
    [Theory]
    [InlineData("\"1,0,0\"", "1,0,0,1", 0)]
    [InlineData("\"0.12345,1,1,1\"", "0.123,1,1,1", 0)]
    [InlineData("\"0.0625,0.1875,0,1\"", "0.062,0.188,0,1", 0)]
    [InlineData("\" 0.25 , 0.5 ,0.75, 1\"", "0.25,0.5,0.75,1", 0)]
    [InlineData("\"1,red\"", "0.5,0.5,0.5,1", 1)]
    [InlineData("null", "0.5,0.5,0.5,1", 0)]
    public void Colour_texts_are_read_and_written_alike_everywhere(string json, string text, int errors)
    {
        using var game = new TestGame();
        // Swedish writes decimals with a comma, which would clash with the commas between channels
        // if the current culture were used.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("sv");
        var colour = JsonSerializer.Deserialize<SerializableColour>(json)!;
        Assert.Equal($"\"{text}\"", JsonSerializer.Serialize(colour));
        Assert.Equal(errors, game.Errors.Count());
    }

    [Fact]
    public void Settings_repaint_what_they_name()
    {
        using var game = new TestGame();
        var (title, other, header) = (new Text(), new Text(), new Panel());
        var grey = new SKColorF(0.2f, 0.2f, 0.2f);
        var screen = new DynamicPaletteCollection
        {
            Palettes =
            [
                new DynamicPalette("summer")
                {
                    ColourPalette = [new("Title", title, grey), new("Other", other, grey)],
                    GradientPalette = [new("Header", header, grey, grey)],
                },
            ],
        };
        // A gradient is addressed by its name and an ending: Header_One changes the first colour,
        // and the second keeps its grey.
        var changes = JsonSerializer.Deserialize<DynamicPaletteColoursOverride>("""{"Title":"1,0,0,1","Header_One":"0,0,1,1"}""")!;
        screen.Palettes[0].ImportOverrideColours(changes);
        // With one palette, -1 and 1 are both out of range, and "Summer" differs in case from the
        // real name, so none of these three calls may paint anything.
        screen.ApplyPaletteWithIndex(-1);
        screen.ApplyPaletteWithIndex(1);
        screen.ApplyPaletteWithID("Summer");
        Assert.Equal(Game.Look.Colours.Text, title.Colour);
        screen.ApplyPaletteWithID("summer");
        // Other is not named in the changes and keeps its own grey, 0.2 of 255, which is 51.
        Assert.Equal((SKColors.Red, new SKColor(51, 51, 51)), (title.Colour, other.Colour));
        Assert.Equal(Fill.Down(SKColors.Blue, new SKColor(51, 51, 51)), header.Fill);

        (other.Colour, header.Fill) = (SKColors.Lime, Fill.Down(SKColors.Red, SKColors.Black, SKColors.White));
        // A palette gradient holds two colours, so of red, black and white the first and last
        // survive, and applying the palette again paints without the black.
        screen.Palettes[0].FetchColours();
        screen.ApplyPaletteWithIndex(0);
        Assert.Equal((SKColors.Lime, Fill.Down(SKColors.Red, SKColors.White)), (other.Colour, header.Fill));
    }

    /// <summary>
    /// An empty set does not count as grey, a single colour that is not grey is enough to say no,
    /// and a JSON null still yields an object that can be asked.
    /// </summary>
    [Theory]
    [InlineData("{}", false)]
    [InlineData("""{"A":"0.5,0.5,0.5,1"}""", true)]
    [InlineData("""{"A":"0.5,0.5,0.5,1","B":"1,1,1,1"}""", false)]
    [InlineData("null", false)]
    public void Grey_for_everything_means_that_nobody_chose_colours(string json, bool isGrey) =>
        Assert.Equal(isGrey, JsonSerializer.Deserialize<DynamicPaletteColoursOverride>(json)!.AllColoursGrey);
}
