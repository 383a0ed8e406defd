using System.Numerics;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>The least and the most that something can be.</summary>
public readonly record struct Span(float Least, float Most)
{
    public static implicit operator Span(float value) => new(value, value);

    /// <summary>One of these, by chance.</summary>
    public float Draw() => Least + (Most - Least) * Random.Shared.NextSingle();
}

/// <summary>
/// Many small pictures that fly, turn and fade: confetti, petals, sparks. They begin anywhere in the rectangle and may
/// leave it. Lengths are canvas units, times seconds.
/// </summary>
public sealed class Particles : Drawable
{
    // The last part of a life in which a particle fades.
    private const float Fading = 0.3f;

    // Nothing appears out of thin air at its full size.
    private const float Growing = 0.1f;

    private readonly List<Particle> flying = [];
    private readonly SKPaint paint = new() { IsAntialias = true };
    private float due;
    private float presence = 1;

    public Particles() => TakesHits = false;

    /// <summary>Each particle is one of these.</summary>
    public required IReadOnlyList<PictureFile> Pictures { get; set; }

    /// <summary>Of the longer side.</summary>
    public Span Size { get; set; } = 24;

    public Span Life { get; set; } = 1;

    public Span Speed { get; set; } = 300;

    /// <summary>Where they go at first, in degrees: 0 is right, 90 up.</summary>
    public Span Direction { get; set; } = new(0, 360);

    /// <summary>Pulls down; what is below 0 rises.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that the air takes from a particle in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Degrees a second.</summary>
    public Span Spin { get; set; }

    /// <summary>Turns a second about its own axis, as a falling leaf does.</summary>
    public Span Tumble { get; set; }

    /// <summary>New ones a second, while it emits.</summary>
    public float Rate { get; set; } = 20;

    /// <summary>The stream fades away while the window is left alone, and begins anew with the pointer.</summary>
    public bool Emits { get; set; }

    /// <summary>Whether anything flies or will.</summary>
    public bool IsPlaying => Emits || flying.Count > 0;

    public int Count => flying.Count;

    protected internal override SKRect Reach(SKRect rect)
    {
        var reach = SKRect.Empty;
        foreach (var particle in flying)
        {
            var (place, size) = (particle.Place, particle.Size);
            var around = SKRect.Create(place.X - size, place.Y - size, 2 * size, 2 * size);
            reach = reach.IsEmpty ? around : SKRect.Union(reach, around);
        }

        return reach;
    }

    protected internal override bool IsFree => true;

    /// <summary>Sends off that many at once.</summary>
    public void Burst(int count)
    {
        var rect = Source();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(Direction.Draw() * MathF.PI / 180);
            flying.Add(new Particle
            {
                Picture = Pictures[Random.Shared.Next(Pictures.Count)],
                Place = new Vector2(new Span(rect.Left, rect.Right).Draw(), new Span(rect.Top, rect.Bottom).Draw()),
                Speed = new Vector2(cos, -sin) * Speed.Draw(),
                Size = Size.Draw(),
                Life = Life.Draw(),
                Angle = Spin == default ? 0 : Random.Shared.Next(360),
                Spin = Spin.Draw(),
                Phase = Tumble == default ? 0 : Random.Shared.NextSingle(),
                Tumble = Tumble.Draw(),
            });
        }

        Object.Redraw();
    }

    /// <summary>Takes away all that fly, and ends the stream.</summary>
    public void Clear()
    {
        Emits = false;
        flying.Clear();
        Object.Redraw();
    }

    protected internal override void Enable()
    {
        base.Enable();
        if (Emits)
        {
            Stage.Liveliness.Wake();
        }
    }

    protected internal override void Frame()
    {
        if (!IsPlaying)
        {
            return;
        }

        presence = Emits ? Stage.Liveliness.Pace : 1;
        if (presence == 0)
        {
            Rest();
            return;
        }

        var time = Clock.Current.FrameTime;
        var kept = MathF.Pow(1 - Math.Clamp(Drag, 0, 1), time);
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var particle = flying[i];
            particle.Age += time;
            particle.Speed = particle.Speed * kept + new Vector2(0, Gravity * time);
            particle.Place += particle.Speed * time;
            if (particle.Age < particle.Life)
            {
                flying[i] = particle;
            }
            else
            {
                flying.RemoveAt(i);
            }
        }

        if (Emits)
        {
            due += Rate * time * MathF.Sqrt(Math.Max(1, Source().Width / Math.Max(1, Box.Width)));
            Burst((int)due);
            due -= (int)due;
        }

        Object.Redraw();
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        foreach (var particle in flying)
        {
            var left = 1 - particle.Age / particle.Life;
            canvas.Save();
            canvas.Translate(particle.Place.X, particle.Place.Y);
            canvas.RotateDegrees(particle.Angle + particle.Spin * particle.Age);
            var grown = Math.Min(1, particle.Age / Growing);
            canvas.Scale(grown, grown * MathF.Cos((particle.Phase + particle.Tumble * particle.Age) * MathF.Tau));
            var square = SKRect.Create(-particle.Size / 2, -particle.Size / 2, particle.Size, particle.Size);
            particle.Picture.DrawAt(canvas, square.AspectFit(particle.Picture.Size), paint.In(SKColors.White, opacity * presence * Math.Min(1, left / Fading)), isStill: false);
            canvas.Restore();
        }
    }

    /// <summary>What begins at the canvas's edge begins as far as the window's.</summary>
    private SKRect Source()
    {
        var (rect, view, middle) = (Box.Rect, Stage.View, Box.CanvasMiddle.X);
        if (middle - rect.Width / 2 <= -Stage.Width / 2)
        {
            rect.Left = Math.Min(rect.Left, rect.MidX - middle + view.Left);
        }

        if (middle + rect.Width / 2 >= Stage.Width / 2)
        {
            rect.Right = Math.Max(rect.Right, Box.Rect.MidX - middle + view.Right);
        }

        return rect;
    }

    private void Rest()
    {
        if (flying.Count > 0)
        {
            flying.Clear();
            Object.Redraw();
        }
    }

    private struct Particle
    {
        public PictureFile Picture;
        public Vector2 Place;
        public Vector2 Speed;
        public float Size;
        public float Life;
        public float Age;
        public float Angle;
        public float Spin;
        public float Phase;
        public float Tumble;
    }
}
