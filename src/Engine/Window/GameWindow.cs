/*
 * Runs a stage inside an SDL window: it waits for events, passes them on as input, makes the steps
 * that are due and paints what changed. Open prepares SDL, creates the window and registers the
 * services that depend on the system; Run then repeats Turn until Close is called or the app is
 * asked to quit. Each Turn hears the waiting events first and then calls MoveOn, which steps the
 * stage and draws. The stage's version and the time of the last picture decide whether Draw paints
 * at all. Dispose ends the window and SDL's video part, so nothing here may be used after it.
 */
using System.Numerics;
using Base;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The native window: shows the stage, and hands mouse and keys to it.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const string Icon = "pictures/icon.png";
    private const int IconSize = 128;

    // Mice speak up to a thousand times a second; no monitor shows more than this of it.
    private const double ShortestPicture = 1.0 / 240;

    private const double SecondsUntilStill = 0.25;

    private readonly Stage stage;
    private readonly SDL_Window* window;
    private readonly Painting painting;
    private readonly WritingHelp writing;
    private readonly HeldWindow held;
    private readonly StepTimer timer = new();
    private readonly SceneFade fade;
    private readonly PixelBudget pixels = World.Current.Get<PixelBudget>();
    /// <summary>
    /// The stage's version in the last picture. While it equals the stage's own, Draw has nothing
    /// to do.
    /// </summary>
    private int drawnVersion = -1;
    private double drawnAt;
    /// <summary>
    /// When the last event came, in the same real time as drawnAt. The later of the two tells Turn
    /// how long all has been still.
    /// </summary>
    private double heardAt;
    private bool isOpen = true;

    private GameWindow(Stage stage, SDL_Window* window)
    {
        this.stage = stage;
        this.window = window;
        var context = SDL_GL_CreateContext(window);
        // A window made without OpenGL gets no context. The null goes on to Painting.For, and
        // there is no swap interval to set.
        if (context != null)
        {
            SDL_GL_SetSwapInterval(1);
        }

        painting = Painting.For(window, context);
        writing = new WritingHelp(stage, window);
        // MoveOn is handed over as a callback, so it has to work without the waiting and hearing
        // that Turn does before it.
        held = new HeldWindow(window, MoveOn);
        fade = new SceneFade(stage);
        // The picture is taken while the event is being raised, so the fade starts from what the
        // stage holds at that moment.
        stage.Scenes.Leaving += _ => fade.Begin(Capture());
    }

    /// <summary>Called before each step, for what the game must drive.</summary>
    public Action? Stepping { get; set; }

    public string PaintedWith => painting.Name;

    public Screen Screen
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            // Never less than 1 by 1, so that nobody divides by zero or asks for an empty surface.
            return new Screen(Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Opens a window as large as last time, or throws when this machine has no display.</summary>
    public static GameWindow Open(Stage stage, string title, (int Width, int Height)? size = null)
    {
        NativeHeap.GiveBackWhatIsFreed();

        // Text fields show themselves what an input method has not settled yet.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        SDL_SetAppMetadata("Quintle", App.Current.Version, "quintle");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new NoDisplayException(SDL_GetError() ?? "");
        }

        // A size from the caller wins over the usual one.
        var (width, height) = size ?? WindowSize.Usual();
        // Has to come before the window is created, because SDL reads the OpenGL attributes at
        // that point.
        Painting.AskForOpenGl();
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null)
        {
            // Second try, without OpenGL. Only when this fails too is there no display to speak
            // of.
            window = SDL_CreateWindow(title, width, height, flags);
        }

        if (window == null)
        {
            throw new NoDisplayException(SDL_GetError() ?? "");
        }

        SDL_SetWindowMinimumSize(window, WindowSize.LeastWidth, WindowSize.LeastHeight);
        WindowSize.BringTitleOntoScreen(window);
        ShowIcon(window);
        World.Current.Set<Clipboard>(new SystemClipboard());
        World.Current.Set<Links>(new SystemLinks());
        World.Current.Set<PicturePicker>(new SystemPicturePicker(window));
        var opened = new GameWindow(stage, window);
        // Needs the finished GameWindow, so it comes after the constructor, unlike the services
        // above.
        World.Current.Set<Notices>(new SystemNotices(opened));
        return opened;
    }

    /// <summary>Runs the game until the window closes.</summary>
    public void Run()
    {
        // Both conditions are read between turns only: a turn in which Close is called still runs
        // to its end.
        while (isOpen && !App.Current.QuitAsked)
        {
            Turn();
        }
    }

    /// <summary>Waits for the next step or event, moves the game on and shows what changed.</summary>
    public void Turn()
    {
        SDL_Event happened;
        var now = Clock.Current.RealTime;

        // While nothing moves, three steps are made at a time. Whatever the player does ends that at once.
        var isStill = now - Math.Max(drawnAt, heardAt) > SecondsUntilStill;
        // A paused stage is looked at four times a second. Otherwise the timer says how long to
        // wait, for one step or for three. An event ends the wait early.
        var wait = stage.IsPaused ? 0.25 : timer.Wait(now, isStill ? 3 : 1);
        // Rounded up to whole milliseconds, so as not to wake just before a step is due: 0.0161
        // seconds become 17.
        if (SDL_WaitEventTimeout(&happened, (int)Math.Ceiling(wait * 1000)))
        {
            heardAt = Clock.Current.RealTime;
            // The wait has already taken the first event from the queue, so it is heard before
            // polling for more. The queue is emptied before the game moves on, and the steps see
            // all the input so far.
            do
            {
                Hear(happened);
            }
            while (SDL_PollEvent(&happened));
        }

        MoveOn();
    }

    public void Close() => isOpen = false;

    /// <summary>Brings the window in front of all others.</summary>
    public void Raise()
    {
        SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Lets the window's sign blink until the player looks.</summary>
    public void CallAttention() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    /// <summary>The picture that the window shows.</summary>
    public SKImage Capture()
    {
        // Paints the whole stage onto the painter's surface, outside the usual round of Draw. The
        // draw list then forgets its picture, so that the next Draw doesn't build on what was
        // there before. The image belongs to the caller.
        var screen = Screen;
        var surface = painting.Begin(screen.Width, screen.Height);
        screen.Draw(surface.Canvas, stage);
        stage.DrawList.ForgetPicture();
        return surface.Snapshot();
    }

    public void Dispose()
    {
        // The order matters: the size is read while the window still exists, what was built on the
        // window goes before it, and SDL's video part goes last.
        WindowSize.Remember(window);
        held.Dispose();
        writing.Dispose();
        fade.Dispose();
        painting.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private void MoveOn()
    {
        if (stage.IsPaused)
        {
            // Keeps the time spent paused from being made up in a burst of steps afterwards.
            // Stepping is still called, so what the game drives goes on while the stage rests.
            timer.Reset();
            Stepping?.Invoke();
            return;
        }

        // The number due is asked for once. If 3 are due, the stage steps three times and is drawn
        // once.
        for (var due = timer.Due(Clock.Current.RealTime); due > 0; due--)
        {
            Stepping?.Invoke();
            stage.Step();
        }

        // What is held stays under the pointer, also between two steps.
        if (stage.Input.IsDragging)
        {
            stage.Input.Step();
        }

        writing.Follow(Screen);
        Draw();
    }

    private static void ShowIcon(SDL_Window* window)
    {
        // A missing file and an unreadable one both end as null in pixels. That is logged, and the
        // window opens without the icon.
        using var picture = Content.PathOf(Icon) is { } path ? SKBitmap.Decode(path) : null;
        var size = new SKImageInfo(IconSize, IconSize, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var pixels = picture?.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (pixels == null)
        {
            Log.Error($"[Window] Can't read the picture '{Icon}'.");
            return;
        }

        // SDL names the channels from the highest bit down, Skia in the order of bytes. On a
        // little-endian machine both names mean red, green, blue, alpha in memory.
        const SDL_PixelFormat format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
        // The surface only borrows the pixels, so the bitmap has to outlive it. SDL keeps its own
        // copy for the icon, which is why the surface can go right away.
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, format, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    private void Draw()
    {
        var now = Clock.Current.RealTime;
        // A change that comes too soon after the last picture isn't lost: drawnVersion stays as it
        // was, so a later call paints it.
        if (drawnVersion == stage.Version || now - drawnAt < ShortestPicture)
        {
            return;
        }

        // Noted before painting, so that a change made while painting still leads to another
        // picture.
        drawnVersion = stage.Version;
        drawnAt = now;
        var screen = Screen;
        var canvas = painting.Begin(screen.Width, screen.Height).Canvas;
        pixels.Fit(screen);
        // Only a surface that still holds the last picture can be painted in part. Otherwise the
        // list forgets that picture first, and everything is painted anew. Fit comes before this,
        // as IsFull is read after it.
        var isWhole = !painting.HoldsLast || pixels.IsFull;
        if (isWhole)
        {
            stage.DrawList.ForgetPicture();
        }

        var painted = screen.Draw(canvas, stage, isOverLast: true);
        fade.Draw(canvas, screen);
        // Only the painted area is handed to the window; when it is empty, the window keeps what
        // it shows.
        if (!painted.IsEmpty)
        {
            painting.Show(painted);
        }

        pixels.Trim(isWhole);
    }

    private void Hear(in SDL_Event happened)
    {
        // Tools show several games at once; each hears what happens to its own window.
        fixed (SDL_Event* all = &happened)
        {
            var other = SDL_GetWindowFromEvent(all);
            // An event that belongs to no window, such as the one for quitting, gives null and is
            // heard here too.
            if (other != null && other != window)
            {
                return;
            }
        }

        var input = stage.Input;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Move(OnCanvas(happened.motion.x, happened.motion.y));
                break;
            // Button 1 is the left one; the others fall through to HearWindow, which ignores them.
            // Only a click count of exactly 2 is a second press, so a third quick click counts as
            // a first.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.button == 1:
                input.Press(OnCanvas(happened.button.x, happened.button.y), isSecond: happened.button.clicks == 2);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.button == 1:
                input.Release(OnCanvas(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                stage.Keys.Press(Keyboard.KeyOf(happened.key), Keyboard.ModifiersOf(happened.key));
                // While text input is on, SDL sends the letters as events of their own, and typing
                // them here as well would double them. The key press goes first in either case.
                if (!writing.IsWriting && Keyboard.LetterOf(happened.key) is { } letter)
                {
                    stage.Keys.Type(letter);
                }

                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                stage.Keys.Release(Keyboard.KeyOf(happened.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                stage.Keys.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                stage.Keys.Compose(happened.edit.GetText() ?? "", happened.edit.start);
                break;
            default:
                HearWindow(happened.Type);
                break;
        }
    }

    private void HearWindow(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                stage.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                stage.Focus(false);
                break;
            // With the button down the pointer may leave the window without ending what it holds.
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when !stage.Input.IsDown:
                stage.Input.Leave();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                // From here on Turn waits a quarter of a second at a time and MoveOn neither steps
                // nor draws, until the window is restored or shown.
                stage.Pause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                stage.Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                // Nothing in the stage has moved, yet the window needs a new picture, and Draw
                // passes over a stage whose version is the same.
                stage.MarkChanged();
                break;
        }
    }

    private Vector2 OnCanvas(float x, float y)
    {
        // SDL reports the mouse in window units, while Screen is measured in pixels. At a density
        // of 2, an x of 100 is pixel 200.
        var density = SDL_GetWindowPixelDensity(window);
        return Screen.ToCanvas(x * density, y * density);
    }
}

/// <summary>This machine has no screen that a window could open on.</summary>
public sealed class NoDisplayException(string reason) : Exception($"No window can be opened here: {reason}.");
