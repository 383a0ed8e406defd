using System.Diagnostics;
using System.Globalization;
using System.Net.Sockets;
using Base;

namespace MorlenConnector;

/// <summary>
/// The service that all games of this machine's user share. It runs in the background and ends some minutes after the last
/// of them.
/// </summary>
/// <param name="Address">What clients put before the paths of their requests.</param>
/// <param name="SecretsPath">The file that lets clients talk to it.</param>
public sealed record LocalService(string Address, string SecretsPath)
{
    /// <summary>How the program ends when another one serves the same data.</summary>
    public const int DataInUse = 3;

    /// <summary>How the program ends when a newer one has written the data.</summary>
    public const int DataIsNewer = 4;

    /// <summary>In the data folder: where the service was last reached.</summary>
    public const string AddressFile = "address";

    public const string SecretsFile = "secrets.json";

    /// <summary>In the data folder: newly written, it asks a service in the background to make way.</summary>
    public const string WantedFile = "wanted";

    // Windows lets nobody build or update a program that runs.
    private static readonly double MinutesAlone = OperatingSystem.IsWindows() ? 0.15 : 5;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan TimeToLeave = TimeSpan.FromSeconds(5);

    /// <summary>Lies beside every program that starts it.</summary>
    public static string ProgramPath { get; } =
        Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Service.exe" : "Service");

    public static string DefaultFolder { get; } = Path.Combine(App.UserFolder, "service");

    /// <summary>
    /// Finds the running service or starts it. Several games that do so at once end at the same one: of the programs that
    /// they start, the data folder lets only one run.
    /// </summary>
    /// <remarks>Fails with an <see cref="OutdatedException"/> when a newer game has played here.</remarks>
    /// <param name="version">Of the game that looks for it.</param>
    public static async Task<LocalService> FindOrStart(string folder, double? minutesAlone = null, Version? version = null)
    {
        await SeeOffOlder(folder, version ?? Versions.Built);
        var waited = Stopwatch.StartNew();
        while (waited.Elapsed < Patience)
        {
            if ((await Find(folder) ?? await Start(folder, minutesAlone ?? MinutesAlone)) is { } running)
            {
                return running;
            }
        }

        throw new TimeoutException($"No service could be started on '{folder}'.");
    }

    /// <summary>After an update the service of before still runs for a while, and knows nothing of what is new.</summary>
    private static async Task SeeOffOlder(string folder, Version version)
    {
        var waited = Stopwatch.StartNew();
        while (waited.Elapsed < TimeToLeave
            && await Greet(folder) is ({ isShared: false } running, _)
            && !(Versions.Read(running.version) >= version))
        {
            await File.WriteAllTextAsync(Path.Combine(folder, WantedFile), "");
            await Task.Delay(100);
        }
    }

    private static async Task<LocalService?> Find(string folder) =>
        await Greet(folder) is (_, var address) ? new LocalService(address, Path.Combine(folder, SecretsFile)) : null;

    private static async Task<(ServerError.ServerErrorResponse Answer, string Address)?> Greet(string folder)
    {
        var addressFile = Path.Combine(folder, AddressFile);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(5) };
        try
        {
            if (!File.Exists(addressFile) || !Uri.TryCreate(await File.ReadAllTextAsync(addressFile), UriKind.Absolute, out var address))
            {
                return null;
            }

            // Another program may have taken the port since.
            return await Greeting.Send(http, address, WireSecrets.LoadOrCreate(Path.Combine(folder, SecretsFile)).Key) is { } answer
                ? (answer, address.AbsoluteUri)
                : null;
        }
        catch (Exception e) when (e is HttpRequestException or SocketException or TaskCanceledException or IOException)
        {
            return null;
        }
    }

    /// <summary>Gives null when another program got there first but doesn't answer.</summary>
    private static async Task<LocalService?> Start(string folder, double minutesAlone)
    {
        string[] arguments = ["--data", Path.GetFullPath(folder), "--ends-alone", minutesAlone.ToString(CultureInfo.InvariantCulture)];

        // With none of the game's own streams, so that whoever waits for the end of the game's output doesn't wait for it too,
        // and not in the game's working folder, which somebody may want to remove.
        var start = new ProcessStartInfo(ProgramPath, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
            WorkingDirectory = AppContext.BaseDirectory,
        };
        OwnStreams.KeepFromOthers();
        using var service = Process.Start(start)!;
        if (await service.StandardOutput.ReadLineAsync() is { } address)
        {
            return new LocalService(address, Path.Combine(folder, SecretsFile));
        }

        await service.WaitForExitAsync();
        if (service.ExitCode != DataInUse)
        {
            var reason = $"The service ended with code {service.ExitCode}: {await service.StandardError.ReadLineAsync()}";
            throw service.ExitCode == DataIsNewer ? new OutdatedException(reason) : new InvalidOperationException(reason);
        }

        return await AwaitOther(folder);
    }

    /// <summary>The other program needs a moment, and starting more of them would only make it longer.</summary>
    private static async Task<LocalService?> AwaitOther(string folder)
    {
        LocalService? other = null;
        for (var look = 0; look < 10 && other == null; look++)
        {
            await Task.Delay(100);
            other = await Find(folder);
        }

        return other;
    }
}

/// <summary>Only a newer game can go on with what lies on this machine.</summary>
public sealed class OutdatedException(string message) : Exception(message);
