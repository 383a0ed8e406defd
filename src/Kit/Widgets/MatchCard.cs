namespace Game.Widgets;

/// <summary>What a match waits for, and so how its card looks.</summary>
public enum MatchMood
{
    YourMove,
    Challenge,
    Suggestion,
    TheirMove,
}

/// <summary>One match or possible opponent, 190 high and 182 or more wide. All but portrait and chip is there when asked for.</summary>
public sealed class MatchCard : Button
{
    private static readonly ButtonKind White = ButtonKind.Secondary;
    private static readonly ButtonKind Pink = White with { Face = Fill.Down((0, SKColor.Parse("#FBD3E5")), (0.72f, SKColors.White)) };
    private static readonly ButtonKind Flat = White with { Face = Colours.SurfaceQuiet };
    private static readonly ChipKind Bare = new(SKColors.Transparent, Colours.Text);
    private static readonly ChipKind Grey = new(ButtonKind.Disabled.Face, ButtonKind.Disabled.Text);

    private readonly Text note = new() { Font = Fonts.Note, ShrinkTo = 0.75f };
    private readonly Picture noteSign = new() { TakesHits = false };
    private readonly Chip chip = new() { IconSize = 22 };
    private readonly Ellipse band = new();
    private readonly Ellipse dot = new() { Border = SKColors.White, BorderWidth = 4, TakesHits = false };
    private readonly SceneObject bandMask;
    private readonly SceneObject parts;

    public MatchCard()
    {
        bandMask = new SceneObject("Band")
        {
            new Mask { Radius = Radii.MatchCard },
            new SceneObject("Colour", Box.Inset(-60, -80, -60, 130)) { band },
            new SceneObject("Gap", Box.Sized(90, 90, 0, 45)) { new Ellipse { Fill = SKColors.White } },
        };
        parts = new SceneObject("Card")
        {
            bandMask,
            new SceneObject("Portrait", Box.Sized(80, 80, 0, 45)) { Portrait },
            new SceneObject("Online", Box.Sized(26, 26, 32, 17)) { dot },
            new SceneObject("Name", Box.Inset(14, 87, 14, 73)) { Name },
            new SceneObject("Note", Box.Inset(14, 111, 14, 49))
            {
                new Row { Along = Place.Middle, Spacing = 5 },
                new SceneObject("Sign", Box.Sized(20, 20)) { noteSign },
                new SceneObject("Words") { note },
            },
            new SceneObject("Chip") { chip },
        };
        bandMask.Active = dot.Object.Active = noteSign.Object.Active = false;
        Radius = Radii.MatchCard;
        Mood = MatchMood.YourMove;
    }

    public Portrait Portrait { get; } = new();

    public Text Name { get; } = new() { Font = Fonts.Name, ShrinkTo = 0.7f };

    public Text Note => note;

    /// <summary>What a click does, or whose move it is.</summary>
    public Chip Action => chip;

    public MatchMood Mood
    {
        get;
        set
        {
            field = value;
            var isFlat = value == MatchMood.TheirMove;
            Kind = isFlat ? Flat : value == MatchMood.Challenge ? Pink : White;
            (Side, Shadow, chip.Font) = isFlat ? (0, new Shadow(0, 0, SKColors.Transparent), Fonts.Label) : (6, Shadows.Card, Fonts.Chip);

            // A name may be long, and has no ground of its own here whose ends it could touch.
            (var aside, chip.Text.ShrinkTo) = isFlat ? (0, 0.6f) : (8, 0.7f);
            chip.Object.Box.CopyFrom(Box.Inset(aside, 142, aside, 8));
            ColourChip();
        }
    }

    /// <summary>The chip is grey: its listeners don't act on a click for now.</summary>
    public bool IsResting
    {
        get;
        set
        {
            field = value;
            ColourChip();
        }
    }

    /// <summary>The colour behind the portrait.</summary>
    public SKColor? Band { set => (bandMask.Active, band.Fill) = (value != null, value ?? default); }

    /// <summary>Null shows no dot.</summary>
    public bool? IsOnline
    {
        get => dot.Object.Active ? dot.Fill.FirstColour == Colours.Online : null;
        set => (dot.Object.Active, dot.Fill) = (value != null, value == true ? Colours.Online : PeopleColours.Offline);
    }

    /// <summary>The line below the name, in the game's own words: marks are obeyed.</summary>
    public void ShowNote(string words, string sign = "", SKColor? signColour = null)
    {
        (note.Marks, note.Content) = (true, words);
        noteSign.Object.Active = sign != "";
        (noteSign.Name, noteSign.Tint) = (sign == "" ? "" : "signs/" + sign, signColour ?? Colours.Text);
    }

    /// <summary>The player's own first, and heavier.</summary>
    public void ShowScores(int own, int theirs) => ShowNote($"<b>{own}</b> : {theirs}");

    public void ShowWins(int own, int theirs) => ShowNote($"<b>{own}</b> : {theirs}", "crown-simple-fill", PeopleColours.You.Line);

    protected override void Added()
    {
        base.Added();
        Object.Add(parts);
    }

    private void ColourChip() => chip.Kind = IsResting ? Grey : Mood switch
    {
        MatchMood.Suggestion => ChipKind.Invite,
        MatchMood.TheirMove => Bare,
        _ => ChipKind.Now,
    };
}
