/*
 * Sets up a complete client and moves it forward one frame at a time. The constructor enters a new
 * world, gives it a clock, builds the client and starts it; after that nothing advances unless
 * Frame is called, by the loop in Program or by Await. An unknown player is registered without
 * being asked, so a test needs no login step.
 */
using System.Diagnostics;
using Base;
using BrastelApi;
using BrastelApi.Happenings;
using BrastelApi.UserState;
using MorlenConnector;

namespace Processes.Tests;

/// <summary>Somebody who plays: a whole client with its own world, data folder and clock.</summary>
public sealed partial class Player : IPlaying
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly World world = new();
    private readonly ManualClock clock = new(DateTime.UtcNow, TimeZoneInfo.Local);
    private readonly Stopwatch running = Stopwatch.StartNew();
    private readonly BackendClient client;

    public Player(string dataFolder, string serviceAddress, string secretsPath)
    {
        world.Enter();
        world.Set<Clock>(clock);
        // Prints nothing up to the level of errors. Standard output carries the answers to the
        // test, and a log line among them would be taken for one. Errors still tells what was
        // logged.
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        var secrets = WireSecrets.Load(secretsPath);
        client = new BackendClient(
            ServiceFolder.Of(dataFolder, secrets), serviceAddress, secrets,
            files => [new UserStateMethods(new Progress(files)), new HappeningsMethods(new HappeningsPersistedData(files))]);
        // The handlers are attached before Start, so that no early event is missed.
        Get<UserMethods>().OnRegistrationRequired += () => Get<UserMethods>().RequestAutoRegister(acceptedTermsOfService: true);
        Get<UserMethods>().OnLoginSuccess += _ => Logins++;
        Get<ChatMethods>().OnOverviewRefresh += () => News++;
        client.Start();
    }

    private int Logins { get; set; }

    private int News { get; set; }

    public void Frame()
    {
        // The clock moves by the real time since the last frame, on top of what ComeBackAfter
        // adds.
        clock.Advance(running.Elapsed.TotalSeconds);
        running.Restart();
        client.Frame();
    }

    public void Dispose() => world.Dispose();

    private T Get<T>() where T : class => client.Root.Get<T>()!;

    /// <summary>Plays on until the answer is there.</summary>
    private T Await<T>(Promise<T> answer)
    {
        var watch = Stopwatch.StartNew();
        while (answer.IsPending && watch.Elapsed < Patience)
        {
            // The loop in Program stands still during a call, so the frames that bring the answer
            // have to be run here.
            Frame();
            Thread.Sleep(1);
        }

        return answer.IsPending ? throw new TimeoutException("No answer came.")
            : answer.Error != null ? throw answer.Error
            : answer.Value;
    }

    private sealed class Level : UserStateData;

    private sealed class Progress(IPersistence files) : UserStatePersistedData<Level>(files, "private_state", UserStateType.PrivateClientReadWrite)
    {
        public bool Merged { get; private set; }

        protected override ServerAction UpdateFromServerData(Level? serverData)
        {
            // IsReady waits for this. The local state wins whatever the service sent, even
            // nothing.
            Merged = true;
            return ServerAction.WriteLocalState;
        }
    }
}
