/*
 * Opens the menu of a running bot match and checks skipping, resigning, its notes and score, and
 * the tap on the opponent's avatar. The menu is opened by its button, by Escape or by a direct
 * ShowMenu, and the last is also used to bring it up again in the middle of a skip. Menu is
 * fetched from the top canvas at each use, so the tests hold no reference of their own.
 */
using Engine;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Head;

public sealed class MenuTests : IDisposable
{
    private readonly MatchTable table = new();

    private static InGameMenuScript Menu => TopCanvasScript.getInstance().Menu;

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_round_can_be_skipped_from_the_menu_and_not_twice()
    {
        table.StartBotMatch();
        OpenMenu();
        Menu.SkipButton.Click();
        table.Wait(0.3f);
        Assert.False(Menu.Object.Active);

        // The skip is still under way here, so the skip button must be disabled while resigning
        // stays possible. Reaching round 2 and not 3 shows that one round was skipped.
        TopCanvasScript.getInstance().ShowMenu();
        Assert.Equal((false, true), (Menu.SkipButton.Interactable, Menu.ResignButton.Interactable));
        table.UntilMyTurn();
        Assert.Equal(2, Board.currentRound);
    }

    [Fact]
    public void Only_before_the_last_round_a_skip_promises_new_letters()
    {
        table.StartBotMatch();
        OpenMenu();
        Assert.Equal("No points, new letters", Menu.SkipNote.Content);
        // The round is set by hand to the last of five, and the menu is shown again before its
        // note is read.
        Board.currentRound = 5;
        TopCanvasScript.getInstance().ShowMenu();
        Assert.Equal("No points in the last round", Menu.SkipNote.Content);
    }

    [Fact]
    public void Escape_closes_one_thing_at_a_time_and_never_leaves_a_match_against_the_bot()
    {
        table.StartBotMatch();
        OpenMenu();
        PressEscape();
        Assert.False(Menu.Object.Active);

        // With the menu closed, Escape opens it again and the scene stays the same.
        PressEscape();
        Assert.Equal(("MatchMain", true), (table.Game.Stage.Scenes.Active, Menu.Object.Active));
    }

    [Fact]
    public void The_menu_shows_no_points_of_the_rack_and_takes_no_click_that_was_meant_for_a_tile()
    {
        table.StartBotMatch();
        // The word is only built, not laid, so its preview points must not appear in the menu's
        // score.
        table.Build(DictionaryManager.getInstance().FindDisplayAllMatchingWords(Letters, WordListType.bot)[0]);
        PressEscape();
        Assert.Equal("0 : 0", Menu.Score.Content);

        // PressEscape has let 0.4 seconds pass since the key, and a tap this early is ignored.
        // After one more second the same tap resigns.
        table.Game.Hand.Tap(Menu.ResignButton.Object);
        Assert.False(IsOver);
        table.Wait(1);
        table.Game.Hand.Tap(Menu.ResignButton.Object);
        Assert.True(IsOver);
    }

    [Fact]
    public void Giving_up_ends_the_match_as_lost()
    {
        table.StartBotMatch();
        // A built word leaves preview points on the screen, which must fall back to 0 when the
        // player resigns.
        table.Build(DictionaryManager.getInstance().FindDisplayAllMatchingWords(Letters, WordListType.bot)[0]);
        OpenMenu();
        Menu.ResignButton.Click();
        Assert.Equal((true, CompletionType.resignation), (IsOver, Report.CompletionType));
        Assert.Equal(0, MainCanvasScript.getInstance().ShownScore(1));
        table.Wait(1);
        Assert.False(MainCanvasScript.getInstance().MenuButton.Object.Active);
    }

    [Fact]
    public void A_tap_on_the_opponents_face_leads_to_their_card()
    {
        table.StartBotMatch();
        table.Wait(1);
        table.Game.Hand.Tap(MainCanvasScript.getInstance().OpponentAvatar.Object);
        table.Wait(0.5f);
        // The cards have slid by one step to the left, compared with a tolerance of 0.1.
        Assert.Equal(-ScoreCardCanvasScript.CardStep, QuintleMeterScript.getInstance().Sliding.Box.X, 0.1f);
    }

    private static void OpenMenu()
    {
        MainCanvasScript.getInstance().MenuButton.Click();
        Assert.True(Menu.Object.Active);
    }

    private void PressEscape()
    {
        // Press and release belong together, so that the next call counts as a new press and not
        // as a key still held.
        table.Game.Stage.Keys.Press(Key.Escape);
        table.Game.Stage.Keys.Release(Key.Escape);
        table.Wait(0.4f);
    }
}
