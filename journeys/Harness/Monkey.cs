/*
 * Plays at random from one dice, so the same seed gives the same choices as long as the game
 * answers alike. Act makes one move and a short wait; FindHome then checks that the home screen
 * can still be reached. Both work on the current player, which Restart replaces, and on the outage
 * countdown. Nearly every move runs through Do, which keeps its name in the trail.
 */
using System.Numerics;
using Base;
using BoardEngine;
using Engine;
using Global;

namespace Journeys;

/// <summary>Does whatever its dice say: clicks, drags, keys, minimising, jumps of the clock, outages and restarts.</summary>
public sealed class Monkey(Player player, Random dice)
{
    private const int LongestDeadEnd = 60;

    private static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Tab, Key.Space, Key.Backspace, Key.Left, Key.Down];
    private static readonly string[] Typed = ["a", "Robin", "Kim", "<b>{0}</b>", "😀 مرحبا", "x@example.org", new('W', 450)];

    private readonly Queue<string> trail = [];
    /// <summary>
    /// Acts left until the service returns, zero while none is due. Drawn as 5 to 39; with 5 the
    /// service is back at the start of the fifth act after this one.
    /// </summary>
    private int outage;

    /// <summary>What it did last, for whoever has to find out what went wrong.</summary>
    public string Trail => string.Join(", ", trail);

    private Table Table => player.Table;

    /// <summary>
    /// Canvas points count from the centre: a roll of 0.25 gives a quarter of the width on the
    /// negative side.
    /// </summary>
    private Vector2 Anywhere => new((dice.NextSingle() - 0.5f) * Stage.Width, (dice.NextSingle() - 0.5f) * Stage.Height);

    public void Act()
    {
        Tolerate();
        if (outage > 0 && --outage == 0)
        {
            Do("service back", () => Table.StartService());
            player.UntilConnected();
        }

        if (App.Current.QuitAsked)
        {
            Restart(isKilled: false);
        }

        // Shares of a thousand, so 480 in 1000 acts press something. During an outage a roll of
        // 993 or more matches no case, and the act is just its wait.
        switch (dice.Next(1000))
        {
            case < 480: PressSomething(); break;
            // Outside a match the count is 0 and nothing is done; in one, up to eight steps follow
            // until common sense finds none.
            case < 760: Do("sense", () => Repeat(player.Stage.Scenes.Active == SceneNames.Match ? 8 : 0, () => new CommonSense(player).GoOn())); break;
            case < 820: Do("tap", () => player.Tap(Anywhere)); break;
            case < 870: Do("drag", () => player.Drag(Anywhere, Anywhere, 0.1f)); break;
            case < 890: Do("wheel", () => player.Stage.Input.Wheel(new(0, dice.Next(-9, 9)))); break;
            case < 955: Press(Keys[dice.Next(Keys.Length)]); break;
            case < 980: Do("type", () => player.Type(Typed[dice.Next(Typed.Length)])); break;
            case < 988: Do("minimise", Minimise); break;
            case < 993: Do("hours pass", PassHours); break;
            case < 996 when outage == 0: Do("outage", Table.StopService); outage = dice.Next(5, 40); break;
            case >= 996 when outage == 0: Restart(isKilled: true); break;
        }

        // One act in three leaves hardly any time, so the next one meets the game in the middle of
        // its changes.
        player.Wait(dice.Next(3) == 0 ? 0.02f : dice.NextSingle() * 0.8f);
    }

    /// <summary>Fails on a screen from which nothing leads home.</summary>
    public void FindHome()
    {
        Table.StartService();
        outage = 0;
        player.UntilConnected();
        if (!UserStateUtil.Data.CompletedMenuMatchTutorial)
        {
            // It had its account removed, and is a newcomer again.
            var pupil = new Pupil(player) { IsInAHurry = true };
            pupil.FollowUntil("the guide lets go", () => pupil.IsFree);
        }

        // Seeing the button isn't enough, it must be uncovered too. 600 tries with half a second
        // each allow about 300 seconds of game time.
        for (var tries = 0; player.Sees("Play") is not { } play || !player.IsOpen(play); tries++)
        {
            player.Expect("something leads home", tries < 600);
            if (App.Current.QuitAsked)
            {
                Restart(isKilled: false);
            }

            // Common sense only knows Escape for what is in its way, and not everything answers to that.
            new CommonSense(player).GoOn();
            // On tries 7, 15, 23 and so on, a random press helps out, but only while a popup is
            // open or the menu button is missing or covered.
            if (tries % 8 == 7 && (PopupManager.IsPopupOpen || player.Sees("MenuButton") is not { } menu || !player.IsOpen(menu)))
            {
                PressSomething();
            }

            player.Wait(0.5f);
        }
    }

    /// <summary>After a jump of the clock a match may end when its event takes nobody any more, and a removal may fall due.</summary>
    private void Tolerate()
    {
        player.Enter().Tolerate("Check the registration period");
        player.Tolerate("unknown username");
    }

    private void Repeat(int times, Func<bool> step)
    {
        while (times-- > 0 && step())
        {
            player.Wait(0.2f);
        }
    }

    private void PressSomething()
    {
        List<SceneObject> open;
        // An empty screen may be a passing one, so it fails only after 60 seconds of game time
        // without anything to press.
        for (var waited = 0f; (open = Pressable()).Count == 0; waited += 0.25f)
        {
            player.Expect("something can be pressed", waited < LongestDeadEnd);
            player.Wait(0.25f);
        }

        var target = open[dice.Next(open.Count)];
        Do($"{target.Parent?.Name}/{target.Name}", () => player.Tap(target.Box.CanvasMiddle));
    }

    /// <summary>
    /// Taps go to an object's middle, so that point must lie on the canvas and be uncovered. An
    /// object with two fitting parts is listed twice and is likelier to be drawn.
    /// </summary>
    private List<SceneObject> Pressable() =>
    [
        .. player.Stage.Root.FindAll<SceneComponent>()
            .Where(part => part.IsOn && part is ITakesClick or ITakesPress or TileView && part is not Clickable { Interactable: false })
            .Select(part => part.Object)
            .Where(thing => player.Stage.Root.Box.CoversCanvasPoint(thing.Box.CanvasMiddle) && player.IsOpen(thing)),
    ];

    private void Press(Key key) => Do($"{key}", () => player.Press(key));

    /// <summary>The service does its hourly chores meanwhile, as it would have, and not at some moment afterwards.</summary>
    private void PassHours()
    {
        Table.Skip(TimeSpan.FromHours(dice.Next(1, 60)));
        // Starting the service here during an outage would end it before its countdown does.
        if (outage == 0)
        {
            Task.Run(Table.StartService().TidyUp).Wait();
        }
    }

    private void Minimise()
    {
        player.Stage.Focus(false);
        player.Stage.Pause(true);
        // The clock jumps while the game is paused, so it finds up to 599 seconds gone when it
        // resumes.
        Table.Skip(TimeSpan.FromSeconds(dice.Next(600)));
        player.Stage.Pause(false);
        player.Stage.Focus(true);
    }

    private void Restart(bool isKilled) => Do(isKilled ? "killed" : "quit", () =>
    {
        var folder = isKilled ? Table.Kill(player) : player.DataFolder;
        if (!isKilled)
        {
            Table.Leave(player);
        }

        outage = 0;
        // The same name and folder carry the game on. Everything after this must use the new
        // player, and it has to be told again which errors to tolerate.
        player = Table.Join(player.Name, dataFolder: folder);
        Tolerate();
        player.Wait(2);
    });

    private void Do(string what, Action action)
    {
        // Noted before the action runs, so after a failure the trail ends with the move that
        // failed. It keeps the last 16.
        trail.Enqueue(what);
        if (trail.Count > 16)
        {
            trail.Dequeue();
        }

        action();
    }
}
