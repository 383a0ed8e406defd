/*
 * Checks when hints pop up for an idle player and what holds them back: a tile in the rack, an
 * open question, a running clock or a hint already given in this match. MakeDue writes a hint's
 * counters into the user's data before the match starts, and the tests then let game time pass
 * until the expected popup appears. ExpectNoTip is the counterpart and watches for twenty seconds
 * that none does.
 */
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class IdleTipTests : IDisposable
{
    private readonly MatchTable table = new();

    private static PopupTypes Popup => PopupManager.Instance!.CurrentPopupType;

    public void Dispose() => table.Dispose();

    [Fact]
    public void Whoever_has_laid_no_word_is_told_how_and_clicks_beside_a_tip_both_close_it_and_count()
    {
        MakeDue(TutorialTerms.HINT_MAKE_WORDS);
        MakeDue(TutorialTerms.HINT_SUBMIT_WORDS);
        table.StartBotMatch();
        table.Until(() => Popup == PopupTypes.HintMakeWords);
        table.Wait(0.1f);

        var tiles = TileCanvasScript.getInstance().TileSprites;
        // The tiles must stay within reach while the tip is open, since one tap has to close it
        // and also move the tile into the rack.
        Assert.All(tiles, tile => Assert.True(table.Game.Player.IsOpen(tile!.Object)));
        table.Game.Hand.Tap(tiles[0]!.Object);
        Assert.Equal((false, 1), (PopupManager.Instance!.HasPopup, Board.GetRackTiles().Count));

        // The tile from that tap is cleared away first, so the word is spelled into an empty rack.
        Screen.Clear();
        table.UntilMyTurn();
        var hand = new Journeys.Hand(table.Game.Player);
        hand.Spell(Journeys.Hand.Words[0]);
        table.Until(() => Popup == PopupTypes.HintSubmitWords, 20);
        table.Wait(0.5f);
        // Laying the word happens with the second tip still open; it must close the tip and leave
        // both hints completed.
        hand.Lay();
        Assert.False(PopupManager.Instance!.HasPopup);
        Assert.True(TutorialManager.Instance.HandyHintCompleted(TutorialTerms.HINT_MAKE_WORDS, UserStateUtil.Data));
        Assert.True(TutorialManager.Instance.HandyHintCompleted(TutorialTerms.HINT_SUBMIT_WORDS, UserStateUtil.Data));
    }

    [Fact]
    public void Whoever_looks_for_a_word_in_vain_is_told_of_swaps_but_not_over_a_word_or_a_question()
    {
        MakeDue(TutorialTerms.HINT_MAKE_SWAPS, 4);
        table.StartBotMatch();
        // A tile in the rack counts as a word being made, so the swap hint is held back although
        // it is due.
        Screen.TrayTileClick(Board.GetTrayTiles()[0]);
        ExpectNoTip();
        Screen.Clear();
        Screen.WildcardButtonClick();
        ExpectNoTip();
        // The click on the overlay closes the wildcard question, and only then may the hint
        // appear.
        Screen.WildcardOverlayClick();
        table.Until(() => Popup == PopupTypes.HintMakeSwaps, 20);
        table.Wait(0.1f);

        // The tap goes to the swap button beneath the tip and must do both: close the tip and use
        // one swap.
        table.Game.Hand.Tap(table.Game.Player.Sees(TutorialTerms.TAG_AREA_SWAP_BUTTON)!);
        Assert.Equal((false, 1), (PopupManager.Instance!.HasPopup, Board.SwapsUsedThisRound));
    }

    [Fact]
    public void A_match_has_one_hint_also_after_a_restart()
    {
        MakeDue(TutorialTerms.HINT_QUINTLE, 3);
        // Both hints are due, but once the first has been shown the other must stay away, also
        // after the restart. That the match had its hint therefore has to survive in what is
        // stored.
        MakeDue(TutorialTerms.HINT_MAKE_SWAPS, 4);
        table.StartBotMatch();
        table.Until(() => Popup == PopupTypes.HintQuintle, 5);
        PopupManager.Instance!.DismissPopup();
        ExpectNoTip();
        table.Play();
        table.UntilMyTurn();
        table.KillAndResume();
        table.UntilMyTurn();
        ExpectNoTip();
    }

    [Fact]
    public void No_hint_lies_over_the_board_while_a_clock_runs()
    {
        MakeDue(TutorialTerms.HINT_QUINTLE, 3);
        MakeDue(TutorialTerms.HINT_MAKE_WORDS);
        table.StartBotMatch(rules => (rules.TimeLimitType, rules.TimeInSeconds) = (TimeLimitTypes.Round, 60));
        ExpectNoTip();
    }

    private static void MakeDue(string hint, int count = 0) =>
        UserStateUtil.Data.HandyHints[hint] = new() { ["currentLevel"] = 0, ["currentValue"] = count };

    /// <summary>
    /// Looks once a second and not just at the end, so a popup that came and went in between is
    /// likely to be caught.
    /// </summary>
    private void ExpectNoTip()
    {
        for (var seconds = 0; seconds < 20; seconds++)
        {
            table.Wait(1);
            Assert.False(PopupManager.Instance!.HasPopup);
        }
    }
}
