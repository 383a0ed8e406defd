using System.Globalization;
using System.Security.Cryptography;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>Which words no player may be called.</summary>
public sealed record NameRules(List<string> RefusedWords);

/// <summary>What players may call themselves, and the digits that tell those of one name apart.</summary>
public sealed class Names(ContentFile<NameRules> rules)
{
    private const int LongestName = 30;

    /// <summary>The name of somebody who hasn't chosen one: games know it by its beginning.</summary>
    public static string New() => "auto_" + RandomNumberGenerator.GetHexString(16, lowercase: true);

    public string Check(string? wanted)
    {
        var name = wanted?.Trim() ?? "";
        if (name.Length is 0 or > LongestName || name.Contains('#') || name.Any(char.IsControl))
        {
            throw new Refused(ServerError.INVALID_TEAMNAME);
        }

        var words = new string([.. name.ToLowerInvariant().Select(letter => char.IsLetterOrDigit(letter) ? letter : ' ')])
            .Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Append(string.Concat(words)).Intersect(rules.Current.RefusedWords, StringComparer.OrdinalIgnoreCase).Any())
        {
            throw new Refused(ServerError.EXPLICIT_CONTENT);
        }

        return name;
    }

    public string FreeTag(Tables tables, string name)
    {
        for (var limit = 10_000; ; limit = Math.Min(limit * 2, 1_000_000_000))
        {
            var tag = RandomNumberGenerator.GetInt32(limit).ToString("0000", CultureInfo.InvariantCulture);
            if (tables.Players.FindByFullName($"{name}#{tag}") == null)
            {
                return tag;
            }
        }
    }
}
