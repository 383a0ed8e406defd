/*
 * Plays whole matches with random input and checks that nothing is lost, stuck or thrown.
 * PlayBlindly makes up to 30 looks: before each one DoSomething does up to 25 random deeds with
 * the hand, then Look brings the match back, checks the tiles and plays a word, which moves the
 * match towards its end. Every third look may also kill the program and compare Standing before
 * and after. The deeds and checks share one MatchTable, and a failure names its seed and look so
 * that the run can be repeated.
 */
using System.Numerics;
using Engine;
using Game.Widgets;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

/// <summary>Somebody taps and drags without looking, and the program is killed now and then.</summary>
public sealed class BlindPlayerTests : IDisposable
{
    private const int DeedsBetweenLooks = 25;

    private readonly MatchTable table = new();
    private readonly Hand hand;

    public BlindPlayerTests() => hand = table.Game.Hand;

    private static MatchScreen Screen => MatchTable.Screen;

    private static TileCanvasScript Tiles => TileCanvasScript.getInstance();

    /// <summary>Whether a hand could still change the round that the player has just played.</summary>
    private static bool IsOpenBetweenWords => IsInMatch && Board is
    {
        // All three must hold together: during submitting the word is already on its way, so an
        // unlocked board would let the next tap change it.
        IsItMyGo: true,
        roundStage: MatchModel.RoundStage.submitting,
        lockState: not MatchModel.LockState.locked,
    };

    /// <summary>
    /// A random tap can lead out of the match, and then no tile canvas is found although the match
    /// still runs.
    /// </summary>
    private static bool IsInMatch => Find.First<TileCanvasScript>() != null && !IsOver;

    /// <summary>Everything that the round has brought and cost so far.</summary>
    private static string Standing => string.Join(
        ' ',
        string.Concat(Report.CurrentLetters.Order()),
        Report.SwapsUsedThisRound,
        Report.SwapsBoughtThisRound,
        Report.SwapsRewardedVideoThisRound,
        Report.CurrentWildCard,
        Report.CurrentHint?.RevealCount,
        Gems.Count,
        InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard),
        string.Join(' ', Report.RoundData1.Concat(Report.RoundData2).Select(round => $"{round.Word}/{round.Row}/{round.Score}")));

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(108, TimeLimitTypes.None)]
    [InlineData(101, TimeLimitTypes.Round)]
    [InlineData(103, TimeLimitTypes.Game)]
    public void No_letter_is_lost_and_nothing_gets_stuck(int seed, TimeLimitTypes limit)
    {
        Gems.Add(200);
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.Wildcard, 2);
        // The game limit covers the whole match and gets 90 seconds, while a round gets 20.
        // Without a limit the 20 is set as well.
        table.StartBotMatch(rules => (rules.TimeLimitType, rules.TimeInSeconds) = (limit, limit == TimeLimitTypes.Game ? 90 : 20));
        PlayBlindly(seed);
        // PlayBlindly also returns after 30 looks with the match unfinished, so this is what
        // catches a match that got stuck.
        Assert.True(IsOver);
    }

    [Fact]
    public void Nor_in_a_daily_challenge()
    {
        Gems.Add(200);
        table.StartDailyChallenge();
        PlayBlindly(seed: 4);
    }

    private void PlayBlindly(int seed)
    {
        var random = new Random(seed);
        for (var look = 1; look <= 30 && !IsOver; look++)
        {
            try
            {
                // Ends early when a deed leaves the match or finishes it, because the other deeds
                // need its tiles.
                for (var deed = 0; deed < DeedsBetweenLooks && IsInMatch; deed++)
                {
                    DoSomething(random);
                    // Checked after each deed, since a later one could close the gap again
                    // unnoticed.
                    Assert.False(IsOpenBetweenWords);
                }

                // The last deed may have left a tile hanging on the hand, which would disturb the
                // look.
                hand.Release();
                Look(isKilled: look % 3 == 0);
            }
            catch (Exception error)
            {
                Assert.Fail($"Seed {seed}, look {look}: {error}");
            }
        }
    }

    private void DoSomething(Random random)
    {
        // Out of 20 numbers, 8 tap a tile, 4 drag one, 3 tap a button, 2 let time pass, and a
        // score, Escape and letting go have one each.
        switch (random.Next(20))
        {
            case < 8:
                Tap<TileSprite>(tile => tile.Object);
                break;
            case < 12:
                // The drag isn't finished here, so the next deed can be Escape or a pause with the
                // tile still held.
                hand.Release();
                hand.Press(Any<TileSprite>(tile => tile.Object));
                // Next leaves out its upper bound: x runs from -375 to 374 and y from -667 to -1.
                hand.MoveTo(new Vector2(random.Next(-375, 375), random.Next(-667, 0)));
                break;
            case < 15:
                // The resign button is looked up even while its menu is hidden, and left out of
                // the choice, because giving up would end the match before much was tried.
                var giveUp = Find.First<InGameMenuScript>(inactive: true)?.ResignButton;
                Tap<Button>(button => button == giveUp ? null : button.Object);
                LeaveIfAsked();
                break;
            case 15:
                Tap<PointsBlockSprite>(points => points.Button.Object);
                break;
            case 16:
                table.Game.Stage.Keys.Press(Key.Escape);
                LeaveIfAsked();
                break;
            case 17:
                hand.Release();
                break;
            default:
                table.Game.Steps(random.Next(60));
                break;
        }

        void LeaveIfAsked() => table.Game.Steps(3);

        void Tap<T>(Func<T, SceneObject?> target) where T : SceneComponent
        {
            hand.Release();
            hand.Press(Any(target));
            hand.Release();
        }

        Vector2 Any<T>(Func<T, SceneObject?> target) where T : SceneComponent
        {
            // A target of null fails the pattern and drops out, as does anything hidden. With
            // nothing left the hand goes to the zero point, and no random number is drawn.
            var all = table.Game.Stage.Root.FindAll<T>().Select(target).Where(one => one is { ActiveInScene: true }).ToList();
            return all.Count == 0 ? Vector2.Zero : Hand.MiddleOf(all[random.Next(all.Count)]!);
        }
    }

    /// <summary>Comes back to the match, sees that everything is in its place, and plays a word.</summary>
    private void Look(bool isKilled)
    {
        // Comes before the early return, so that errors in a finished match are noticed too.
        Assert.Empty(table.Errors);
        if (IsOver)
        {
            return;
        }

        if (isKilled && IsInMatch)
        {
            // Both are taken before the kill. Without letters there was no turn to keep and the
            // next deal may change everything, so the comparison below then sets Standing against
            // itself.
            var (standing, isTurn) = (Standing, Report.CurrentLetters != "");
            table.KillAndResume();
            table.Until(() => IsMyTurn || IsOver);
            Assert.Equal(isTurn ? standing : Standing, Standing);
        }
        else if (!IsInMatch)
        {
            // Leaving must have kept the match, and only one: Single fails on none and on two.
            Matches.Resume(Assert.Single(Matches.RunningMatches));
            table.Until(() => IsMyTurn || IsOver);
        }

        // The deeds may have left a popup, the menu or the wildcard choice open. They are closed
        // before the tiles are checked and a word is built.
        PopupManager.Instance!.DismissAllPopups();
        Screen.MenuOverlayClick();
        Screen.WildcardOverlayClick();
        table.Until(() => IsMyTurn || IsOver);
        table.Wait(1);
        if (IsMyTurn)
        {
            CheckTiles();
            // Clearing comes after CheckTiles, which has to see the tiles where the deeds left
            // them, in the tray or in the rack.
            Screen.Clear();
            table.UntilMyTurn();
            table.Play();
        }
    }

    private static void CheckTiles()
    {
        var letters = Board.tiles.Where(tile => !tile.IsWildcard).ToList();
        // The seven letters must hold the places 0 to 6 once each. A lost tile leaves a gap and a
        // doubled one repeats a number; wildcards come on top and aren't counted.
        Assert.Equal(Enumerable.Range(0, 7), letters.Select(tile => tile.trayPos).Order());
        Assert.Equal(string.Concat(letters.Select(tile => tile.letter).Order()), string.Concat(Report.CurrentLetters.Order()));
        foreach (var tile in letters)
        {
            var sprite = Tiles.TileSprites[tile.trayPos]!;
            Assert.Same(tile, sprite.tileData);
            var place = sprite.Box.Position;
            if (tile.location == TileData.Location.tray)
            {
                Tiles.PositionTileSpriteInTray(sprite);
            }
            else
            {
                Tiles.PositionTileSpriteInRack(sprite);
            }

            // The sprite has just been put in its place again, so any real distance means that it
            // was lying elsewhere before.
            Assert.Equal(0, Vector2.Distance(sprite.Box.Position, place), 0.01f);
        }
    }
}
