using System.Globalization;
using Base;
using BrastelApi;
using Game.Social;
using MorlenConnector;

namespace Desktop;

/// <summary>What the player asked for on the command line.</summary>
/// <param name="Size">Of the window; without it, that of last time.</param>
internal sealed record StartOptions(string DataFolder, string? Service, WireSecrets? Secrets, (int Width, int Height)? Size)
{
    private const string Usage = "Usage: Quintle [--data DIR] [--service URL --secrets FILE] [--size WxH] [LINK]";

    /// <summary>An invitation, or a link to a place in the game.</summary>
    public string? Link { get; init; }

    /// <summary>The service on another machine from which the link comes, if it names one.</summary>
    public string? LinkedService =>
        Uri.TryCreate(Link, UriKind.Absolute, out var link) && link is { IsLoopback: false, Scheme: "http" or "https" } ? link.Authority : null;

    /// <summary>The data folder itself belongs to this machine's own service; each other one has a folder inside it.</summary>
    public string GameFolder => Secrets == null ? DataFolder : ServiceFolder.Of(DataFolder, Secrets);

    /// <summary>Whether somebody has an account there already, or is about to play on a service that they name.</summary>
    public bool HasPlayer => Secrets != null || Directory.Exists(Path.Combine(DataFolder, "brastel"));

    /// <summary>Fails with one sentence that says what is wrong.</summary>
    public static StartOptions Read(string[] args)
    {
        var options = new StartOptions(App.UserFolder, null, null, null);
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            options = args[i] switch
            {
                var link when i == args.Length - 1 && IncomingLinks.IsLink(link) => options with { Link = link },
                "--data" when value != "" => options with { DataFolder = Path.GetFullPath(value) },
                "--service" when IsPlainAndFar(value) =>
                    throw new StartException($"A service on another machine is reached by 'https://' only: '{value}'"),
                "--service" when BrastelConfig.IsApiUrlOverrideValid(value) => options with { Service = value },
                "--service" => throw new StartException($"The service's address must end with '/api/': '{value}'"),
                "--secrets" when value != "" => options with { Secrets = ReadSecrets(value) },
                "--size" when ReadSize(value) is { } size => options with { Size = size },
                _ => throw new StartException($"Not understood: '{string.Join(' ', args[i..])}'. {Usage}"),
            };
        }

        return (options.Service == null) == (options.Secrets == null)
            ? options
            : throw new StartException("--service and --secrets belong together. " + Usage);
    }

    private static bool IsPlainAndFar(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttp && !uri.IsLoopback;

    private static WireSecrets ReadSecrets(string path)
    {
        try
        {
            return WireSecrets.Load(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            throw new StartException(error.Message);
        }
    }

    private static (int Width, int Height)? ReadSize(string text)
    {
        return text.Split('x') is [var width, var height] && Read(width) is { } w && Read(height) is { } h ? (w, h) : null;

        static int? Read(string number) =>
            int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var value) && value > 0 ? value : null;
    }
}

/// <summary>The game can't start the way it was asked to.</summary>
internal sealed class StartException(string message) : Exception(message);
