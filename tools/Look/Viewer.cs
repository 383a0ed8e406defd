/*
 * Runs the game without a window on a clock set by hand and saves one frame as a PNG. Draw opens
 * the game, loads a scene, puts the sample or template into it if the name isn't a scene itself,
 * lets time pass, carries out the taps and saves. Time moves only in Pass, so whatever should
 * appear or settle needs a call to it first.
 */
using Base;
using Engine;
using Game;
using Game.Look;
using SkiaSharp;

namespace Look;

/// <summary>Draws anything that the game can show, by name.</summary>
internal static class Viewer
{
    public static IEnumerable<string> Names()
    {
        // Opening a game also scans the templates. The names are copied into a list before the
        // game is disposed of.
        using var game = Open(out _);
        return [.. Samples.Names, .. Templates.Names];
    }

    public static int Draw(string name, string output, ViewOptions options)
    {
        using var game = Open(out var clock);
        // A scene may be named with or without its folder: both "Viewer" and "Scenes/Viewer" give
        // "Viewer". Null means the name is a sample or a template to be placed in another scene.
        var scene = Templates.Has("Scenes/" + name) ? name : Templates.Has(name) && name.StartsWith("Scenes/") ? name[7..] : null;
        // The match's pieces talk to each other, so none of them stands alone.
        game.Stage.Scenes.Load(scene ?? (name.StartsWith("Match/") ? "MatchMain" : "Viewer"));
        Pass(game, clock, 0.1f);
        Texts.Current.Language = options.Language;
        // The order matters: a sample wins over a template of the same name, and Make is tried
        // only when Show finds nothing.
        if (scene == null && !Samples.Show(name, game) && Templates.Make(name) == null)
        {
            Console.Error.WriteLine($"Nothing is known as '{name}'. See --list.");
            return 1;
        }

        Pass(game, clock, options.After ?? Samples.ReadyAfter(name));
        foreach (var tap in options.Taps)
        {
            // A tag goes before an object's name if both match.
            if ((Find.Tag(tap) ?? Find.Name(tap)) is not { } target)
            {
                Console.Error.WriteLine($"There is no '{tap}' to tap.");
                return 1;
            }

            // Kept for both press and release, so the tap ends where it began even if the target
            // moves in between.
            var place = target.Box.CanvasMiddle;
            game.Stage.Input.Press(place);
            Pass(game, clock, 0.05f);
            game.Stage.Input.Release(place);
            Pass(game, clock, options.After ?? 1);
        }

        Save(game, output, new Screen(options.Width, options.Height));
        return game.World.Get<Log>().Errors.Any() ? 1 : 0;
    }

    [Template("Scenes/Viewer")]
    private static SceneObject Ground() => new("Viewer") { new Panel { Fill = Colours.Sky } };

    private static QuintleGame Open(out ManualClock clock)
    {
        // A fixed moment keeps dates and times in the pictures the same from run to run.
        clock = new ManualClock(new DateTime(2026, 6, 15, 10, 0, 0, DateTimeKind.Utc));
        Templates.Scan(typeof(Viewer).Assembly);
        // The game gets an empty folder of its own, so it starts without earlier data; it is
        // deleted when the process ends.
        var folder = Directory.CreateTempSubdirectory("quintle-look-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
        var game = new QuintleGame(clock, folder.FullName);
        App.Current.Headless = true;
        return game;
    }

    private static void Pass(QuintleGame game, ManualClock clock, float seconds)
    {
        // Rounds up to whole steps, so even the shortest positive time runs at least one. The
        // clock moves before each step, which then sees the new time.
        for (var steps = (int)Math.Ceiling(seconds * Stage.StepsPerSecond); steps > 0; steps--)
        {
            clock.Advance(1.0 / Stage.StepsPerSecond);
            game.Step();
        }
    }

    private static void Save(QuintleGame game, string output, Screen screen)
    {
        using var surface = SKSurface.Create(new SKImageInfo(screen.Width, screen.Height));
        screen.Draw(surface.Canvas, game.Stage, game.DrawSides);
        using var image = surface.Snapshot();
        using var file = File.Create(output);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }
}
