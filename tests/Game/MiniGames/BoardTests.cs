/*
 * Plays the tile-match levels through the Gardener, which enters levels, clicks tiles and uses
 * boosters, and through Robin, the player whose raw input it rests on. Some tests look at single
 * rules, such as when three of a kind vanish or what undo and shuffle do to a stack. Others run
 * over many levels or random clicks and check that every level can be won and that the model and
 * the visible tiles agree.
 */
using BoardEngine;
using Engine;
using Journeys;
using Global;
using RuruVeze;
using TileLevels;

namespace Game.Tests.MiniGames;

public sealed class BoardTests : GardenTest
{
    /// <summary>
    /// These are level numbers, each picked for the layout that its tests need.
    /// </summary>
    private const int Flat = 1;
    private const int Covered = 2;
    private const int Stacks = 3;

    [Fact]
    public void Every_level_of_the_three_chapters_can_be_won_and_each_chapter_is_harder()
    {
        var numbers = GameData.Instance.RuruVezeConfiguration.Settings.Levels.Distinct();
        var levels = numbers.Select(number => LevelProvider.LoadLevelFromLevelIndex(number)!).ToList();
        var rounds = MiniGameEventMethods.Get().GetActiveEventContent<MapEventConfiguration>()!.RoundConfigurations.Count - 1;
        // The number of rounds per chapter is one less than the configured rounds, and the
        // distinct levels must fill exactly three chapters.
        Assert.Equal(3 * rounds, levels.Count);
        Assert.All(levels, level => Assert.NotNull(Solver.Solve(level)));
        var hardness = levels.Chunk(rounds).Select(chapter => chapter.Average(level => CasualPlayer.Hardness(level, games: 5))).ToList();
        // Sorting must change nothing, so the average hardness may not fall from one chapter to
        // the next.
        Assert.Equal(hardness.Order(), hardness);
    }

    [Theory]
    [InlineData(1, 2, 3, 4)]
    [InlineData(17, 38, 66, 90)]
    public void The_lessons_and_the_solvers_clicks_win(params int[] levels)
    {
        foreach (var level in levels)
        {
            Gardener.Enter(level, withLesson: true).FollowLesson();
            Gardener.Win();
            Assert.Equal(level, Gardener.Progress.Level);
        }

        // Lessons may use boosters, but none of the 100 gems may be spent on them.
        Assert.Equal(100, Purse.Gems.Amount);
    }

    [Fact]
    public void Three_of_a_kind_vanish_when_the_newest_tile_has_landed()
    {
        Gardener.Enter(Flat);
        Take(1, 2, 1, 1);
        Game.Wait(0.15f);
        Take(3);
        Game.Wait(0.2f);
        // The trio was complete before the 3 was taken, yet it still lies there 0.2 after that
        // click. It goes only once the 3 has landed, within the next 0.15.
        Assert.Equal([1, 1, 1, 2, 3], Gardener.Rack);
        Game.Wait(0.15f);
        Assert.Equal([2, 3], Gardener.Rack);
    }

    [Fact]
    public void Three_of_a_kind_vanish_also_when_the_tile_they_wait_for_is_taken_back()
    {
        Gardener.Enter(Covered);
        Take(5, 5, 5, 1);
        // Undo takes back the 1, the tile whose landing the three fives were waiting for, and they
        // must vanish nonetheless.
        Gardener.Use(BoosterType.Undo);
        Assert.Empty(Gardener.Rack);
        Assert.Equal(12, Gardener.Game.MatchData!.GetRemainingTileCount());
    }

    [Fact]
    public void Covered_tiles_and_clicks_that_end_elsewhere_take_nothing()
    {
        Gardener.Enter(Covered);
        Robin.Tap(Gardener.ViewOf(new Move(Level.RegularBoard, new(0, 0), 1)).Box.CanvasMiddle + new System.Numerics.Vector2(-20, 20));
        var (one, other) = (Gardener.ViewOf(Gardener.Free[0]).Box.CanvasMiddle, Gardener.ViewOf(Gardener.Free[1]).Box.CanvasMiddle);
        // Press and release must meet on the same tile: this drag ends on another free one, the
        // next begins off the tiles, and the last press is cut off by losing the focus.
        Robin.Drag(one, other);
        Robin.Drag(new(0, 500), one);
        Robin.Stage.Input.Press(one);
        Robin.Stage.Focus(false);
        Game.Wait(0.2f);
        Assert.Empty(Gardener.Rack);
    }

    [Fact]
    public void A_stack_takes_its_tile_back_and_a_shuffle_brings_up_its_lowest_other_one()
    {
        Gardener.Enter(Stacks);
        Gardener.Click(Gardener.Free.First(move => move.Board == Level.StackedBoard));
        // The last character is the top of the stack. Undo puts the 5 back there, and the shuffle
        // lifts the 1 from the bottom to the top, which turns 1445 into 4451.
        Assert.Equal("144", FirstStack());
        Gardener.Use(BoosterType.Undo);
        Assert.Equal("1445", FirstStack());
        Gardener.Use(BoosterType.Shuffle);
        Assert.Equal("4451", FirstStack());

        string FirstStack() => string.Concat(Gardener.Game.Boards.StackedBoardController.GetTileViews()[0].Elements.Select(tile => tile.Tile.Motif));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Hasty_clicks_on_everything_lose_no_tile(int seed)
    {
        // A fixed seed makes the same clicks come again when a run fails.
        var random = new Random(seed);
        GameData.Instance.RuruVezeConfiguration.Settings.LevelRetryGemCosts = [1];
        Array.ForEach(Enum.GetValues<BoosterType>(), booster => Gardener.Own(booster, 99));
        var game = Gardener.Enter(66).Game;
        for (var clicks = 0; clicks < 250 && !game.MatchData!.NoTilesLeft(); clicks++)
        {
            if (Robin.Sees("PlayOn") is { } playOn)
            {
                Robin.Tap(playOn.Box.CanvasMiddle);
            }
            else if (random.Next(4) == 0)
            {
                // Dividing 0 to 6 by 3 gives 0 and 1 three times each and 2 once, so the third
                // booster is used least.
                Robin.Tap(Robin.Sees($"Boosters/{(BoosterType)(random.Next(7) / 3)}")!.Box.CanvasMiddle);
            }
            else if (Gardener.Free.FindAll(move => Gardener.ViewOf(move).Elements.Count > 0) is [_, ..] free)
            {
                Gardener.Click(free[random.Next(free.Count)]);
            }

            // Pauses of 0 to 11 steps let clicks fall in the middle of movements.
            Game.Steps(random.Next(12));
        }

        Game.Wait(1);
        var lying = game.MatchData!.RemainingTiles;
        // Tiles leave only in threes, so each motif still in play must have a count divisible by
        // three; any other remainder means a lost or doubled tile.
        Assert.All(lying.Values, count => Assert.Equal(0, count % Level.Trio));
        Assert.Equal(lying, game.Boards.Object.FindAll<TileElementView>().CountBy(seen => seen.Tile.Motif).ToDictionary());
        Assert.False(game.Boards.RackBoardController.CanScore());
    }

    [Fact]
    public void A_digit_plays_that_many_moves_for_a_tester_and_none_for_others()
    {
        var game = Gardener.Enter(66).Game;
        Robin.Press(Key.Digit2);
        Assert.Empty(Gardener.Rack);

        Tester.Appoint(Robin);
        Robin.Press(Key.Digit2);
        // While the moves are played for the tester, the player's own input is shut off.
        Assert.False(game.Input.IsListening);
        Gardener.AwaitTiles();
        Assert.Equal(2, Gardener.Rack.Count);
    }

    private void Take(params int[] motifs)
    {
        foreach (var motif in motifs)
        {
            // Free is read anew for each motif, because a taken tile may uncover others. First
            // throws if no free tile has the motif.
            Gardener.Click(Gardener.Free.First(move => move.Motif == motif));
        }
    }
}
