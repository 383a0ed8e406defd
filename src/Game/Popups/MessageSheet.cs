namespace Game.Popups;

/// <summary>The white sheet of a plain message. It grows with its text; what lies at its foot moves along.</summary>
public sealed class MessageSheet : SceneComponent
{
    private const float Width = 568;
    private const float LineHeight = 34;
    private const float FootHeight = 128;
    private const int UsualLines = 2;
    private const float UsualHeight = 568;

    /// <summary>The blossom, glad or sad; null on a sheet with a picture of its own.</summary>
    public Picture? Art { get; init; }

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    /// <summary>Holds the buttons; null on a sheet without any.</summary>
    public SceneObject? Foot { get; init; }

    public void Show(string title, string description, bool isError)
    {
        Art?.Name = isError ? "own/message-sad" : "own/message-glad";
        Title.Content = title;
        Description.Content = description;

        var text = Description.Object.Box;
        var lines = Math.Max(1, (int)Math.Round(Description.HeightAt(Width) / LineHeight));
        var extra = (Math.Max(lines, UsualLines) - UsualLines) * LineHeight;
        var width = EvenLines.Narrowed(Description, Width);
        text.CopyFrom(Box.At((640 - width) / 2, 307, width, Math.Max(lines, UsualLines) * LineHeight));
        Foot?.Box.CopyFrom(Box.At(0, UsualHeight - FootHeight - 30 + extra, 640, FootHeight));
        Box.Size = new Vector2(640, UsualHeight + extra - (Foot == null ? FootHeight : 0));
    }
}
