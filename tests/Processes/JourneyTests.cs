/*
 * Drives two player processes and one service process through whole stories: outages, crashes,
 * chats, a shared account, results, changed content and pictures. The constructor copies the
 * service's content to a temporary folder, starts the three processes and waits until both players
 * are ready, so each test begins with fresh accounts. Tests send lambdas into a player's process:
 * Do acts, Ask compares at once, and Until waits for what needs time to arrive. Dispose ends the
 * processes before it deletes the content they use.
 */
using Base;

namespace Processes.Tests;

/// <summary>What players live through, each in a process of their own, with the service in another one.</summary>
public sealed class JourneyTests : IDisposable
{
    /// <summary>
    /// A copy of its own for each test, because one of them writes new files into it while the
    /// service runs.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly ServiceProcess service;
    private readonly PlayerProcess ann;
    private readonly PlayerProcess bob;

    public JourneyTests()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(Content.Folder, "service"), "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(content, Path.GetRelativePath(Path.Combine(Content.Folder, "service"), file));
            // File.Copy doesn't create folders, so the subfolder of a file such as settings/a.json
            // must exist first.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        try
        {
            service = ServiceProcess.Start("--content", content);
            ann = new PlayerProcess(service, "ann");
            bob = new PlayerProcess(service, "bob");
            ann.Until(true, player => player.IsReady());
            bob.Until(true, player => player.IsReady());
        }
        catch
        {
            // Nobody else does, and the service would run on for good.
            Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        // The constructor calls this too when a start fails, and then the later fields are still
        // null.
        ann?.Dispose();
        bob?.Dispose();
        service?.Dispose();
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void Money_and_name_are_the_same_after_an_outage_and_after_a_crash()
    {
        Assert.Equal("3 tickets, 10 gems, 0 coins", ann.Ask(player => player.Money()));
        service.Kill();
        // The service is already dead here, so the purchase and both names have to wait in Ann's
        // program.
        ann.Do(player => player.Spend(4));
        ann.Do(player => player.Rename("Anna"));
        ann.Do(player => player.Rename("Ann"));
        ann.Until(false, player => player.SeesTheService());
        // A purchase without an answer doesn't change the money shown: it stays at 10 gems until
        // the service has confirmed the 4.
        Assert.Equal("3 tickets, 10 gems, 0 coins", ann.Ask(player => player.Money()));

        service.StartAgain();
        ann.Until("done", player => player.LastPurchase());
        Assert.Equal("3 tickets, 6 gems, 0 coins", ann.Ask(player => player.Money()));
        // The program lived through the outage and must go on with its session instead of logging
        // in a second time.
        Assert.Equal(1, ann.Ask(player => player.TimesLoggedIn()));
        // The names must arrive in the order they were given; the other way round she would end up
        // as Anna.
        ann.Until(true, player => player.IsCalled("Ann"));
    }

    [Fact]
    public void What_was_done_before_both_programs_died_counts_once_and_in_its_order()
    {
        service.Kill();
        ann.Do(player => player.Spend(4));
        ann.Do(player => player.Rename("Anna"));
        ann.Do(player => player.Rename("Ann"));
        // Now both programs have died, so only what Ann's program had written to disk can still
        // bring the purchase and the names to the service.
        ann.KillAndStartAgain();
        Assert.Equal("3 tickets, 10 gems, 0 coins", ann.Ask(player => player.Money()));

        service.StartAgain();
        ann.Until("3 tickets, 6 gems, 0 coins", player => player.Money());
        // The money alone doesn't show that the names have arrived too. Without this wait the next
        // kill could come before they were sent.
        ann.Until(true, player => player.HasSaidAll());
        ann.KillAndStartAgain();
        ann.Until(true, player => player.IsReady());
        Assert.StartsWith("Ann#", ann.Ask(player => player.Name()));
        // 10 less 4 is 6. A purchase repeated after the second start would leave 2.
        Assert.Equal("3 tickets, 6 gems, 0 coins", ann.Ask(player => player.Money()));
    }

    [Fact]
    public void Two_players_find_each_other_and_talk()
    {
        bob.Do(player => player.Rename("Bob"));
        bob.Until(true, player => player.IsCalled("Bob"));
        // The search is for "bob" although he is called "Bob", so it must not depend on the case.
        var (annsId, bobsId) = (ann.Ask(player => player.Id()), ann.Ask(player => player.Find("bob")));
        ann.Do(player => player.Follow(bobsId));
        Assert.Equal("Bob online", ann.Ask(player => player.Friends()));

        ann.Do(player => player.Say(bobsId, "hello"));
        // Ann sees her own line at once, while Bob below has to wait for it to reach him.
        Assert.Equal("hello", ann.Ask(player => player.Talk(bobsId)));
        bob.Until("1 unread, told", player => player.Badge(annsId));
        bob.Do(player => player.Read(annsId));
        Assert.Equal("0 unread, told", bob.Ask(player => player.Badge(annsId)));
        bob.Do(player => player.Say(annsId, "hello yourself"));
        ann.Until("hello / hello yourself", player => player.Talk(bobsId));

        bob.KillAndStartAgain();
        bob.Until("hello / hello yourself", player => player.Talk(annsId));
        // Only the count before the comma is compared; what follows it may differ in a program
        // that has just started.
        Assert.Equal("0 unread", bob.Ask(player => player.Badge(annsId)).Split(',')[0]);
        Assert.Equal([annsId], bob.Ask(player => player.Block(annsId)));
    }

    [Fact]
    public void A_code_opens_the_account_on_another_machine_for_good_and_both_share_its_money()
    {
        var code = ann.Ask(player => player.NewCode());
        bob.Do(player => player.Open(code));
        bob.Until(true, player => player.IsReady());
        Assert.Equal((ann.Ask(player => player.Id()), ann.Ask(player => player.Name())), (bob.Ask(player => player.Id()), bob.Ask(player => player.Name())));
        // The code was used up by the first Open, so a second use must fail, and the failure must
        // come back from the player's process as an exception here.
        var failure = Assert.Throws<InvalidOperationException>(() => bob.Do(player => player.Open(code)));
        Assert.Contains("invalid account token", failure.Message);

        bob.Do(player => player.Spend(8));
        bob.Until("3 tickets, 2 gems, 0 coins", player => player.Money());
        // Bob's purchase has left 2 of the shared 10 gems, so Ann's purchase of 8 can't be paid.
        // The test lets her go on at her machine before it expects the refusal.
        ann.Do(player => player.Spend(8));
        ann.Until(true, player => player.WasLeft());
        ann.Do(player => player.GoOnHere());
        ann.Until("overdraft", player => player.LastPurchase());
        ann.Do(player => player.LookAtBalances());
        Assert.Equal("3 tickets, 2 gems, 0 coins", ann.Ask(player => player.Money()));

        // Without this file Bob's program must still come back to Ann's account, and neither to
        // his former one nor to a new one.
        File.Delete(Path.Combine(MorlenConnector.ServiceFolder.Of(bob.Folder, service.Secrets), "brastel", "core_player"));
        bob.KillAndStartAgain();
        bob.Until(true, player => player.IsReady());
        Assert.Equal(ann.Ask(player => player.Id()), bob.Ask(player => player.Id()));
    }

    [Fact]
    public void Everybody_sees_who_won_and_who_leads()
    {
        var (annsId, bobsId) = (ann.Ask(player => player.Id()), bob.Ask(player => player.Id()));
        Assert.Equal("nothing yet", bob.Ask(player => player.ResultsOf(annsId)));
        // Win tells the place before and after, with 0 for none yet. Bob enters at place 2 with
        // 100 points against 200, and his next 150 make 250 and lift him to place 1.
        Assert.Equal("0 to 1", ann.Ask(player => player.Win(200)));
        Assert.Equal("0 to 2", bob.Ask(player => player.Win(100)));
        Assert.Equal("2 to 1", bob.Ask(player => player.Win(150)));
        Assert.Equal("2 won, 250 points, place 1", ann.Ask(player => player.ResultsOf(bobsId)));
        Assert.Equal("1 won, 200 points, place 2", bob.Ask(player => player.ResultsOf(annsId)));
        Assert.Empty(ann.Ask(player => player.Errors()).Concat(bob.Ask(player => player.Errors())));
    }

    [Fact]
    public void What_changes_on_the_service_shows_when_a_player_comes_back()
    {
        File.WriteAllText(Path.Combine(content, "settings", "new.json"), """{ "Weather": "sunny" }""");
        // The event starts now and lasts six hours, so it is running for the whole test. The "s"
        // format writes no time zone, hence the Z after it.
        File.WriteAllText(Path.Combine(content, "happenings.json"), $$"""
            [{
              "id": 5, "name": "Garden party", "baseType": "gameEvent", "type": "party",
              "start": "{{DateTime.UtcNow:s}}Z", "duration": "06:00:00"
            }]
            """);
        Thread.Sleep(1500); // The service looks at its files every second.
        ann.Do(player => player.ComeBackAfter(31));
        // The setting comes back as JSON text, so its quotes are part of the value.
        ann.Until("\"sunny\"", player => player.Setting("Weather"));
        ann.Until("Garden party", player => player.Happenings());
    }

    [Fact]
    public void A_picture_shows_on_other_machines_until_it_is_taken_away()
    {
        byte[] jpeg = [0xFF, 0xD8, 0xFF, 0xC0, 0, 17, 8, 0, 16, 0, 16, 3]; // the head of one of 16 by 16 points
        var annsId = ann.Ask(player => player.Id());
        ann.Do(player => player.Show(jpeg));
        Assert.Equal(jpeg, bob.Ask(player => player.PictureOf(annsId)));
        // Null takes the picture away, and Bob must then get null instead of the bytes he was
        // shown before.
        ann.Do(player => player.Show(null));
        Assert.Null(bob.Ask(player => player.PictureOf(annsId)));
    }
}
