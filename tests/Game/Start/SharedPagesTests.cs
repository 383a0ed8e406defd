/*
 * Runs a service with HTTPS and a game that uses it from outside, then plays the browser. The game
 * is expected to offer the page at a plain loopback address of its own, and to serve there only
 * the page that was asked for.
 */
using System.Net;
using Engine;
using Global;
using Journeys;
using Service;

namespace Game.Tests.Start;

public sealed class SharedPagesTests
{
    [Fact]
    public async Task The_browser_gets_a_shared_services_pages_from_the_game_and_nothing_else()
    {
        var folder = Directory.CreateTempSubdirectory("shared-pages-").FullName;
        var service = await ServiceHost.Start(new ServiceOptions(folder) { Https = true });
        // The table is closed before the service stops, and the folder is deleted last, when
        // neither uses it any more.
        using (var table = new QuickTable { OutsideService = (service.SharedAddresses[0], service.SecretsPath) })
        {
            var robin = table.Join();
            ServicePages.Open(ServicePages.Store);

            // The game's time runs on meanwhile.
            robin.Until("a page is offered", () => Links.Current.Opened?.StartsWith("http://127.0.0.1:") == true, 200);

            // A proxy set on the machine could not reach the game's loopback address.
            using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            Assert.Contains("Quintle is in no store", await browser.GetStringAsync(Links.Current.Opened));
            // The same address with another page's name must lead nowhere.
            using var other = await browser.GetAsync(Links.Current.Opened!.Replace(ServicePages.Store, ServicePages.FanPage));
            Assert.Equal(HttpStatusCode.NotFound, other.StatusCode);
        }

        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }
}
