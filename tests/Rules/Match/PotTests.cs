/*
 * Checks the pot that deals letters. Its first list is what is still to be dealt, its second the
 * whole sequence that it goes on with when the first runs out.
 */
using MatchMain;

namespace Rules.Tests.Match;

public class PotTests
{
    [Fact]
    public void Letters_that_lie_in_the_tray_are_passed_over_and_used_up()
    {
        // B is passed over but not kept for later: A, then C, and the third draw starts the
        // sequence again.
        var pot = new Pot(["A", "B", "C"], ["A", "B", "C"]);
        var tray = Tiles("B");
        Assert.Equal(["A", "C", "A"], Enumerable.Range(0, 3).Select(_ => pot.GetNextLetterFromPot(tray)));
    }

    [Fact]
    public void Fresh_tiles_hold_a_small_x_and_keep_no_capital_back() =>
        Assert.Equal("X", new Pot(["X", "Y"], ["X", "Y"]).GetNextLetterFromPot(Tiles("x")));

    [Fact]
    public void A_pot_without_any_other_letter_deals_what_it_has()
    {
        var pot = new Pot(["B"], ["A", "B"]);
        Assert.Equal("A", pot.GetNextLetterFromPot(Tiles("A", "B")));
    }

    [Fact]
    public void Looking_ahead_goes_on_with_the_whole_sequence_and_draws_nothing()
    {
        var pot = new Pot(["Y", "Z"], ["W", "X", "Y", "Z"]);
        Assert.Equal("YZWXY", pot.PeekAhead(5));
        // Two letters are left, then come two whole sequences and the start of a third: 2 + 4 + 4
        // + 2 = 12.
        Assert.Equal("YZWXYZWXYZWX", pot.PeekAhead(12));
        Assert.Equal("Y", pot.GetNextLetterFromPot());
    }

    private static TileData[] Tiles(params string[] letters) =>
        [.. letters.Select((letter, place) => new TileData(place, letter, 0, ""))];
}
