/*
 * Plays the opening of a chest, shared by the popups that show one. Show has to come before Open,
 * because it stores the open picture that LiftLid puts in later. Open stops the rocking and starts
 * the clip Opens, which calls LiftLid at OpensAfter; there the picture changes and the confetti
 * flies. Others time their own steps by OpensAfter, so changing it shifts them too.
 */
namespace Game.Rewards;

/// <summary>A large chest that rocks while it is closed, and bursts open.</summary>
public sealed class OpeningChest : SceneComponent
{
    /// <summary>The lid flies open so long after <see cref="Open"/>.</summary>
    public const float OpensAfter = 0.5f;

    /// <summary>
    /// The body squats to 0.86 of its height, then stretches to 1.14 as the lid goes and settles at
    /// 1. The flash rises from 0.44 to its peak at 0.52, so the change of picture at 0.5 happens
    /// beneath it.
    /// </summary>
    private static readonly Clip Opens = new("ChestOpen_01", 0.95f)
    {
        ClipTrack.Angle("Body", (0, 0), (0.08f, 4), (0.16f, -5), (0.24f, 6), (0.32f, -6), (0.4f, 4), (OpensAfter, 0)),
        ClipTrack.ScaleX("Body", (0, 1), (0.45f, 1.1f), (0.56f, 0.92f), (0.9f, 1, Ease.OutBack)),
        ClipTrack.ScaleY("Body", (0, 1), (0.45f, 0.86f), (0.56f, 1.14f), (0.9f, 1, Ease.OutBack)),
        ClipTrack.Opacity("Glow", (0.4f, 0.35f), (0.6f, 1)),
        ClipTrack.Scale("Stars", (OpensAfter, 0), (0.9f, 1, Ease.OutBack)),
        ClipTrack.Opacity("Flash", (0.44f, 0), (0.52f, 0.75f), (0.95f, 0, Ease.OutQuad)),
        { OpensAfter, nameof(LiftLid) },
    };

    private static readonly (float X, float Y, float Size)[] Stars =
        [(230, 300, 56), (300, 268, 30), (380, 330, 42), (524, 288, 68), (590, 420, 38), (166, 452, 42)];

    private string openPicture = "";

    public required Picture Picture { get; init; }

    public required ClipPlayer Rocking { get; init; }

    public required ClipPlayer Opening { get; init; }

    public required Particles Burst { get; init; }

    public required ClickArea Button { get; init; }

    /// <summary>Placed on the whole canvas.</summary>
    public static OpeningChest Make()
    {
        var burst = Confetti.Shower();
        (burst.Direction, burst.Speed, burst.Gravity, burst.Drag, burst.Life) = (new(25, 155), new(500, 1200), 600, 0.8f, new(1.6f, 2.6f));
        var chest = new OpeningChest
        {
            Picture = new Picture(),
            Rocking = new ClipPlayer(PrizeClips.Rock) { PlaysAtOnce = true },
            Opening = new ClipPlayer(Opens),
            Burst = burst,
            Button = new ClickArea(),
        };
        // The rocking sits in "Body" and moves that alone; the opening sits on the chest, as its
        // tracks name several of the chest's children.
        _ = new SceneObject("Chest")
        {
            ChestStage.Glow(),
            new SceneObject("Stars") { Stars.Select(star => House.Star(star.X, star.Y, star.Size)) },
            new SceneObject("Shadow", Box.At(180, 752, 390, 40))
            {
                new Ellipse { Fill = Colours.SidePurple.WithAlpha(46), TakesHits = false },
            },
            new SceneObject("Body", Box.At(135, 362, 480, 432).HeldAt(0.5f, 0.1f)) { chest.Picture, chest.Button, chest.Rocking },
            new SceneObject("Burst", Box.At(295, 500, 160, 40)) { burst },
            new SceneObject("Flash") { new Panel { TakesHits = false } },
            chest.Opening,
            chest,
        };
        // Puts the first frame in place at once: without it the stars and the flash would be seen
        // on the closed chest.
        chest.Opening.Sample(Opens, 0);
        return chest;
    }

    /// <summary>
    /// Only the closed picture is shown now; the other waits for LiftLid.
    /// </summary>
    public void Show(string closed, string open) => (Picture.Name, openPicture) = (closed, open);

    public void Open()
    {
        // The rocking plays on the same body that the opening clip turns and stretches, so it has
        // to end first.
        Rocking.Stop();
        Opening.Play();
        AudioManager.instance?.PlaySound("LootBoxOpening");
    }

    /// <summary>Called by the animation.</summary>
    public void LiftLid()
    {
        Picture.Name = openPicture;
        Burst.Burst(36);
        Object.Add(Confetti.Make());
        // Reaches the confetti added just before, which is the last child; nothing may be added
        // between these two lines.
        Object.Children[^1].Place = 1;
        AudioManager.instance?.PlaySound("ChestShine");
    }
}
