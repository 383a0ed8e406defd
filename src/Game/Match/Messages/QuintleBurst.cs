using Game.Match.Messages;

namespace MatchMain;

/// <summary>What of a full card's celebration depends on the card and on the window: shining lines, petals that fly to its rim.</summary>
public sealed class QuintleBurst : SceneComponent
{
    private const float LineStep = 0.08f;
    private const float Flight = 0.5f;
    private const int Pieces = 90;

    // The middle of each petal, clockwise from the top, in a window like the canvas and in one of 16 to 9.
    private static readonly (Vector2 Tall, Vector2 Wide)[] Rests =
        [(new(375, 75), new(375, -104)), (new(700, 335), new(1333, 244)), (new(645, 1080), new(1121, 1124)), (new(105, 1080), new(-371, 1124)), (new(50, 335), new(-583, 244))];

    public required CardDim Dim { get; init; }

    public required SceneObject Lines { get; init; }

    /// <summary>All five lie in the blossom's middle, and point outwards.</summary>
    public required SceneObject Petals { get; init; }

    public required Particles Confetti { get; init; }

    /// <summary>Say how many points it brings.</summary>
    public required IReadOnlyList<Text> Bonus { get; init; }

    /// <summary>Headline and points, which are larger in a wide window.</summary>
    public required IReadOnlyList<SceneObject> Words { get; init; }

    /// <summary>How wide the window is: from 0, like the canvas, to 1, as a usual screen.</summary>
    private float Breadth => Math.Clamp((Stage.View.Width - Stage.Width) / (Stage.Height * 16 / 9 - Stage.Width), 0, 1);

    /// <summary>Called by the animation.</summary>
    public void TurnLastPetalGold() => QuintleMeterScript.getInstance().FillPetal();

    /// <summary>Called by the animation.</summary>
    public void Burst()
    {
        Confetti.Burst(Pieces);
        Petals.Active = true;
        foreach (var (petal, rest) in Petals.Children.Zip(Rests))
        {
            var place = Vector2.Lerp(rest.Tall, rest.Wide, Breadth);
            petal.MoveTo(new Vector2(place.X - Stage.Width / 2, Stage.Height / 2 - place.Y), Flight).With(Ease.OutQuart);
            petal.ScaleTo(1 + 0.7f * Breadth, Flight).With(Ease.OutQuart);
        }
    }

    protected override void Start()
    {
        Petals.Active = false;
        foreach (var bonus in Bonus)
        {
            bonus.Content = $"+{MatchModel.getInstance().roldeeBonus}";
        }

        foreach (var words in Words)
        {
            // About the middle of both.
            var scale = 1 + 0.34f * Breadth;
            words.Box.Scale = new(scale);
            words.Box.Y = (scale - 1) * (words.Parent!.Box.CanvasPosition.Y - (Stage.Height / 2 - 640));
        }

        LightLines();
    }

    private void LightLines()
    {
        var card = ScoreCardCanvasScript.getInstance();
        var frames = new List<SKRect>();
        foreach (var (index, line) in MatchModel.getInstance().scoreLines1.Select(card.LineOf).OfType<ScoreLineSprite>().Index())
        {
            var shine = new LineFrame();
            var frame = new SceneObject("Line", Box.Sized(0, 0)) { shine };
            Lines.Add(frame);
            shine.Cover(line.Object);
            frames.Add(Dim.Within(frame));
            frame.Opacity = 0;
            After(index * LineStep, () => frame.FadeTo(1, Motion.Dim));
        }

        Dim.Windows = frames;
        AudioManager.instance?.PlaySound("QuintleMeterLineGlow");
    }
}
