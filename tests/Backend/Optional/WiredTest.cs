/*
 * Runs complete clients against a service started for the test. Join builds a client in its own
 * World, registers it if needed and returns a Player once the login has settled. Player then turns
 * the frame-driven client into plain calls: Ask and RefusalOf start a request, run frames until
 * nothing is outstanding, and read the promise. Several worlds live side by side, so the right one
 * has to be entered before its client is used.
 */
using System.Diagnostics;
using Base;
using BrastelApi;
using MorlenConnector;
using Service.Tests;

namespace Backend.Tests;

/// <summary>Whole clients with a module that the game doesn't have, each in a world of its own, at a real service.</summary>
public abstract class WiredTest : IAsyncLifetime
{
    private readonly List<World> worlds = [];
    private TestService service = null!;

    public async Task InitializeAsync() => service = await TestService.Start();

    public async Task DisposeAsync()
    {
        // Each world is entered before it is disposed of, and the clients' worlds go before the
        // service they talk to.
        worlds.ForEach(world => world.Enter().Dispose());
        await service.DisposeAsync();
    }

    /// <param name="device">The same device opens the same account.</param>
    protected Player<T> Join<T>(string device, Func<IPersistence, T> module) where T : BrastelMethods
    {
        var world = new World().Enter();
        worlds.Add(world);
        // One above the highest level named here, so that expected refusals don't fill the output
        // with errors.
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        var client = new BackendClient(Path.Combine(service.Folder, device), service.Address, service.Secrets, files => [module(files)]);
        var user = client.Root.Get<UserMethods>()!;
        // Must be attached before Start, or a new device would find nobody to register it.
        user.OnRegistrationRequired += () => user.RequestAutoRegister(acceptedTermsOfService: true);
        client.Start();
        var player = new Player<T>(world, client.Root);
        player.Settle();
        return player;
    }

    protected sealed class Player<T>(World world, Brastel root) where T : BrastelMethods
    {
        /// <summary>
        /// Entering the world on every access lets a test switch between players freely; Module
        /// goes through here too.
        /// </summary>
        public Brastel Root
        {
            get
            {
                world.Enter();
                return root;
            }
        }

        public T Module => Root.Get<T>()!;

        public long Id => root.QueueExecutor.UserId;

        /// <summary>Runs frames until the service has answered everything.</summary>
        public void Settle()
        {
            // Waits for queued requests as well as those already sent. Answers arrive in real
            // time, hence the short sleep between frames and the limit of one minute, which turns
            // a hang into a failure.
            for (var waited = Stopwatch.StartNew(); root.QueueExecutor.IsWaitingForAnswer || root.QueueExecutor.GetRequestsOut() > 0; Thread.Sleep(1))
            {
                Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1));
                Root.Update();
            }
        }

        public TAnswer Ask<TAnswer>(Func<T, Promise<TAnswer>> question)
        {
            var answer = question(Module);
            Settle();
            return answer.Value;
        }

        /// <summary>
        /// Expects a failure: a promise that succeeded has no such error and fails the type check.
        /// The service's own words sit in the ServerError inside the request exception.
        /// </summary>
        public string? RefusalOf(Func<T, Promise> question)
        {
            var answer = question(Module);
            Settle();
            return Assert.IsType<ServerError>(Assert.IsType<BrastelRequestException>(answer.Error).Error).ServerMessage;
        }
    }
}
