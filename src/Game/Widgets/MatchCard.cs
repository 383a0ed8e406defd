namespace Game.Widgets;

/// <summary>What a match waits for, and so how its card looks.</summary>
public enum MatchMood
{
    YourMove,
    Challenge,
    Suggestion,
    TheirMove,
}

/// <summary>One match or possible opponent on the home screen, 182 x 190.</summary>
public sealed class MatchCard : Button
{
    private static readonly ButtonKind White = ButtonKind.Secondary;
    private static readonly ButtonKind Pink = White with { Face = Fill.Down((0, SKColor.Parse("#FBD3E5")), (0.72f, SKColors.White)) };
    private static readonly ButtonKind Flat = White with { Face = Colours.SurfaceQuiet };
    private static readonly ChipKind Bare = new(SKColors.Transparent, Colours.Text);

    private readonly Text name = Line(Fonts.Name);
    private readonly Text note = Line(Fonts.Note);
    private readonly Text time = Line(Fonts.Small);
    private readonly Chip chip = new();
    private readonly SceneObject parts;
    private readonly SceneObject timeLeft;
    private MatchMood mood;

    public MatchCard()
    {
        timeLeft = new SceneObject("TimeLeft", Box.At(60, 12, 114, 24))
        {
            new Row { Along = Place.End, Spacing = 2 },
            new SceneObject("Clock", Box.Sized(18, 18)) { new Picture { Name = "signs/clock-bold", Tint = Colours.Text } },
            new SceneObject("Time") { time },
        };
        timeLeft.Active = false;
        parts = new SceneObject("Card")
        {
            new SceneObject("Portrait", Box.At(51, 10, 80, 80)) { Portrait },
            new SceneObject("Name", Box.At(8, 87, 166, 30)) { name },
            new SceneObject("Note", Box.At(8, 111, 166, 30)) { note },
            new SceneObject("Chip", Box.At(8, 142, 166, 40)) { chip },
            timeLeft,
        };
        Radius = Radii.MatchCard;
        Mood = MatchMood.YourMove;
    }

    public Portrait Portrait { get; } = new();

    public MatchMood Mood
    {
        get => mood;
        set
        {
            mood = value;
            Kind = value switch { MatchMood.Challenge => Pink, MatchMood.TheirMove => Flat, _ => White };
            Side = value == MatchMood.TheirMove ? 0 : 6;
            chip.Font = value == MatchMood.TheirMove ? Fonts.Label : Fonts.Chip;
            Shadow = value == MatchMood.TheirMove ? null : Shadows.Card;
            chip.Kind = value switch
            {
                MatchMood.Suggestion => ChipKind.Invite,
                MatchMood.TheirMove => Bare,
                _ => ChipKind.Now,
            };
        }
    }

    public Text Name => name;

    /// <summary>Below the name.</summary>
    public string Note
    {
        get => note.Content;
        set
        {
            note.Marks = false;
            note.Content = value;
        }
    }

    /// <summary>What a click does, or whose move it is.</summary>
    public Text Action => chip.Text;

    /// <summary>How long there is for the move, as in "5h"; empty hides it.</summary>
    public string TimeLeft
    {
        get => time.Content;
        set
        {
            time.Content = value;
            timeLeft.Active = value != "";
        }
    }

    /// <summary>Shows both scores in place of the note, the player's own first and heavier.</summary>
    public void ShowScores(int own, int theirs)
    {
        note.Marks = true;
        note.Content = $"<b>{own}</b> : {theirs}";
    }

    /// <summary>Names a match that has no scores. Their line is free for a long name.</summary>
    public void ShowNameAlone(string term)
    {
        name.Key = term;
        name.Wraps = true;
        name.LineHeight = 1;
        name.Box.CopyFrom(Box.At(8, 91, 166, 50));
    }

    protected override void Added()
    {
        base.Added();
        Object.Add(parts);
    }

    private static Text Line(Font font) => new() { Font = font };
}
