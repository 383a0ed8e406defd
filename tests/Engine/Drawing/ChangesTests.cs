/*
 * Compares a picture that was repaired in place with one painted from nothing. Settle steps the
 * world and lets Screen.Draw paint over what the canvas holds, before and after a change from
 * Moves; the result may differ from a fresh picture only by Smoothing. A second test measures how
 * much is repainted, by the area Draw returns and by Witness objects that count their paintings.
 * The card field is the thing that changes in both.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>A picture that is painted over the last one, where something has changed, is the same as one painted whole.</summary>
public sealed class ChangesTests : IDisposable
{
    // Where the painted part ends within a curve, that is smoothed a little otherwise.
    private const int Smoothing = 24;

    private static readonly Screen Narrow = new(375, 667);
    private static readonly Screen Wide = new(900, 400);

    /// <summary>
    /// The keys name the test cases, and each action gets the card after it was painted once. Most
    /// go for something that is easily forgotten when the old and new places are worked out:
    /// shadows, text that overflows, parents, masks or things outside the canvas. Squeezed, for
    /// example, makes 4000 by 240 into 400 by 720, and stretches the shadow by 0.1 one way and 3
    /// the other.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject>> Moves = new()
    {
        ["moves"] = card => card.Box.X += 90,
        ["leaves the canvas"] = card => card.Box.X += 420,
        ["comes from far beside the canvas"] = card => card.Parent!.Find("Far")!.Box.X += 30,
        ["turns and grows"] = card => (card.Box.Angle, card.Box.Scale) = (30, new(1.4f)),
        ["fades"] = card => card.Opacity = 0.3f,
        ["hides"] = card => card.Active = false,
        ["goes for good"] = card => card.Destroy(),
        ["changes its parent"] = card => card.MoveTo(card.Parent!.Parent!),
        ["comes to the front"] = card => card.Place = 9,
        ["throws another shadow"] = card => card.Get<Panel>()!.Shadow = new Shadow(60, 12, SKColors.Black),
        ["is squeezed"] = card => (card.Box.Size, card.Box.Scale, card.Get<Panel>()!.Shadow) = (new(4000, 240), new(0.1f, 3), new Shadow(0, 30, SKColors.Black)),
        ["says more than it has room for"] = card => card.Find<Text>()!.Content = string.Join('\n', Enumerable.Repeat("Word", 14)),
        ["says something else"] = card => card.Find<Text>()!.Content = "Quite another word",
        ["gets a child"] = card => card.Add(new SceneObject("Sign", Box.Sized(40, 40, 100, 60)) { new Ellipse { Fill = SKColors.Green } }),
        ["is cut by its parent"] = card => card.Parent!.Add(new Mask { Radius = 20 }),
        ["lies under a fading veil"] = card => card.Parent!.Parent!.Add(new SceneObject("Veil") { new Panel { Fill = SKColors.Navy.WithAlpha(90) } }),
        ["goes with its page"] = card => card.Parent!.Parent!.Box.X = 200,
    };

    private readonly TestStage world = new();
    private readonly SceneObject card = Card(SKColors.Orange, -120);
    /// <summary>
    /// The largest area in pixels that one drawing of the latest Settle reported.
    /// </summary>
    private int painted;

    public static TheoryData<string> Kinds => new(Moves.Keys);

    public void Dispose() => world.Dispose();

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Nothing_of_a_thing_stays_behind_and_nothing_is_missing(string kind)
    {
        world.Add(new SceneObject("Page")
        {
            new Panel { Fill = Fill.Down(SKColors.SkyBlue, SKColors.White) },
            new SceneObject("Cards", Box.Sized(600, 500)) { card, Card(SKColors.Crimson, 60), new SceneObject("Far", Box.Sized(50, 50, -1200, 0)) { new Panel() } },
        });
        using var kept = new SKBitmap(Wide.Width, Wide.Height);
        using var canvas = new SKCanvas(kept);
        // Brings the old picture onto the canvas, so that anything left of it after the change can
        // be found.
        Settle(canvas, Wide);
        Moves[kind](card);
        Settle(canvas, Wide);

        using var whole = new SKBitmap(Wide.Width, Wide.Height);
        using var other = new SKCanvas(whole);
        // Without isOverLast the whole picture is painted, on a bitmap that never saw the old
        // state.
        Wide.Draw(other, world.Stage);
        Assert.InRange(Farthest(kept, whole), 0, Smoothing);
    }

    [Fact]
    public void Only_what_a_moving_thing_touches_is_painted()
    {
        // The card reaches from -240 to 0 across, and Near from -25 to 25, so they overlap. Far
        // lies 600 above the middle, out of the card's reach.
        var (near, far) = (new Witness(), new Witness());
        world.Add(card);
        world.Add(new SceneObject("Near", Box.Sized(50, 50, 0, 60)) { near });
        world.Add(new SceneObject("Far", Box.Sized(50, 50, 0, -600)) { far });
        using var kept = new SKBitmap(Narrow.Width, Narrow.Height);
        using var canvas = new SKCanvas(kept);
        Settle(canvas, Narrow);
        (near.Count, far.Count) = (0, 0);
        // The counters were set back after the first Settle, in which everything had to be
        // painted, so they now tell of this move alone.
        card.Box.X += 10;
        Settle(canvas, Narrow);
        Assert.Equal((true, 0), (near.Count > 0, far.Count));
        // At least something, but at most a third of 375 by 667, which is 83375 pixels.
        Assert.InRange(painted, 1, kept.Width * kept.Height / 3);
    }

    private static SceneObject Card(SKColor colour, float x) => new("Card", Box.Sized(240, 200, x, 40))
    {
        new Panel { Fill = Fill.Down(colour, SKColors.White), Radius = 24, Shadow = new Shadow(10, 8, SKColors.Black.WithAlpha(120)) },
        new SceneObject("Word") { new Text { Content = "Word" } },
    };

    /// <summary>What has moved is painted once more when it rests.</summary>
    private void Settle(SKCanvas canvas, Screen screen)
    {
        // Four rounds leave room for the extra painting at rest. The first one resets the maximum,
        // so an earlier Settle does not count.
        for (var i = 0; i < 4; i++)
        {
            world.Steps();
            var part = screen.Draw(canvas, world.Stage, isOverLast: true);
            painted = Math.Max(i == 0 ? 0 : painted, part.Width * part.Height);
        }
    }

    /// <summary>
    /// The largest difference in any single colour byte, so one wrong pixel is enough to fail.
    /// </summary>
    private static int Farthest(SKBitmap one, SKBitmap other) =>
        one.Bytes.Zip(other.Bytes, (a, b) => Math.Abs(a - b)).Max();

    private sealed class Witness : Drawable
    {
        public int Count { get; set; }

        /// <summary>
        /// Paints nothing; being called is what counts.
        /// </summary>
        protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity) => Count++;
    }
}
