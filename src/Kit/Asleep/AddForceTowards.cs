/// <summary>Pulls its object towards a sibling for a while, in spurts, and then leaves it where it is.</summary>
public sealed class AddForceTowards : SceneComponent
{
    private readonly float pull = new Span(275, 325).Draw();
    private Vector2 speed;

    public required SceneObject PointTowards { get; init; }

    /// <summary>Nearer than this it only drifts.</summary>
    public float DistanceThreshold { get; init; }

    public required float TimeToUpdate { get; set; }

    protected override void Frame()
    {
        if (TimeToUpdate <= 0)
        {
            return;
        }

        var (way, seconds) = (PointTowards.Box.Position - Box.Position, Clock.Current.FrameTime);
        if (way.Length() > Math.Max(DistanceThreshold, 1e-5f))
        {
            speed += Vector2.Normalize(way) * pull * seconds;
            speed = speed.Length() > pull ? Vector2.Zero : speed;
        }

        Box.Position += speed * seconds;
        TimeToUpdate -= seconds;
    }
}
