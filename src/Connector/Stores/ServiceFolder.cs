using System.Security.Cryptography;
using System.Text;

namespace MorlenConnector;

/// <summary>
/// Keeps what a game knows of one service from all others: its device id opens an account, and its stored requests spend
/// that account's money.
/// </summary>
public static class ServiceFolder
{
    private const string Elsewhere = "elsewhere";

    /// <summary>
    /// Named after the certificate too: whoever has played on a service knows its key, and could give it to one of their
    /// own.
    /// </summary>
    public static string Of(string dataFolder, WireSecrets secrets)
    {
        var identity = Encoding.UTF8.GetBytes($"{secrets.SharedKey}/{secrets.Fingerprint}".ToUpperInvariant());
        return Path.Combine(dataFolder, Elsewhere, Convert.ToHexStringLower(SHA256.HashData(identity), 0, 16));
    }

    /// <summary>One for each service on which somebody has played from here.</summary>
    public static string[] All(string dataFolder) =>
        Path.Combine(dataFolder, Elsewhere) is var parent && Directory.Exists(parent) ? Directory.GetDirectories(parent) : [];
}
