/*
 * Checks the score card during a match: how it slides, how a tap on it plays a word, how tiles and
 * points arrive, what it shows after a restart or after giving up, and how its clock and gem count
 * run. Each test starts a bot match on its own MatchTable and then works through the hand, the
 * table or the card's own methods. Preview builds a word without playing it, and Swipe drags
 * across the card. Both wait half a second, so that the state read afterwards has settled.
 */
using System.Numerics;
using Engine;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Card;

public sealed class ScoreCardTests : IDisposable
{
    private static readonly Vector2 Middle = new(0, 250);

    private readonly MatchTable table = new();
    private readonly Hand hand;

    public ScoreCardTests() => hand = table.Game.Hand;

    private static ScoreCardCanvasScript Card => ScoreCardCanvasScript.getInstance();

    /// <summary>
    /// Compares exactly, so it also says false while the card is still on its way to 0.
    /// </summary>
    private static bool ShowsOwnCard => Card.Sliding.Box.X == 0;

    public void Dispose() => table.Dispose();

    [Fact]
    public void The_card_slides_only_towards_the_other_player()
    {
        table.StartBotMatch();

        // The own card shows at first, so a swipe to the right has nowhere to go; the second swipe
        // to the left meets the same limit on the other side.
        Swipe(200);
        Assert.True(ShowsOwnCard);
        Swipe(-200);
        Assert.False(ShowsOwnCard);
        Swipe(-200);
        Assert.False(ShowsOwnCard);
        Swipe(200);
        Assert.True(ShowsOwnCard);

        hand.Tap(Card.OpponentTab.Object);
        table.Wait(0.5f);
        Assert.False(ShowsOwnCard);
    }

    [Fact]
    public void A_match_comes_back_without_hourglasses()
    {
        table.StartBotMatch();
        table.KillAndResume();
        // DoesNotContain would pass on an empty card, so at least one points block has to be there
        // first.
        table.Until(() => Find.All<PointsBlockSprite>().Any());
        Assert.DoesNotContain(Find.All<PointsBlockSprite>(), points => points.Hourglass.Active);
    }

    [Fact]
    public void A_swipe_that_begins_on_a_score_plays_nothing_but_a_tap_does()
    {
        table.StartBotMatch();
        var line = Preview();
        // The buttons are named by the place of their line, so the first line has Play0.
        var button = Find.Name($"Play{Board.scoreLines1.IndexOf(line)}")!;

        // The press begins on the button but moves 150 to the left, which has to slide the card
        // and leave the word in preview.
        hand.Drag(button, Hand.MiddleOf(button) + new Vector2(-150, 0));
        table.Wait(0.5f);
        Assert.False(ShowsOwnCard);
        Assert.Equal(ScoreLineData.LineState.preview, line.lineState);

        // Brings the own card back, so that the locked board is the only thing to keep the next
        // tap from playing.
        Swipe(200);
        Board.lockState = MatchModel.LockState.locked;
        hand.Tap(button);
        Assert.Equal(ScoreLineData.LineState.preview, line.lineState);

        Board.lockState = MatchModel.LockState.unlocked;
        table.Wait(0.1f);
        hand.Tap(button);
        Assert.Equal(ScoreLineData.LineState.used, line.lineState);
    }

    [Fact]
    public void Tiles_land_one_after_another_and_the_points_come_last()
    {
        table.StartBotMatch();
        // With these times tile i lands after 0.4 + 0.1 * i seconds: the fourth at 0.7 and the
        // fifth at 0.8. So 4 have landed at 0.78 and 5 at 0.83, where the points are still
        // missing; at 0.93 they show.
        Card.OurAnimParams = new AnimParams { animToScoreCardTime = 0.4f, animToScoreCardStagger = 0.1f };
        var line = Board.scoreLines1[2];
        line.SetNewWord("ABCDE", 30, 1);
        line.lineState = ScoreLineData.LineState.used;
        var tiles = "ABCDE".Select((letter, i) => new TileData(i, $"{letter}", 1, MatchModel.ClassicTileBack) { rackPos = i });
        var sprites = TileCanvasScript.getInstance().QuickCreateTileSprites([.. tiles], 1);

        Assert.Equal(3.4f, Card.AnimateOurTilesToScoreCard(sprites, line), 0.001f);

        table.Wait(0.78f);
        Assert.Equal(4, Landed());
        table.Wait(0.05f);
        Assert.Equal(5, Landed());
        Assert.False(Points().Used.Active);
        table.Wait(0.1f);
        Assert.True(Points().Used.Active);

        int Landed() => Card.LineOf(line)!.Tiles.Children.Count;
        PointsBlockSprite Points() => Card.LineOf(line)!.PointsBlock;
    }

    [Fact]
    public void A_redrawn_card_has_each_tile_once()
    {
        table.StartBotMatch();
        table.Play();
        table.Wait(0.5f);

        // The word's tiles may still be flying after half a second. They are stopped before the
        // card is cleared, and the wait afterwards would reveal one that lands all the same.
        Card.AbortAnimations();
        Card.ClearTiles();
        table.Wait(0.5f);

        Assert.All(Card.Object.FindAll<ScoreLineSprite>(), line => Assert.Empty(line.Tiles.Children));
        // A block under a tile has its slot switched off, so the cleared card must have them
        // enabled again. Hidden blocks don't count.
        Assert.All(
            Card.Object.FindAll<LetterBlockSprite>().Where(block => block.Object.ActiveInScene),
            block => Assert.True(block.Slot.Enabled));
        Assert.DoesNotContain(Card.Object.FindAll<PointsBlockSprite>(), points => points.Used.Active);
    }

    [Fact]
    public void What_a_word_has_collected_does_not_lie_on_it_when_the_match_is_reopened()
    {
        table.StartBotMatch();
        table.Play(length: 2);
        table.UntilMyTurn();
        var row = Report.RoundData1[0].Row;
        // Marks the first and the last place of the row, for example [1, 0, 1] for three places.
        // The word of two letters covers the first and leaves the last free, so only the last may
        // show its mark after the restart.
        Report.BoardRows![row].Collectibles = [1, .. Enumerable.Repeat(0, Report.BoardRows[row].TileTypes.Count - 2), 1];
        // The report was changed directly and not by a move, so it is saved here for the restart
        // to find.
        SaveDataManager.Instance.SaveActiveMatches(GameModel.getInstance().activeMatchReports);
        table.KillAndResume();
        table.UntilMyTurn();

        var slots = Card.Object.FindAll<SlotOverlayLineSprite>().ElementAt(row).Slots;
        Assert.Equal((false, true), (slots[0].Collectibles[0].Object.Active, slots[^1].Collectibles[0].Object.Active));
    }

    [Fact]
    public void Giving_up_takes_a_words_marks_off_the_card()
    {
        table.StartBotMatch(rules =>
        {
            rules.AutoSetBonusTiles = false;
            // Gives the five rows 3 to 7 places, all of them DL, so that a word shows marks in
            // whichever row it is previewed.
            rules.BoardRows = [.. Enumerable.Range(3, 5).Select(length => new BoardRow { TileTypes = [.. Enumerable.Repeat(Global.TileType.DL, length)] })];
        });
        // The check after it proves that marks were there at all; without it the last assertion
        // could pass for nothing.
        Preview();
        Assert.Contains(Marks(), mark => mark.Active);

        MatchTable.Screen.ResignClicked(alsoReport: false);
        table.Wait(0.5f);
        Assert.DoesNotContain(Marks(), mark => mark.Active);

        static IEnumerable<SceneObject> Marks() => Card.Object.FindAll<SlotOverlaySprite>().Select(slot => slot.Multiplier.Object);
    }

    [Fact]
    public void The_clock_runs_while_a_word_can_be_built_and_skips_the_round_at_its_end()
    {
        table.StartBotMatch(rules =>
        {
            rules.TimeLimitType = TimeLimitTypes.Round;
            rules.TimeInSeconds = 75.4f;
        });
        // Set again because the clock may have run since the start. The label drops the fraction:
        // 75.4 seconds read 1:15.
        Board.timeLeft = 75.4f;
        table.Game.Steps();
        Assert.Equal("1:15", Card.Timer.Label);

        // The popup covers the match for 5 seconds, and the clock must stand still for as long.
        PopupManager.Instance!.ShowGenericPopup("Wait");
        table.Wait(5);
        Assert.Equal("1:15", Card.Timer.Label);
        PopupManager.Instance.DismissPopup();

        // About 0.4 seconds are left when the label already says 0:00. The round is skipped only
        // when they are gone, and a skipped round is recorded with row -1.
        Board.timeLeft = 0.5f;
        table.Wait(0.1f);
        Assert.Equal("0:00", Card.Timer.Label);
        table.Wait(1);
        Assert.Equal(-1, Assert.Single(Report.RoundData1).Row);
    }

    [Fact]
    public void The_gem_balance_counts_to_its_newest_value()
    {
        table.StartBotMatch();
        Card.UpdateDiamondsText(Card.Gems + 100);
        table.Wait(0.25f);
        // Holds only for a count that began at 0 and is still on its way to 100.
        Assert.InRange(Card.Gems, 1, 99);

        // The new value arrives while the first count is running and has to replace it, or the
        // count would end at 100.
        Card.UpdateDiamondsText(7);
        table.Wait(1);

        Assert.Equal(7, Card.Gems);
    }

    /// <summary>
    /// Takes the first word of three letters that the tray allows and returns the line that
    /// previews it. First throws if there is no such word or line.
    /// </summary>
    private ScoreLineData Preview()
    {
        var letters = string.Concat(Board.GetTrayTiles().Select(tile => tile.letter));
        table.Build(DictionaryManager.getInstance().FindDisplayAllMatchingWords(letters, WordListType.bot).First(word => word.Length == 3));
        table.Wait(0.5f);
        return Board.scoreLines1.First(line => line.lineState == ScoreLineData.LineState.preview);
    }

    /// <summary>
    /// A positive distance goes to the right, a negative one to the left.
    /// </summary>
    private void Swipe(float distance)
    {
        hand.Press(Middle);
        hand.MoveTo(Middle + new Vector2(distance, 0));
        hand.Release();
        table.Wait(0.5f);
    }
}
