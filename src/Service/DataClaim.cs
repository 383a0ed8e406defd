using System.Net;
using System.Net.Sockets;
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

    private readonly string folder;
    private readonly FileStream claim;

    private DataClaim(string folder, FileStream claim)
    {
        this.folder = folder;
        this.claim = claim;
    }

    public static DataClaim Take(string folder)
    {
        CreateFolder(folder);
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

    /// <summary>The port of last time, so that clients find a service that was started again; 0 when it is taken.</summary>
    public int FormerPort(string address)
    {
        var path = Path.Combine(folder, LocalService.AddressFile);
        if (!File.Exists(path) || !Uri.TryCreate(File.ReadAllText(path), UriKind.Absolute, out var former))
        {
            return 0;
        }

        try
        {
            using var probe = new TcpListener(IPAddress.Parse(address), former.Port);
            probe.Start();
            return former.Port;
        }
        catch (SocketException)
        {
            return 0;
        }
    }

    public string Announce(string address)
    {
        var unfinished = Path.Combine(folder, LocalService.AddressFile + ".new");
        File.WriteAllText(unfinished, address);
        File.Move(unfinished, Path.Combine(folder, LocalService.AddressFile), overwrite: true);
        return address;
    }

    public void Dispose() => claim.Dispose();

    /// <summary>Nobody else on the machine has any business in it.</summary>
    private static void CreateFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
        }
        else
        {
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
    }
}
