using System.Globalization;

namespace BrastelApi;

/// <summary>What is counted, and which variant of it: a region, say, or a part of the players.</summary>
public sealed record StatisticName
{
    public const string DefaultSuffix = "default";

    public StatisticName(string? prefix, string? suffix)
    {
        Prefix = prefix;
        Suffix = string.IsNullOrEmpty(suffix) ? DefaultSuffix : suffix;
    }

    public string? Prefix { get; }

    public string Suffix { get; }

    public static StatisticName Of(string? prefix, string? suffix) => new(prefix, suffix);

    /// <summary>Reads "prefix:suffix"; anything but one colon means the default suffix.</summary>
    public static StatisticName FromName(string? name)
    {
        var parts = (name ?? "").Split(':');
        return new StatisticName(parts[0], parts.Length == 2 ? parts[1] : null);
    }

    public override string ToString() => $"{Prefix}:{Suffix}";
}

/// <summary>A suffix for all statistics of one call.</summary>
public sealed record StatisticSuffix(string String)
{
    public static readonly StatisticSuffix DefaultSuffix = new(StatisticName.DefaultSuffix);

    public static StatisticSuffix Create(string text) => new(text);
}

/// <summary>Who owns a statistic or a place: a player as a rule.</summary>
public sealed record StatisticOwner(string? Type, string? Id)
{
    public static StatisticOwner FromUserId(long userId) => new("user", userId.ToString(CultureInfo.InvariantCulture));

    public override string ToString() => $"{Type}:{Id}";
}
