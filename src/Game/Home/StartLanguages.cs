/*
 * Holds the fixed list of languages and finds a locale's place in it, so that a position can stand
 * for a language.
 */
namespace Game.Home;

/// <summary>The languages on offer, each by the name that its speakers give it.</summary>
internal static class StartLanguages
{
    public static IReadOnlyList<(LocaleUtil.LOCALE Locale, string Name)> All { get; } =
    [
        (LocaleUtil.LOCALE.en_GB, "English"),
        (LocaleUtil.LOCALE.en_US, "English (US)"),
        (LocaleUtil.LOCALE.da, "Dansk"),
        (LocaleUtil.LOCALE.de, "Deutsch"),
        (LocaleUtil.LOCALE.es, "Español"),
        (LocaleUtil.LOCALE.fr, "Français"),
        (LocaleUtil.LOCALE.it, "Italiano"),
        (LocaleUtil.LOCALE.nl, "Nederlands"),
        (LocaleUtil.LOCALE.no, "Norsk"),
        (LocaleUtil.LOCALE.sv, "Svenska"),
    ];

    /// <summary>
    /// German gives 3. A locale that isn't listed gives 0, the same as British English, so the
    /// result is always a valid position in the list.
    /// </summary>
    public static int IndexOf(LocaleUtil.LOCALE locale)
    {
        for (var i = 0; i < All.Count; i++)
        {
            if (All[i].Locale == locale)
            {
                return i;
            }
        }

        return 0;
    }
}
