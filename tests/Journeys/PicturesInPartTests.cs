/*
 * Compares two ways to paint the same moment while a monkey plays. One surface is kept through all
 * acts and painted over, so whatever a partial painting forgets stays on it; the other is new
 * after each act and painted whole. Both are shrunk, and the largest difference between their
 * bytes decides. If it is too large, both pictures are saved and the test fails with the place and
 * the monkey's trail.
 */
using SkiaSharp;

namespace Journeys.Tests;

/// <summary>The window paints only what has changed. PICTURES=FIRST,COUNT,ACTS looks at more of the game.</summary>
public class PicturesInPartTests
{
    private static readonly int[] Plan = [.. (Environment.GetEnvironmentVariable("PICTURES") ?? "1,1,150").Split(',').Select(int.Parse)];
    private static readonly Engine.Screen Window = new(640, 480);

    // In small, so that edges which are smoothed otherwise look alike.
    private static readonly SKImageInfo Small = new(Window.Width / 8, Window.Height / 8);

    public static TheoryData<int> Seeds => new(Enumerable.Range(Plan[0], Plan[1]));

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_picture_painted_over_the_last_one_looks_like_a_new_one(int seed)
    {
        using var table = new QuickTable { Fate = new Random(seed), ShowsOffers = true, AnnouncesEvents = true, FailsOnErrors = false };
        // Seeds 1, 2 and 3 start at levels 11, 20 and 2.
        var robin = table.Join("Robin", new Prepared { Level = 2 + 9 * (seed % 3), Gems = 400, Coins = 3000, Tickets = 20, KnowsAllTips = true });
        var monkey = new Monkey(robin, new Random(seed));
        using var kept = SKSurface.Create(new SKImageInfo(Window.Width, Window.Height));
        for (var act = 0; act < Plan[2]; act++)
        {
            monkey.Act();
            robin.Enter();

            // What has moved is sharp only when it is painted again at rest.
            for (var i = 0; i < 3; i++)
            {
                Window.Draw(kept.Canvas, robin.Stage, isOverLast: true);
            }

            using var whole = SKSurface.Create(new SKImageInfo(Window.Width, Window.Height));
            Window.Draw(whole.Canvas, robin.Stage);
            var (place, difference) = Farthest(kept, whole);
            if (difference > 40)
            {
                // Saved first, because Assert.Fail throws and ends the test.
                Save(kept, seed, act, "part");
                Save(whole, seed, act, "whole");
                Assert.Fail($"After {act} acts {place} differs by {difference}. It did: {monkey.Trail}");
            }
        }
    }

    private static (SKPointI Place, int Difference) Farthest(SKSurface one, SKSurface other)
    {
        using var a = Shrink(one);
        using var b = Shrink(other);
        var (left, right) = (a.Bytes, b.Bytes);
        var worst = Enumerable.Range(0, left.Length).MaxBy(i => Math.Abs(left[i] - right[i]));
        // Four bytes make a pixel and the small picture is 80 wide. Byte 1000 belongs to pixel
        // 250, in column 10 and row 3, which is (80, 24) in the window after multiplying by 8.
        return (new(worst / 4 % Small.Width * 8, worst / 4 / Small.Width * 8), Math.Abs(left[worst] - right[worst]));
    }

    private static SKBitmap Shrink(SKSurface surface)
    {
        using var image = surface.Snapshot();
        using var all = SKBitmap.FromImage(image);
        // The result belongs to the caller, who has to dispose it.
        return all.Resize(Small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static void Save(SKSurface surface, int seed, int act, string name)
    {
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures", "InPart"));
        using var image = surface.Snapshot();
        using var file = File.Create(Path.Combine(folder.FullName, $"{seed}-{act}-{name}.png"));
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }
}
