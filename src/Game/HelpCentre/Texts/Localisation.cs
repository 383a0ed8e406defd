/*
 * Looks up texts by key in a table read from the current language's XML file. The language, the
 * table and the listeners live in a State that belongs to the current World. Lookups go through
 * GetLookupDictionary, which settles on the machine's language if none is set and so loads the
 * table on first use. SetLanguage swaps the table, then refreshes the registered texts, then tells
 * the listeners, who thus find the new texts in place.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace KovCenterTool;

/// <summary>The help centre's own texts: one file a language, in the machine's language until another is set.</summary>
public static class Localisation
{
    public const string DefaultLocalisationFolder = "KovCenterDefault/Localisation";
    public const string NativeLocalisationKeySeparator = ":";
    public const string NativeLocalisationKeyPrefix = "NATIVE_KEY:";
    public const string LineBreak = "{BR}";
    public const string NameKey = "name";

    public static event Action<Language> OnLocalisationChanged
    {
        add => Now.Changed += value;
        remove => Now.Changed -= value;
    }

    private static State Now => World.Current.Get<State>();

    public static void SetLanguage(Language language)
    {
        // Setting the same language again neither reads the file nor tells the listeners.
        if (Now.Language == language)
        {
            return;
        }

        // Must be set before the texts are refreshed: GetString asks for the current language, and
        // while that is null it would call SetLanguage again.
        Now.Language = language;
        // If the file can't be read, the previous table stays in use, which is empty at the start.
        Now.Table = Load(language) ?? Now.Table;
        // Texts that are gone are dropped before the refresh, so SetText is called only on living
        // ones.
        Now.Registered.RemoveAll(text => !text.Alive());
        // A text whose entry is empty shows its key.
        Now.Registered.ForEach(text => text.SetText(GetString(text.Key) is { Length: > 0 } known ? known : text.Key));
        Now.Changed.Raise("[Localisation] change of language", language);
    }

    public static Language GetCurrentLanguage()
    {
        if (Now.Language == null)
        {
            var device = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
            // "pt" needs its own case, because GetLanguage looks for the whole of "pt-br" at the
            // start and would answer English.
            SetLanguage(device == "pt" ? Language.PT_BR : CultureName.GetLanguage(device));
        }

        return Now.Language!.Value;
    }

    public static string GetCurrentCultureName() => CultureName.GetCultureName(GetCurrentLanguage());

    /// <summary>
    /// Here the given code may be shorter than the culture name: "pt" finds PT_BR. A code that
    /// matches none, such as "de-de", gives EN_US.
    /// </summary>
    public static Language ToLanguage(string culture) => Enum.GetValues<Language>()
        .FirstOrDefault(language => CultureName.GetCultureName(language).StartsWith(culture, StringComparison.OrdinalIgnoreCase));

    /// <summary>A key without a text shows itself.</summary>
    public static string GetString(string key)
    {
        if (key.IsNullOrEmpty())
        {
            Log.Error("[Localisation] Empty key");
            return "";
        }

        // Only an absent key counts as missing; one with an empty text returns that empty text.
        return GetLookupDictionary().GetValueOrDefault(key) ?? Translations.Missing(key);
    }

    /// <summary>
    /// The fallback is used only for a key that is given but unknown. An empty key goes on to
    /// GetString, which logs it and returns an empty text.
    /// </summary>
    public static string GetString(string key, string fallbackKey) =>
        GetString(key.IsNullOrEmpty() || ContainsKey(key) ? key : fallbackKey);

    public static string GetUpperCaseString(string key) => ToUpper(GetString(key));

    public static bool ContainsKey(string key) => !key.IsNullOrEmpty() && GetLookupDictionary().ContainsKey(key);

    /// <summary>A text for a dialog that stands for the system's own; empty where there is none.</summary>
    public static string GetNativeString(string nativeKey)
    {
        if (nativeKey.IsNullOrEmpty())
        {
            Log.Error("[Localisation] Empty native key");
            return "";
        }

        // "ok" is looked up as "NATIVE_KEY:ok"; a key that already has a colon is taken as it is.
        var key = nativeKey.Contains(NativeLocalisationKeySeparator) ? nativeKey : NativeLocalisationKeyPrefix + nativeKey;
        return GetLookupDictionary().GetValueOrDefault(key, "");
    }

    /// <summary>
    /// A copy, whose keys keep their prefix.
    /// </summary>
    public static Dictionary<string, string> GetNativeLookupDictionary() =>
        GetLookupDictionary().Where(entry => entry.Key.Contains(NativeLocalisationKeyPrefix)).ToDictionary();

    public static IReadOnlyDictionary<string, string> GetLookupDictionary()
    {
        // Called for its effect: it makes sure that a language is set and its table loaded.
        GetCurrentLanguage();
        return Now.Table;
    }

    /// <summary>
    /// Doesn't set the text; that happens at the next change of language.
    /// </summary>
    public static void RegisterForUpdates(LocalisedString text) => Now.Registered.Add(text);

    public static void Dispose() => World.Current.Remove<State>();

    /// <summary>Turkish has a capital i of its own.</summary>
    internal static string ToUpper(string text) => text.ToUpper(CultureInfo.GetCultureInfo(GetCurrentCultureName()));

    private static Dictionary<string, string>? Load(Language language)
    {
        var path = $"{DefaultLocalisationFolder}/{CultureName.GetCultureName(language)}";
        KovLogger.Log($"Loading XML at {path}", nameof(Localisation));
        try
        {
            // A file that isn't there is read as an empty one, which fails as XML and ends in the
            // catch below.
            using var file = new MemoryStream(Content.Read($"{KovCenterSettings.Resources}/{path}.xml") ?? []);
            var table = new Dictionary<string, string>();
            foreach (var entry in XElement.Load(file).Elements().Where(entry => entry.Attribute(NameKey) != null))
            {
                // The first entry of a name wins. Escapes such as \n in the file are decoded, and
                // a faulty one gives up the whole table, not just its entry.
                table.TryAdd(entry.Attribute(NameKey)!.Value, Regex.Unescape(entry.Value.Replace(LineBreak, "\n")));
            }

            return table;
        }
        catch (Exception error) when (error is XmlException or RegexParseException)
        {
            KovLogger.LogError($"Loading XML at {path} FAILED", nameof(Localisation));
            return null;
        }
    }

    private sealed class State
    {
        /// <summary>
        /// Null until a language is set or first asked for.
        /// </summary>
        public Language? Language { get; set; }

        public Dictionary<string, string> Table { get; set; } = [];

        public List<LocalisedString> Registered { get; } = [];

        public Action<Language>? Changed { get; set; }
    }
}
