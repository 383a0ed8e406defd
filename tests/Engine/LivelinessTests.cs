/*
 * Checks that endless animation comes to rest when nobody touches the stage, and starts again when
 * the pointer moves. Movement is seen through Stage.Version, compared across ten frames by
 * MovesAfter.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed class LivelinessTests : IDisposable
{
    private readonly TestStage test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData("rays")]
    [InlineData("bobbing")]
    [InlineData("confetti")]
    public void Endless_movement_rests_when_left_alone_and_wakes_with_the_pointer(string what)
    {
        // Ten idle seconds pass first, to show that something newly added still moves on a stage
        // that has long been quiet.
        test.Steps(600);
        test.Add(new SceneObject(what)
        {
            what == "confetti"
                ? new Particles { Pictures = [new PictureFile(new SKSize(4, 4), _ => { })], Life = 20, Emits = true }
                : Looping(what == "rays" ? 60 : 1.6f),
        });
        // The calls add up, as each leaves the stage where it stopped: movement is seen just after
        // 4 s and must have ended a little after 8 s.
        Assert.True(MovesAfter(seconds: 4));
        Assert.False(MovesAfter(seconds: 4));

        test.Stage.Input.Move(Vector2.One);
        Assert.True(MovesAfter(seconds: 1));
    }

    [Fact]
    public void A_sign_of_work_goes_on()
    {
        test.Add(new SceneObject("Spinner") { Looping(1, neverRests: true) });
        Assert.True(MovesAfter(seconds: 10));
    }

    private static ClipPlayer Looping(float seconds, bool neverRests = false) =>
        new(new Clip("Turn", seconds, loops: true) { ClipTrack.Angle("", (0, 0), (seconds, 360)) })
        {
            PlaysAtOnce = true,
            NeverRests = neverRests,
        };

    private bool MovesAfter(int seconds)
    {
        // Turns seconds into frames of 1/60 s, then watches ten more; anything that rests must
        // leave the version unchanged throughout them.
        test.Steps(seconds * 60);
        var drawn = test.Stage.Version;
        test.Steps(10);
        return test.Stage.Version != drawn;
    }
}
