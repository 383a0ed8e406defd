using Base;

namespace BrastelApi;

/// <summary>Which service the game talks to, and under which name.</summary>
public sealed class BrastelConfig
{
    public enum Environment
    {
        Staging = 0,
        Beta = 1,
        Production = 2,
    }

    /// <summary>The service's numbers of its currencies.</summary>
    public enum CurrencyId
    {
        Coin = 1,
        Star = 2,
        IAP = 3,
        FacebookConnect = 4,
        TournamentPoints = 5,
        Ink = 6,
        Hint = 7,
        Chips = 8,
        Stamp = 9,
        Gem = 10,
        Dust = 11,
        Crystal = 12,
        SuperHint = 20,
        MegaHint = 21,
        CustomCurrency1 = 30,
        CustomCurrency2 = 31,
        CustomCurrency3 = 32,
        CustomCurrency4 = 33,
        CustomCurrency5 = 34,
        CustomCurrency6 = 35,
    }

    /// <summary>The configuration of the running game.</summary>
    public static BrastelConfig Instance => World.Current.Get<BrastelConfig>();

    public Environment BackendEnvironment { get; init; } = Environment.Production;

    /// <summary>Used in place of the environment's own address when it is valid.</summary>
    public string ApiUrlOverride { get; init; } = "";

    public string ApplicationKey { get; init; } = "quintle";

    public string ApplicationName { get; init; } = "Quintle";

    public Environment GetEnvironment() => BackendEnvironment;

    /// <summary>The game's number on the service; players of other games carry other ones.</summary>
    public int GetApplicationId() => BackendEnvironment switch
    {
        Environment.Production => 1,
        Environment.Beta => 2,
        _ => 3,
    };

    public string GetServerUrl()
    {
        if (IsApiUrlOverrideValid(ApiUrlOverride))
        {
            return ApiUrlOverride;
        }

        return BackendEnvironment switch
        {
            Environment.Production => "https://api.quintle.example/api/",
            Environment.Beta => "https://beta.quintle.example/api/",
            _ => "https://staging.quintle.example/api/",
        };
    }

    public static bool IsApiUrlOverrideValid(string url) =>
        Uri.IsWellFormedUriString(url, UriKind.Absolute) && url.EndsWith("/api/", StringComparison.Ordinal);

    /// <summary>Keeps the files of the test environments apart from the real ones.</summary>
    public string GetEnvironmentDirectoryName() =>
        BackendEnvironment == Environment.Production ? "" : BackendEnvironment.ToString();
}
