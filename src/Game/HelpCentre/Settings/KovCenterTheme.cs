/*
 * Holds the colours, fonts and sizes of the help centre, each with a default that stands where the
 * theme's JSON leaves it out. KovCenterSettings reads the theme with the options kept here, which
 * turn text into colours and names into enum values. The three Font properties join a font file
 * with a size for the elements to use.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Kov.Core.UI;

namespace KovCenterTool;

/// <summary>The colours and type of the help centre. The shipped theme gives it those of the game.</summary>
public sealed class KovCenterTheme
{
    public const string ThemeFolder = "Themes";
    public const string ThemeAssetName = "KovCenterTheme_v1";

    /// <summary>
    /// Shared with KovCenterSettings, which reads both its own file and the theme with it. The enum
    /// converter takes names as well as numbers, so a game may be given as "QuinTle" or 11. The
    /// serializer locks the options at their first use, so converters have to be added here.
    /// </summary>
    internal static readonly JsonSerializerOptions Json = new() { Converters = { new ColourConverter(), new JsonStringEnumConverter() } };

    /// <summary>
    /// KovCenterSettings.Theme keeps a theme only under this name, so a theme file has to carry it
    /// or leave it out.
    /// </summary>
    public string Name { get; set; } = ThemeAssetName;

    /// <summary>
    /// The colours go in pairs, a background and what stands on it, so changing one calls for a
    /// look at its partner.
    /// </summary>
    public SKColor GenericElementBackgroundColor { get; set; } = KovPalette.LightBlue;
    public SKColor GenericElementForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor GenericButtonBackgroundColor { get; set; } = KovPalette.White;
    public SKColor GenericButtonForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor CategoryBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor CategoryForegroundColor { get; set; } = KovPalette.White;
    public SKColor ArticleBackgroundColor { get; set; } = KovPalette.LightBlue;
    public SKColor ArticleForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor TitleBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor TitleForegroundColor { get; set; } = KovPalette.Pink;
    public SKColor TextBackgroundColor { get; set; } = KovPalette.SuperLightBlue;
    public SKColor TextForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor LogoBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor LogoForegroundColor { get; set; } = KovPalette.LightBlue;
    public SKColor NavbarBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor NavbarForegroundColor { get; set; } = KovPalette.LightBlue;
    public SKColor PreloaderLoadingBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor PreloaderLoadingForegroundColor { get; set; } = KovPalette.LightBlue;
    public SKColor PreloaderErrorBackgroundColor { get; set; } = KovPalette.FireOrange;
    public SKColor PreloaderErrorForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor SearchBackgroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor SearchInputBackgroundColor { get; set; } = KovPalette.White;
    public SKColor SearchInputForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor SearchButtonBackgroundColor { get; set; } = KovPalette.White;
    public SKColor SearchButtonForegroundColor { get; set; } = KovPalette.DarkBlue;
    public SKColor OverlayBackgroundColor { get; set; } = KovPalette.DarkBlue;

    /// <summary>
    /// Titles and buttons share a font file but have sizes of their own, which merely start out
    /// equal.
    /// </summary>
    public int TitleFontSize { get; set; } = 46;
    public int BodyFontSize { get; set; } = 40;
    public int ButtonFontSize { get; set; } = 46;

    /// <summary>A file of the shipped fonts, like the body's.</summary>
    public string TitleFont { get; set; } = Fonts.Title.File;
    public string BodyFont { get; set; } = Fonts.Body.File;

    /// <summary>
    /// Made anew at each read, so a changed file or size holds from the next read on. An element
    /// that already has its Font is not told.
    /// </summary>
    internal Font ForTitles => new(TitleFont, TitleFontSize);

    internal Font ForButtons => new(TitleFont, ButtonFontSize);

    internal Font ForBodies => new(BodyFont, BodyFontSize);

    /// <summary>
    /// Needed because a colour stands in the JSON as a single text.
    /// </summary>
    private sealed class ColourConverter : JsonConverter<SKColor>
    {
        /// <summary>
        /// Text that is no colour turns grey and does not fail the whole file. A number in its
        /// place does fail, since GetString takes only text or null.
        /// </summary>
        public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetString().TryParseAsColor(SKColors.Gray);

        /// <summary>
        /// Two hexadecimal digits for each part, with alpha last: red 255, green 128, blue 0 and
        /// alpha 255 give #FF8000FF.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) =>
            writer.WriteStringValue($"#{value.Red:X2}{value.Green:X2}{value.Blue:X2}{value.Alpha:X2}");
    }
}
