/*
 * Holds the remote settings for asking about tracking, with a default for each entry, so one that
 * the settings leave out keeps a usable value. The constants name the texts that the popup and the
 * plate fall back on. GetPopupType folds two switches into the one kind that PrivacyManager stores
 * as a number.
 */
namespace KovCenterTool;

public enum IdfaPopupType
{
    /// <summary>
    /// These numbers are kept in the preferences, so renumbering would change what a stored one
    /// means; 0 is also what is read when none is stored.
    /// </summary>
    Plate = 0,
    CustomPopup = 1,
    OnlyNative = 2,
}

/// <summary>The settings document that says whether and how players are asked about tracking.</summary>
public sealed class IdfaOptInConfig
{
    /// <summary>
    /// Names the settings entry, and is also the preference key of the enabled flag and the prefix
    /// of most others, so a change would orphan what is stored.
    /// </summary>
    public const string Key = "CoreIdfaOptInConfig";
    public const string DefaultTitleKey = "tracking_title";
    public const string DefaultDescAKey = "tracking_description_a";
    public const string DefaultDescBKey = "tracking_description_b";
    public const string DefaultBtnOkKey = "ok";

    internal const string DarkBlue = "#26358C";
    internal const string LightBlue = "#A1DAF8";
    internal const string Pink = "#F4ACCD";

    public bool enabled { get; set; }

    public bool onlyEnableForNewUsers { get; set; } = true;

    public bool onlyOpenNativePopup { get; set; }

    public bool usePlate { get; set; }

    public AdNetworkIdfaBypassConfig fanIdfaBypass { get; set; } = new();

    public ColorConfig overlay { get; set; } = new() { color = DarkBlue };

    public ColorConfig logo { get; set; } = new() { color = LightBlue };

    public TextConfig title { get; set; } = new() { color = Pink };

    public MultipleParagraphsConfig description { get; set; } = new() { color = LightBlue };

    public ButtonConfig buttonOk { get; set; } = new() { color = DarkBlue, backgroundColor = LightBlue };

    public IdfaPlateConfig plateConfig { get; set; } = new();

    /// <summary>
    /// The native switch wins: with both switches on the result is OnlyNative, with usePlate alone
    /// it is Plate, and with neither it is CustomPopup.
    /// </summary>
    public IdfaPopupType GetPopupType() =>
        onlyOpenNativePopup ? IdfaPopupType.OnlyNative : usePlate ? IdfaPopupType.Plate : IdfaPopupType.CustomPopup;
}

public sealed class IdfaPlateConfig
{
    public const string DefaultPlateTitleKey = "tracking_plate_title";
    public const string DefaultPlateDescKey = "tracking_plate_description";

    public TextConfig plateTitle { get; set; } = new() { color = IdfaOptInConfig.Pink };

    public TextConfig plateDescription { get; set; } = new() { color = "#FFFFFF" };

    public EnableColorConfig plateArrow { get; set; } = new() { enabled = true, color = "#FFFFFF" };
}

public sealed class AdNetworkIdfaBypassConfig
{
    public const string DefaultMaxIosVersion = "14.4";

    public bool enabled { get; set; }

    /// <summary>
    /// Kept as text and parsed on use, so a bad version shows up only when GetVersion or ToString
    /// is called.
    /// </summary>
    public VersionConfig maxIos { get; set; } = new(DefaultMaxIosVersion);
}
