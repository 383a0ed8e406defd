/*
 * Holds the four kinds of bonus square as shared records. Of parses their hex colours while the
 * type is initialized, so a malformed string fails there and not later, when a square is drawn.
 */
namespace Game.Look;

/// <summary>The colours of a bonus square. Nothing but bonuses and confetti uses them.</summary>
public sealed record Bonus(string Label, string Mark, SKColor Fill, SKColor Text, SKColor PreviewFill)
{
    public static readonly Bonus DoubleLetter = Of("2L", "×2", "#FF79BC", "#6B0F42", "#FFD7EA");
    public static readonly Bonus TripleLetter = Of("3L", "×3", "#99CE0E", "#2F4300", "#E4F4B8");
    public static readonly Bonus DoubleWord = Of("2W", "×2", "#83C6FF", "#0C3C6E", "#D5ECFF");
    public static readonly Bonus TripleWord = Of("3W", "×3", "#FFCE26", "#5A4200", "#FFEFB5");

    private static Bonus Of(string label, string mark, string fill, string text, string previewFill) =>
        new(label, mark, SKColor.Parse(fill), SKColor.Parse(text), SKColor.Parse(previewFill));
}
