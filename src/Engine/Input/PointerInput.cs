using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Turns what the mouse or a finger does into presses, clicks, drags and hovers of what lies below it.</summary>
public sealed class PointerInput
{
    /// <summary>A hand that clicks may slip so many times further than a drag needs to begin.</summary>
    private const float Slip = 2.5f;

    private static readonly Vector2 Nowhere = new(-10000);

    private readonly Stage stage;
    private readonly Queue<Raw> waiting = new();
    private Vector2 pressPlace;
    private SceneObject? pressedOver;
    private SceneComponent? pressed;
    private SceneComponent? clickable;
    private SceneComponent? draggable;
    private SceneComponent? hovered;
    private Clickable? lastButton;
    private int hoveredFor = -1;

    internal PointerInput(Stage stage) => this.stage = stage;

    private enum Kind
    {
        Move,
        Press,
        SecondPress,
        Release,
        Wheel,
    }

    /// <summary>Canvas units that the pointer must move before a press becomes a drag.</summary>
    public float DragThreshold { get; set; } = 10;

    public Vector2 Place { get; private set; } = Nowhere;

    public bool IsDown { get; private set; }

    /// <summary>True for one step, whatever was pressed; seen by frame hooks before the click of the same tap.</summary>
    public bool PressedNow { get; private set; }

    /// <summary>True for one step, whatever was released.</summary>
    public bool ReleasedNow { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether it is over a place to write in.</summary>
    public bool IsOverText { get; private set; }

    private bool WouldLoseClick => clickable != null && clickable.Object != draggable?.Object;

    public void Move(Vector2 to) => waiting.Enqueue(new Raw(Kind.Move, to));

    /// <summary>The pointer is over nothing any more, as when it leaves the window.</summary>
    public void Leave() => Move(Nowhere);

    /// <param name="isSecond">Of a double click.</param>
    public void Press(Vector2 at, bool isSecond = false) => waiting.Enqueue(new Raw(isSecond ? Kind.SecondPress : Kind.Press, at));

    public void Release(Vector2 at) => waiting.Enqueue(new Raw(Kind.Release, at));

    public void Wheel(Vector2 lines) => waiting.Enqueue(new Raw(Kind.Wheel, lines));

    /// <summary>Ends a press or drag that can't go on, as when the window loses the keyboard.</summary>
    public void Release()
    {
        // A press may still wait to be heard, and also the end of a quick tap.
        Step();
        if (IsDown && waiting.All(raw => raw.Kind != Kind.Release))
        {
            ForgetClick();
            Release(Place);
            Step();
        }
    }

    /// <summary>Everything under a point of the canvas that takes hits, the topmost first.</summary>
    public IEnumerable<SceneObject> Under(Vector2 point) => stage.DrawList.Hits(new SKPoint(point.X, -point.Y));

    /// <summary>Whether the pointer rests on it or on something in it.</summary>
    public bool IsOver(SceneObject thing) => Top()?.IsWithin(thing) == true;

    /// <summary>Whether a press on its middle would meet something else before it. It may be flying, when it takes no press itself.</summary>
    public bool IsCovered(SceneObject thing) => stage.DrawList.IsCovered(thing);

    internal void Step()
    {
        // Even the quickest tap is held for a step, so that frame hooks see the press before the click.
        while (waiting.TryPeek(out var raw) && !(PressedNow && raw.Kind == Kind.Release))
        {
            stage.Liveliness.Wake();
            Hear(waiting.Dequeue());
        }

        // Things come and go below a hand that rests.
        if (!IsDown && hoveredFor != stage.Version)
        {
            hoveredFor = stage.Version;
            Hover(Top());
        }
    }

    private void Hear(Raw raw)
    {
        switch (raw.Kind)
        {
            case Kind.Move:
                MoveTo(raw.Value);
                break;
            case Kind.Press or Kind.SecondPress when !IsDown:
                MoveTo(raw.Value);
                if (raw.Kind == Kind.Press || !HasButtonMadeWay())
                {
                    Press();
                }

                break;
            case Kind.Release when IsDown:
                MoveTo(raw.Value);
                Lift();
                break;
            case Kind.Wheel:
                var wheel = Taker<ITakesWheel>(Top(), taker => taker.WantsWheel(raw.Value));
                Send<ITakesWheel>(wheel, taker => taker.Scrolled(raw.Value));
                break;
        }
    }

    internal void EndStep() => PressedNow = ReleasedNow = false;

    /// <summary>Keeps what is pressed now from being clicked.</summary>
    public void ForgetClick() => clickable = null;

    private static SceneComponent? Taker<T>(SceneObject? from, Predicate<T>? wants = null) where T : class
    {
        for (var here = from; here != null; here = here.Parent)
        {
            foreach (var component in here.Components)
            {
                if (component is T taker && component.IsOn && (wants == null || wants(taker)))
                {
                    return component;
                }
            }
        }

        return null;
    }

    /// <summary>Tells the component that was found and all others of its object that want to hear the same.</summary>
    private static void Send<T>(SceneComponent? found, Action<T> call) where T : class
    {
        for (var i = 0; found.Alive() && i < found.Object.Components.Count; i++)
        {
            var component = found.Object.Components[i];
            if (component is T taker && (component.IsOn || component == found))
            {
                component.Guard(typeof(T).Name, () => call(taker));
            }
        }
    }

    private SceneObject? Top() => Under(Place).FirstOrDefault();

    private void MoveTo(Vector2 to)
    {
        var moved = to - Place;
        Place = to;
        var over = Top();
        Hover(over);
        if (!IsDown)
        {
            return;
        }

        if (!IsDragging && draggable != null && Vector2.Distance(Place, pressPlace) >= DragThreshold * (WouldLoseClick ? Slip : 1))
        {
            IsDragging = true;
            var towards = Place - pressPlace;
            draggable = Taker<ITakesDrag>(pressedOver, taker => taker.WantsDrag(towards)) ?? draggable;
            if (draggable?.Object != pressed?.Object)
            {
                Send<ITakesPress>(pressed, taker => taker.TakenOver());
            }

            var start = new Pointer(pressPlace, Vector2.Zero, over);
            Send<ITakesDrag>(draggable, taker => taker.DragBegun(start));
            moved = Place - pressPlace;
        }

        if (IsDragging && moved != Vector2.Zero)
        {
            var pointer = new Pointer(Place, moved, over);
            Send<ITakesDrag>(draggable, taker => taker.Dragged(pointer));
        }
    }

    /// <summary>Whoever double-clicks a button means that button, and not what it has brought to its place meanwhile.</summary>
    private bool HasButtonMadeWay() =>
        lastButton != null && Vector2.Distance(Place, pressPlace) < DragThreshold && Taker<ITakesClick>(Top()) != lastButton;

    private void Press()
    {
        IsDown = true;
        PressedNow = true;
        pressPlace = Place;
        var over = pressedOver = Top();
        stage.Keys.PointerPressed(over);
        pressed = Taker<ITakesPress>(over);
        clickable = Taker<ITakesClick>(over);
        lastButton = clickable as Clickable;
        draggable = Taker<ITakesDrag>(over);
        Send<ITakesPress>(pressed, taker => taker.Pressed(new Pointer(Place, Vector2.Zero, over)));
    }

    private void Lift()
    {
        IsDown = false;
        ReleasedNow = true;
        var over = Top();
        var pointer = new Pointer(Place, Vector2.Zero, over);
        Send<ITakesPress>(pressed, taker => taker.Released(pointer));

        // A drag that somebody else took over is no click on what was pressed.
        var takenOver = IsDragging && draggable?.Object != clickable?.Object;
        if (clickable != null && !takenOver && Taker<ITakesClick>(over) == clickable)
        {
            Send<ITakesClick>(clickable, taker => taker.Clicked(pointer));
        }

        if (IsDragging)
        {
            IsDragging = false;
            Send<ITakesDrag>(draggable, taker => taker.DragEnded(pointer));
        }

        pressed = clickable = draggable = null;
        pressedOver = null;
        Hover(Top());
    }

    private void Hover(SceneObject? over)
    {
        IsOverText = Taker<ITakesKeys>(over, taker => taker.WantsText) != null;
        var next = Taker<ITakesHover>(over);
        if (next == hovered)
        {
            return;
        }

        Send<ITakesHover>(hovered, taker => taker.Left());
        hovered = next;
        Send<ITakesHover>(hovered, taker => taker.Entered());
    }

    private readonly record struct Raw(Kind Kind, Vector2 Value);
}
