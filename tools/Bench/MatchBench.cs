/*
 * Times the way into a match and the smoothness of the screen meanwhile. Run begins games on data
 * folders left by a killed table game: two on the same folder to compare a first start with a
 * later one, then one for each dictionary. Begin steps a game until its home screen is active;
 * Show then keeps it moving in real time until a condition holds. Work, the measure of a single
 * frame, also serves FramesBench.
 */
using System.Diagnostics;
using Base;
using Engine;
using Game;
using Game.Start;
using Global;
using Journeys;
using MatchMain;
using MorlenConnector;
using SkiaSharp;

namespace Bench;

/// <summary>What a player waits for before a match, and whether the screen keeps moving smoothly meanwhile.</summary>
public static class MatchBench
{
    private const double FrameBudget = 1000.0 / Stage.StepsPerSecond;

    public static IEnumerable<string> Run()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        var canvas = surface.Canvas;
        canvas.Translate(Stage.Width / 2, Stage.Height / 2);

        using var table = new QuickTable();
        var folder = table.Kill(table.Join());
        double first;
        // Disposed before the next game begins on the same folder, so the second finds what the
        // first has left there.
        using (var game = Begin(folder))
        {
            first = PlayUntilDealt(game, canvas);
        }

        using (var game = Begin(folder))
        {
            var later = PlayUntilDealt(game, canvas);
            yield return $"\"Play\" to the first dealt letter {first / later:0.00} at the first start against later ones ({first:0.0} s and {later:0.0} s, loading tip and opening included)";
            // Must follow PlayUntilDealt directly, which returns as soon as a first tile exists,
            // while the others are still on their way.
            yield return $"a frame while tiles fly {Flying(game, canvas):0.00} against drawing the same screen when all is still";
        }

        foreach (var language in Enum.GetValues<DictionaryCode>())
        {
            // The player's own language is loaded before anybody can look.
            var own = language == DictionaryCode.en ? LocaleUtil.LOCALE.sv : LocaleUtil.LOCALE.en_GB;
            using var game = Begin(table.Kill(table.Join(prepared: new() { Language = own })));
            var (seconds, longest) = Load(game, canvas, language);
            yield return $"{language} loads for the first time, in {seconds:0.0} s: the longest frame meanwhile {longest / FrameBudget:0.00} against the time of a frame at 60 a second";
        }
    }

    private static QuintleGame Begin(string folder)
    {
        var game = new QuintleGame(dataFolder: folder);
        App.Current.Headless = true;
        game.Connect(ServiceLine.Nowhere, WireSecrets.Create());
        game.Start();
        // Sleeps between steps, so that loading on other threads gets time to finish. It waits as
        // long as it takes.
        while (game.Stage.Scenes.Active != SceneNames.Home)
        {
            game.Step();
            Thread.Sleep(TimeSpan.FromMilliseconds(FrameBudget));
        }

        return game;
    }

    /// <summary>In seconds.</summary>
    private static double PlayUntilDealt(QuintleGame game, SKCanvas canvas)
    {
        MatchController.getInstance().StartBotMatch(DictionaryCode.en);
        return Show(game, canvas, () => game.Stage.Root.FindAll<TileSprite>().Any()).Seconds;
    }

    private static (double Seconds, double Longest) Load(QuintleGame game, SKCanvas canvas, DictionaryCode language)
    {
        // Draws some frames first, so that the costs of a first drawing don't count as the longest
        // frame of the loading.
        _ = Works(game, canvas);
        var dictionary = DictionaryManager.getInstance();
        dictionary.InitializeDictionary(language);
        return Show(game, canvas, () => dictionary.DictionaryReady);
    }

    /// <summary>Shows the game in real time until something is so. Gives the seconds, and the longest frame in milliseconds.</summary>
    private static (double Seconds, double Longest) Show(QuintleGame game, SKCanvas canvas, Func<bool> isSo)
    {
        var (start, longest) = (Stopwatch.GetTimestamp(), 0.0);
        for (var frame = 1; !isSo(); frame++)
        {
            longest = Math.Max(longest, Work(game, canvas));
            // How far the game is ahead of the clock. At 60 steps a second, frame 6 is due to end
            // at 0.1 s; at 0.08 s it sleeps for 0.02. A late frame gets no sleep, so the next ones
            // catch up.
            var ahead = frame / (double)Stage.StepsPerSecond - Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (ahead > 0)
            {
                Thread.Sleep(TimeSpan.FromSeconds(ahead));
            }
        }

        return (Stopwatch.GetElapsedTime(start).TotalSeconds, longest);
    }

    private static double Flying(QuintleGame game, SKCanvas canvas)
    {
        var flying = Works(game, canvas);
        // Two seconds of steps without drawing let the tiles land, so the second measurement sees
        // the same screen at rest.
        for (var i = 0; i < 2 * Stage.StepsPerSecond; i++)
        {
            game.Step();
        }

        return flying / Works(game, canvas);
    }

    /// <summary>The middle one of some frames.</summary>
    private static double Works(QuintleGame game, SKCanvas canvas) =>
        Enumerable.Range(0, 21).Select(_ => Work(game, canvas)).Order().ElementAt(10);

    /// <summary>
    /// Milliseconds that this thread works for a frame or stands still for the garbage of others. What else runs on this
    /// machine doesn't count.
    /// </summary>
    internal static double Work(QuintleGame game, SKCanvas canvas) => Work(game, () => game.Stage.Draw(canvas));

    internal static double Work(QuintleGame game, Action draw)
    {
        // Thread time leaves out sleeping and waiting, so the collector's pauses are added: 5 ms
        // of own work and 2 ms of pauses make 7.
        var (before, pauses) = (ThreadTime.Now, GC.GetTotalPauseDuration());
        game.Step();
        draw();
        return (ThreadTime.Now - before + GC.GetTotalPauseDuration() - pauses).TotalMilliseconds;
    }
}
