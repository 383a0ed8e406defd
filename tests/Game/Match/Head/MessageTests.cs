/*
 * Checks the messages that come and go over a match: round openings, cheers, notices of a skipped
 * round or lost time, and the quintle meter. Apart from the first test, which catches the opening
 * of a starting match, they call the canvas or the meter directly in a running one. They then wait
 * and look whether the objects are gone from the scene.
 */
using Engine;
using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Head;

public sealed class MessageTests : IDisposable
{
    private readonly MatchTable table = new();

    private static TopCanvasScript Top => TopCanvasScript.getInstance();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_tap_on_the_opening_deals_the_letters_once()
    {
        Matches.StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        table.Until(() => Find.First<RoundIntroScript>() != null);
        var opening = Find.First<RoundIntroScript>()!;
        // The end of the animation and a tap both close the opening. Coming one right after the
        // other they must deal once: seven tiles drawn, not fourteen.
        opening.AnimationComplete();
        opening.OnTap();
        Assert.False(opening.Alive());

        table.UntilMyTurn();
        Assert.Equal((7, 7), (Report.TilesDrawnThisRound, Board.GetTrayTiles().Count));
    }

    [Theory]
    [InlineData(1, "Round 1 of 5", "×1")]
    [InlineData(4, "Round 4 of 5", "×4")]
    [InlineData(5, "Final round", "×5")]
    public void An_opening_names_its_round(int round, string title, string multiplier)
    {
        table.StartBotMatch();
        table.Wait(1);
        // The round must be set before the opening is shown, as its title and multiplier are made
        // from it.
        Board.currentRound = round;
        Top.ShowRoundIntro();
        var opening = Find.First<RoundIntroScript>()!;
        Assert.Equal((title, multiplier), (opening.Title.Content, opening.Multiplier.Content));

        table.Wait(2.1f);
        Assert.False(opening.Alive());
        Assert.Equal(1, MainCanvasScript.getInstance().MultiplierBlossom.Opacity);
    }

    [Fact]
    public void Messages_leave_by_themselves()
    {
        table.StartBotMatch();
        Top.ShowCheer(CheerType.None, EventGameType.Standard);
        Assert.Null(Find.First<CheerScript>());

        Top.ShowCheer(CheerType.Great, EventGameType.Standard);
        Top.ShowRoldoBonus(CheerType.Roldo, EventGameType.Journey);
        // Both cheers are alive at once and compared in order; the bonus one reads "Quintle!".
        Assert.Equal(["Great!", "Quintle!"], Find.All<CheerScript>().Select(cheer => cheer.Message.Content));
        Top.ShowSkippedRound();
        Top.ShowOutOfTime();
        // One wait covers all the messages, so the one shown last must also be gone within 3.7
        // seconds.
        table.Wait(3.7f);
        Assert.Equal((null, null, null), (Find.First<CheerScript>(), Find.Name("SkippedRound"), Find.Name("OutOfTime")));
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_full_line_fills_a_petal_and_a_short_word_ends_the_hope()
    {
        table.StartBotMatch();
        var (meter, line) = (QuintleMeterScript.getInstance(), Board.scoreLines1[2]);
        meter.QuintleMeterUpdate(line, 2);
        // The petal is filled 1.7 seconds after the update, and by 2 seconds the darkening and the
        // glow have been cleared away.
        table.Wait(1.7f);
        Assert.Equal(1, meter.Meter.Petals.Filled);

        table.Wait(0.3f);
        Assert.False(meter.Darkener.Object.Active);
        Assert.Null(Find.First<ScoreLineGlow>());

        meter.AbandonQuintleMeter();
        table.Wait(0.5f);
        // Giving up the hope switches the meter off but leaves its bonus in view.
        Assert.Equal((false, true, "+100"), (meter.IsMeterActive, meter.BonusObject.ActiveInScene, meter.Bonus.Content));
    }
}
