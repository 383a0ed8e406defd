namespace Game.Adverts;

/// <summary>
/// One advert over the whole window, while the game stands still. A video can be closed at any time and pays when its
/// time has run out; an interstitial can be closed from then on.
/// </summary>
internal sealed class Advert : SceneComponent, ITakesEscape
{
    private const float FigureArrives = 0.7f;
    private const float NameAt = 1;
    private const float CardAt = 3;

    // Whoever clicked twice on what brought the advert shall not hit anything in it.
    private const float DeafFor = 0.4f;

    private float played;
    private float swayed;
    private bool isOver;

    public event Action? Clicked;

    public event Action? Earned;

    public event Action? Closed;

    public required HouseGame Subject { get; init; }

    public required bool IsRewarded { get; init; }

    public required float Seconds { get; init; }

    public required bool IsMuted { get; init; }

    public required SceneObject Figure { get; init; }

    public required SceneObject Name { get; init; }

    public required Button Card { get; init; }

    public required Button Close { get; init; }

    /// <summary>Shown while the time runs.</summary>
    public required SceneObject Waiting { get; init; }

    public required Ring Ring { get; init; }

    public required Text Left { get; init; }

    /// <summary>Takes the place of <see cref="Waiting"/>.</summary>
    public required SceneObject Done { get; init; }

    public bool Escaped()
    {
        if (Close.Object.ActiveInScene)
        {
            Close.Click();
        }

        return true;
    }

    protected override void Wake()
    {
        Close.Clicked += Leave;
        Card.Clicked += OpenPage;
        Done.Active = Name.Active = Card.Object.Active = false;
        Object.Opacity = 0;
    }

    protected override void Start()
    {
        // The game's music goes on below our adverts, which have none of their own.
        Sounds.Current.Pause(false);
        Object.FadeTo(1, Motion.Dim);
        Arrive(Figure, from: new(-Stage.Width, 0), FigureArrives);
        After(NameAt, () => PopIn(Name));
        After(CardAt, () => Arrive(Card.Object, from: new(0, -220), Motion.Page));
    }

    protected override void Frame()
    {
        played += Clock.Current.FrameTime;
        if (!isOver)
        {
            CountDown();
        }

        swayed += Stage.Liveliness.FrameTime;
        var swing = MathF.Sin(swayed * MathF.Tau / Subject.SwaySeconds);
        Figure.Box.Angle = swing * Subject.Degrees;
        Figure.Box.Shift = swing * Subject.Drift;
    }

    protected override void Paused(bool paused) => Sounds.Current.Pause(paused);

    /// <summary>Whoever closes the window in place of a video that counts still gets its reward.</summary>
    protected override void Quitting()
    {
        if (IsRewarded && isOver)
        {
            Closed?.Invoke();
            AdNetwork.Current.Step();
        }
    }

    private static void PopIn(SceneObject thing)
    {
        thing.Active = true;
        thing.Box.Scale = new(0.4f);
        thing.ScaleTo(1, Motion.Petal).With(Ease.OutBack);
    }

    private static void Arrive(SceneObject thing, Vector2 from, float seconds)
    {
        var place = thing.Box.Position;
        thing.Active = true;
        thing.Box.Position = place + from;
        thing.MoveTo(place, seconds).With(Ease.OutQuart);
    }

    private void CountDown()
    {
        var left = Seconds - played;
        Stage.Liveliness.Wake();
        Ring.Amount = left / Seconds;
        Left.Content = $"{MathF.Ceiling(left):0}";
        if (left > 0)
        {
            return;
        }

        isOver = true;
        Waiting.Active = false;
        PopIn(Done);
        if (IsRewarded)
        {
            AudioManager.instance?.PlaySound(IsMuted ? "" : "AchievementClaim");
            Earned?.Invoke();
        }
    }

    private void OpenPage()
    {
        Clicked?.Invoke();
        ServicePages.Open(Subject.Id);
    }

    private void Leave()
    {
        if (played < DeafFor || !this.Alive())
        {
            return;
        }

        Closed?.Invoke();
        Object.Destroy();
    }
}
