/*
 * Walks the ways from the start of the program into the game: as a newcomer, a returning player, a
 * banned one, and with a service that is away, busy or lacks its settings. Most tests prepare the
 * service through QuickTable, join, and wait for a scene, a window or a text. To change what a
 * returning player meets, they join once, kill the game, edit the store or the content and join
 * again with the same data folder, which Return does in one go. The last two tests run
 * ProgressRepair directly on the loaded data.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Base;
using BrastelApi;
using Engine;
using Game.Start;
using Global;
using Journeys;
using KovCenterTool;

namespace Game.Tests.Start;

public sealed class WayInTests : IDisposable
{
    private static readonly Prepared Plain = new() { Scene = Table.EmptyScene };

    private readonly QuickTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_newcomer_reads_the_language_of_the_machine_however_it_writes_its_dates()
    {
        // The culture rules how dates are written and is Swedish on purpose; only MachineLanguage
        // may decide what the newcomer reads.
        CultureInfo.CurrentCulture = new("sv-SE");
        using var german = new QuickTable { MachineLanguage = new("de-DE") };
        german.JoinAsNewcomer();
        Assert.Equal("de", Texts.Current.Language);
    }

    [Fact]
    public void A_newcomer_without_the_service_is_told_once_and_gets_in_when_it_is_back()
    {
        var robin = table.JoinAsNewcomer();
        table.StopService();
        var losses = 0;
        ConnectionManager.getInstance().AppLostConnection += () => losses++;
        robin.Wait(14);
        // The first 14 seconds pass without a window, and after 34 there is exactly one.
        Assert.False(PopupManager.IsPopupOpen);
        robin.Wait(20);
        // Hidden windows are counted too, so a second one waiting behind the first would be found.
        Assert.Single(Find.All<OfflineErrorPopup>(inactive: true));
        // To a newcomer who never got in, the missing service is not reported as a lost
        // connection.
        Assert.Equal((0, SceneNames.Loading), (losses, robin.Stage.Scenes.Active));

        table.StartService();
        robin.UntilConnected();
        robin.Until("the terms, and no old news of a loss", () => KovCenter.IsOpen && !PopupManager.IsPopupOpen);
    }

    [Fact]
    public void A_newcomer_whom_a_busy_service_asks_for_patience_reads_so_and_gets_in_later()
    {
        var service = table.StartService();
        using var door = new BusyDoor(service);
        // The game goes through the door but needs the secrets of the service behind it, because
        // that is where its messages are opened.
        using var outside = new QuickTable { OutsideService = (door.Address, service.SecretsPath) };
        var robin = outside.JoinAsNewcomer();
        robin.Until("the window", () => robin.Reads(Texts.Get("connection_busy_desc")), 40);
        robin.Tap("Confirm");
        robin.Wait(2);
        // Confirming does not help while the door is busy: two seconds later the message can be
        // read.
        Assert.True(robin.Reads(Texts.Get("connection_busy_desc")));

        door.IsBusy = false;
        robin.Until("the terms", () => KovCenter.IsOpen && !PopupManager.IsPopupOpen, 40);
    }

    [Fact]
    public void A_newcomer_whose_words_cannot_be_read_plays_in_another_language()
    {
        var robin = table.JoinAsNewcomer();
        // The damaged words are logged as an error, which would otherwise fail the test.
        robin.Tolerate("is missing or damaged");
        // Only the English words are made unreadable, both from the shelf and from the assets; all
        // others still load, so another language can be played. This has to happen before the
        // terms are accepted, as the words are needed soon after.
        var words = DictionaryManager.getInstance();
        (words.Shelf, words.ReadAsset) = (null, name => name.StartsWith("dawg/en") ? null : Content.Read("words/" + name));
        robin.Tap("AcceptTerms");
        robin.Tap("FirstLanguageSelect/Done");
        new Pupil(robin).FollowUntil("the trouble", () => robin.Reads(Texts.Get("words_not_loaded_first")));
        robin.Tap("Continue");
        // The comparison is by prefix, so any variant of English is passed over as well.
        while (Texts.Current.Language.StartsWith("en"))
        {
            robin.Tap("Next");
        }

        robin.Tap("FirstLanguageSelect/Done");
        robin.UntilScene(SceneNames.Match);
    }

    [Fact]
    public void A_guest_whose_name_was_refused_asks_again()
    {
        // The refused name is logged as an error, and an ordinary table would fail on that.
        using var lenient = new QuickTable { FailsOnErrors = false };
        // The trigger makes any update of a player's username fail, while other changes to the
        // store go through.
        lenient.ChangeStore("create trigger nameless before update of username on players begin select raise(fail, 'no'); end");
        var robin = lenient.JoinAsNewcomer();
        robin.Tap("AcceptTerms");
        // The trigger is dropped only after one refusal is in the log, so reaching the next scene
        // proves a second attempt.
        robin.Until("the refusal", () => robin.Game.World.Get<Log>().Errors.Any(line => line.Contains("no name yet")));
        lenient.ChangeStore("drop trigger nameless");
        robin.UntilScene(SceneNames.FirstLanguageSelect);
    }

    [Fact]
    public void A_word_that_is_taken_out_stops_counting_as_soon_as_the_game_hears_of_it()
    {
        var robin = table.Join(prepared: Plain);
        // The word must count at first, or its absence later would prove nothing.
        Assert.True(DictionaryManager.getInstance().InPrimaryDictionary("HOUSE"));
        table.EditContent("settings/match.json", settings => settings["DictionaryFilters"] = JsonNode.Parse(
            """{ "Exclude": { "Primary": [{ "DictionaryCode": "en", "Words": ["house"] }] } }"""));
        robin.UntilConnected();
        // The game learns of the edit by asking for the settings. They name the word in small
        // letters, yet it is gone for a question in capitals.
        robin.Account.Root.Get<CommonMethods>()!.RequestGetSettings();
        robin.Until("it is gone", () => !DictionaryManager.getInstance().InPrimaryDictionary("HOUSE"));
    }

    [Fact]
    public void Terms_that_the_service_has_no_record_of_are_asked_once_however_often_it_says_so()
    {
        var robin = Return("update players set termsAccepted = null");
        robin.Until("the terms", () => KovCenter.IsOpen);
        // The answer says again that no terms are recorded, while their window is still open. It
        // must neither let the player in nor, after the acceptance below, open the window once
        // more.
        robin.Account.Root.Get<CommonMethods>()!.RequestGetSettings();
        robin.Wait(1);
        Assert.Equal(SceneNames.Loading, robin.Stage.Scenes.Active);

        robin.Tap("AcceptTerms");
        robin.UntilScene(Table.EmptyScene);
        robin.Account.Root.Get<CommonMethods>()!.RequestGetSettings();
        robin.Wait(1);
        Assert.False(KovCenter.IsOpen);
    }

    [Fact]
    public void A_banned_player_reads_why_and_stays_outside()
    {
        var robin = Return("update players set banned = 1");
        robin.Tolerate("banned");
        // Twelve seconds leave time for further attempts, none of which may get past the loading
        // scene.
        robin.Wait(12);
        Assert.True(robin.Reads(robin.Account.PlayerName!));
        Assert.Equal(SceneNames.Loading, robin.Stage.Scenes.Active);
    }

    [Fact]
    public void The_settings_can_make_a_player_press_a_button_first()
    {
        var folder = table.Kill(table.Join(prepared: Plain));
        // The setting is changed between two starts, so the second one reads it from its
        // beginning.
        table.EditSetting("StartupSettings", settings => settings["WaitForButtonPress"] = true);
        var robin = table.Join(prepared: Plain, dataFolder: folder);
        robin.Wait(3);
        Assert.Equal(SceneNames.Start, robin.Stage.Scenes.Active);
        robin.Tap("Global/Start");
        robin.UntilScene(Table.EmptyScene);
        // The loading screen must be gone too, not just hidden behind the new scene.
        Assert.Null(robin.Sees(LoadingScreen.Tag));
    }

    [Fact]
    public void A_service_without_any_settings_does_not_cost_the_start()
    {
        var folder = table.Kill(table.Join(prepared: Plain with { Level = 9 }));
        // The service is stopped while its files are emptied, so it starts with nothing but empty
        // settings.
        table.StopService();
        foreach (var file in Content.List("service/settings", "*.json"))
        {
            // The listed path begins with service/, which EditContent does not expect:
            // service/settings/match.json becomes settings/match.json.
            table.EditContent(file["service/".Length..], documents => documents.AsObject().Clear());
        }

        table.StartService();
        var robin = table.Join(dataFolder: folder);
        Array.ForEach(["Can't use", "is left out", "Could not find"], robin.Tolerate);
        // Being able to tap Play shows that the game got all the way in; the log must still say
        // what was missing.
        robin.Tap("Play");
        Assert.Contains(robin.Game.World.Get<Log>().Errors, line => line.Contains("It is missing"));
    }

    [Fact]
    public void A_start_is_reported_once()
    {
        // The two seconds give a second report time to appear.
        table.Join().Wait(2);
        var reports = Game.Analytics.Reports.Current;
        Assert.Equal((1, 1), (reports.Named("StartupSequenceDone").Count, reports.Named("OnAppStart").Count));
    }

    [Fact]
    public void A_veteran_who_comes_to_the_road_stands_in_the_middle_of_the_level_and_keeps_the_way_to_tile_styles()
    {
        table.Join(prepared: Plain with { Level = 15 });
        var (data, road) = (UserStateUtil.Data, GameData.Instance.ProgressionRoadTable);
        (data.ProgressionRoadStatus, data.CashedOutLevels) = (1, []);
        // Level 4 now holds a tile style, so it must stay open to be collected while its
        // neighbours are marked as cashed out.
        road.GetLevel(4)!.Rewards = [new EventReward(EventCurrencies.TileBack, 1)];
        var reached = road.GetLevel(15)!.TotalExpRequired;
        // The next level is 5 points away, and half of that in whole numbers is 2, the value
        // expected below.
        road.GetLevel(16)!.TotalExpRequired = reached + 5;
        ProgressRepair.Run();

        Assert.Equal((2, reached + 2), (data.CurrentExp, data.TotalExp));
        // The highest level marked as cashed out is 10, so 11 to 15 remain to be collected.
        Assert.Equal((true, false, 10), (data.CashedOutLevels.Contains(1), data.CashedOutLevels.Contains(4), data.CashedOutLevels.Max()));
    }

    [Fact]
    public void Old_levels_are_lifted_once_and_only_those_beyond_the_road_are_cut()
    {
        table.EditSetting("MigrationSettings", settings => settings["EnableLevelMigration"] = true);
        // Version 0 marks the data as not yet lifted. Level 5 must end as 6 in all three places,
        // not as 7 through a second lift.
        table.Join(prepared: Plain with { Level = 5, Document = data => data.MigrationVersion = 0 });
        ProgressRepair.Run();
        Assert.Equal((6, 6, 6), (UserStateUtil.Data.CurrentLevel, UserStateUtil.Data.LastLevelCashedOut, UserStateUtil.PublicData.PublicLevel));

        UserStateUtil.Data.CurrentLevel = 1000;
        ProgressRepair.Run();
        // Level 1000 must come down, but not below the road's last level.
        Assert.InRange(UserStateUtil.Data.CurrentLevel, GameData.Instance.ProgressionRoadTable.MaxLevel, 999);
    }

    /// <summary>
    /// Gives a player who has been in the game before and finds the store changed by the given SQL.
    /// The change is made between the kill and the second start, so no running game can notice it
    /// or overwrite it.
    /// </summary>
    private Player Return(string change)
    {
        var folder = table.Kill(table.Join(prepared: Plain));
        table.ChangeStore(change);
        return table.Join(prepared: Plain, dataFolder: folder);
    }
}
