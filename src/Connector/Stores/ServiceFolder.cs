using System.Security.Cryptography;
using System.Text;

namespace MorlenConnector;

/// <summary>
/// Keeps what a game knows of one service from all others: its device id opens an account, and its stored requests spend
/// that account's money.
/// </summary>
public static class ServiceFolder
{
    /// <summary>
    /// Named after the certificate too: whoever has played on a service knows its key, and could give it to one of their
    /// own.
    /// </summary>
    public static string Of(string dataFolder, WireSecrets secrets)
    {
        var identity = Encoding.UTF8.GetBytes($"{secrets.SharedKey}/{secrets.Fingerprint}".ToUpperInvariant());
        return Path.Combine(dataFolder, "elsewhere", Convert.ToHexStringLower(SHA256.HashData(identity), 0, 16));
    }
}
