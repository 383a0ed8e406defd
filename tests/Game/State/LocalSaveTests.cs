/*
 * Checks which local records survive WipeAllData: the two about rating the game do, the message
 * counts do not.
 */
namespace Game.Tests.State;

public sealed class LocalSaveTests
{
    private static SaveDataManager Save => SaveDataManager.Instance;

    [Fact]
    public void A_rating_record_exists_only_once_saved_and_outlives_a_wipe()
    {
        using var game = new TestGame();
        Assert.Null(Save.RateGameData);
        Assert.Null(Save.RateGameOffered);

        var offered = new DateTime(2024, 3, 5, 14, 7, 9);
        Save.SaveRateGameData(new());
        Save.SaveOfferedRatedGame(offered);
        Save.SaveMessageCountCache(new() { [7] = 3 });
        Save.WipeAllData();
        // After the restart, the checks below see what was stored and not what was left in memory.
        game.KillAndRestart();

        Assert.NotNull(Save.RateGameData);
        Assert.Equal(offered, Save.RateGameOffered);
        Assert.Empty(Save.MessageCountCache);
    }
}
