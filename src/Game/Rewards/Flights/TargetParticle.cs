/*
 * Moves one picture through three phases: it springs from its source to a random place nearby,
 * hangs there, then flies to the target. Init draws the random times and the place once. After
 * that UpdateTime works out position and scale from the time it is given, so one clock can drive a
 * whole flight. TargetParticlesManager uses pieces again, so Init has to set everything that an
 * earlier flight left behind.
 */
using static TargetParticleFlySettings;

/// <summary>One piece of a reward on its way.</summary>
public sealed class TargetParticle : SceneComponent
{
    private TargetParticleFlySettings settings = null!;
    private float currentTime;
    /// <summary>
    /// The three ends count from the start of the flight, not of their phase: 0.25, 0.30 and 0.80,
    /// for example.
    /// </summary>
    private float spawnEnd;
    private float holdEnd;
    private float flightEnd;
    private Vector2 source;
    private Vector2 spawnPlace;
    private Vector2 target;

    public required Picture ParticleImage { get; init; }

    public float CurrentSpawnFlyTimeProgress => Progress(0, spawnEnd);

    public float CurrentDelayTimeProgress => Progress(spawnEnd, holdEnd);

    public float CurrentFlyTimeProgress => Progress(holdEnd, flightEnd);

    public void Init(Random rand, IReadOnlyList<string> sprites, TargetParticleFlySettings flight, Vector2 from, Vector2 to)
    {
        (settings, source, target) = (flight, from, to);
        ParticleImage.Name = sprites[rand.Next(sprites.Count)];
        spawnEnd = GetRandTimeWithinRange(rand, flight.SpawnFlyTimeMin, flight.SpawnFlyTimeMax);
        holdEnd = spawnEnd + flight.DelayAfterSpawnFlyTime;
        flightEnd = holdEnd + GetRandTimeWithinRange(rand, flight.FlyTimeMin, flight.FlyTimeMax);
        spawnPlace = from + new Vector2(
            GetRandTimeWithinRange(rand, -flight.SpawnVariationX, flight.SpawnVariationX),
            GetRandTimeWithinRange(rand, -flight.SpawnVariationY, flight.SpawnVariationY));
        Box.Size = new(flight.Size);
        // Puts a reused piece at its new source before it becomes visible.
        UpdateTime(0);
        Object.Active = true;
    }

    public void UpdateTime(float time)
    {
        currentTime = time;
        if (time >= holdEnd)
        {
            var part = CurrentFlyTimeProgress;
            // Each axis has its own curve. Halfway, with the defaults, InCubic gives 0.125
            // sideways and InSine about 0.29 up or down, which bends the path.
            var way = new Vector2(settings.FlySidewaysOverTimeCurve.At(part), settings.FlySpeedOverTimeCurve.At(part));
            Box.Position = spawnPlace + (target - spawnPlace) * way;
            Box.Scale = new(settings.FlyScaleOverTimeCurve.At(part));
        }
        else
        {
            // During the hold this progress stays at 1, so the piece rests at the end of its
            // spring.
            Box.Position = Vector2.Lerp(source, spawnPlace, settings.SpawnFlySpeedOverTimeCurve.At(CurrentSpawnFlyTimeProgress));
            Box.Scale = new(settings.SpawnFlyScaleOverTimeCurve.At(CurrentSpawnFlyTimeProgress));
        }
    }

    /// <summary>
    /// Testing the end first makes a phase of no length count as over when it is reached, instead
    /// of dividing zero by zero.
    /// </summary>
    private float Progress(float from, float to) => currentTime >= to ? 1 : Math.Max(0, (currentTime - from) / (to - from));
}
