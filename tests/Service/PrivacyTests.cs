/*
 * Checks what a player can ask about their own data: a copy of it, the time the terms were
 * accepted, and the removal of the account. Each test gets a fresh service with one player, Anna.
 * Waiting is done by moving the service's clock, and TidyUp then carries out what has fallen due.
 * The tests look at the answers as well as at the store, its log and the folders on disk.
 */
using ICSharpCode.SharpZipLib.Zip;
using MorlenConnector;

namespace Service.Tests;

public sealed class PrivacyTests : IAsyncLifetime
{
    private TestService service = null!;
    private TestClient client = null!;

    public async Task InitializeAsync()
    {
        service = await TestService.Start();
        client = await service.Join("Anna");
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public async Task ACopyOfEverythingComesByMailButNotAgainAndAgain()
    {
        Assert.Null((await client.Ask(new GetPrivacyRequestStatusRequest())).dataRequestStatus);
        var ready = (await client.Ask(new RequestDataDumpRequest { email = "anna@example.org" })).dataRequestStatus!;
        // The second request returns the same password, and the folder holds a single archive: a
        // copy that is ready is handed out again and not made anew.
        var again = (await client.Ask(new RequestDataDumpRequest { email = "anna@example.org" })).dataRequestStatus!;
        Assert.Equal(("READY", ready.password), (ready.state, again.password));

        using var archive = new ZipFile(Assert.Single(Directory.GetFiles(ready.folder!, "*.zip")));
        // Tried before the password is set, to show that the archive can't be read without it.
        Assert.Throws<ZipException>(() => archive.GetInputStream(0));
        archive.Password = ready.password;
        var copy = await new StreamReader(archive.GetInputStream(0)).ReadToEndAsync();
        Assert.Contains("Anna#", copy);
        // The copy is sent away, so it must not contain the key of a session that still works.
        Assert.DoesNotContain(Players.Secrets.KeyOf(client.Session), copy);

        // After eight days the copy has expired and its password is no longer told. The file
        // itself goes with the next TidyUp.
        service.Clock.Advance(8 * 24 * 60 * 60);
        var old = (await client.Ask(new GetPrivacyRequestStatusRequest())).dataRequestStatus!;
        Assert.Equal(("EXPIRED", null), (old.state, old.password));
        await service.TidyUp();
        Assert.Empty(Directory.GetFiles(ready.folder!));
    }

    [Fact]
    public async Task ItIsKnownWhenTheTermsWereLastAccepted()
    {
        var first = service.InStore("select termsAccepted from players");
        service.Clock.Advance(5);
        await client.Ask(new AcceptTermsRequest());
        // The clock moves in seconds and the store keeps milliseconds, so five seconds are 5000.
        // The exact match works because the clock stands still in between.
        Assert.Equal(first + 5000, service.InStore("select termsAccepted from players"));
    }

    [Fact]
    public async Task AnAccountEndsAfterTimeToThink()
    {
        // A cancelled removal must not come true later: after 15 days the account is still there.
        await client.Ask(new RequestDataRemovalRequest());
        await client.Ask(new CancelDataRemovalRequest());
        service.Clock.Advance(15 * 24 * 60 * 60);
        await service.TidyUp();
        Assert.Null((await client.Ask(new GetPrivacyRequestStatusRequest())).dataRemovalStatus);

        // Leaves a text that is easy to find again, once in the store and once in a copy named
        // like a backup, so that the end of the test can look for both.
        await client.Ask(new RequestRegisterCustomEvent { eventName = "Anna was here" });
        File.Copy(service.StorePath, service.StorePath + ".before-007-prize-claims");
        // The language set here decides that the farewell mail is in German.
        await client.Ask(new RequestUpdateUserDict { user = new() { ["locale"] = "de" } });
        var asked = await client.Ask(new RequestDataRemovalRequest { email = "anna@example.org" });
        Assert.Equal("PENDING", asked.dataRemovalStatus!.state);
        // On day 13 the account must still answer, and two days later, on day 15, it must be gone.
        service.Clock.Advance(13 * 24 * 60 * 60);
        await service.TidyUp();
        await client.Ask(new GetPrivacyRequestStatusRequest());
        service.Clock.Advance(2 * 24 * 60 * 60);
        await service.TidyUp();
        Assert.Equal("invalid session", await client.RefusalOf(new GetPrivacyRequestStatusRequest()));
        Assert.Empty((await client.Ask(new RequestIdentify())).users!);
        Assert.Equal(0, service.InStore("select count(*) from events"));
        Assert.Empty(Directory.GetFiles(Path.Combine(service.Folder, "data"), "*.before-*"));
        // Deleted rows can live on in SQLite's write-ahead log, so its bytes are searched as well.
        // IndexOf gives -1 when the text isn't there.
        Assert.Equal(-1, File.ReadAllBytes(service.StorePath + "-wal").AsSpan().IndexOf("Anna was here"u8));
        var mail = await File.ReadAllTextAsync(Assert.Single(Directory.GetFiles(Path.Combine(service.Folder, "data", "outbox"))));
        Assert.Contains("Deine Daten sind gelöscht", mail);

        // The device is told that its account was removed until it registers again; from then on
        // the same unknown name gets no reason.
        Assert.Equal("removed", await WhyUnknown());
        await client.Register();
        Assert.Equal("", await WhyUnknown());

        async Task<string?> WhyUnknown() => (await Assert.ThrowsAsync<RefusedException>(
            () => client.Ask(new RequestLogin { user = new SessionUser { username = "Anna#0000" } }))).Description;
    }
}
