using System.Net;
using System.Net.Sockets;
using MorlenConnector;
using Service;

namespace Game.Tests.Start;

/// <summary>The way to a service that, while it is busy, answers whoever only looks and asks all others for patience.</summary>
internal sealed class BusyDoor : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly HttpClient inside = new();
    private readonly ServiceHost service;

    public BusyDoor(ServiceHost service)
    {
        this.service = service;
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://{free.LocalEndpoint}/api/";
        }

        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    public bool IsBusy { get; set; } = true;

    public void Dispose()
    {
        listener.Close();
        inside.Dispose();
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var visit = await listener.GetContextAsync();
            _ = Task.Run(() => Answer(visit));
        }
    }

    private async Task Answer(HttpListenerContext visit)
    {
        using var answer = visit.Response;
        using var body = new MemoryStream();
        await visit.Request.InputStream.CopyToAsync(body);
        var vector = visit.Request.Headers[Envelope.VectorHeader];
        if (vector == null || (IsBusy && IsSigned(Envelope.ReadVector(vector), body.ToArray())))
        {
            answer.StatusCode = (int)HttpStatusCode.TooManyRequests;
            return;
        }

        using var question = new HttpRequestMessage(HttpMethod.Post, service.Address + visit.Request.Url!.AbsolutePath["/api/".Length..])
        {
            Content = new ByteArrayContent(body.ToArray()),
            Headers = { { Envelope.VectorHeader, vector } },
        };
        using var reply = await inside.SendAsync(question);
        answer.StatusCode = (int)reply.StatusCode;
        await reply.Content.CopyToAsync(answer.OutputStream);
    }

    private bool IsSigned(byte[] vector, byte[] body) =>
        Envelope.Open<Signature>(WireSecrets.Load(service.SecretsPath).Key, vector, body).ticket != null;
}
