/*
 * Checks how the service reads its content: settings, happenings, wallets, products and statistic
 * rules kept as JSON. Some tests hand text straight to the readers, while others start a whole
 * TestService, join a client and look at the replies. Tests that change content under a running
 * service call CopyContent first and start it on their own temporary folder, so the shipped files
 * stay untouched. The service's clock moves when a test advances it, which lets exact times be
 * compared and lets a test say when a changed file is due to be seen.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Base;
using MorlenConnector;
using Service.Documents;
using Service.Files;
using Service.Money;
using Service.Statistics;

namespace Service.Tests;

public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share this folder, and
    /// Dispose removes it afterwards.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    [Fact]
    public async Task TheFirstScreenFindsAllItWaitsFor()
    {
        await using var service = await TestService.Start();
        using var client = await service.Join("Anna");
        var settings = await client.Ask(new RequestSettings());
        string[] awaited =
        [
            "LevelTable", "ProgressionFramesTable", "ProgressionRoadTable", "NewProgressionSettings", "NewLootboxTable",
            "NewPvPChestTable", "DailyChallengeRewardTable", "SeasonalRewardBundles", "TrackedStatsTable",
            "RivalryBadgeSettings", "RuruVezeConfiguration",
        ];
        // Except leaves the awaited keys that the reply lacks, so a failure names them, and
        // further settings don't matter.
        Assert.Empty(awaited.Except(settings.properties!.Select(property => property.key!)));
        Assert.Equal(new DateTimeOffset(service.Clock.UtcNow).ToUnixTimeMilliseconds(), settings.timestamp);
        Assert.NotEmpty((await client.Ask(new RequestCommerceDetails())).products!);
        Assert.Equal([1, 10, 30], (await client.Ask(new RequestGetMultipleBalances())).wallet!.Select(wallet => wallet.currency));
        Assert.Equal("OK", (await client.Ask(new RequestMultiplayerRefresh())).status);
    }

    [Fact]
    public async Task HappeningsRunByTheServicesClock()
    {
        await using var service = await TestService.Start();
        using var client = await service.Join();
        var today = (long)(service.Clock.UtcNow.Date - DateTime.UnixEpoch).TotalSeconds;
        // The search covers two days (172800 seconds) from today's midnight. The monthly
        // leaderboard began well before that, so a happening already under way must be listed too.
        var list = await client.Ask(new HappeningsRequests.ListHappeningsRequest
        {
            searchStartEpochSecondsClientTimeZone = today,
            searchDurationSeconds = 172800,
            clientTimeZoneId = "Europe/Stockholm",
        });
        var monthly = Assert.Single(list.Instances!, instance => instance is { Type: "globalLeaderboard", MsUntilRegistrationClosed: > 0 });
        Assert.Equal("1-20260501", monthly.Id);
        Assert.Equal(TimeSpan.FromDays(31).TotalMilliseconds, monthly.MsDuration);
        // Minus 12.5 days from 1 May puts the test clock at noon on 13 May.
        Assert.Equal(-TimeSpan.FromDays(12.5).TotalMilliseconds, monthly.MsUntilStart);
    }

    [Fact]
    public void AHappeningHasTheSameIdWhateverTheMachinesCalendar()
    {
        // The Thai culture counts years by the Buddhist calendar, where 2026 is 2569: an id
        // formatted with the current culture would be 1-25690501.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("th-TH");
        var start = new DateTime(2026, 5, 1);
        var plan = new Documents.HappeningPlan(1, "Fair", "gameEvent", "fair", start, TimeSpan.FromDays(1));
        Assert.Equal("1-20260501", plan.Between(start, start.AddDays(1), start).Single().Id);
    }

    [Fact]
    public void EachJourneyComesInItsSeasonAndNotSoonAgain()
    {
        var plan = HappeningPlan.Read(File.ReadAllText(Path.Combine(Content.Folder, "service", "happenings.json")))
            .Single(plan => plan.Name == "Journey of the week");
        var (from, to) = (new DateTime(2027, 1, 1), new DateTime(2055, 1, 1));
        // A lookup keeps the order of the weeks within each journey, which the pairing of
        // neighbours below relies on.
        var weeks = plan.Between(from, to, from).ToLookup(
            week => JsonNode.Parse(week.CustomJson!)!["ApplicationSetting"]!.ToString(),
            week => DateTime.UnixEpoch.AddMilliseconds(week.StartTimeUtcEpochMs));

        (string Journey, int[] Months)[] seasons =
        [
            ("JourneyValentines", [2]), ("JourneyEaster", [3, 4]), ("JourneySummer", [6, 7, 8]), ("JourneyHalloween", [10]),
            ("JourneyThanksGiving", [9, 10, 11]), ("JourneyChristmas", [12]),
        ];
        Assert.All(seasons, season => Assert.Empty(weeks[season.Journey].Select(start => start.Month).Except(season.Months)));
        // The span is 28 years, so 28 starts mean at least one a year on average.
        Assert.All(weeks, journey => Assert.True(journey.Count() >= 28, journey.Key));
        // Zip pairs each start with the one after it. The gap must be at least six weeks and at
        // most 400 days, which leaves a yearly journey some room to move within its season.
        Assert.All(weeks, journey => Assert.All(journey.Zip(journey.Skip(1)), pair => Assert.InRange((pair.Second - pair.First).Days, 42, 400)));
    }

    [Theory]
    [InlineData("happenings", "[\n  { \"id\": 1,\n    \"nmae\": \"x\" }\n]", 3)]
    [InlineData("happenings", "[\n  { \"id\": 1, \"name\": \"a\", \"baseType\": \"party\", \"type\": \"t\", \"start\": \"2026-01-01\" }\n]", 2)]
    [InlineData("happenings", "[\n  { \"id\": 1, \"name\": \"a\", \"baseType\": \"message\", \"type\": \"t\", \"start\": \"2026-01-01\", \"repeat\": \"Daily\",\n    \"days\": { \"31-10\": {} } }\n]", 3)]
    [InlineData("happenings", "[\n\n  oops\n]", 3)]
    [InlineData("happenings", "[\n  null ]", 2)]
    [InlineData("wallets", "[\n  null ]", 2)]
    [InlineData("wallets", "[\n  { \"currency\": 1, \"name\": \"a\", \"start\": -1, \"giftAtOnce\": 1, \"giftsADay\": 1 }\n]", 2)]
    [InlineData("products", "{\n  \"products\": [] }", 1)]
    [InlineData("products", "{ \"products\": [\n  { \"name\": \"a\", \"type\": 2, \"prices\": [{ \"currency\": 10 }] }\n] }", 2)]
    [InlineData("products", "{ \"products\": [\n  { \"name\": \"a\", \"type\": 7, \"bundleConfig\": { \"numberOfEntriesToPick\": 1 } }\n] }", 2)]
    [InlineData("statistics", "{ \"suffixes\": [], \"statistics\": [\n  { \"name\": \"a\", \"rule\": 7 }\n] }", 2)]
    public void BadDocumentsAreRefusedWithTheirLine(string kind, string text, int line)
    {
        // The text is read when Assert.Throws calls the function, so the exception arises inside
        // the assertion. A kind not named here is read as statistics, so a new kind needs its own
        // case.
        Func<object> read = kind switch
        {
            "happenings" => () => HappeningPlan.Read(text),
            "wallets" => () => Wallets.Read(text),
            "products" => () => Catalogue.Read(text),
            _ => () => StatisticRules.Read(text),
        };
        Assert.Equal(line, Assert.Throws<BadContentException>(read).Line);
    }

    /// <summary>
    /// A start without a zone counts as UTC, and 12:00+02:00 is 10:00 UTC as well. Equality of
    /// DateTimes looks at their ticks and not at their Kind.
    /// </summary>
    [Theory]
    [InlineData("2026-01-01T10:00:00")]
    [InlineData("2026-01-01T10:00:00Z")]
    [InlineData("2026-01-01T12:00:00+02:00")]
    public void AHappeningStartsAtTheSameMomentOnEveryMachine(string start) => Assert.Equal(
        new DateTime(2026, 1, 1, 10, 0, 0),
        Assert.Single(HappeningPlan.Read(
            $$"""[{ "id": 1, "name": "a", "baseType": "message", "type": "t", "start": "{{start}}", "duration": "01:00:00" }]""")).Start);

    [Fact]
    public async Task ChangesShowWithoutARestart()
    {
        CopyContent();
        await using var service = await TestService.Start(folder);
        using var client = await service.Join();
        var before = (await client.Ask(new RequestSettings())).properties!.Count;

        var added = Path.Combine(folder, "settings", "added.json");
        await File.WriteAllTextAsync(added, "{ \"New\": { \"a\": 1 } }");
        // The clock counts seconds. Without this step no time would have passed for the service
        // since the last request.
        service.Clock.Advance(1);
        var settings = await client.Ask(new RequestSettings());
        Assert.Equal((before + 1, "{\"a\":1}"), (settings.properties!.Count, settings.GetProperty("New")!.value));

        // The broken file has no earlier good version to fall back on, yet it must not keep the
        // change in added.json from coming through.
        await File.WriteAllTextAsync(Path.Combine(folder, "settings", "bad.json"), "{ oops");
        await File.WriteAllTextAsync(added, "{ \"New\": { \"a\": 22 } }");
        service.Clock.Advance(1);
        Assert.Equal("{\"a\":22}", (await client.Ask(new RequestSettings())).GetProperty("New")!.value);
    }

    [Fact]
    public async Task GoodsThatCantBeSoldStayWithTheirOwner()
    {
        CopyContent();
        // This must follow CopyContent, since File.Copy throws when its target exists. The ring
        // lists a sell price but no price to buy it.
        await File.WriteAllTextAsync(
            Path.Combine(folder, "products.json"),
            """{ "products": [{ "name": "ring", "type": 2, "sellPrices": [{ "currency": 10, "amount": 3000 }] }] }""");
        await using var service = await TestService.Start(folder);
        using var client = await service.Join();
        await client.Ask(new RequestPurchase2 { product = new CommerceProduct { name = "ring" }, numberOfProducts = 3 });

        var tooMuchAtOnce = new RequestConsumeProduct { productName = "ring", numberOfProducts = 2, currency = 10 };
        var fine = new RequestConsumeProduct { productName = "ring", numberOfProducts = 1, currency = 10 };
        var reply = await client.Ask(new RequestConsumeProductBatch { commerceRequests = [tooMuchAtOnce, fine] });
        // The batch is judged request by request: selling two is refused and takes neither, then
        // selling one leaves 3 - 1 = 2 rings and adds 3000 to the 10 held before.
        Assert.Equal(["ring"], reply.unsuccessfulCommerceRequests);
        Assert.Equal(2, Assert.Single(reply.newInventory!).count);
        Assert.Equal(3010, await client.Balance(10));
    }

    [Fact]
    public void TheLastGoodDocumentStaysInForceAlsoAfterARestart()
    {
        using var world = new World().Enter();
        // The complaint about the broken file is expected, so it is kept from being printed;
        // Recent still records it.
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        var path = Path.Combine(folder, "words.json");
        File.WriteAllText(path, "[\"one\"]");
        Assert.Equal(["one"], Open().Current);
        File.WriteAllText(path, "[\"two\"");
        // Open builds a new ContentFile, as a restart would, so it remembers nothing: "one" has to
        // come from the folder "good", where the first reading must have left it.
        Assert.Equal(["one"], Open().Current);
        Assert.Contains("words.json(1): ", Assert.Single(world.Get<Log>().Recent).Text);

        ContentFile<List<string>> Open() => new(path, Path.Combine(folder, "good"), ContentJson.Read<List<string>>);
    }

    private void CopyContent()
    {
        var shipped = Path.Combine(Content.Folder, "service");
        foreach (var file in Directory.GetFiles(shipped, "*.json", SearchOption.AllDirectories))
        {
            // The relative path keeps subfolders, since a test writes into "settings" and needs it
            // to exist.
            var copy = Path.Combine(folder, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
