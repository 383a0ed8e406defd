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
        var answer = await client.Ask(new RequestDataDumpRequest { email = "anna@example.org" });
        Assert.Equal("READY", answer.dataRequestStatus!.state);
        await client.Ask(new RequestDataDumpRequest { email = "anna@example.org" });
        var mail = await File.ReadAllTextAsync(Assert.Single(Directory.GetFiles(Path.Combine(service.Folder, "data", "outbox"))));
        Assert.Contains("Anna#", mail);
        Assert.DoesNotContain(Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(
            System.Text.Encoding.UTF8.GetBytes(client.Session))), mail);
    }

    [Fact]
    public async Task ItIsKnownWhenTheTermsWereLastAccepted()
    {
        var first = service.InStore("select termsAccepted from players");
        service.Clock.Advance(5);
        await client.Ask(new AcceptTermsRequest());
        Assert.Equal(first + 5000, service.InStore("select termsAccepted from players"));
    }

    [Fact]
    public async Task AnAccountEndsAfterTimeToThink()
    {
        await client.Ask(new RequestDataRemovalRequest { email = "anna@example.org" });
        await client.Ask(new CancelDataRemovalRequest());
        service.Clock.Advance(15 * 24 * 60 * 60);
        await service.TidyUp();
        Assert.Null((await client.Ask(new GetPrivacyRequestStatusRequest())).dataRemovalStatus);

        var asked = await client.Ask(new RequestDataRemovalRequest { email = "anna@example.org" });
        Assert.Equal("PENDING", asked.dataRemovalStatus!.state);
        service.Clock.Advance(13 * 24 * 60 * 60);
        await service.TidyUp();
        await client.Ask(new GetPrivacyRequestStatusRequest());
        service.Clock.Advance(2 * 24 * 60 * 60);
        await service.TidyUp();
        Assert.Equal("invalid session", await client.RefusalOf(new GetPrivacyRequestStatusRequest()));
        Assert.Empty((await client.Ask(new RequestIdentify())).users!);
    }
}
