/*
 * Checks the corrections made to player documents, and the rules for names. Some tests call
 * ValidatePrivateData directly, whose result tells whether anything was changed. Others write a
 * state that needs correcting, restart and look again: the steps before the kill let the write go
 * out, and those after it let the start merge and validate. Tests of logout, old opponent records
 * and UsernameUtil need no restart.
 */
using Base;
using BrastelApi;
using Global;

namespace Game.Tests.State;

public sealed class ValidationTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Asks UserStateUtil anew at each use. A document kept in a field would be the old one after a
    /// restart or logout.
    /// </summary>
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Tiles_and_their_cards_are_brought_into_line_once()
    {
        // A fresh document needs no correction, so the true further down is due to the changes
        // made here alone.
        Assert.False(QvUserStateValidation.ValidatePrivateData(Data));
        Data.Unlockables["TileBack_Night"] = true;
        // Night is owned without its cards being settled, Honey has enough of all its cards but
        // isn't owned, and one Melon card has no entry.
        RewardUtil.GetUnlockable("Honey")!.ShardsToUnlock.ForEach(card => Data.Shards[card.ConsumableID] = 3);
        Data.Shards.Remove("Shard_Melon_Ant");

        Assert.True(QvUserStateValidation.ValidatePrivateData(Data));
        Assert.Equal(["TileBack_Honey", "TileBack_Night"], RewardUtil.GetAllAcquiredUnlockables(Data));
        // A card of an owned tile is marked -1, and a missing entry is filled in with 0.
        Assert.Equal((-1, 0), (Data.Shards["Shard_Night_Owl"], Data.Shards["Shard_Melon_Ant"]));
        // A second pass must find nothing to do, or each validation would report a change again.
        Assert.False(QvUserStateValidation.ValidatePrivateData(Data));
    }

    /// <summary>
    /// Only a readable version above the running one protects the unknown tile. An older or
    /// unreadable version lets it go, and then it must not stay in use in the public document
    /// either.
    /// </summary>
    [Theory]
    [InlineData("0.1.0", false)]
    [InlineData("no version", false)]
    [InlineData("99.0.0", true)]
    public void Unknown_tiles_are_kept_only_when_a_newer_game_may_have_given_them(string version, bool isKept)
    {
        Data.HighestPlayedGameVersion = version;
        Data.Unlockables["TileBack_Future"] = true;
        UserStateUtil.PublicData.CurrentTileback = "TileBack_Future";
        UserStateUtil.WriteDataToDiskAndServer(Data);
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        game.Steps(3);
        game.KillAndRestart();
        game.Steps(3);

        Assert.Equal(isKept, Data.Unlockables.ContainsKey("TileBack_Future"));
        Assert.Equal(isKept, UserStateUtil.PublicData.CurrentTileback == "TileBack_Future");
    }

    [Fact]
    public void Others_see_the_players_level_again_after_the_next_start()
    {
        UserStateUtil.PublicData.PublicLevel = 7;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        game.Steps(3);
        game.KillAndRestart();
        game.Steps(3);
        // The private level decides: the 7 written into the public document is overwritten by
        // CurrentLevel.
        Assert.Equal(Data.CurrentLevel, UserStateUtil.PublicData.PublicLevel);
    }

    [Fact]
    public void Two_kinds_of_medals_are_three_again()
    {
        UserStateUtil.PublicData.CollectionEventMedals = [4, 1];
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        game.Steps(3);
        game.KillAndRestart();
        game.Steps(3);
        // The missing third count is added as 0 at the end, and the counts already there keep
        // their places.
        Assert.Equal([4, 1, 0], UserStateUtil.PublicData.CollectionEventMedals);
    }

    [Fact]
    public void A_machine_without_the_documents_gets_level_and_tiles_in_use_from_the_service()
    {
        RewardManager.Instance.AwardVarious([new(EventCurrencies.TileBack, "Night"), new(EventCurrencies.XP, 100)], "Test", "", Data);
        TileRewardUtil.EquipTile(RewardUtil.GetUnlockable("Night"), Data);
        game.Steps(3);
        // The steps above must come first, since after both files are cleared only the service
        // still has the level and the tile.
        UserStateUtil.PersistedData.ClearFile();
        UserStateUtil.PublicPersistedData.ClearFile();
        game.KillAndRestart();
        game.Steps(3);
        Assert.Equal((2, "TileBack_Night"), (Data.CurrentLevel, UserStateUtil.PublicData.CurrentTileback));
    }

    [Fact]
    public void After_a_logout_nothing_is_sent_until_the_next_accounts_documents_are_merged()
    {
        Data.CurrentLevel = 9;
        Brastel.Instance!.Get<QvUserStateModule>()!.OnLogout(clearPersistence: true);
        Assert.False(UserStateUtil.AreUserStatesMergedAndValidated);
        // The 9 was never written. Logging out with clearPersistence replaces the document at
        // once, so Data reads the default level 1.
        Assert.Equal(1, Data.CurrentLevel);
    }

    [Fact]
    public void Strangers_are_forgotten_after_four_weeks_and_old_records_are_filed_by_id()
    {
        var saves = SaveDataManager.Instance;
        // Ann at 27.9 days stays, Bo at exactly 28 goes, and Cy stays as a friend despite 99 days.
        // Ann and Di share id 1, and the first one is kept although Di was played later. Met sets
        // no Username, so the names found below come from the old keys.
        saves.SaveOldUserVersusInfos(new() { ["Ann"] = Met(1, 27.9), ["Bo"] = Met(2, 28), ["Cy"] = Met(3, 99, isFriend: true), ["Di"] = Met(1, 0) });
        QvUserStateValidation.ValidatePrivateData(Data);
        Assert.Equal(["Ann", "Cy"], saves.UserVersusInfos.Values.Select(record => record.Username));
        Assert.Empty(saves.VersusInfo);

        static UserVersusInfo Met(long id, double daysAgo, bool isFriend = false) =>
            new() { UserID = id, IsFriend = isFriend, LastPlayedDate = new() { Date = Clock.Current.LocalNow.AddDays(-daysAgo) } };
    }

    /// <summary>
    /// Eleven digits after "auto_" make a guest and ten don't. The French word counts as well, but
    /// "guest" in lower case is an ordinary name.
    /// </summary>
    [Theory]
    [InlineData("auto_12345678901", true)]
    [InlineData("auto_1234567890", false)]
    [InlineData("Invité", true)]
    [InlineData("guest", false)]
    public void Names_that_nobody_chose_are_guests_in_every_language(string name, bool isGuest) =>
        Assert.Equal(isGuest, UsernameUtil.IsGuestUsername(name));

    [Fact]
    public void Names_follow_the_order_of_the_language_and_lose_what_is_no_letter()
    {
        // The first list holds the adjective and the second the noun. Spanish puts the noun first,
        // so the words come back in the opposite order.
        Assert.Equal(["Oso", "Sabio"], UsernameUtil.GenerateName(true, LocaleUtil.LOCALE.es, ["Sabio"], ["Oso"]));
        // The first index picks the word and the second the name: this is the second word of the
        // third name, a noun in English.
        Assert.Contains(UsernameUtil.GenerateManyNames(false, LocaleUtil.LOCALE.en_GB, 3)[1, 2], Engine.Texts.Get(UsernameUtil.FEMALE_NOUNS_KEY).Split(','));
        // Underscore, hyphen and exclamation mark go, while the space, the digit and letters
        // beyond the Latin alphabet stay.
        Assert.Equal("Åsa Ω7", UsernameUtil.ValidateUsername("Å_s-a Ω7!"));
    }
}
