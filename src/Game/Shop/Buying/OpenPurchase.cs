/*
 * Describes one order that is stored until the service has answered. Ask sends the request and
 * turns the reply into yes, no or a failure; Settle then hands over the goods if the answer was
 * yes. ArriveUnawaited passes the result to Purchases, which tells the screens.
 */
using System.Text.Json.Serialization;
using BrastelApi;
using MorlenConnector;

/// <summary>Something ordered, which comes when the service has said yes.</summary>
public sealed record OpenPurchase(string Id, string Product, int Amount, string FromLocation, string LinkID, Goods Goods) : Owed(Id)
{
    /// <summary>The money that it is paid in.</summary>
    [JsonIgnore]
    public BrastelConfig.CurrencyId Currency => Money.FindProduct(Product)?.Prices.FirstOrDefault()?.CurrencyId ?? 0;

    private static MoneyManager Money => MoneyManager.getInstance();

    private static CommerceMethods Commerce => Brastel.Instance!.Get<CommerceMethods>()!;

    /// <summary>
    /// Null means that it can't be asked yet, as no products are known.
    /// </summary>
    internal override Promise<bool>? Ask()
    {
        if (Money.FindProduct(Product) is not { } product)
        {
            // A product that the service has withdrawn can't be asked about, and must not block all others.
            return Commerce.CommerceData.HasProducts ? Promise<bool>.Resolved(false) : null;
        }

        var answer = new Promise<bool>(Product);
        Request(product).Then(() => answer.Resolve(true), error =>
        {
            // An error reported by the server counts as a refusal. Any other failure, such as a
            // lost connection, rejects the promise, as it doesn't tell whether the purchase went
            // through.
            if (error is BrastelRequestException { Error: ServerError })
            {
                answer.Resolve(false);
            }
            else
            {
                answer.Reject(error);
            }
        });
        return answer;
    }

    internal override void Settle(bool isGranted)
    {
        UserStateUtil.WriteDataToServer(UserStateUtil.Data);
        if (isGranted)
        {
            Goods.Deliver(this);
            // Waits for the write, so that the reward screens refresh after the delivered goods
            // are stored.
            UserStateUtil.OnceWritten(RewardManager.Instance.TriggerRewardUiUpdate);
        }
    }

    internal override void ArriveUnawaited(bool isGranted) => Purchases.Instance.End(this, isGranted);

    private Promise Request(ProductData product)
    {
        if (Currency != BrastelConfig.CurrencyId.IAP)
        {
            return Money.PurchaseProduct(
                spending: true, product, null, null, Amount, showSpinner: false, FromLocation, LinkID, Id);
        }

        // Both routes send the order's own Id, so asking again names the same purchase.
        var parameters = new RequestPurchaseProduct2Params { Product = product, CurrencyId = Currency, PurchaseId = Id };
        return product.HasBundleData
            ? Commerce.RequestPurchaseAndConsumeBundleProduct(parameters)
            : Commerce.RequestPurchaseProduct2(parameters, updateAllLocalWallets: false);
    }
}
