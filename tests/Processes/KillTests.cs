/*
 * Lets eight clients buy, spend, write a document and chat at the same time while the service is
 * killed and restarted fifty times. Each BusyPlayer keeps its own account of what was confirmed
 * and changes it only after an answer; Insist repeats a request until one comes. When the play is
 * over the service is killed once more, and Check compares each account with what the service has
 * kept: nothing may be missing, and nothing may count twice.
 */
using System.Net.Sockets;
using MorlenConnector;
using Service.Tests;

namespace Processes.Tests;

/// <summary>What a client was told holds, whenever the service dies.</summary>
public sealed class KillTests
{
    private const int Kills = 50;
    private const int Players = 8;
    private const int Gems = 10;
    private const string Document = "private_client_read_write_type";

    [Fact]
    public async Task NothingConfirmedIsLost()
    {
        using var service = ServiceProcess.Start();
        using var over = new CancellationTokenSource();
        var players = Enumerable.Range(0, Players).Select(_ => new BusyPlayer(new TestClient(service.Address, service.Secrets))).ToList();
        // All must have registered before anybody plays, since players write to each other's ids.
        await Task.WhenAll(players.Select(player => player.Client.Register()));
        var playing = players.Select(player => Task.Run(() => player.Play(players, over.Token))).ToList();

        var random = new Random(1);
        for (var i = 0; i < Kills; i++)
        {
            // The next kill is due after 1 to 24 more confirmed steps of all players together, so
            // the service always gets some work done between two kills.
            var due = players.Sum(player => player.Confirmed) + random.Next(1, 25);
            // A player's task ends before the cancellation only if it failed. Without the second
            // condition the wait could then go on for ever.
            while (players.Sum(player => player.Confirmed) < due && !playing.Exists(player => player.IsCompleted))
            {
                await Task.Delay(1);
            }

            service.KillAndStartAgain();
        }

        await over.CancelAsync();
        // Rethrows what made a player fail during the play.
        await Task.WhenAll(playing);
        // What Check reads must come from disk, not from the memory of the service that took the
        // requests.
        service.KillAndStartAgain();
        foreach (var player in players)
        {
            await player.Check();
        }
    }

    /// <summary>Does one thing after the other, repeats what got no answer as games do, and remembers what it was told.</summary>
    private sealed class BusyPlayer(TestClient client)
    {
        private readonly Random random = new();
        private readonly List<(long Thread, string Text)> said = [];
        /// <summary>
        /// Holds no real balance until Play has asked for it.
        /// </summary>
        private long gems = -1;
        private int bought;
        private string? document;

        public TestClient Client => client;

        /// <summary>
        /// Counts finished steps, including those that sent nothing because the player drew itself
        /// as partner. It also makes the texts and documents of a player distinct.
        /// </summary>
        public int Confirmed { get; private set; }

        public async Task Play(List<BusyPlayer> all, CancellationToken over)
        {
            gems = await Balance();
            while (!over.IsCancellationRequested)
            {
                switch (random.Next(4))
                {
                    case 0:
                        await Buy("product_gems_1", 3, 3);
                        break;
                    // With no gems left this case doesn't apply and the draw falls to the default,
                    // a message. So a player never spends what it doesn't have.
                    case 1 when gems > 0:
                        await Buy("spend_one_gem", 1, -1);
                        break;
                    case 2:
                        // At 7 confirmed steps this gives {"step":7}.
                        var written = $"{{\"step\":{Confirmed}}}";
                        await Insist(() => new RequestWriteUserStateBatched([new(client.Id, Document, null, written)]));
                        document = written;
                        break;
                    default:
                        var text = $"{client.Id} says {Confirmed}";
                        var other = all[random.Next(all.Count)].Client.Id;
                        if (other != client.Id)
                        {
                            // Built once, outside the lambda, so that each repetition sends the
                            // same message object, marked to count once. One built anew for each
                            // try could appear twice in the thread.
                            var message = new ChatRequests.RequestStartNewChatThread
                            {
                                message = text,
                                recipientUserIds = [other],
                                tryFindExistingThread = true,
                            }.CountOnce();
                            var thread = await Insist(() => message);
                            said.Add((thread.ChatThreadId, text));
                        }

                        break;
                }

                Confirmed++;
            }
        }

        public async Task Check()
        {
            Assert.Equal(gems, await Balance());
            var history = await Insist(() => new RequestPurchaseHistory());
            Assert.Equal(bought, history.HistoricPurchases!.Sum(product => product.NumProductPurchases));
            var stored = await Insist(() => new RequestReadUserStateBatched([new(client.Id, Document, null, null)]));
            Assert.Equal(document, stored.BatchedResponse!.Single().Data);
            // Grouping keeps the order in which the texts were confirmed, so the comparison finds
            // lost, doubled and swapped messages alike.
            foreach (var thread in said.GroupBy(message => message.Thread, message => message.Text))
            {
                var kept = await Insist(() => new ChatRequests.RequestGetChatThread { chatThreadId = thread.Key });
                // The partner may write into the same thread, and those messages are left to the
                // partner's own check.
                var own = kept.MessagesList!.Where(message => message.SenderUserId == client.Id).Select(message => message.Message);
                Assert.Equal(thread, own);
            }
        }

        private async Task<long> Balance() =>
            (await Insist(() => new RequestGetMultipleBalances { currencies = [Gems] })).wallet!.Single().amount;

        private async Task Buy(string product, int count, int change)
        {
            // Drawn once per purchase and sent with every try, so that the service can tell a
            // repetition from a second purchase.
            var purchaseId = Guid.NewGuid().ToString();
            var answer = await Insist(() =>
            {
                var request = new RequestPurchase2
                {
                    product = new CommerceProduct { name = product },
                    numberOfProducts = count,
                    currency = "10",
                    currencies = [Gems],
                };
                request.TrackVar("purchaseId", purchaseId);
                return request;
            });
            gems += change;
            bought += count;
            // Checked at once, so a purchase that counted twice or got lost shows at the next
            // answer and not only at the end.
            Assert.Equal(gems, answer.wallets!.Single().amount);
        }

        // A connection that dies at once is sometimes reported by its bare socket.
        private async Task<T> Insist<T>(Func<Request<T>> request) where T : class, new()
        {
            // Only a broken connection leads to another try; any other exception ends the player.
            // The cancellation isn't looked at here, so a step once begun is completed before Play
            // returns.
            while (true)
            {
                try
                {
                    return await client.Ask(request());
                }
                catch (Exception e) when (e is HttpRequestException or SocketException)
                {
                    await Task.Delay(5);
                }
            }
        }
    }
}
