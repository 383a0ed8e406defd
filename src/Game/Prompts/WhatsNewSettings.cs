/*
 * Holds one piece of news as it is read from the settings, with the limits of date and version
 * between which it may be shown. Each limit counts only when its Use flag is set, and a value
 * equal to the limit is still inside. WhatsNewController combines HasBegun and IsOver to find what
 * is due, and WhatsNewPopup takes the words and the banner.
 */
using LuneroCommon;

/// <summary>One entry of the settings document "WhatsNewSettings": news, and for which versions and days it holds.</summary>
public sealed class WhatsNewSettings
{
    public bool AllowShow { get; set; }

    /// <summary>
    /// A value that is missing reads as an empty string, so callers get no null.
    /// </summary>
    public string UpdateNotesID { get => field ?? ""; set; }

    public string TitleKey { get => field ?? ""; set; }

    public string DescKey { get => field ?? ""; set; }

    /// <summary>
    /// Both the list and its entries may be null; the lookup below allows for that.
    /// </summary>
    public List<WhatsNewTextOverride?>? WhatsNewTextOverrides { get; set; }

    public string? BannerSpritePath { get; set; }

    public bool UseStartDate { get; set; }

    public bool UseEndDate { get; set; }

    public SerializableDateTime? StartDate { get; set; }

    public SerializableDateTime? EndDate { get; set; }

    public bool UseMinVersion { get; set; }

    public bool UseMaxVersion { get; set; }

    public string? MinVersion { get; set; }

    public string? MaxVersion { get; set; }

    // A limit that can't be read is never met.
    internal bool HasBegun =>
        (!UseStartDate || ServerTimeUtil.GetServerTime() >= Read(StartDate))
        && (!UseMinVersion || (Versions.Read(MinVersion) is { } least && Versions.Running >= least));

    /// <summary>
    /// The end date is tested as "not at or before", since a comparison with null is false: an end
    /// date that can't be read makes the entry count as over, which a plain "after" would not.
    /// </summary>
    internal bool IsOver =>
        (UseEndDate && !(ServerTimeUtil.GetServerTime() <= Read(EndDate)))
            || (UseMaxVersion && Versions.Running > Versions.Read(MaxVersion));

    /// <summary>
    /// Takes the first entry in the player's language, or null, and then the popup uses the keys.
    /// </summary>
    public WhatsNewTextOverride? TryGetWhatsNewTextOverride() =>
        WhatsNewTextOverrides?.Find(texts => texts?.Locale == UserStateUtil.Data.Preferences.PlayerLocale);

    /// <summary>
    /// A date that fails to convert is treated like one that is missing. The comparison with the
    /// start date is then false, so the entry has not begun.
    /// </summary>
    private static DateTime? Read(SerializableDateTime? date)
    {
        try
        {
            return date?.Date;
        }
        catch (InvalidCastException)
        {
            return null;
        }
    }
}

/// <summary>The news in the words of one language.</summary>
public sealed record WhatsNewTextOverride(LocaleUtil.LOCALE Locale, string? Title, string? Desc);
