namespace Game.Widgets;

/// <summary>
/// A thick button. Its box is the face, the side lies below it. Give it a label and a picture, or any children: they
/// move with the face, and turn grey with it.
/// </summary>
public class Button : Clickable
{
    private const float HoverUp = 3;
    private const float SideLeft = 3;
    private const float FlatDown = 2;

    // Below this height a button is a small part of something else, and stays plain.
    private const float Small = 70;

    private const float LeastMargin = 16;

    private readonly ButtonFace face = new();
    private readonly Text label = new() { Font = Fonts.Button };
    private readonly Picture icon = new();
    private readonly Row row = new() { Along = Place.Middle, Spacing = 6 };
    private readonly LayoutPart labelPart = new();
    private readonly SceneObject content;
    private readonly GreyedContent greyed = new();
    private readonly Glide down;
    private readonly Glide light;
    private ButtonKind kind = ButtonKind.Secondary;
    private float? side;
    private float radius = Radii.Pill;
    private Shadow? shadow;
    private Shadow? usualShadow;
    private float iconSize = 40;
    private bool iconLeads;
    private double pressedAt = double.NegativeInfinity;

    public Button()
    {
        down = new Glide(this, by => Box.Shift = new Vector2(0, -by));
        light = new Glide(this);
        content = new SceneObject("Content")
        {
            row,
            new SceneObject("Icon", Box.Sized(0, 0)) { icon },
            new SceneObject("Label") { label, labelPart },
        };
        Colour();
    }

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            Set(ref kind, value);
            Colour();
        }
    }

    /// <summary>What stands on it, for translated terms, other sizes and so on.</summary>
    public Text Text => label;

    public string Label { get => label.Content; set => label.Content = value; }

    public Font Font
    {
        get => label.Font;
        set
        {
            label.Font = value;
            MakeRoom();
        }
    }

    /// <summary>A picture before the label; one of the "signs" takes the label's colour.</summary>
    public string Icon
    {
        get => icon.Name;
        set
        {
            icon.Name = value;
            Colour();
        }
    }

    public float IconSize
    {
        get => iconSize;
        set
        {
            iconSize = value;
            Colour();
        }
    }

    /// <summary>The picture keeps to the left end, as large as suits the button, and the label has the middle of the rest.</summary>
    public bool IconLeads
    {
        get => iconLeads;
        set
        {
            iconLeads = value;
            labelPart.Grows = value ? 1 : 0;
            MakeRoom();
        }
    }

    /// <summary>Between the picture and the label.</summary>
    public float IconGap { get => row.Spacing; set => row.Spacing = value; }

    /// <summary>The tag of the sound of a click; empty where the click does something that has its own.</summary>
    public string Sound { get; set; } = "UIClickForward";

    /// <summary>How high the side is; by default it follows from the height.</summary>
    public float Side { get => side ?? SideFor(Box.Height); set => Set(ref side, value); }

    public float Radius
    {
        get => radius;
        set
        {
            Set(ref radius, value);
            MakeRoom();
        }
    }

    /// <summary>By default what suits height and colour.</summary>
    public Shadow? Shadow
    {
        get => shadow ?? UsualShadow();
        set => Set(ref shadow, value);
    }

    private bool IsSmall => Object != null && Box.Height < Small;

    /// <summary>Words keep clear of round ends, the more the rounder these are.</summary>
    private float Margin => Object == null ? LeastMargin : Math.Max(LeastMargin, 0.6f * Math.Min(radius, Box.Height / 2));

    protected override void Added()
    {
        Object.Add(content);
        content.Place = 0;
    }

    protected override void Wake()
    {
        label.Shadow = IsSmall ? null : label.Shadow;
        MakeRoom();
        greyed.Set(Object, !Interactable, kind);
    }

    protected override void OnClick() => AudioManager.instance?.PlaySound(Sound);

    protected override void Show(ClickState state)
    {
        greyed.Set(Object, state == ClickState.Disabled, kind);
        if (state == ClickState.Pressed)
        {
            pressedAt = Clock.Current.GameTime;
        }
        else if (IsOn && Clock.Current.GameTime - pressedAt is var passed and < Motion.Press)
        {
            // However short the tap, the face goes down before it comes up.
            After(Motion.Press - (float)passed, () => Show(State));
            return;
        }

        var (target, seconds, ease) = state switch
        {
            ClickState.Pressed => (Side > SideLeft ? Side - SideLeft : FlatDown, Motion.Press, Ease.Linear),
            ClickState.Highlighted => (-HoverUp, Motion.Hover, Ease.OutQuad),
            _ => (0, Motion.Hover, Ease.OutQuad),
        };
        if (state != ClickState.Pressed && down.Target > 0)
        {
            (seconds, ease) = (Motion.Release, Ease.OutBack);
        }

        down.To(target, seconds, ease);
        light.To(state == ClickState.Highlighted ? 1 : 0, Motion.Hover, Ease.OutQuad);
    }

    protected override SKRect Reach(SKRect rect)
    {
        var body = SKRect.Inflate(rect with { Bottom = rect.Bottom + Side + HoverUp }, FocusRing.Reach, FocusRing.Reach);
        return Shadow?.With(body) ?? body;
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var colours = Interactable ? kind : ButtonKind.Disabled;
        face.Draw(canvas, rect, new ButtonFace.Shape(
            colours, radius, Side, down.Value, light.Value, Shadow, !IsSmall, HasKeyboard), opacity);
    }

    /// <summary>The place stays the same to the hand while the face goes up and down.</summary>
    protected override bool Covers(SKRect rect, SKPoint point)
    {
        var y = point.Y + down.Value;
        return point.X >= rect.Left && point.X <= rect.Right && y >= rect.Top - HoverUp && y <= rect.Bottom + Side;
    }

    private void MakeRoom()
    {
        var left = Margin;
        if (iconLeads && Object != null)
        {
            // The picture has its place inside the round end.
            (IconSize, left) = (0.56f * Box.Height, 0.2f * Box.Height);
        }

        // Words on a thick thing look right a little above its middle.
        content.Box.CopyFrom(Box.Inset(left, 0, Margin, 0.07f * label.Font.Size));
    }

    private static float SideFor(float height) => height switch
    {
        < Small => 5,
        < 100 => 8,
        < 110 => 9,
        _ => 12,
    };

    private Shadow? UsualShadow()
    {
        var height = Side;
        if (height < 7)
        {
            return null;
        }

        var colour = Interactable ? kind.Shadow : ButtonKind.Disabled.Shadow;
        var (down, sigma) = (height * 1.8f, height < 12 ? 8.5f : 11);
        return usualShadow is { } known && known.Down == down && known.Sigma == sigma && known.Colour == colour
            ? known
            : usualShadow = new Shadow(down, sigma, colour);
    }

    private void Colour()
    {
        greyed.Set(Object, false, kind);
        label.Colour = kind.Text;
        label.Shadow = kind.TextShadow.Alpha > 0 && !IsSmall ? new Shadow(3, 0, kind.TextShadow) : null;
        icon.Tint = House.TintOf(icon.Name, kind.Text);
        icon.Object.Active = icon.Name != "";
        icon.Box.Size = new Vector2(iconSize);
        greyed.Set(Object, !Interactable, kind);
    }
}
