/*
 * Sends a login whose body pauses halfway and checks that the service still reads it to the end
 * before it answers.
 */
using System.Net;
using MorlenConnector;

namespace Processes.Tests;

public sealed class SlowLineTests
{
    /// <summary>Games take any answer for the last word, so "too slow" would lose what they had to say.</summary>
    [Fact]
    public async Task A_request_that_stalls_on_its_way_is_heard_out()
    {
        using var service = ServiceProcess.Start();
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var message = new HttpRequestMessage(HttpMethod.Post, service.Address + "user/login") { Content = new StallingBody() };
        message.Headers.Add(Envelope.VectorHeader, new string('0', 32));
        using var answer = await http.SendAsync(message);
        // The refusal is about the content, so the whole body was heard. Giving up on the wait
        // would show as a timeout status or a broken connection.
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
    }

    private sealed class StallingBody : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            await stream.WriteAsync(new byte[8]);
            // Pushes the first half out before the pause, or both halves could leave together.
            await stream.FlushAsync();
            await Task.Delay(TimeSpan.FromSeconds(7));
            await stream.WriteAsync(new byte[8]);
        }

        protected override bool TryComputeLength(out long length)
        {
            // Announces both halves, 8 + 8 bytes, so the service knows that more is to come. Keep
            // it equal to what is written.
            length = 16;
            return true;
        }
    }
}
