/*
 * Builds the greeting once, on waking: Wake cuts the word to seven letters, and MakeTile places
 * each letter on the circle, leans it and starts its endless hop after a delay of its own.
 */
namespace Game.Match.Start;

/// <summary>Spells the language's "hello" in letter tiles on an arc; they hop one after the other.</summary>
public sealed class Greeting : SceneComponent
{
    private const int LongestWord = 7;
    private const float Size = 101;
    private const float CentreX = 375;
    private const float CentreY = 436;
    private const float Radius = 261;
    private const float DegreesApart = 31;
    private const float Lean = 0.4f;

    private static readonly Clip Hop = new("Hop", 1.6f, loops: true)
    {
        ClipTrack.ShiftY("", (0, 0), (0.2f, 24, Ease.OutSine), (0.4f, 0, Ease.InSine)),
    };

    protected override void Wake()
    {
        var word = Texts.Get("match_hello").ToUpperInvariant();
        word = word[..Math.Min(word.Length, LongestWord)];
        for (var i = 0; i < word.Length; i++)
        {
            // The angles centre on 0, the top of the arc. Five letters stand at -62, -31, 0, 31
            // and 62 degrees, with delays from 0 to 0.48.
            Object.Add(MakeTile(word[i], (i - (word.Length - 1) / 2f) * DegreesApart, 0.12f * i));
        }
    }

    private SceneObject MakeTile(char letter, float degrees, float delay)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var box = Box.Around(new(CentreX + Radius * sin, CentreY - Radius * cos), Size);
        var hops = new ClipPlayer(Hop) { NeverRests = true };
        After(delay, hops.Play);
        var tile = ShownTile.Make(letter, box, -degrees * Lean);
        tile.Add(hops);
        return tile;
    }
}
