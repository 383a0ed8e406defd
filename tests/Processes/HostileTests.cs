/*
 * Floods a service process with random login bodies, which must all be answered with BadRequest,
 * and then checks that its memory has hardly grown and that a client can still register.
 */
using System.Net;
using MorlenConnector;
using Service.Tests;

namespace Processes.Tests;

public sealed class HostileTests
{
    private const int Envelopes = 50_000;
    private const long Megabyte = 1 << 20;

    [Fact]
    public async Task RandomEnvelopesAreTurnedAwayAndLeaveNothingBehind()
    {
        using var service = ServiceProcess.Start();
        using var client = new TestClient(service.Address, service.Secrets);
        // A quarter of the load goes first, so that what the service allocates once on warming up
        // isn't measured as growth.
        await Send(Envelopes / 4);
        var before = service.Memory;
        await Send(Envelopes);
        Assert.InRange(service.Memory - before, long.MinValue, 100 * Megabyte);
        await client.Register();

        Task Send(int count) => Parallel.ForAsync(0, count, async (i, _) =>
        {
            // Seeding with the index makes every run send the same bodies, of 0 to 624 bytes.
            var random = new Random(i);
            var body = new byte[16 * random.Next(40)];
            random.NextBytes(body);
            using var answer = await client.Post("user/login", Encryption.SecuredRandom(16), body);
            Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
        });
    }
}
