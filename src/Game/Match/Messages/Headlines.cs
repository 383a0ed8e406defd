namespace MatchMain;

/// <summary>The large white words with a purple edge that celebrate and announce.</summary>
internal static class Headlines
{
    private const float Width = 640;
    private const float Largest = 1.35f;

    public static Text Make()
    {
        var headline = House.Headline();
        (headline.OutlineWidth, headline.Fits) = (20, false);
        return headline;
    }

    /// <summary>Makes the words as large as the card allows. What turns or moves them belongs to the object above.</summary>
    public static void Fit(Text headline, float largest = Largest, float widest = Width)
    {
        var width = Math.Max(1, headline.Measure().X);
        headline.Box.Scale = new Vector2(Math.Min(largest, widest / width));
    }
}
