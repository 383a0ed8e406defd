using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Asks for a payout of real money. A game that pays out adds this to its modules.</summary>
public sealed class PaymentMethods : BrastelMethods<PaymentRequests>
{
    public Promise<PayoutResponse> RequestStartFullPayout(string firstName, string lastName, string country, string urlScheme) =>
        Requests.StartFullPayout(firstName, lastName, country, urlScheme);
}

public sealed class PaymentRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<PayoutResponse> StartFullPayout(string firstName, string lastName, string country, string urlScheme) =>
        Send(new RequestStartFullPayout { firstName = firstName, lastName = lastName, qdCountry = country, urlScheme = urlScheme })
            .Select(reply => new PayoutResponse(reply));
}

public sealed class PayoutResponse(StartPayoutResponse reply)
{
    public string? TransactionId { get; } = reply.transactionId;

    /// <summary>Where the player goes on.</summary>
    public string? EndUserUrl { get; } = reply.endUserUrl;

    public string? Result { get; } = reply.result;
}
