using System.Text.RegularExpressions;
using static Global.LocaleUtil;

/// <summary>Names for players: made up ones, typed ones, and those that guests get.</summary>
public static partial class UsernameUtil
{
    public const string MALE_ADJECTIVES_KEY = "random_name_adjectives_male";
    public const string FEMALE_ADJECTIVES_KEY = "random_name_adjectives_female";
    public const string MALE_NOUNS_KEY = "random_name_nouns_male";
    public const string FEMALE_NOUNS_KEY = "random_name_nouns_female";

    /// <summary>Whether the noun comes first in that language.</summary>
    public static bool LocaleFlipAdjectiveNounStructure(LOCALE currentLocale) => Enum.IsDefined(currentLocale)
        ? currentLocale is LOCALE.fr or LOCALE.it or LOCALE.es
        : throw new ArgumentOutOfRangeException(nameof(currentLocale), currentLocale, null);

    /// <summary>An adjective and a noun, in the language's order.</summary>
    public static string[] GenerateName(bool isMale, LOCALE locale, string[]? adjectives = null, string[]? nouns = null)
    {
        var isFlipped = LocaleFlipAdjectiveNounStructure(locale);
        if (adjectives == null || nouns == null)
        {
            (adjectives, nouns) = Words(isMale);
        }

        var adjective = adjectives[Random.Shared.Next(adjectives.Length)];
        var noun = nouns[Random.Shared.Next(nouns.Length)];
        return isFlipped ? [noun, adjective] : [adjective, noun];
    }

    /// <summary>The first words in row 0 and the second in row 1: a name a column.</summary>
    public static string[,] GenerateManyNames(bool isMale, LOCALE locale, int count)
    {
        var (adjectives, nouns) = Words(isMale);
        var names = new string[2, count];
        for (var i = 0; i < count; i++)
        {
            var name = GenerateName(isMale, locale, adjectives, nouns);
            (names[0, i], names[1, i]) = (name[0], name[1]);
        }

        return names;
    }

    /// <summary>Keeps letters, digits and blanks.</summary>
    public static string ValidateUsername(string text) => NoPartOfAName().Replace(text, "");

    /// <summary>The player has not chosen it: it is the service's own, or "Guest" in any language.</summary>
    public static bool IsGuestUsername(string? username)
    {
        if (string.IsNullOrEmpty(username) || (username.Length >= 16 && username.Contains("auto_", StringComparison.Ordinal)))
        {
            Log.Info("<color=yellow>[UsernameUtil]: Supplied username is null or empty. Returning true for IsGuest!</color>");
            return true;
        }

        var isGuest = TextTables.Shipped.Terms.GetValueOrDefault("guest_name")?.ContainsValue(username) == true;
        if (isGuest)
        {
            Log.Info($"<color=yellow>[UsernameUtil]: Supplied username {username} is a guest name, returning true!</color>");
        }

        return isGuest;
    }

    private static (string[] Adjectives, string[] Nouns) Words(bool isMale) => (
        Texts.Get(isMale ? MALE_ADJECTIVES_KEY : FEMALE_ADJECTIVES_KEY).Split(','),
        Texts.Get(isMale ? MALE_NOUNS_KEY : FEMALE_NOUNS_KEY).Split(','));

    [GeneratedRegex(@"[^\p{L}\d\s]")]
    private static partial Regex NoPartOfAName();
}
