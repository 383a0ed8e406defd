using Global;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class IdleTipTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void The_tip_comes_in_later_rounds_too_and_a_click_on_a_tile_both_closes_it_and_counts()
    {
        UserStateUtil.Data.SetHandyHintData(TutorialTerms.HINT_MAKE_WORDS, "currentLevel", 0);
        table.StartBotMatch();
        table.Play();
        table.UntilMyTurn();
        table.Until(() => PopupManager.Instance!.CurrentPopupType == PopupTypes.HintMakeWords);
        table.Wait(0.1f);

        var tiles = TileCanvasScript.getInstance().TileSprites;
        Assert.All(tiles, tile => Assert.True(table.Game.Player.IsOpen(tile!.Object)));
        table.Game.Hand.Tap(tiles[0]!.Object);
        Assert.Equal((false, 1), (PopupManager.Instance!.HasPopup, Board.GetRackTiles().Count));
    }
}
