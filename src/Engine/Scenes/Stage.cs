using Base;
using SkiaSharp;

namespace Engine;

/// <summary>The running game: its scenes, and everything that moves them on, step by step.</summary>
public sealed class Stage
{
    public const float Width = 750;
    public const float Height = 1334;
    public const int StepsPerSecond = 60;

    private readonly FrameList frames = new("Frame", component => component.Frame());
    private readonly FrameList lateFrames = new("LateFrame", component => component.LateFrame());
    private readonly List<SceneComponent> starting = [];
    private readonly List<SceneObject> buried = [];
    private SceneObject? cover;
    private double coverTime;

    public Stage()
    {
        // Code that can't see the engine asks for texts too.
        _ = Texts.Current;
        Root = new SceneObject("Stage", Box.Sized(Width, Height));
        Root.JoinStage(this);
        Scenes = new Scenes(this);
        Input = new PointerInput(this);
        Keys = new KeyInput(this);
        DrawList = new DrawList(this);
    }

    public static Stage Current => World.Current.Get<Stage>();

    /// <summary>Holds the loaded scenes and what is kept across them.</summary>
    public SceneObject Root { get; }

    public Scenes Scenes { get; }

    public Routines Routines { get; } = new();

    public Tweens Tweens { get; } = new();

    public Liveliness Liveliness { get; } = new();

    public PointerInput Input { get; }

    public KeyInput Keys { get; }

    /// <summary>Raised after all frame and late hooks, when places are final; layouts settle here.</summary>
    public event Action? LayingOut;

    /// <summary>Counts changes of what can be seen; the window draws when it has moved.</summary>
    public int Version { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Something hides the whole game, which stands still behind it.</summary>
    public bool IsCovered => cover != null;

    /// <summary>What the window shows of the canvas and beside it, as painters see it.</summary>
    public SKRect View
    {
        get => DrawList.Surroundings.View;
        internal set
        {
            if (DrawList.Surroundings.View != value)
            {
                DrawList.Surroundings.View = value;
                MarkChanged();
            }
        }
    }

    /// <summary>The window's pixels to a unit of the canvas, 0 before anything was drawn.</summary>
    internal float Scale { get; set; }

    internal DrawList DrawList { get; }

    internal int AllChangedAt { get; private set; }

    internal List<Area> Areas { get; } = [];

    /// <summary>Has the window draw all of its picture again. For a part of it, <see cref="SceneObject.Redraw"/> is far quicker.</summary>
    public void MarkChanged() => AllChangedAt = CountChange();

    /// <summary>One step of the game's time.</summary>
    public void Step()
    {
        if (cover.Alive())
        {
            StepCover(cover);
            return;
        }

        Uncover();
        Clock.Current.NextFrame(1f / StepsPerSecond);
        Scenes.Step();
        Input.Step();
        Keys.Step();
        Liveliness.Step();
        RunStarts();
        Engine.Areas.Step(this);
        frames.Run();
        Routines.Step();
        Tweens.Step();
        lateFrames.Run();

        // What was made in this step looks right from its first picture on.
        RunStarts();
        LayingOut?.Invoke();
        EndLives();
        Routines.StepFrameEnd();
        Input.EndStep();
    }

    public void Draw(SKCanvas canvas) => DrawList.Paint(canvas);

    public void Pause(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            Tell("Paused", component => component.Paused(paused), within: cover);
        }
    }

    /// <summary>Until this object is destroyed, only it moves on; to everything else the game is paused.</summary>
    public void Cover(SceneObject scene)
    {
        (cover, coverTime) = (scene, Clock.Current.GameTime);
        Keys.Give(null);
        Tell("Paused", component =>
        {
            if (!component.Object.IsWithin(scene))
            {
                component.Paused(true);
            }
        });
    }

    public void Focus(bool focused)
    {
        if (!focused)
        {
            Input.Release();
        }

        Tell("Focused", component => component.Focused(focused));
    }

    /// <summary>Focus lost, paused, quitting, then everything is destroyed.</summary>
    public void Quit()
    {
        Focus(false);
        Pause(true);
        Tell("Quitting", component => component.Quitting());
        foreach (var child in Root.Children.ToArray())
        {
            child.DestroyNow();
        }
    }

    internal void Join(SceneComponent component)
    {
        if (component is Area area)
        {
            Areas.Add(area);
        }

        if (!component.IsStarted)
        {
            starting.Add(component);
        }

        var hooks = Hooks.Of(component);
        if (hooks.Frame)
        {
            frames.Add(component);
        }

        if (hooks.LateFrame)
        {
            lateFrames.Add(component);
        }
    }

    internal void Leave(SceneComponent component)
    {
        if (component is Area area)
        {
            Areas.Remove(area);
        }

        Routines.Stop(component);
        starting.Remove(component);
        var hooks = Hooks.Of(component);
        if (hooks.Frame)
        {
            frames.Remove(component);
        }

        if (hooks.LateFrame)
        {
            lateFrames.Remove(component);
        }
    }

    internal void Bury(SceneObject scene) => buried.Add(scene);

    internal int CountChange() => ++Version;

    /// <summary>The cover has a time of its own. Whoever asks between two steps finds the game's time standing.</summary>
    private void StepCover(SceneObject only)
    {
        var clock = Clock.Current;
        var gameTime = clock.GameTime;
        clock.GameTime = coverTime;
        clock.NextFrame(1f / StepsPerSecond);
        Input.Step();
        Keys.Step();
        Liveliness.Step();
        RunStarts(only);
        frames.Run(only);
        Tweens.Step(only);
        LayingOut?.Invoke();
        EndLives();
        Input.EndStep();
        (coverTime, clock.GameTime) = (clock.GameTime, gameTime);
    }

    private void Uncover()
    {
        if (cover != null)
        {
            cover = null;
            Tell("Paused", component => component.Paused(IsPaused));
        }
    }

    private void RunStarts(SceneObject? within = null)
    {
        if (starting.Count == 0)
        {
            return;
        }

        var ready = TakeStarting(within);
        foreach (var component in ready)
        {
            if (component.IsOn && !component.Object.IsDestroyed && !component.IsStarted)
            {
                component.IsStarted = true;
                component.Guard("Start", component.Start);
            }
        }
    }

    private SceneComponent[] TakeStarting(SceneObject? within)
    {
        var ready = starting.FindAll(IsDue);
        starting.RemoveAll(IsDue);
        return [.. ready.OrderBy(component => component.Order)];

        bool IsDue(SceneComponent component) => within == null || component.Object.IsWithin(within);
    }

    private void EndLives()
    {
        for (var i = 0; i < buried.Count; i++)
        {
            buried[i].RunLastHooks();
        }

        buried.Clear();
    }

    private void Tell(string hook, Action<SceneComponent> call, SceneObject? within = null)
    {
        foreach (var component in (within ?? Root).FindAll<SceneComponent>().ToArray())
        {
            if (component.IsOn && component.Object.Alive())
            {
                component.Guard(hook, () => call(component));
            }
        }
    }
}
