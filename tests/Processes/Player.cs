using System.Diagnostics;
using Base;
using BrastelApi;
using MorlenConnector;

namespace Processes.Tests;

/// <summary>Somebody who plays on a machine of their own: a client with its own world and data folder.</summary>
public sealed class Player : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly World world = new();

    public Player(string dataFolder, string serviceAddress, string secretsPath, Func<IPersistence, IEnumerable<BrastelMethods>>? modules = null)
    {
        world.Enter();
        world.Set<Clock>(new SystemClock());
        world.Get<Log>().PrintFrom = LogLevel.Error + 1;
        Client = new BackendClient(dataFolder, serviceAddress, WireSecrets.Load(secretsPath), modules);
        Get<UserMethods>().OnRegistrationRequired += () => Get<UserMethods>().RequestAutoRegister(acceptedTermsOfService: true);
        Client.Start();
    }

    public BackendClient Client { get; }

    public IEnumerable<string> Errors => world.Get<Log>().Recent.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public T Get<T>() where T : class => Client.Root.Get<T>()!;

    /// <summary>Plays on until something has happened.</summary>
    public void Until(Func<bool> happened, params Player[] others)
    {
        var watch = Stopwatch.StartNew();
        while (!happened())
        {
            if (watch.Elapsed > Patience)
            {
                throw new TimeoutException(string.Join(Environment.NewLine, Errors.Prepend("It never happened.")));
            }

            foreach (var player in others.Append(this))
            {
                player.world.Enter();
                player.Client.Frame();
            }

            Thread.Sleep(1);
        }

        world.Enter();
    }

    /// <summary>Plays on until the answer is there.</summary>
    public T Await<T>(Promise<T> answer, params Player[] others)
    {
        Until(() => !answer.IsPending, others);
        return answer.Value;
    }

    public void Dispose() => world.Dispose();
}
