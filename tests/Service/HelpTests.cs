/*
 * Tests the help center, which a plain HTTP client reads, and the support conversation, which goes
 * through the game's own requests. Messages and data copies land as files in the service's outbox
 * folder, so the tests read that folder to see what was handed on. InitializeAsync starts a new
 * service with Anna for each test case, so outbox and daily limits start afresh.
 */
using System.Net;
using System.Text.Json.Nodes;
using ICSharpCode.SharpZipLib.Zip;
using MorlenConnector;

namespace Service.Tests;

public sealed class HelpTests : IAsyncLifetime
{
    private readonly HttpClient browser = new(new HttpClientHandler { UseProxy = false });
    private TestService service = null!;
    private TestClient anna = null!;

    /// <summary>
    /// Looks at the folder anew on each use, so it shows what the requests before it have left.
    /// </summary>
    private string[] Outbox => Directory.GetFiles(Path.Combine(service.Folder, "data", "outbox"));

    public async Task InitializeAsync()
    {
        service = await TestService.Start();
        anna = await service.Join("Anna");
    }

    public async Task DisposeAsync()
    {
        anna.Dispose();
        browser.Dispose();
        await service.DisposeAsync();
    }

    /// <summary>
    /// "LOSCHEN" must find "lösche", so neither case nor umlauts count. Portuguese gets the English
    /// article, and "joker" finds it though its title lacks the word. A blank query with a strange
    /// locale gives an empty list and not an error.
    /// </summary>
    [Theory]
    [InlineData("en-us", "How do I swap?", "How do swaps and wildcards work?")]
    [InlineData("de", "LOSCHEN", "Wie sehe oder lösche ich meine Daten?")]
    [InlineData("pt", "joker", "How do swaps and wildcards work?")]
    [InlineData("en-us", "xylophone", null)]
    [InlineData("../rooms", " ", null)]
    public async Task ASearchPutsTheBestArticleFirst(string locale, string query, string? title)
    {
        var found = await Fetch($"articles/search.json?query={Uri.EscapeDataString(query)}&locale={locale}");
        Assert.Equal(title, (string?)found["results"]!.AsArray().FirstOrDefault()?["title"]);
    }

    [Fact]
    public async Task WhatDoesNotExistIsNotFound() =>
        Assert.Equal(HttpStatusCode.NotFound, (await browser.GetAsync($"{service.Address}v2/help_center/de/sections/9/articles.json")).StatusCode);

    [Fact]
    public async Task AMessageIsKeptOnceHandedOnAndAnsweredForItsWriterAlone()
    {
        var message = new SupportMessageRequest { text = " Hilfe! ", language = "de", tags = ["ps_none\nFrom Bert"] }.CountOnce();
        // The same counted request is sent twice, as after a lost reply. The second reply must
        // still show one message and one answer, and the outbox one mail.
        await anna.Ask(message);
        var conversation = (await anna.Ask(message)).messages;

        Assert.Equal([true, false], conversation.Select(entry => entry.fromPlayer));
        Assert.Equal("Hilfe!", conversation[0].text);
        Assert.Contains("automatische Antwort", conversation[1].text);
        var mail = await File.ReadAllLinesAsync(Assert.Single(Outbox));
        // The tag holds a line break followed by "From Bert". Had it reached the mail as it is,
        // there would be a second line starting with "From".
        Assert.StartsWith("From Anna#", Assert.Single(mail, line => line.StartsWith("From")));
        Assert.Equal("Hilfe!", mail[^1]);
        using var bert = await service.Join("Bert");
        Assert.Empty((await bert.Ask(new SupportConversationRequest())).messages);
    }

    [Fact]
    public async Task NobodyFillsTheOutbox()
    {
        Assert.Equal("bad request", await anna.RefusalOf(new SupportMessageRequest { text = " " }));
        // The blank message refused above must not count, or the last round here would be refused.
        for (var i = 0; i < Limits.SupportMessagesADay; i++)
        {
            await anna.Ask(new SupportMessageRequest { text = "Hello?" });
        }

        Assert.Equal("too many requests", await anna.RefusalOf(new SupportMessageRequest { text = "Hello?" }));
        // 25 hours, so that the messages sent before are more than a day old.
        service.Clock.Advance(25 * 60 * 60);
        await anna.Ask(new SupportMessageRequest { text = "Hello?" });
    }

    [Fact]
    public async Task TheConversationIsInTheCopyAndGoesWithTheAccount()
    {
        using var bert = await service.Join("Bert");
        await bert.Ask(new SupportMessageRequest { text = "I stay" });
        await anna.Ask(new SupportMessageRequest { text = "My secret" });
        await anna.Ask(new RequestDataDumpRequest { email = "anna@example.org" });
        // The block closes the archive before the account is removed, since Windows doesn't delete
        // a file that is held open.
        using (var archive = new ZipFile(Outbox.Single(file => file.EndsWith(".zip"))))
        {
            archive.Password = (await anna.Ask(new GetPrivacyRequestStatusRequest())).dataRequestStatus!.password;
            Assert.Contains("My secret", await new StreamReader(archive.GetInputStream(0)).ReadToEndAsync());
        }

        await anna.Ask(new RequestDataRemovalRequest());
        service.Clock.Advance(15 * 24 * 60 * 60);
        await service.TidyUp();
        // Bert's message and the automatic answer to it make two. Anna's mail and her archive must
        // have left the outbox as well, so that Bert's mail is the single file.
        Assert.Equal(2, service.InStore("select count(*) from supportMessages"));
        Assert.Contains("I stay", await File.ReadAllTextAsync(Assert.Single(Outbox)));
    }

    private async Task<JsonNode> Fetch(string path) => JsonNode.Parse(await browser.GetStringAsync($"{service.Address}v2/help_center/{path}"))!;
}
