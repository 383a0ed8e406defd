/*
 * Checks how Particles move, how many there are and when they stop, with a red dot as their
 * picture. Add puts them at the origin on an object without size, and steps once so that they are
 * in place before a test starts them. Sixty steps are one second.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class ParticlesTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly PictureFile dot = new(new SKSize(10, 10), canvas => canvas.DrawColor(SKColors.Red));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_burst_flies_falls_and_ends()
    {
        var particles = Add(new Particles { Pictures = [dot], Speed = 60, Direction = 0, Gravity = 120, Life = 1 });
        particles.Burst(20);
        stage.Steps(30);

        // Half a second at 60 to the right, and half of 120 for its square downwards.
        Assert.Equal(20, particles.Count);
        Assert.Equal(255, Canvas.Draw(stage).At(30, 15).Red);
        // All have left the place where they started.
        Assert.Equal(0, Canvas.Draw(stage).At(0, 0).Alpha);

        // 61 steps in all, just past the life of one second.
        stage.Steps(31);
        Assert.False(particles.IsPlaying);
        var version = stage.Stage.Version;
        stage.Steps(5);
        // An unchanged version means that finished particles ask for no more drawing.
        Assert.Equal(version, stage.Stage.Version);
    }

    [Fact]
    public void A_stream_runs_at_its_rate_until_it_is_switched_off()
    {
        // One second at 90 gives 90, give or take one. With a life of 10 none dies during the
        // test, so the count stands still after switching off.
        var particles = Add(new Particles { Pictures = [dot], Rate = 90, Life = 10 });
        particles.Emits = true;
        stage.Steps(60);
        Assert.InRange(particles.Count, 89, 91);

        particles.Emits = false;
        stage.Steps(60);
        Assert.InRange(particles.Count, 89, 91);
        Assert.True(particles.IsPlaying);
    }

    private Particles Add(Particles particles)
    {
        stage.Add(new SceneObject("Particles", Box.Sized(0, 0)) { particles });
        stage.Steps();
        return particles;
    }
}
