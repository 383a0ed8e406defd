/*
 * Assembles a page of live widgets that react to input, unlike a still picture. Make collects the
 * sections and then adds the popup button, whose handler needs the finished scene. Where widgets
 * work together, they are wired here: choices join a ChoiceGroup, a ScrollView and a PageView are
 * handed the content that is also their sibling, and Link ties the page dots to the page view.
 * ShowPopup builds a new popup at each click and destroys it when it has left.
 */
using static Game.Gallery.Captions;

namespace Game.Gallery;

/// <summary>Everything else that can be pressed, moved or written in, ready to be tried.</summary>
internal static class GalleryWidgets
{
    [Sample("GalleryWidgets")]
    [Template("Scenes/GalleryWidgets")]
    public static SceneObject Make()
    {
        var scene = new SceneObject("GalleryWidgets")
        {
            new Panel { Fill = Colours.Page },
            Write("Widgets", Fonts.Title with { Size = 46 }, 32, 60),
            Switches(),
            Fields(),
            List(),
            Pages(),
            Signs(),
        };
        // Added after the initialiser because the scene can't be passed on before it has been
        // assigned.
        scene.Add(OpenPopup(scene));
        return scene;
    }

    private static IEnumerable<SceneObject> Switches()
    {
        yield return new("Toggle", Box.At(32, 92, 104, 56)) { new Toggle { IsToggled = true } };
        yield return new("Off", Box.At(152, 92, 104, 56)) { new Toggle() };
        yield return new("Locked", Box.At(272, 92, 104, 56)) { new Toggle { Interactable = false, Sign = "signs/lock-simple-fill" } };
        yield return new("Slider", Box.At(410, 98, 308, 44)) { new Slider { Most = 5, Step = 1, Value = 2 } };

        // AllowsNone is set and no choice is toggled here, so the group begins with nothing
        // chosen.
        var group = new ChoiceGroup { AllowsNone = true };
        var row = new SceneObject("Choice", Box.At(32, 168, 340, 64)) { group, new Row { Spacing = 12 } };
        foreach (var size in new[] { "Small", "Medium", "Large" })
        {
            // Each choice is added twice for different reasons: to the group, which links it with
            // the others, and to an object in the row, which puts it on the page. Three of 104
            // with two gaps of 12 take 336 of the row's 340.
            var choice = new Choice();
            group.Add(choice);
            row.Add(new SceneObject(size, Box.Sized(104, 60))
            {
                choice,
                new SceneObject("Label") { new Text { Content = size, Font = Fonts.Chip, Colour = Colours.Text } },
            });
        }

        yield return row;
        yield return new("Language", Box.At(410, 168, 308, 60))
        {
            new DropDown { Options = ["English", "Deutsch", "Français", "Svenska", "Español", "Italiano", "Dansk", "Norsk", "Nederlands"], Chosen = 0 },
        };
    }

    private static IEnumerable<SceneObject> Fields()
    {
        var name = new InputField { Shadow = Shadows.Pill, Placeholder = { Content = "Write a message…" } };
        yield return new("Message", Box.At(32, 256, 460, 72)) { name };
        var code = new InputField { Back = Colours.SurfaceQuiet, Placeholder = { Content = "Code" }, Font = Fonts.Heading };
        code.Field.Limit = 9;
        // Runs on single characters: a becomes A, 7 stays 7, and a space or é gives '\0'. The
        // ASCII test comes first, so accented letters are refused rather than put in upper case.
        code.Field.Filter = (_, _, character) => char.IsAsciiLetterOrDigit(character) ? char.ToUpperInvariant(character) : '\0';
        yield return new("Code", Box.At(508, 256, 210, 72)) { code };

        yield return new("Letter", Box.At(112, 1056, 606, 72).HeldAt(0.5f, 0))
        {
            new InputField { Grows = true, Shadow = Shadows.Pill, Placeholder = { Content = "Write more than a line…" } },
        };
    }

    private static IEnumerable<SceneObject> List()
    {
        // The height is given as 0 and left to the Column, which has FitsHeight set, since the
        // number of rows depends on the portraits.
        var rows = new SceneObject("Rows", Box.At(0, 0, 702, 0)) { new Column { Spacing = 10, FitsHeight = true } };
        // Names with a slash are left out before counting, so places run 1, 2, 3 without gaps.
        foreach (var (portrait, place) in Portrait.Names.Where(name => !name.Contains('/')).Select((name, i) => (name, i + 1)))
        {
            // The score falls by 321 a place, so the ranking stays in order: 11679 for place 1,
            // 11358 for place 2. It would drop below zero from place 38 on.
            rows.Add(GalleryRows.Make(place, portrait, portrait, 12000 - 321 * place));
        }

        // The same rows object is both the ScrollView's Content and a child here: one reference to
        // move it, one to have it in the scene under the mask.
        yield return new("List", Box.At(24, 350, 702, 390)) { new Mask { Radius = Radii.MatchCard }, new ScrollView { Content = rows }, rows };
    }

    /// <summary>
    /// Makes one page for each of the first seven styles, or fewer if there are fewer. View and
    /// dots are made before the objects that hold them because Link needs both.
    /// </summary>
    private static IEnumerable<SceneObject> Pages()
    {
        var pages = new SceneObject("Pages")
        {
            TileStyle.All.Take(7).Select(style => new SceneObject(style.Name)
            {
                new SceneObject("Card", Box.Inset(16, 6, 16, 30)) { new Panel { Radius = Radii.Panel, Shadow = Shadows.Card } },
                new SceneObject("Tile", Box.Sized(120, 120, 0, 18)) { new LetterTile { Style = style, Letter = "A", Points = 1 } },
            }),
        };
        var view = new PageView { Pages = pages };
        var dots = new PaginationContainer();
        yield return new("View", Box.At(24, 762, 340, 230)) { new Mask(), view, pages };
        yield return new("Dots", Box.At(24, 996, 340, 30)) { dots, new Row { Spacing = 12, Along = Place.Middle }, new Link(view, dots) };
    }

    private static IEnumerable<SceneObject> Signs()
    {
        var time = new Text { Font = Fonts.Heading, Colour = Colours.Text };
        yield return Spinner.Make(Box.At(400, 790, 60, 60));
        // The end is fixed when the scene is made. With 61 minutes, the countdown passes the
        // one-hour mark after a minute, so both sides of it can be seen.
        yield return new("Time", Box.At(480, 790, 238, 60)) { time, new Countdown(TimeBy.Machine) { Text = time, End = Clock.Current.UtcNow.AddMinutes(61) } };
        yield return new("Level", Box.At(400, 880, 90, 90))
        {
            new Blossom { Border = SKColors.White, BorderWidth = 5 },
            new SceneObject("Number") { new Text { Content = "12", Font = Fonts.Heading, Colour = SKColors.White } },
        };
        yield return new("Flower", Box.At(510, 890, 70, 70)) { new Blossom { Colour = SKColors.White, Centre = SKColor.Parse("#FFC335") } };
        yield return new("Multiplier", Box.At(600, 870, 112, 112))
        {
            new Blossom { Side = Colours.SidePurple, SideHeight = 8 },
            new SceneObject("Number") { new Text { Content = "×3", Font = Fonts.Points, Colour = SKColors.White } },
        };
        yield return new("Back", Box.At(32, 1062, 60, 60)) { new Button { Icon = "signs/arrow-left-bold", IconSize = 34, Side = 0, Shadow = Shadows.Toast } };
    }

    private static SceneObject OpenPopup(SceneObject scene)
    {
        var open = new Button { Kind = ButtonKind.Primary, Label = "Open a popup", Font = Fonts.ButtonLarge, Side = 12 };
        // The popup is built on the click, not ahead, so it can be opened again after the last one
        // was destroyed.
        open.Clicked += () => ShowPopup(scene);
        return new("Open", Box.At(165, 1170, 420, 104)) { open };
    }

    private static void ShowPopup(SceneObject scene)
    {
        var (dim, frame) = (new Dim(), new PopupFrame());
        var fine = new Button { Kind = ButtonKind.Primary, Label = "Fine" };
        var popup = new SceneObject("Popup")
        {
            dim,
            new SceneObject("Panel", Box.At(55, 400, 640, 400))
            {
                frame,
                new SceneObject("Title", Box.At(40, 60, 560, 80)) { new Text { Content = "Good game!", Font = Fonts.Title, Colour = Colours.Text } },
                new SceneObject("Fine", Box.At(195, 240, 250, 84)) { fine },
            },
        };
        // The dimmed background, the Fine button and the frame's close button lead to the same way
        // out.
        dim.Clicked += Leave;
        fine.Clicked += Leave;
        frame.Close.Clicked += Leave;
        // The popup joins the scene before Appear is called on its frame.
        scene.Add(popup);
        frame.Appear();

        void Leave()
        {
            dim.Leave();
            // Destroy is passed on, not called: the popup must stay in the scene until the frame
            // has finished leaving, or there would be nothing left to show.
            frame.Leave(popup.Destroy);
        }
    }

    /// <summary>One of several sizes.</summary>
    private sealed class Choice : ToggleSwitch
    {
        private readonly SKPaint paint = new() { IsAntialias = true };

        /// <summary>
        /// The look depends on IsToggled, so a change must ask for a redraw. Without an Object
        /// there is nothing to redraw and the call is skipped.
        /// </summary>
        protected override void Update() => Object?.Redraw();

        protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
        {
            // Set at every draw because the paint is kept between draws and would otherwise hold
            // the colour of the last state.
            paint.Color = IsToggled ? Colours.Pale : SKColors.White;
            canvas.DrawRoundRect(rect, 24, 24, paint);
        }
    }

    private sealed class Link(PageView view, PaginationContainer dots) : SceneComponent
    {
        protected override void Start()
        {
            // The dots are counted from the pages' children, so the pages must be filled before
            // Start. Initialising comes before subscribing, so that no turn reaches dots that
            // haven't been set up.
            dots.Initialize(view.Pages.Children.Count);
            view.Turned += dots.GoToIndex;
        }
    }
}
