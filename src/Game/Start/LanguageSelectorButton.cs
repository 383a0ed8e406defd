/*
 * Lets the player step through SUPPORTED_LOCALES in a circle and applies each step at once. Both
 * clicks go through UpdateLocale, which hands the locale to the shell, redraws name and dots and
 * raises Changed. With OnlyChangeGui the shell just sets up the locale; otherwise each step is
 * reported to analytics, and the shell is told at the end when the language differs from the one
 * at Start.
 */
using static Global.LocaleUtil;

namespace Global;

/// <summary>Steps through the languages, each by the name that its speakers give it.</summary>
public sealed class LanguageSelectorButton : SceneComponent
{
    private static readonly Dictionary<LOCALE, string> Names = new()
    {
        [LOCALE.en_GB] = "English (UK)",
        [LOCALE.sv] = "Svenska",
        [LOCALE.de] = "Deutsch",
        [LOCALE.fr] = "Français",
        [LOCALE.it] = "Italiano",
        [LOCALE.es] = "Español",
        [LOCALE.da] = "Dansk",
        [LOCALE.no] = "Norsk",
        [LOCALE.nl] = "Nederlands",
        [LOCALE.en_US] = "English (US)",
    };

    private int position;
    private LOCALE announced;

    public event Action? Changed;

    public required Button Previous { get; init; }

    public required Button Next { get; init; }

    public required Text Name { get; init; }

    public required PaginationContainer Dots { get; init; }

    /// <summary>Changes the texts alone: no words are loaded, and nothing is reported.</summary>
    public bool OnlyChangeGui { get; init; }

    private static LOCALE Preferred => UserStateUtil.Data.Preferences.PlayerLocale;

    public void NextClick() => UpdateLocale((position + 1) % SUPPORTED_LOCALES.Count);

    /// <summary>
    /// Below 1 it counts from the end: with ten languages, position 0 gives 10 - 1 = 9, and 3 gives
    /// 2.
    /// </summary>
    public void PreviousClick() => UpdateLocale((position < 1 ? SUPPORTED_LOCALES.Count : position) - 1);

    protected override void Wake()
    {
        Object.Active = SUPPORTED_LOCALES.Count > 1;
        Previous.Clicked += PreviousClick;
        Next.Clicked += NextClick;
    }

    protected override void Start()
    {
        announced = Preferred;
        // A preference outside the list gives -1, from which Next leads to 0 and Previous to the
        // last.
        position = SUPPORTED_LOCALES.ToList().IndexOf(Preferred);
        Dots.Initialize(SUPPORTED_LOCALES.Count);
        Show();
    }

    /// <summary>It ends with its page, whichever pages were opened over that meanwhile.</summary>
    protected override void Destroyed()
    {
        // Compares only the first and the last language, so stepping away and back again tells the
        // shell nothing.
        if (!OnlyChangeGui && announced != LOCALE.none && announced != Preferred)
        {
            GameShell.getInstance().SettingsClosedWithNewLanguage();
        }
    }

    private void UpdateLocale(int next)
    {
        var (before, locale) = (Preferred, SUPPORTED_LOCALES[position = next]);
        if (OnlyChangeGui)
        {
            GameShell.getInstance().SetupLocale(locale);
        }
        else
        {
            AnalyticsInterface.Instance.OnChangeLanguage(GetSpreadsheetLanguageName(before), GetSpreadsheetLanguageName(locale));
            GameShell.getInstance().ToggleLanguage(locale);
        }

        // Show reads the stored preference rather than the locale chosen here, so it comes after
        // the shell's call.
        Show();
        Changed.Raise("[LanguageSelectorButton] another language");
    }

    private void Show()
    {
        Name.Content = Names.GetValueOrDefault(Preferred, "");
        Dots.GoToIndex(position);
    }
}
