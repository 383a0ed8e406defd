using System.Diagnostics;
using MorlenConnector;

namespace Processes.Tests;

/// <summary>The service as a program of its own, which can be killed like any other.</summary>
public sealed class ServiceProcess : IDisposable
{
    private readonly string[] arguments;
    private Process process;

    private ServiceProcess(string folder, string[] arguments)
    {
        Folder = folder;
        this.arguments = arguments;
        process = Run(out var address);
        Address = address;
    }

    public string Folder { get; }

    public string Address { get; }

    /// <summary>What the program holds in memory, in bytes.</summary>
    public long Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64;
        }
    }

    public string SecretsPath => Path.Combine(Folder, LocalService.SecretsFile);

    public WireSecrets Secrets => WireSecrets.Load(SecretsPath);

    /// <summary>Where the games of its own machine find it.</summary>
    public string LocalAddress => File.ReadAllText(Path.Combine(Folder, LocalService.AddressFile));

    /// <param name="arguments">More of them than where the data lies.</param>
    public static ServiceProcess Start(params string[] arguments)
    {
        var folder = Directory.CreateTempSubdirectory("service-").FullName;

        // A port that no system gives away by itself: nobody else gets it while the service is dead.
        foreach (var file in new[] { LocalService.AddressFile, "shared-address" })
        {
            File.WriteAllText(Path.Combine(folder, file), $"http://127.0.0.1:{Random.Shared.Next(20_000, 30_000)}/api/");
        }

        return new ServiceProcess(folder, ["--data", folder, .. arguments]);
    }

    /// <summary>Ends the program at this very moment, whatever it is doing, and starts it again on the same data.</summary>
    public void KillAndStartAgain()
    {
        Kill();
        StartAgain();
    }

    public void StartAgain()
    {
        process = Run(out var address);
        Assert.Equal(Address, address);
    }

    public void Dispose()
    {
        Kill();
        Directory.Delete(Folder, recursive: true);
    }

    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private Process Run(out string address)
    {
        // Some desktops start programs there; whatever looks through the folder it was started in would never be ready.
        var root = Path.GetPathRoot(LocalService.ProgramPath);
        var started = Process.Start(new ProcessStartInfo(LocalService.ProgramPath, arguments) { RedirectStandardOutput = true, WorkingDirectory = root })!;
        address = started.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The service didn't start.");
        return started;
    }
}
