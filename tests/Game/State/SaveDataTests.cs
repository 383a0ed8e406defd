/*
 * Checks that matches, opponents and flags kept by SaveDataManager outlast a program that ends
 * without warning. The tests save through the manager or put text straight into LocalStore, then
 * kill and restart the game on the same data folder and read SaveDataManager.Instance again.
 * Damaged content must cost only itself, be reported in the log, and not be reported again at the
 * next start.
 */
using Global;
using MorlenConnector;

namespace Game.Tests.State;

public sealed class SaveDataTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_match_is_there_after_the_program_was_killed()
    {
        SaveDataManager.Instance.SaveActiveMatches(new() { ["room"] = new MatchReport { CurrentLetters = "QUINTLE" } });
        SaveDataManager.Instance.SaveUsedSwap(3);
        game.KillAndRestart();

        Assert.Equal("QUINTLE", GameModel.getInstance().activeMatchReports["room"].CurrentLetters);
        Assert.Equal(3, SaveDataManager.Instance.UsedSwaps);
        // Model and manager must hand out one and the same dictionary, or a match changed through
        // GameModel would be missing from what the manager holds.
        Assert.Same(GameModel.getInstance().activeMatchReports, SaveDataManager.Instance.ActiveMatches);
    }

    [Fact]
    public void A_damaged_match_takes_no_other_with_it()
    {
        // "bad" has a number where round data belongs and "empty" has no report at all, so only
        // "good" may come through. Both losses share one log line.
        LocalStore.Current.Put("ActiveMatches", """{"good":{"MasterSeed":5},"bad":{"RoundData1":17},"empty":null}""");

        Assert.Equal(["good"], SaveDataManager.Instance.ActiveMatches.Keys);
        Assert.Single(game.Errors, line => line.Contains("'bad'") && line.Contains("'empty'"));

        game.KillAndRestart();
        Assert.Equal(5, SaveDataManager.Instance.ActiveMatches["good"].MasterSeed);
        // Errors reads the log of the current run, so an empty list means the bad entries did not
        // turn up again at the second start.
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("{\"torn")]
    [InlineData(null)]
    public void A_save_that_cannot_be_read_is_set_aside_and_begins_anew(string? text)
    {
        // The first case is stored properly but its JSON breaks off inside a string. For null, Put
        // only creates the file, whose bytes are then replaced without the store's knowledge.
        LocalStore.Current.Put("ActiveMatches", text ?? "");
        var file = Path.Combine(LocalStore.Folder, "ActiveMatches");
        if (text == null)
        {
            File.WriteAllBytes(file, [1, 2, 3]);
        }

        game.KillAndRestart();
        Assert.Empty(SaveDataManager.Instance.ActiveMatches);
        Assert.Single(game.Errors);
        Assert.True(File.Exists(Path.Combine(LocalStore.Folder, "damaged", "ActiveMatches")));

        // Saving under the same name after the old file went to "damaged" must work normally, and
        // the next start must find nothing left to complain about.
        SaveDataManager.Instance.SaveActiveMatches(new() { ["new"] = new MatchReport() });
        game.KillAndRestart();
        Assert.Single(SaveDataManager.Instance.ActiveMatches);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Wiping_forgets_matches_and_opponents_but_not_the_rating()
    {
        var save = SaveDataManager.Instance;
        save.SaveActiveMatches(new() { ["room"] = new MatchReport() });
        save.SaveUserVersusInfos(new() { [7] = new UserVersusInfo() });
        save.SaveRatedGame();
        save.WipeAllData();
        game.KillAndRestart();

        Assert.Empty(SaveDataManager.Instance.ActiveMatches);
        Assert.Empty(SaveDataManager.Instance.UserVersusInfos);
        Assert.True(SaveDataManager.Instance.RatedGame);
    }

    [Fact]
    public void What_changed_about_an_opponent_is_taken_over()
    {
        var save = SaveDataManager.Instance;
        save.SaveUserVersusInfos(new() { [7] = new UserVersusInfo { Username = "Ann#1", YourWins = 3 } });
        save.CheckValidateUserVersusEntry(new DisplayUser
        {
            ID = 7,
            Username = "Anna#1",
            ImageURL = "a.png",
            PublicWriteData = new QvPublicUserStateData { UserstateVersion = 2, PublicLevel = 9 },
        });
        // Nobody with ID 8 is on record. The single entry found below shows that this call
        // refreshes known opponents but adds no new ones.
        save.CheckValidateUserVersusEntry(new DisplayUser { ID = 8, Username = "Bo#2" });
        game.KillAndRestart();

        var (id, info) = Assert.Single(SaveDataManager.Instance.UserVersusInfos);
        // Name and picture come from the DisplayUser, while the 3 wins, which it does not carry,
        // must survive the update.
        Assert.Equal((7, "Anna#1", "a.png", 3), (id, info.Username, info.AvatarURL, info.YourWins));
        Assert.Equal(9, WireJson.Read<QvPublicUserStateData>(info.PublicWriteState!)!.PublicLevel);
    }
}
