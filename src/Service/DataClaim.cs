using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Base;
using MorlenConnector;

namespace Service;

/// <summary>Somebody else already serves this data.</summary>
public sealed class DataInUseException(string folder) : Exception($"Another service runs on '{folder}'.");

/// <summary>
/// The right to serve a data folder. Only one service has it, and it says in the folder where it can be reached.
/// </summary>
public sealed class DataClaim : IDisposable
{
    private const int WouldBlockOnLinux = 11;
    private const int WouldBlockOnMac = 35;
    private const int SharingViolation = unchecked((int)0x80070020);

    private static readonly TimeSpan TimeToLeave = TimeSpan.FromSeconds(8);

    private readonly string folder;
    private readonly FileStream claim;

    private DataClaim(string folder, FileStream claim)
    {
        this.folder = folder;
        this.claim = claim;

        // Whoever wanted the last one's place has it now.
        BusyFile.Insist(() => File.Delete(Path.Combine(folder, LocalService.WantedFile)));
    }

    public static DataClaim Take(string folder)
    {
        PrivateFile.CreateFolder(folder);
        try
        {
            var path = Path.Combine(folder, "service.lock");
            return new DataClaim(folder, new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (error.HResult is WouldBlockOnLinux or WouldBlockOnMac or SharingViolation)
        {
            throw new DataInUseException(folder);
        }
    }

    /// <summary>Asks a service that a game started in the background to make way, and gives it time to do so.</summary>
    public static async Task<DataClaim> TakeOver(string folder)
    {
        PrivateFile.CreateFolder(folder);
        var wanted = Path.Combine(folder, LocalService.WantedFile);
        try
        {
            for (var waited = Stopwatch.StartNew(); ; await Task.Delay(20))
            {
                try
                {
                    return Take(folder);
                }
                catch (DataInUseException) when (waited.Elapsed < TimeToLeave)
                {
                    await File.WriteAllTextAsync(wanted, "");
                }
            }
        }
        finally
        {
            File.Delete(wanted);
        }
    }

    /// <summary>Whether somebody waits to take over, and wasn't killed while doing so.</summary>
    public bool IsWanted => (DateTime.UtcNow - File.GetLastWriteTimeUtc(Path.Combine(folder, LocalService.WantedFile))).Duration() < TimeToLeave;

    /// <summary>The port of last time, so that clients find a service that was started again; 0 when it is taken.</summary>
    public int FormerPort(IPAddress address, string file)
    {
        var path = Path.Combine(folder, file);
        if (!File.Exists(path) || !Uri.TryCreate(File.ReadAllText(path), UriKind.Absolute, out var former))
        {
            return 0;
        }

        try
        {
            using var probe = new TcpListener(address, former.Port);
            probe.Start();
            return former.Port;
        }
        catch (SocketException)
        {
            return 0;
        }
    }

    public void Announce(string address, string file) => PrivateFile.Write(Path.Combine(folder, file), Encoding.UTF8.GetBytes(address));

    public void Dispose() => claim.Dispose();
}
