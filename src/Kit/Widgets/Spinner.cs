namespace Game.Widgets;

/// <summary>Turns something while the player has to wait.</summary>
public sealed class Spinner : SceneComponent
{
    /// <summary>What turns; by default its own object.</summary>
    public SceneObject? Turned { get; init; }

    /// <summary>Degrees a second; positive turns anticlockwise.</summary>
    public float Speed { get; set; } = -150;

    /// <summary>The usual sign for waiting.</summary>
    public static SceneObject Make(Box box) => new("Spinner", box)
    {
        new Picture { Name = "signs/circle-notch-bold", Tint = Colours.DarkBlue },
        new Spinner(),
    };

    protected override void Frame() =>
        (Turned ?? Object).Box.Angle += Speed / Stage.StepsPerSecond;
}
