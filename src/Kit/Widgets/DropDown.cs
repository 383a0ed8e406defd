/*
 * Shows one entry of a list of strings on a button; pressing it builds a panel of rows under the
 * stage's root, outside this widget's own object. The choice is an index into the options, and
 * every change of it passes through SetQuietly, which also writes the button's label. A pressed
 * row closes the list and then sets Chosen, which raises Changed if the index differs. The open
 * list is a snapshot of options and choice, so it is closed when the options are replaced or the
 * widget is disabled.
 */
namespace Game.Widgets;

/// <summary>Shows the chosen entry of a list, and opens the list when it is pressed.</summary>
public sealed class DropDown : Widget, ITakesEscape
{
    private const float RowHeight = 60;
    private const float Margin = 12;

    private readonly List<string> options = [];
    private readonly Button button = new() { Kind = ButtonKind.Quiet, Font = Fonts.Subheading };
    private SceneObject? list;
    private int chosen = -1;

    public DropDown()
    {
        TakesHits = false;
        button.Clicked += Open;
        Parts.Add(new SceneObject("Current")
        {
            button,
            new SceneObject("Arrow", Box.Pinned(new(1, 0.5f), offset: new(-34, 0), size: new(28)))
            {
                new Picture { Name = "signs/caret-down-bold", Tint = Colours.Text },
            },
        });
    }

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            // The open rows hold indices into the old entries, so they go first.
            Close();
            options.Clear();
            options.AddRange(value);
            // Fits the old index to the new entries and rewrites the label. Changed isn't raised,
            // even if the index moves.
            SetQuietly(chosen);
        }
    }

    /// <summary>The number of the chosen entry, or -1.</summary>
    public int Chosen
    {
        get => chosen;
        set
        {
            var before = chosen;
            SetQuietly(value);
            // Compared after clamping: with three options and 2 chosen, setting 7 gives 2 again
            // and raises nothing.
            if (chosen != before)
            {
                Changed?.Invoke(chosen);
            }
        }
    }

    /// <summary>Shown while nothing is chosen.</summary>
    public string Placeholder { get; set; } = "";

    public bool IsOpen => list.Alive();

    public event Action<int>? Changed;

    public void SetQuietly(int next)
    {
        // With no options both limits are -1, so nothing is chosen.
        chosen = Math.Clamp(next, -1, options.Count - 1);
        button.Label = chosen < 0 ? Placeholder : options[chosen];
    }

    public void Open()
    {
        if (IsOpen || options.Count == 0)
        {
            return;
        }

        // It lies above everything, so no list or popup around it can cut it off.
        var outside = new ClickArea();
        outside.Clicked += Close;
        list = new SceneObject("Options") { new Layer { Level = Levels.Options }, outside, MakeList() };
        Stage.Root.Add(list);
    }

    public void Close()
    {
        if (!IsOpen)
        {
            return;
        }

        // The keys return to the button while the list still exists, so that their holder isn't
        // destroyed with it.
        if (Stage.Keys.Holder?.Object.IsWithin(list!) == true)
        {
            Stage.Keys.Give(button);
        }

        list!.Destroy();
        list = null;
    }

    bool ITakesEscape.Escaped()
    {
        // Read before closing, which resets it. Escape counts as used only if there was a list to
        // close.
        var wasOpen = IsOpen;
        Close();
        return wasOpen;
    }

    /// <summary>
    /// The list hangs on the stage's root, so it wouldn't vanish with this object.
    /// </summary>
    protected override void Disable() => Close();

    private SceneObject MakeList()
    {
        var (low, high) = Box.CanvasBounds();
        // The room on either side, less one margin towards the button and one at the stage's edge.
        var (below, above) = (low.Y + Stage.Height / 2 - 2 * Margin, Stage.Height / 2 - high.Y - 2 * Margin);
        var height = options.Count * RowHeight + 2 * Margin;
        // Opens below if all rows fit there or there is more room than above. Five rows need 324;
        // with 200 below and 300 above it opens above, cut to 4.5 rows, which is 294.
        var isBelow = height <= below || below > above;
        height = Fit(height, isBelow ? below : above);
        var rows = new SceneObject("Rows", Box.At(0, 0, high.X - low.X - 24, options.Count * RowHeight))
        {
            new Column { Beside = Place.Stretch },
            Enumerable.Range(0, options.Count).Select(MakeRow),
        };
        var scroll = new ScrollView { Content = rows };
        var panel = new SceneObject("Panel", Box.Sized(high.X - low.X, height))
        {
            new Panel { Radius = Radii.MatchCard, Shadow = Shadows.Popup },
            new SceneObject("Window", Box.Inset(Margin, Margin, Margin, Margin)) { new Mask { Radius = 18 }, scroll, rows },
        };
        panel.Box.Pivot = new Vector2(0.5f, isBelow ? 1 : 0);
        panel.Box.Position = new Vector2((low.X + high.X) / 2, isBelow ? low.Y - Margin : high.Y + Margin);
        return panel;
    }

    /// <summary>A list that is too long ends with half a row, so that one sees that it goes on.</summary>
    private static float Fit(float height, float room) =>
        height <= room ? height : (MathF.Floor((room - 2 * Margin) / RowHeight - 0.5f) + 0.5f) * RowHeight + 2 * Margin;

    private SceneObject MakeRow(int option)
    {
        var row = new OptionRow { IsChosen = option == chosen };
        row.Clicked += () =>
        {
            // Closed first, so that listeners to Changed find the list gone.
            Close();
            Chosen = option;
        };
        return new SceneObject(options[option], Box.Sized(100, RowHeight))
        {
            row,
            new SceneObject("Label", Box.Inset(20, 0, 20, 0))
            {
                new Text { Content = options[option], Font = Fonts.Body, Align = Align.Left },
            },
        };
    }

    private sealed class OptionRow : Clickable
    {
        private readonly SKPaint paint = new() { IsAntialias = true };

        public bool IsChosen { get; init; }

        protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
        {
            var colour = IsChosen ? Colours.Pale : State == ClickState.Normal ? SKColors.Transparent : Colours.SurfaceQuiet;
            canvas.DrawRoundRect(SKRect.Inflate(rect, 0, -2), 18, 18, paint.In(colour, opacity));
        }
    }
}
