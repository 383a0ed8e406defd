/*
 * Checks how games find, start, share and replace a service for one data folder. FindOrStart is
 * called on a fresh temporary folder, and the tests judge by the address it returns, by the
 * address file in the folder and by whether the folder's DataClaim can be taken. A folder is
 * deleted only at the end, when the test is through with its service.
 */
using System.Diagnostics;
using Base;
using MorlenConnector;
using Service;
using Service.Store;

namespace Processes.Tests;

public sealed class LocalServiceTests
{
    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceThatEndsAfterThem()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        File.WriteAllText(Path.Combine(folder, LocalService.AddressFile), ""); // All that a power cut left of it.
        const double minutesAlone = 0.2; // A busy machine takes some seconds to start four programs.
        // Four searches at once race for the same folder, and all must come back with one and the
        // same service.
        var found = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => LocalService.FindOrStart(folder, minutesAlone)));
        Assert.Single(found.Distinct());
        Assert.True(File.Exists(found[0].SecretsPath));
        Assert.Equal(found[0], await LocalService.FindOrStart(folder, minutesAlone));

        // Asking the service itself would keep it up.
        var waited = Stopwatch.StartNew();
        while (!HasEnded())
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), "The service should have ended.");
            await Task.Delay(100);
        }

        Directory.Delete(folder, recursive: true);

        bool HasEnded()
        {
            try
            {
                // The claim can be taken only when no service holds the folder. It is given back
                // at once, as the test merely wants to know.
                DataClaim.Take(folder).Dispose();
                return true;
            }
            catch (DataInUseException)
            {
                return false;
            }
        }
    }

    [Fact]
    public async Task AnotherProgramOnTheRememberedPortIsNotTakenForTheService()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        using (var stranger = ServiceProcess.Start())
        {
            // The address leads to a real service that answers, but one that works on another
            // folder, so an answer alone must not be enough.
            File.WriteAllText(Path.Combine(folder, LocalService.AddressFile), stranger.Address);
            Assert.NotEqual(stranger.Address, (await LocalService.FindOrStart(folder)).Address);
        }

        (await DataClaim.TakeOver(folder)).Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task AnOldGameIsToldThatANewerOneHasPlayed()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        // Gives the database one migration more than this program knows, as a newer version would.
        Upgrade.Run(Path.Combine(folder, "service.db"), [.. Migration.All, new Migration("999-next", "select 1")]);
        await Assert.ThrowsAsync<OutdatedException>(() => LocalService.FindOrStart(folder));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task AfterAnUpdateTheServiceOfBeforeMakesWayUnlessItIsShared()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        // One major version above the built one, so it counts as newer whatever the built one is.
        var newer = new Version(Versions.Built.Major + 1, 0);
        await LocalService.FindOrStart(folder);
        var first = Started();
        await LocalService.FindOrStart(folder);
        // An unchanged write time of the address file means that the running service was used
        // again; a new start writes the file anew.
        Assert.Equal(first, Started());
        await LocalService.FindOrStart(folder, version: newer);
        Assert.NotEqual(first, Started());

        await using (await ServiceHost.Start(new ServiceOptions(folder)))
        {
            var shared = Started();
            await LocalService.FindOrStart(folder, version: newer);
            // The shared service stays although a newer game asked, and no request to make way may
            // be left in the folder.
            Assert.Equal((shared, false), (Started(), File.Exists(Path.Combine(folder, LocalService.WantedFile))));
        }

        Directory.Delete(folder, recursive: true);

        DateTime Started() => File.GetLastWriteTimeUtc(Path.Combine(folder, LocalService.AddressFile));
    }

    [Fact]
    public async Task AServiceInTheBackgroundMakesWayForOneThatIsSharedAndGamesFindThat()
    {
        var folder = Directory.CreateTempSubdirectory("shared-").FullName;
        await LocalService.FindOrStart(folder);
        await using (var shared = await ServiceHost.Start(new ServiceOptions(folder) { Listen = "0.0.0.0" }))
        {
            Assert.StartsWith("https://", shared.Address);
            // Games on the same machine get a plain local address, although the shared one is
            // https.
            Assert.StartsWith("http://127.0.0.1:", (await LocalService.FindOrStart(folder)).Address);
            // The tests' environment names a dead proxy. Through it the request could fail for
            // that reason alone, and the check below would prove nothing.
            using var plain = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            await Assert.ThrowsAsync<HttpRequestException>(() => plain.GetAsync(shared.Address.Replace("https:", "http:")));
        }

        Directory.Delete(folder, recursive: true);
    }
}
