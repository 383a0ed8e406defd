/*
 * Lists the games as small values that carry an id, an abbreviation and the texts a device finds
 * them by. Listed derives those texts from the id, and ParseGameIdString searches All for the game
 * a text names. Two values are equal when their ids are, whatever the capitals; nothing else in
 * them is compared.
 */
namespace Kov.Core;

/// <summary>One of the maker's games, and how a device finds it.</summary>
public readonly struct GameId(string gameId, string abbreviation, string iOsSchemeUrl, string iOsAppId, string androidAppId)
    : IEquatable<GameId>
{
    public static readonly GameId Unknown = new("Unknown", "UnKnown", "", "", "");
    public static readonly GameId KovShell = Listed("KovShell", "KS");
    public static readonly GameId RadishRegatta = Listed("RadishRegatta", "RR");
    public static readonly GameId SnailLamplighter = Listed("SnailLamplighter", "SL");
    public static readonly GameId FlowerpotSteeple = Listed("FlowerpotSteeple", "FS");
    public static readonly GameId Pebbleway = Listed("Pebbleway", "PW");
    public static readonly GameId Kitefield = Listed("Kitefield", "KF");
    public static readonly GameId QuinTle = Listed("QuinTle", "QX");
    public static readonly GameId Thimblewood = Listed("Thimblewood", "TH");
    public static readonly GameId Saltmarch = Listed("Saltmarch", "SM");

    private readonly string _gameId = gameId;
    private readonly string _abbreviation = abbreviation;
    private readonly string _iOsSchemeUrl = iOsSchemeUrl;
    private readonly string _iOsAppId = iOsAppId;
    private readonly string _androidAppId = androidAppId;

    /// <summary>
    /// Static members are set from top to bottom, so this list must stay below the games it holds,
    /// or it would copy them while they are still blank. A new game has to be added here too, or
    /// parsing its name gives Unknown.
    /// </summary>
    public static IReadOnlyList<GameId> All { get; } =
    [
        Unknown, KovShell, RadishRegatta, SnailLamplighter, FlowerpotSteeple,
        Pebbleway, Kitefield, QuinTle, Thimblewood, Saltmarch,
    ];

    public static implicit operator string(GameId id) => id.ToString();

    public static bool operator ==(GameId left, GameId right) => left.Equals(right);

    public static bool operator !=(GameId left, GameId right) => !left.Equals(right);

    /// <summary>The game that a text names, whatever its spaces and capitals; <see cref="Unknown"/> when there is none.</summary>
    public static GameId ParseGameIdString(string? text)
    {
        // "radish regatta" becomes "radishregatta", which matches RadishRegatta once case is
        // ignored. A null text stays null and matches no listed game.
        var id = text?.Replace(" ", "");
        return All.FirstOrDefault(game => SameId(game._gameId, id), Unknown);
    }

    public string GetAbbreviation() => _abbreviation;

    /// <summary>What the device finds the game by.</summary>
    public string GetAppIdOrScheme() => _androidAppId;

    public bool Equals(GameId other) => SameId(_gameId, other._gameId);

    public override bool Equals(object? obj) => obj is GameId other && Equals(other);

    /// <summary>
    /// Has to ignore case just as SameId does, because equal values must have equal hashes. A
    /// default GameId never ran the constructor and has a null id, hence the 0.
    /// </summary>
    public override int GetHashCode() =>
        _gameId == null ? 0 : StringComparer.InvariantCultureIgnoreCase.GetHashCode(_gameId);

    public override string ToString() => _gameId;

    private static bool SameId(string? one, string? other) =>
        string.Equals(one, other, StringComparison.InvariantCultureIgnoreCase);

    private static GameId Listed(string id, string abbreviation)
    {
        var name = id.ToLowerInvariant();
        return new GameId(id, abbreviation, name + "://", "kov." + name, "kov." + name);
    }
}
