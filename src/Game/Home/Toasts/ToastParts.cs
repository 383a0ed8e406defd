namespace Game.Home;

/// <summary>The look that all toasts share: a white disc of 74 with a picture, and a pill below it.</summary>
public sealed class ToastParts
{
    private readonly Chip time = new() { Font = Fonts.Small };

    /// <param name="picture">Empty for a toast that brings things of its own.</param>
    /// <param name="showsTime">Off where the pill has other words, as "3/5".</param>
    public ToastParts(string picture, bool showsTime = true)
    {
        ActionButton = new Button { Icon = picture, IconSize = 54, Side = 0, Shadow = Shadows.Toast };
        TimerText = showsTime ? time.Text : null;
        Countdown = new Countdown(TimeBy.Server) { Text = TimerText ?? new Text(), Format = ShortTime.Of };
        Timer = Pill("Timer", time);
        ClaimBanner = new SceneObject("Claim", Box.Sized(84, 27, 0, -42))
        {
            new Panel { Fill = Colours.Amber, Radius = Radii.Pill },
            new SceneObject("Word", Box.Inset(8, 0, 8, 0)) { new Text { Key = "button_claim", Font = Fonts.Small, ShrinkTo = 0.7f } },
        }.Hidden();
    }

    public Button ActionButton { get; }

    public SceneObject Timer { get; }

    public Text? TimerText { get; }

    /// <summary>Runs also where no time is shown.</summary>
    public Countdown Countdown { get; }

    public SceneObject ClaimBanner { get; }

    public Layer Layer { get; } = new() { Level = Levels.Toasts };

    public ClipPlayer Animator { get; } =
        new(ToastClips.Tapped, ToastClips.Pop, ToastClips.ImpactShake, ToastClips.Idle, ToastClips.Disappear);

    public static Ring ProgressRing() => new() { Fill = Colours.Amber, Thickness = 6, TakesHits = false };

    /// <summary>The ring in its groove, just inside the disc's edge.</summary>
    public static SceneObject Groove(Ring ring, float inset = 2) => new("Track", Box.Inset(inset, inset, inset, inset))
    {
        new Ring { Fill = Colours.Unfilled, Thickness = ring.Thickness, TakesHits = false },
        new SceneObject("Progress") { ring },
    };

    /// <summary>A chip below the disc, as wide as its words.</summary>
    public static SceneObject Pill(string name, Chip chip) =>
        chip.Fitted(name, Box.Sized(48, 27, 0, -42));

    /// <param name="things">They lie on the disc, and are placed from its upper left corner.</param>
    public SceneObject Build(ToastControllerBase toast, params IEnumerable<SceneObject> things) =>
        new(toast.GetType().Name, Box.Sized(74, 74))
        {
            Layer,
            Animator,
            Countdown,
            new SceneObject("Disc") { ActionButton, things, Timer, ClaimBanner },
            toast,
        };
}
