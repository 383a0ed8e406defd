/*
 * Runs the service and players as separate processes and checks what a player keeps when the
 * service that answers changes, dies, is replaced on its port or goes back to older data. Each
 * test starts its own services, steers a player through PlayerProcess and polls with Until,
 * because the client works on by itself between questions. Services are declared before their
 * players, so the players are disposed first and their folders, which lie inside a service's
 * folder, can then be deleted.
 */
using MorlenConnector;
using Service.Tests;

namespace Processes.Tests;

/// <summary>The service that answers isn't the one that the game knew.</summary>
public sealed class OtherServiceTests
{
    [Fact]
    public void A_game_does_not_talk_to_a_service_with_another_certificate()
    {
        using var service = ServiceProcess.Start("--https");
        // The copy differs from the real secrets in the fingerprint alone, so a refusal can only
        // come from that.
        var other = Path.Combine(service.Folder, "other.json");
        (service.Secrets with { Fingerprint = new string('0', 64) }).Save(other);
        using var ann = new PlayerProcess(service, "ann", secretsPath: other);
        ann.Until(false, player => player.SeesTheService());
        Assert.Contains("isn't the service that the secrets file belongs to", Assert.Single(ann.Ask(player => player.Errors())));
        // An id of 0 shows that no account was registered.
        Assert.Equal(0, ann.Ask(player => player.Id()));
        // The data folder's name depends on the secrets, so the two services' data don't mix.
        Assert.NotEqual(ServiceFolder.Of("data", service.Secrets), ServiceFolder.Of("data", WireSecrets.Load(other)));
    }

    [Fact]
    public void What_was_spent_at_home_is_charged_at_home_only()
    {
        using var home = ServiceProcess.Start();
        using var away = ServiceProcess.Start();
        using var ann = new PlayerProcess(home, "ann");
        ann.Until(true, player => player.IsReady());
        home.Kill();
        ann.Do(player => player.Spend(4));

        ann.MoveTo(away);
        // Home is up again while the player is still with the other service, so a purchase sent to
        // the wrong place would have its chance to show.
        home.StartAgain();
        ann.Until(true, player => player.IsReady());
        // Waits until nothing is on its way, or a late charge could slip past the check of the
        // money.
        ann.Until(true, player => player.HasSaidAll());
        Assert.Equal("3 tickets, 10 gems, 0 coins", ann.Ask(player => player.Money()));

        ann.MoveTo(home);
        ann.Until("3 tickets, 6 gems, 0 coins", player => player.Money());
    }

    [Fact]
    public void What_a_stranger_on_the_port_says_is_no_answer()
    {
        using var home = ServiceProcess.Start();
        using var ann = new PlayerProcess(home, "ann");
        ann.Until(true, player => player.IsReady());
        home.Kill();
        // Takes over the port of the killed service. The block has to end before home starts
        // again, since StartAgain insists on the same address.
        using (ServiceProcess.Start("--port", $"{new Uri(home.Address).Port}"))
        {
            ann.Do(player => player.Spend(4));
            ann.Until(false, player => player.SeesTheService());
        }

        home.StartAgain();
        ann.Until("3 tickets, 6 gems, 0 coins", player => player.Money());
    }

    [Fact]
    public void After_a_backup_was_put_back_the_game_logs_in_again_and_loses_no_purchase()
    {
        using var service = ServiceProcess.Start();
        using var ann = new PlayerProcess(service, "ann");
        ann.Until(true, player => player.IsReady());
        var backup = Directory.CreateDirectory(Path.Combine(service.Folder, "backup")).FullName;
        // Copied only while the service is dead, so the database files belong together.
        service.Kill();
        CopyStore(service.Folder, backup);
        service.StartAgain();
        // This login happens after the backup was taken, so the restored data don't know its
        // session.
        ann.KillAndStartAgain();
        ann.Until(true, player => player.IsReady());

        service.Kill();
        CopyStore(backup, service.Folder);
        ann.Do(player => player.Spend(4));
        service.StartAgain();

        // The service knows a session of before only, as if the account were played elsewhere.
        ann.Until(true, player => player.WasLeft());
        ann.Do(player => player.GoOnHere());
        ann.Until("done", player => player.LastPurchase());
        // Two logins, because the count starts anew with the player's process: one after its
        // restart, one from GoOnHere. The money is 10 - 4 = 6 gems, so the purchase was charged
        // once.
        Assert.Equal(("3 tickets, 6 gems, 0 coins", 2), (ann.Ask(player => player.Money()), ann.Ask(player => player.TimesLoggedIn())));

        static void CopyStore(string from, string to)
        {
            foreach (var file in Directory.GetFiles(from, "service.db*"))
            {
                File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
            }
        }
    }

    [Fact]
    public async Task The_service_gives_up_a_line_on_which_nobody_answers()
    {
        using var service = ServiceProcess.Start();
        using var cable = new Cable(service.Address);
        using var direct = new TestClient(service.Address, service.Secrets);
        await direct.Register();
        // Shares the account of the direct client but goes through the cable, so cutting it hits
        // this line only.
        using var far = new TestClient(cable.Address, service.Secrets) { Id = direct.Id, Session = direct.Session };
        using var pushes = await far.Listen();
        cable.Cut();
        Assert.True(SpinWait.SpinUntil(() => cable.LeftByService == 1, 4 * PushFrame.Pulse));
    }
}
