namespace Game.Match.Overlays;

/// <summary>Behind the results: rays and confetti for what went well, a calm sky for the rest.</summary>
public sealed class OutroGround : SceneComponent
{
    private const float ShowersAfter = 0.5f;
    private const int Pieces = 18;

    public required SceneObject Bright { get; init; }

    public required SceneObject Calm { get; init; }

    /// <summary>The first of the confetti comes at once, the rest falls while somebody is there to see it.</summary>
    public required IReadOnlyList<Particles> Showers { get; init; }

    public void Show(bool isBright)
    {
        Bright.Active = isBright;
        Calm.Active = !isBright;
        if (isBright)
        {
            After(ShowersAfter, () =>
            {
                foreach (var shower in Showers)
                {
                    shower.Burst(Pieces);
                }
            });
        }
    }
}
