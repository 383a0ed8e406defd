using System.Numerics;
using Base;
using BrastelApi;
using Engine;
using Game;
using SkiaSharp;

namespace Journeys;

/// <summary>Somebody at a game who looks, taps and drags.</summary>
public abstract class Player(Table table, string name, QuintleGame game) : IDisposable
{
    private int linesRead;

    public string Name => name;

    /// <summary>Join the table with it to go on with the same game.</summary>
    public string DataFolder { get; } = App.Current.DataFolder;

    public QuintleGame Game => game;

    public Stage Stage => game.Stage;

    /// <summary>What the game knows of the player's account.</summary>
    public BackendClient Account => game.Service!.Client;

    /// <summary>Lets game time pass.</summary>
    public void Wait(float seconds)
    {
        for (var steps = (int)Math.Ceiling(seconds * Stage.StepsPerSecond); steps > 0; steps--)
        {
            table.Step();
        }

        game.World.Enter();
    }

    /// <summary>Waits until something is so, or fails and says what was awaited.</summary>
    public void Until(string what, Func<bool> isSo, float seconds = 20)
    {
        for (var steps = (int)(seconds * Stage.StepsPerSecond); steps > 0; steps--)
        {
            game.World.Enter();
            if (isSo())
            {
                return;
            }

            table.Step();
        }

        throw Fail($"{what} did not happen within {seconds} s");
    }

    /// <summary>The active object of that tag or name; a path as in "Popup/Close" narrows it down.</summary>
    public SceneObject? Sees(string what)
    {
        game.World.Enter();
        var names = what.Split('/');
        var found = Find.Tag(names[0]) ?? Find.Name(names[0]);
        foreach (var child in names.Skip(1))
        {
            found = found?.Find(child);
        }

        return found is { ActiveInScene: true } ? found : null;
    }

    /// <summary>Waits for something and taps its middle, as soon as nothing covers it.</summary>
    public void Tap(string what)
    {
        SceneObject? target = null;
        Until($"'{what}' could be tapped", () => (target = Sees(what)) != null && IsOpen(target));
        Tap(target!.Box.CanvasMiddle);
    }

    /// <summary>Waits until nothing covers the object's middle any more, and taps it.</summary>
    public void Tap(SceneObject target)
    {
        Until($"'{target.Name}' could be tapped", () => IsOpen(target));
        Tap(target.Box.CanvasMiddle);
    }

    public void Tap(Vector2 place)
    {
        Stage.Input.Press(place);
        table.Step();
        Stage.Input.Release(place);
        table.Step();
        game.World.Enter();
    }

    /// <summary>Drags with a few moves in between, as a hand does.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds = 0.2f)
    {
        Stage.Input.Press(from);
        table.Step();
        var moves = Math.Max(2, (int)(seconds * Stage.StepsPerSecond));
        for (var i = 1; i <= moves; i++)
        {
            Stage.Input.Move(Vector2.Lerp(from, to, (float)i / moves));
            table.Step();
        }

        Stage.Input.Release(to);
        table.Step();
        game.World.Enter();
    }

    public void Press(Key key)
    {
        Stage.Keys.Press(key);
        Stage.Keys.Release(key);
        table.Step();
        game.World.Enter();
    }

    /// <summary>Fails the journey unless something is so.</summary>
    public void Expect(string what, bool isSo)
    {
        if (!isSo)
        {
            throw Fail("not so: " + what);
        }
    }

    /// <summary>Saves what the player sees now.</summary>
    public void Picture(string picture)
    {
        game.World.Enter();
        Directory.CreateDirectory(table.PictureFolder);
        using var image = Capture();
        using var file = File.Create(Path.Combine(table.PictureFolder, $"{picture}.png"));
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    public abstract void Dispose();

    protected internal abstract void Step();

    /// <summary>Any error in the log ends the journey, so that nothing fails unseen.</summary>
    internal void CheckLog()
    {
        var log = game.World.Get<Log>();
        var error = log.Since(linesRead).FirstOrDefault(line => line.Level == LogLevel.Error);
        linesRead = log.Count;
        if (error.Text != null)
        {
            throw Fail("the log says: " + error.Text);
        }
    }

    protected abstract SKImage Capture();

    /// <summary>Whether nothing covers the middle of an object.</summary>
    public bool IsOpen(SceneObject target) =>
        Stage.Input.Under(target.Box.CanvasMiddle).FirstOrDefault()?.IsWithin(target) == true;

    private JourneyException Fail(string reason)
    {
        Picture($"failed-{name}");
        return new JourneyException($"{name}: {reason}. See {Path.Combine(table.PictureFolder, $"failed-{name}.png")}.");
    }
}
