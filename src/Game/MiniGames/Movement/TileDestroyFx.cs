/*
 * Plays one burst of blossoms at a given place. Make only sets up the object under its parent;
 * nothing is seen until Initialise is called, which plays the sound, bursts after 0.1 seconds and
 * destroys the object after 0.7.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The white and gold blossoms in which a tile vanishes.</summary>
public sealed class TileDestroyFx : SceneComponent
{
    private const int Pieces = 20;
    /// <summary>
    /// As long as a tile grows in RackTileDestroy, so if both start together, the blossoms burst
    /// just as it begins to shrink.
    /// </summary>
    private const float Swelling = 0.1f;
    private const float Life = 0.6f;
    private static readonly PictureFile[] Blossoms = [Confetti.BlossomOf(SKColors.White), Confetti.BlossomOf(Colours.Claimable)];

    public required Particles Particles { get; init; }

    public static TileDestroyFx Make(SceneObject parent, Vector2 place)
    {
        var particles = new Particles
        {
            Pictures = Blossoms,
            Size = new Span(10, 28),
            Speed = new Span(120, 420),
            Drag = 0.98f,
            Gravity = 160,
            Life = new Span(Life / 2, Life),
            Spin = new Span(-200, 200),
        };
        var effect = new TileDestroyFx { Particles = particles };
        parent.Add(new SceneObject("Blossoms", Box.Sized(50, 50, place.X, place.Y))
        {
            new Layer { Level = Constants.EffectsLayerId },
            particles,
            effect,
        });
        return effect;
    }

    public void Initialise()
    {
        AudioManager.instance?.PlaySound("OutroDCStreakTick", AudioSourceChannel.Secondary, 0.3f);
        After(Swelling, () => Particles.Burst(Pieces));
        // Life is the longest a piece lasts, so none is cut off.
        After(Swelling + Life, Object.Destroy);
    }
}
