/// <summary>Covers the whole screen for a moment, as an advert would.</summary>
internal sealed class AdBreak : SceneComponent, ITakesEscape
{
    /// <summary>
    /// Must be the same bar that is laid out in the scene, since the count moves this one.
    /// </summary>
    public required Bar Progress { get; init; }

    public required float Seconds { get; init; }

    public required Action Over { get; init; }

    /// <summary>
    /// Builds the cover and returns at once; over is called later, from End, when the seconds have
    /// run out.
    /// </summary>
    public static void Begin(float seconds, Action over)
    {
        var progress = new Bar();
        var title = new Text { Font = Fonts.Title, Colour = Colours.Text, Key = "ad_break_title" };
        var made = new SceneObject("AdBreak")
        {
            new Layer { Level = Levels.Advert },
            new Panel { Fill = Colours.Sky },
            new SceneObject("Blossom", Box.Sized(420, 420, 0, 150)) { new BlossomMeter { Filled = 5 } },
            new SceneObject("Face", Box.Sized(196, 196, 0, 150)) { new Picture { Name = "own/face-asleep" } },
            new SceneObject("Title", Box.Sized(640, 80, 0, -130)) { title },
            new SceneObject("Progress", Box.Sized(360, 36, 0, -215)) { progress },
            new AdBreak { Progress = progress, Seconds = seconds, Over = over },
        };
        Stage.Current.Root.Add(made);
        Stage.Current.Scenes.Keep(made);
    }

    /// <summary>
    /// Does nothing but answer, so Escape doesn't cut the advert short.
    /// </summary>
    public bool Escaped() => true;

    protected override void Start()
    {
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.Dim);
        // Runs alongside the fade, not after it, so Seconds includes the fading in. The bar goes
        // from 0 to 1, then End follows.
        Object.Count(0, 1, Seconds, Progress.Jump).Then(End);
    }

    private void End()
    {
        // The cover is destroyed before the callback, which may open whatever comes next.
        Object.Destroy();
        Over();
    }
}
