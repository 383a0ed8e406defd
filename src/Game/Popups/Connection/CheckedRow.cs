/*
 * Draws one row of the connection check, either waiting or with its result. Spin and Show switch
 * the same two objects, Disc and Waiting, in opposite ways, so that one shows at a time;
 * ServiceRows decides which is called.
 */
using MorlenConnector;

/// <summary>One thing that was checked, and what came of it.</summary>
public sealed class CheckedRow : SceneComponent
{
    private static readonly SKColor WrongGround = SKColor.Parse("#FFEDE4");

    public enum Result
    {
        Unknown,
        Right,
        Wrong,
    }

    public required Panel Ground { get; init; }

    public required Text Name { get; init; }

    public required Text Note { get; init; }

    public required Ellipse Disc { get; init; }

    public required Picture Sign { get; init; }

    /// <summary>In place of the result while it is awaited.</summary>
    public required SceneObject Waiting { get; init; }

    /// <summary>
    /// Leaves name and note as they were; just the colours of a former wrong result go.
    /// </summary>
    public void Spin()
    {
        (Disc.Object.Active, Waiting.Active) = (false, true);
        (Ground.Fill, Note.Colour) = (Colours.SurfaceQuiet, Colours.Text);
    }

    public void Show(Result result, string note)
    {
        // The note is a term, not finished text; the seconds of patience are passed along with
        // whichever term comes.
        Note.Translate(note, ServiceCheck.Patience.TotalSeconds);
        (Disc.Object.Active, Waiting.Active) = (true, false);
        (Ground.Fill, Note.Colour) = result == Result.Wrong ? (WrongGround, Colours.WrongText) : (Colours.SurfaceQuiet, Colours.Text);
        (Disc.Fill, Sign.Name) = result switch
        {
            Result.Right => (Colours.Right, "signs/check-bold"),
            Result.Wrong => (Colours.Wrong, "signs/x-bold"),
            _ => (Colours.SwitchOff, "signs/minus-bold"),
        };
    }
}
