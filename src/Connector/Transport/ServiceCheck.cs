using System.Net.Sockets;

namespace MorlenConnector;

/// <summary>Looks whether somebody answers at an address, and whether it is the service that the secrets belong to.</summary>
public sealed class ServiceCheck(WireSecrets secrets, HttpMessageHandler? handler = null)
{
    /// <summary>Far less than a request may take: this one costs the service nothing.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly HttpClient client = new(handler ?? ServiceDoor.Make(secrets.Fingerprint)) { Timeout = Patience };

    public async Task<ServiceAnswer> Look(string apiUrl)
    {
        try
        {
            return await Greeting.IsReturned(client, new Uri(apiUrl), secrets.Key) ? ServiceAnswer.Right : ServiceAnswer.WrongSecrets;
        }
        catch (HttpRequestException error)
        {
            return Read(error);
        }
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            return ServiceAnswer.Silence;
        }
    }

    private static ServiceAnswer Read(HttpRequestException error) => error switch
    {
        // A router or a tunnel takes the call, though nothing runs behind it.
        { HttpRequestError: HttpRequestError.SecureConnectionError, InnerException: IOException } => ServiceAnswer.NothingRuns,
        { HttpRequestError: HttpRequestError.SecureConnectionError } => ServiceAnswer.WrongSecrets,
        { HttpRequestError: HttpRequestError.NameResolutionError } => ServiceAnswer.NoSuchAddress,
        { InnerException: SocketException { SocketErrorCode: SocketError.ConnectionRefused or SocketError.ConnectionReset } } =>
            ServiceAnswer.NothingRuns,
        { HttpRequestError: HttpRequestError.ConnectionError } => ServiceAnswer.OutOfReach,
        _ => ServiceAnswer.Silence,
    };
}
