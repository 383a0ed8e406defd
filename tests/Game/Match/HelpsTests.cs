/*
 * Tests what helps a player during a match: swaps, the wildcard, moving tiles between tray and
 * rack, and the hint for the idle. The tests call the screen's handlers directly and not through
 * buttons, then wait for the player's turn before comparing board, report, purse and inventory.
 * Calls made without that wait are deliberate and show that a second or late action changes
 * nothing.
 */
using Game.Look;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class HelpsTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_bought_swap_costs_its_price_once_and_a_video_nothing()
    {
        Gems.Add(50);
        table.StartBotMatch();
        var first = Board.GetTrayTiles()[0];
        // One letter lies in the rack before the swaps; it must stay there while the six others
        // are exchanged.
        table.Build(first.letter);
        // The second call comes before the first swap is over and must not charge: 50 gems become
        // 40, not 30.
        Screen.BonusSwapClick(10);
        Screen.BonusSwapClick(10);
        table.UntilMyTurn();
        // A swap at price 0 is booked as one paid by a video and not as a bought one.
        Screen.BonusSwapClick(0);
        table.UntilMyTurn();

        Assert.Equal(40, Gems.Count);
        Assert.Equal((2, 1, 1), (Report.SwapsUsedThisRound, Report.SwapsBoughtThisRound, Report.SwapsRewardedVideoThisRound));
        Assert.Equal(first.letter, Board.GetCurrentBuildWord());
        Assert.Equal(6, Board.GetTrayTiles().Count);
    }

    [Fact]
    public void Nothing_moves_any_more_once_the_time_is_up()
    {
        table.StartBotMatch();
        Screen.SwapClick();
        // Two steps leave the swap unfinished when the round is skipped, and its end must not
        // unlock the board during the next 120 frames.
        table.Game.Steps(2);
        Screen.SkipThisRound();
        for (var frames = 0; frames < 120; frames++)
        {
            table.Game.Steps();
            Assert.Equal(MatchModel.LockState.locked, Board.lockState);
        }

        table.UntilMyTurn();
        Assert.Equal((2, 0), (Board.currentRound, Board.SwapsUsedThisRound));
        // The skipped round is recorded once, with the word of an untouched RoundData.
        Assert.Equal(new RoundData().Word, Assert.Single(Report.RoundData1).Word);
    }

    [Fact]
    public void A_wildcard_finds_its_letter_and_returns_after_a_restart()
    {
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.Wildcard, 1);
        table.StartBotMatch();
        Screen.WildcardConfirmClick();
        table.UntilMyTurn();
        // Only one wildcard was owned, so a second yes must neither take the count below 0 nor
        // disturb the one on the board. The restart then has to bring that one back.
        Screen.WildcardConfirmClick();
        table.KillAndResume();
        table.UntilMyTurn();

        Assert.Equal(0, InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard));
        var wildcard = Board.GetCurrentWildcard()!;
        // A vowel is chosen because some letter makes a two-letter word with it. First throws if
        // the tray holds none.
        var vowel = Board.GetTrayTiles().First(tile => "AEIOU".Contains(tile.letter, StringComparison.Ordinal));
        table.Build(vowel.letter);
        Assert.NotEmpty(wildcard.PossibleWildcardLetters);
        Assert.True(Screen.OurWordIsValid);

        var seen = new HashSet<string>();
        do
        {
            // Each click turns the wildcard to another possible letter, and the loop ends when one
            // comes back. With A, B and C, starting at A, the clicks give B, C, A and B again:
            // three seen, and B stays on the tile.
            Screen.WildcardTileClick(wildcard, isUp: true);
        }
        while (seen.Add(wildcard.letter));
        Assert.Equal(wildcard.PossibleWildcardLetters.Count, seen.Count);

        Screen.ScoreLineClick(Board.scoreLines1[0]);
        table.UntilMyTurn();
        Assert.False(Board.IsWildCardActive);
        Assert.Equal(wildcard.letter + vowel.letter, Report.RoundData1[0].Word);
        Assert.DoesNotContain(table.Game.Stage.Root.FindAll<TileSprite>(), tile => tile.Face.Style == TileStyle.Wildcard);
    }

    [Fact]
    public void A_rack_keeps_its_letters_through_taps_drags_and_clearing()
    {
        table.StartBotMatch();
        var tiles = Board.GetTrayTiles();
        foreach (var tile in tiles.Take(3))
        {
            Screen.TrayTileClick(tile);
        }

        Screen.DragEnterRack(tiles[3]);
        // The dragged tile is put in front of the three others, and the tap then takes out the
        // second one, which leaves tiles 3, 1 and 2 in that order.
        Screen.DragComplete([tiles[3], tiles[0], tiles[1], tiles[2]]);
        Screen.RackTileClick(tiles[0]);
        Assert.Equal([tiles[3], tiles[1], tiles[2]], Board.GetRackTiles());

        table.UntilMyTurn();
        Screen.Clear();
        table.UntilMyTurn();
        Screen.Shuffle();
        table.UntilMyTurn();
        // Sorted positions must be exactly 0 to 6, so after clearing and shuffling no place is
        // empty or taken twice.
        Assert.Equal(Enumerable.Range(0, 7), Board.GetTrayTiles().Select(tile => tile.trayPos).Order());
    }

    [Fact]
    public void Who_does_nothing_for_a_while_is_shown_how_to_make_a_word()
    {
        UserStateUtil.Data.HandyHints.Clear();
        HintValidation.ValidateHandyHintData(UserStateUtil.Data);
        table.StartBotMatch();
        // Nothing may pop up in the first 12 seconds, but the hint must come within the 4 after
        // them.
        table.Wait(12);
        Assert.False(PopupManager.Instance!.HasPopup);
        table.Until(() => PopupManager.Instance.HasPopup, seconds: 4);

        PopupManager.Instance.DismissPopup();
        // This wait is longer than the one that brought the hint, so a repeated hint would show.
        table.Wait(20);
        Assert.False(PopupManager.Instance.HasPopup);
    }
}
