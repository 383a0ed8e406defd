using System.Diagnostics;
using MorlenConnector;

namespace Processes.Tests;

public sealed class LocalServiceTests
{
    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceThatEndsAfterThem()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        File.WriteAllText(Path.Combine(folder, LocalService.AddressFile), ""); // All that a power cut left of it.
        const double minutesAlone = 0.05;
        var found = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => LocalService.FindOrStart(folder, minutesAlone)));
        Assert.Single(found.Distinct());
        Assert.True(File.Exists(found[0].SecretsPath));
        Assert.Equal(found[0], await LocalService.FindOrStart(folder, minutesAlone));

        using var http = new HttpClient();
        var waited = Stopwatch.StartNew();
        while (await Answers())
        {
            Assert.True(waited.Elapsed < TimeSpan.FromSeconds(30), "The service should have ended.");
            await Task.Delay(500);
        }

        Directory.Delete(folder, recursive: true);

        async Task<bool> Answers()
        {
            try
            {
                using var answer = await http.GetAsync(found[0].Address);
                return true;
            }
            catch (HttpRequestException)
            {
                return false;
            }
        }
    }
}
