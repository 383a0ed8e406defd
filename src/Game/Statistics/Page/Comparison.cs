/*
 * Draws one row that sets two numbers either side of a term, with a bar beneath split in
 * proportion to them. Show stores the pair and writes both texts; Draw reads the stored pair and
 * works out the split afresh each time. New values therefore have to come in through Show, or the
 * texts and the bar would disagree.
 */
namespace Game.Statistics;

/// <summary>Two values that share a bar; the leader's part is in full colour.</summary>
public sealed class Comparison : Widget
{
    private const float Thick = 14;
    private const float Apart = 6;

    /// <summary>
    /// Takes the heading's size, so the trailing number differs in face and colour but not in
    /// height.
    /// </summary>
    private static readonly Font Behind = Fonts.Body with { Size = Fonts.Heading.Size };

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Text left = new() { Align = Align.Left };
    private readonly Text right = new() { Align = Align.Right };
    private (int Yours, int Theirs) values;

    public Comparison(string term) => Parts.Add(new SceneObject("Words", Box.Inset(0, 0, 0, Thick))
    {
        new SceneObject("Yours") { left },
        new SceneObject("What") { new Text { Key = term, Font = Fonts.Label } },
        new SceneObject("Theirs") { right },
    });

    public void Show(int yours, int theirs)
    {
        Set(ref values, (yours, theirs));
        Write(left, yours, yours >= theirs);
        Write(right, theirs, theirs >= yours);
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var (yours, theirs) = values;
        var bar = rect with { Top = rect.Bottom - Thick };
        // Both parts keep at least the bar's thickness, so a zero still shows as a round end. With
        // a width of 650 and 3 against 1, 616 is shared out: the left part is 14 + 462 wide, the
        // right 14 + 154.
        var split = bar.Left + Thick + (bar.Width - 2 * Thick - Apart) * Figures.Share(yours, theirs);
        // A tie above zero colours both parts fully; at 0 to 0 neither leads.
        Part(bar with { Right = split }, PeopleColours.You, yours > 0 && yours >= theirs);
        Part(bar with { Left = split + Apart }, PeopleColours.Them, theirs > 0 && theirs >= yours);

        void Part(SKRect part, PeopleColours side, bool leads) =>
            canvas.DrawRoundRect(part, Thick / 2, Thick / 2, paint.In(leads ? side.Bar : side.BarBehind, opacity));
    }

    private static void Write(Text text, int value, bool leads)
    {
        text.Number = value;
        (text.Font, text.Colour) = leads ? (Fonts.Heading, Colours.Text) : (Behind, Colours.TextSoft);
    }
}
