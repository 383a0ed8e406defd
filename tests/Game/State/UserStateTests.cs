/*
 * Checks how the player's private and public documents are written, read back, merged with the
 * service's copy and replaced when damaged. Tests change UserStateUtil.Data or PublicData, write
 * them and look again after a restart, or feed JSON straight into the readers and the persisted
 * document. Two promises run through them: stored names and older forms stay readable, and content
 * this game can't interpret is carried along instead of being lost. Holds compares JSON for the
 * tests that allow a merged document to contain more than was sent.
 */
using System.Text.Json.Nodes;
using BrastelApi.UserState;
using Global;
using Journeys;
using MorlenConnector;

namespace Game.Tests.State;

public sealed class UserStateTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_the_player_has_is_there_after_the_program_was_killed()
    {
        var data = UserStateUtil.Data;
        data.CurrentLevel = 4;
        data.PvPChestResetDate = new() { Date = new DateTime(2026, 12, 27) };
        data.JourneysProgressUserStates["j"] = new MapProgressUserState { RoundScores = { [2] = [100, 90] } };
        data.CurrencyInventory = [new InventoryCurrencyData(EventCurrencies.Wildcard, 2, null)];
        data.Unlockables["TileBack_Night"] = true;
        data.FirstLaunchDate = new DateTime(2026, 1, 2);
        UserStateUtil.WriteDataToDisk(data);
        UserStateUtil.PublicData.CurrentTileback = "TileBack_Night";
        UserStateUtil.WriteDataToDisk(UserStateUtil.PublicData);
        // Joins without a Prepared, unlike KillAndRestart, so only the folder is handed over.
        // game.Player still is the killed player afterwards, which is why the checks go through
        // the static UserStateUtil and InventoryController.
        game.Table.Join(dataFolder: game.Table.Kill(game.Player));

        var read = UserStateUtil.Data;
        Assert.Equal((4, new DateTime(2026, 12, 27)), (read.CurrentLevel, read.PvPChestResetDate?.Date));
        Assert.Equal([100, 90], read.JourneysProgressUserStates["j"].RoundScores[2]);
        // The inventory is read through its controller, which shows that the stored list also
        // reaches the code that spends from it.
        Assert.Equal(2, InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard));
        Assert.Equal(new DateTime(2026, 1, 2), read.FirstLaunchDate);
        Assert.Equal("TileBack_Night", UserStateUtil.PublicData.CurrentTileback);
    }

    [Fact]
    public void Before_the_first_tutorial_is_over_only_forced_writes_last()
    {
        var data = UserStateUtil.Data;
        data.CompletedGameTutorial = false;
        data.CurrentExp = 5;
        // A write that goes through would raise the version. That it stays the same shows that the
        // call was skipped altogether, and the restart then finds CurrentExp at 0 instead of 5.
        var version = data.UserstateVersion;
        UserStateUtil.WriteDataToDiskAndServer(data);
        Assert.Equal(version, data.UserstateVersion);
        game.KillAndRestart();
        Assert.Equal(0, UserStateUtil.Data.CurrentExp);

        // Data now belongs to the restarted game, so the flag has to be cleared again. Otherwise
        // the write below might last even without force.
        UserStateUtil.Data.CompletedGameTutorial = false;
        UserStateUtil.Data.CurrentExp = 6;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data, force: true);
        game.Table.Join(dataFolder: game.Table.Kill(game.Player));
        Assert.Equal(6, UserStateUtil.Data.CurrentExp);
    }

    [Fact]
    public void Stored_documents_keep_their_names_and_older_ones_get_the_defaults()
    {
        var names = JsonNode.Parse(WireJson.Write(new QvPrivateUserStateData()))!.AsObject().Select(member => member.Key).ToList();
        // Stored documents are matched by these names, so a renamed member would lose what players
        // have. The count must be raised when a member is added.
        Assert.Equal(97, names.Count);
        Assert.All(names, name => Assert.StartsWith("_", name));
        // Compares the whole text, so the order of the members and their default values are pinned
        // along with the names.
        Assert.Equal(
            """{"_userstateVersion":0,"_currentTileback":"TileBack_Classic","_chatPermissionlevel":-1,"_isPlayable":true,"_collectionEventMedals":[0,0,0],"_publicLevel":1}""",
            WireJson.Write(new QvPublicUserStateData()));

        // "_timedSocial" must land in TimedGoalSocial, absent members take their defaults (-1 and
        // 2), and an explicit null becomes an empty collection, so callers need no null check.
        var old = WireJson.Read<QvPrivateUserStateData>("""{"_currentLevel":7,"_timedSocial":"s","_surveyData":null}""")!;
        Assert.Equal((7, "s", -1, 2), (old.CurrentLevel, old.TimedGoalSocial, old.PvPChestLevel, old.ProgressionRoadStatus));
        Assert.Empty(old.SurveyData);
    }

    [Fact]
    public void What_an_older_version_has_written_down_is_still_owed()
    {
        // The older form keeps debts in four members of different shapes. In "_openEventClaims"
        // the key is the id and the value the time, so "cup" becomes a PlaceClaim with Id "cup".
        const string Written = """
            {
              "_unconfirmedMoney": [{ "Id": "gift", "Currency": 2, "Amount": 7, "FromLocation": "Test", "LinkID": "" }],
              "_openPurchases": [{
                "Id": "order", "Product": "spend_one_gem", "Amount": 30, "FromLocation": "Test", "LinkID": "",
                "Goods": { "$type": "cardStack", "CardID": "card", "AmountOfCards": 2 } }],
              "_openPrizeClaims": [{ "Prize": "map/1", "Id": "claim", "Rewards": [{ "Currency": 2, "Amount": 3 }] }],
              "_openEventClaims": { "cup": "2026-01-02T03:04:05Z" }
            }
            """;

        var read = DocumentJson.Read<QvPrivateUserStateData>(JsonNode.Parse(Written)!.AsObject());
        // The four members become one Owed list, in the order money, purchases, prize claims,
        // event claims.
        Assert.Equal(["gift", "order", "claim", "cup"], read.Owed.Select(owed => owed.Id));

        // Writing and reading once more shows that the present form holds the details too: the
        // goods' concrete type, the rewards' amounts and the time as UTC.
        var again = DocumentJson.Read<QvPrivateUserStateData>(DocumentJson.Write(read));
        Assert.Equal(new MoneyGift("gift", EventCurrencies.Gem, 7, "Test", ""), again.Owed.OfType<MoneyGift>().Single());
        Assert.Equal(new CardStackGoods("card", 2), again.Owed.OfType<OpenPurchase>().Single().Goods);
        Assert.Equal(3, again.Owed.OfType<PrizeClaim>().Single().Rewards.Single().Amount);
        Assert.Equal(new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc), again.Owed.OfType<PlaceClaim>().Single().Time);
    }

    [Fact]
    public void What_only_a_newer_game_can_read_takes_nothing_else_along_and_goes_back_as_it_came()
    {
        var document = UserStateUtil.PersistedData;
        // The names come from the document itself, so a newly added member is tested without a
        // change here. The version is left out because the merge needs it to be a readable number.
        foreach (var name in JsonNode.Parse(document.GetDataString())!.AsObject().Select(member => member.Key).Except(["_userstateVersion"]))
        {
            // An object, a nested list and a number far beyond the range of an integer: whatever
            // type a member has, at least one of them doesn't fit it.
            foreach (var strange in new[] { """{"new":[1]}""", "[[[7]]]", "1.5e300" })
            {
                var copy = JsonNode.Parse(document.GetDataString())!;
                // One above the held version, so that the copy counts as the newer document each
                // time round.
                copy["_userstateVersion"] = (int)copy["_userstateVersion"]! + 1;
                copy["_totalGamesPlayed"] = 77;
                // Must come after the 77 is set. When name is "_totalGamesPlayed", the strange
                // value replaces the 77, so the typed data reads 0 while the document's text still
                // holds, say, [[[7]]].
                copy[name] = JsonNode.Parse(strange);
                document.UpdateFromServerData(copy.ToJsonString());
                // Asks only that the strange value is contained, since merging may leave older
                // entries beside it.
                Assert.True(Holds(JsonNode.Parse(document.GetDataString())![name], copy[name]), $"{name} was {strange}");
                Assert.Equal(name == "_totalGamesPlayed" ? 0 : 77, UserStateUtil.Data.TotalGamesPlayed);
            }
        }
    }

    [Fact]
    public void A_prize_of_a_kind_that_only_a_newer_game_knows_waits_for_that_game()
    {
        const string Prizes = """[{"Kind":1,"FromLocation":"a","LinkID":"b","Id":"known"},{"Kind":99,"FromLocation":"a","LinkID":"b","Id":"unknown"}]""";
        var copy = JsonNode.Parse(UserStateUtil.PersistedData.GetDataString())!;
        copy["_userstateVersion"] = 1000;
        copy["_waitingPrizes"] = JsonNode.Parse(Prizes);
        UserStateUtil.PersistedData.UpdateFromServerData(copy.ToJsonString());
        // The typed list shows only the prize of a known kind. The one of kind 99 has to live on
        // elsewhere in the document.
        Assert.Equal("known", Assert.Single(UserStateUtil.Data.WaitingPrizes).Id);

        // Emptying the typed list and writing it must remove "known" without touching "unknown",
        // which the list never showed.
        UserStateUtil.Data.WaitingPrizes.Clear();
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        // Without the service nobody can send the prize again, so finding it proves that it was on
        // this machine's disk.
        game.KillAndRestart(isAlone: true);
        Assert.Contains("\"unknown\"", UserStateUtil.PersistedData.GetDataString());
    }

    [Fact]
    public void A_new_machine_lets_a_player_in_whose_document_it_cannot_read_whole()
    {
        UserStateUtil.Data.CurrentLevel = 9;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        // Gives the write time to reach the service; the change to its store must hit the document
        // that has level 9.
        game.Wait(1);
        game.Table.ChangeStore("""update userStates set data = json_set(data, '$._wildcards', 'many', '$._handyHints', 5) where type like 'private%'""");
        var machine = game.Table.Kill(game.Player);
        // Deletes only the state files. The rest of the folder stays, so the same player returns
        // but must take both documents from the service.
        Array.ForEach(Directory.GetFiles(Path.Combine(machine, "brastel"), "userstate_*"), File.Delete);

        var robin = game.Table.Join(prepared: new() { Scene = Table.EmptyScene }, dataFolder: machine);
        robin.UntilScene(Table.EmptyScene);
        Assert.Equal(9, UserStateUtil.Data.CurrentLevel);
    }

    [Fact]
    public void A_damaged_document_is_set_aside_with_one_line()
    {
        UserStateUtil.Data.CurrentLevel = 9;
        // Written to disk only, so the service never hears of level 9 and can't restore it. The
        // level falls back to 1.
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        File.WriteAllBytes(Path.Combine(LocalStore.Folder, "userstate_private"), [1, 2, 3]);
        game.KillAndRestart();

        Assert.Equal(1, UserStateUtil.Data.CurrentLevel);
        Assert.Single(game.Errors);
        Assert.True(UserStateUtil.Data.CompletedGameTutorial);
    }

    /// <summary>
    /// True if whole contains part. Objects may have further members and lists further items in any
    /// order; other values must be equal. [1,2] holds [2], but [2] doesn't hold [1,2]. A member
    /// missing from whole reads as null and so matches only null.
    /// </summary>
    private static bool Holds(JsonNode? whole, JsonNode? part) => (whole, part) switch
    {
        (JsonObject table, JsonObject entries) => entries.All(entry => Holds(table[entry.Key], entry.Value)),
        (JsonArray list, JsonArray entries) => entries.All(entry => list.Any(known => Holds(known, entry))),
        _ => JsonNode.DeepEquals(whole, part),
    };
}
