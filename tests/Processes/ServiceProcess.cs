using System.Diagnostics;
using MorlenConnector;

namespace Processes.Tests;

/// <summary>The service as a program of its own, which can be killed like any other.</summary>
public sealed class ServiceProcess : IDisposable
{
    private Process process;

    private ServiceProcess(string folder, Process process, string address)
    {
        Folder = folder;
        this.process = process;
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

    public WireSecrets Secrets => WireSecrets.Load(Path.Combine(Folder, LocalService.SecretsFile));

    public static ServiceProcess Start()
    {
        var folder = Directory.CreateTempSubdirectory("service-").FullName;
        var process = Run(folder, out var address);
        return new ServiceProcess(folder, process, address);
    }

    /// <summary>Ends the program at this very moment, whatever it is doing, and starts it again on the same data.</summary>
    public void KillAndStartAgain()
    {
        Kill();
        process = Run(Folder, out var address);
        Assert.Equal(Address, address);
    }

    public void Dispose()
    {
        Kill();
        Directory.Delete(Folder, recursive: true);
    }

    private void Kill()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private static Process Run(string folder, out string address)
    {
        var program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Service.exe" : "Service");
        var process = Process.Start(new ProcessStartInfo(program, ["--data", folder]) { RedirectStandardOutput = true })!;
        address = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The service didn't start.");
        return process;
    }
}
