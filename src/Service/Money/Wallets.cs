using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Money;

/// <summary>A currency: what new players get of it, and how much the game may give for nothing.</summary>
public sealed record WalletRule(int Currency, string Name, long Start, long GiftAtOnce, long GiftsADay);

/// <summary>What players own in each currency.</summary>
public sealed class Wallets(ContentFile<List<WalletRule>> rules)
{
    public static List<WalletRule> Read(string text)
    {
        var rules = ContentJson.Read<List<WalletRule>>(text);
        if (rules.Count == 0)
        {
            throw new BadContentException(1, "There is no wallet.");
        }

        foreach (var rule in rules)
        {
            if (rule.Start < 0 || rule.GiftAtOnce < 0 || rule.GiftsADay < 0)
            {
                throw ContentJson.Bad(text, rule.Name, "An amount is negative.");
            }

            if (rules.Count(other => other.Currency == rule.Currency) > 1)
            {
                throw ContentJson.Bad(text, rule.Name, $"There are two wallets for currency {rule.Currency}.");
            }
        }

        return rules;
    }

    public WalletRule? Rule(int currency) => rules.Current.Find(rule => rule.Currency == currency);

    /// <summary>Part of the change that makes an account.</summary>
    public void Fill(Tables tables, long playerId)
    {
        foreach (var rule in rules.Current)
        {
            tables.Wallets.Add(playerId, rule.Currency, rule.Start);
        }
    }

    /// <summary>The wallets asked for, and all when none are named.</summary>
    public List<CommerceWallet> Of(Tables tables, long playerId, IReadOnlyCollection<int>? currencies)
    {
        var known = rules.Current.Select(rule => rule.Currency);
        var asked = currencies is { Count: > 0 } ? currencies.Distinct().Intersect(known) : known;
        var amounts = tables.Wallets.Of(playerId);
        return [.. asked.Select(currency => Freshness.Whole(new CommerceWallet
        {
            userId = playerId,
            applicationId = People.ApplicationId,
            currency = currency,
            amount = amounts.GetValueOrDefault(currency),
        }))];
    }

    /// <summary>
    /// The game decides what its player has earned and asks for it here. A broken or dishonest one must not do so without
    /// end.
    /// </summary>
    /// <param name="share">How much of the day's limit may be used up afterwards.</param>
    public void Give(Tables tables, long playerId, int currency, long amount, double share)
    {
        if (amount > Rule(currency)?.GiftAtOnce)
        {
            throw TooMuch(currency);
        }

        GiveSavings(tables, playerId, currency, amount, share);
    }

    /// <summary>What was gathered over time may come in one piece, but not beyond the gifts of a day.</summary>
    public void GiveSavings(Tables tables, long playerId, int currency, long amount, double share = 1)
    {
        var rule = Rule(currency) ?? throw Refused.NotFound($"Currency {currency}");
        var day = Utils.GetEpochTimestamp() / (long)TimeSpan.FromDays(1).TotalMilliseconds;
        if (tables.Wallets.CountGift(playerId, currency, day, amount) > rule.GiftsADay * share)
        {
            throw TooMuch(currency);
        }

        tables.Wallets.Add(playerId, currency, amount);
    }

    private static Refused TooMuch(int currency) => Refused.Bad($"That is too much of currency {currency} for nothing.");
}
