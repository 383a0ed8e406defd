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
    // Pushes travel in real time, as does the answer of a service that was away. A quick table leaves both far behind.
    private const int SlowSteps = 200;

    // Two changes that follow each other closely give the same push twice, and the client says so.
    private readonly HashSet<string> expectedErrors = ["duplicate callback with the same payload"];
    private int linesRead;

    public string Name => name;

    /// <summary>Join the table with it to go on with the same game.</summary>
    public string DataFolder { get; } = App.Current.DataFolder;

    public QuintleGame Game => game;

    public Table Table => table;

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
        for (var steps = (int)(seconds * Stage.StepsPerSecond); steps > -SlowSteps; steps--)
        {
            game.World.Enter();
            if (isSo())
            {
                return;
            }

            if (steps <= 0)
            {
                Thread.Sleep(10);
            }

            table.Step();
        }

        throw Fail($"{what} did not happen within {seconds} s");
    }

    /// <summary>Game time doesn't wait for a service that is away, so this lets real time pass.</summary>
    public void UntilConnected()
    {
        for (var steps = 0; steps < 4000 && !Enter().Game.World.Get<App>().NetworkReachable; steps++)
        {
            Thread.Sleep(5);
            table.Step();
        }

        Expect("the service is back", Enter().Game.World.Get<App>().NetworkReachable);
    }

    /// <summary>Makes this player's game the current one: with company, the one whose managers the static getters give.</summary>
    public Player Enter()
    {
        game.World.Enter();
        return this;
    }

    /// <summary>From now on errors with these words belong to the story.</summary>
    public void Tolerate(string words) => expectedErrors.Add(words);

    /// <summary>Whether a text on the screen holds these words.</summary>
    public bool Reads(string words) =>
        Enter().Stage.Root.FindAll<Text>().Any(text => text.IsOn && text.Content.Contains(words, StringComparison.OrdinalIgnoreCase));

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
        Until($"'{what}' could be tapped", () => (target = Sees(what)) != null && Reach(target));
        Tap(target!.Box.CanvasMiddle);
    }

    /// <summary>Waits until nothing covers the object's middle any more, and taps it.</summary>
    public void Tap(SceneObject target)
    {
        Until($"'{target.Name}' could be tapped", () => Reach(target));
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

    /// <summary>Goes on here after playing in another game, with a click that does nothing else.</summary>
    public void ComeBack()
    {
        Until("the game stands aside", () => Stage.IsCovered);
        Tap(Vector2.Zero);
        Until("the game goes on", () => !Stage.IsCovered);
    }

    public void Press(Key key)
    {
        Stage.Keys.Press(key);
        Stage.Keys.Release(key);
        table.Step();
        game.World.Enter();
    }

    /// <summary>Types into the field that has the keyboard.</summary>
    public void Type(string text)
    {
        Stage.Keys.Type(text);
        table.Step();
        game.World.Enter();
    }

    /// <summary>Moves the list that lies on top so many units on.</summary>
    public void Scroll(float units)
    {
        var list = Enter().Stage.Root.FindAll<ScrollView>().LastOrDefault(list => list.Range != Vector2.Zero && IsOpen(list.Object))
            ?? throw Fail("there is nothing to scroll");
        var by = list.Vertical ? new Vector2(0, units) : new Vector2(units, 0);
        list.Scrolled = Vector2.Clamp(list.Scrolled + by, Vector2.Zero, list.Range);
        Wait(0.1f);
    }

    /// <summary>Fails the journey unless something is so.</summary>
    public void Expect(string what, bool isSo)
    {
        if (!isSo)
        {
            throw Fail("not so: " + what);
        }
    }

    /// <summary>Saves what the player sees now, where the table asks for pictures.</summary>
    public void Picture(string picture)
    {
        if (table.TakesPictures)
        {
            Save(picture);
        }
    }

    private void Save(string picture)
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
        if (log.Count == linesRead)
        {
            return;
        }

        var error = log.Since(linesRead).FirstOrDefault(line =>
            line.Level == LogLevel.Error && line.Text != "" && !expectedErrors.Any(line.Text.Contains));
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

    /// <summary>Scrolls to what lies outside its list, as a player would.</summary>
    private bool Reach(SceneObject target)
    {
        for (var above = target.Parent; above != null; above = above.Parent)
        {
            if (above.Get<ScrollView>() is { } list && !list.Box.CoversCanvasPoint(target.Box.CanvasMiddle))
            {
                list.Reveal(target);
            }
        }

        return IsOpen(target);
    }

    private JourneyException Fail(string reason)
    {
        Save($"failed-{name}");
        return new JourneyException($"{name}: {reason}. See {Path.Combine(table.PictureFolder, $"failed-{name}.png")}.");
    }
}
