/*
 * Asks a real service for a full payout and expects the refusal "not offered".
 */
using BrastelApi;

namespace Backend.Tests;

public sealed class PayoutTests : WiredTest
{
    [Fact]
    public void No_money_is_paid_out() => Assert.Equal(
        "not offered", Join("ann", _ => new PaymentMethods()).RefusalOf(payments => payments.RequestStartFullPayout("A", "N", "SE", "quintle")));
}
