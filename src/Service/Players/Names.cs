using System.Globalization;
using System.Security.Cryptography;
using System.Text;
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
    /// <summary>The name of somebody who hasn't chosen one: games know it by its beginning.</summary>
    public static string New() => "auto_" + RandomNumberGenerator.GetHexString(16, lowercase: true);

    /// <summary>One spelling for what looks the same: a letter with its accent is one character.</summary>
    public static string Plain(string? name) =>
        string.Concat((name ?? "").EnumerateRunes().Select(sign => sign.Value is 0xFFFE or 0xFFFF ? Rune.ReplacementChar : sign))
            .Trim().Normalize();

    public string Check(string? wanted)
    {
        var name = Plain(wanted);
        if (name.Length is 0 or > Limits.NameLength || !name.EnumerateRunes().All(IsAllowed) || IsMark(Rune.GetRuneAt(name, 0)))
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

    /// <summary>Nothing that can't be seen, turns the writing round or is read as markup. '#' begins the digits.</summary>
    private static bool IsAllowed(Rune sign) =>
        sign.Value is not ('#' or '<' or '>' or 0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0 or 0xFFFD)
        && (sign.Value == ' ' || Rune.IsLetter(sign) || Rune.IsNumber(sign) || Rune.IsPunctuation(sign) || Rune.IsSymbol(sign) || IsMark(sign));

    private static bool IsMark(Rune sign) =>
        Rune.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;
}
