/*
 * Works out from the player's tags which contact mode applies and which single tag goes with the
 * messages. Both go by the endings "_payer" and "_subscriber", and missing groups count as
 * neither, which gives "ps_none" and the default mode.
 */
using static KovCenterTool.SupportChatConfig;

namespace KovCenterTool;

/// <summary>Players who have paid may write to support sooner, and their messages say so.</summary>
public sealed class SupportChatSettings(SupportChatConfig config)
{
    public static string GetPayerSubscriberTag(ISegmentationPersistedDataAdapter? groups) => (IsPayer(groups), IsSubscriber(groups)) switch
    {
        (true, true) => "ps_payer_subscriber",
        (true, false) => "ps_payer",
        (false, true) => "ps_subscriber",
        _ => "ps_none",
    };

    public ContactUsMode GetEnableContactUsSetting(ISegmentationPersistedDataAdapter? groups)
    {
        var contactUsMode = IsPayer(groups) || IsSubscriber(groups) ? config.EnableContactUsPayer : config.EnableContactUsDefault;
        // An enum can hold a number without a name, such as 4; that stops here and does not reach
        // the desk.
        return Enum.IsDefined(contactUsMode) ? contactUsMode : throw new ArgumentOutOfRangeException(nameof(contactUsMode));
    }

    private static bool IsPayer(ISegmentationPersistedDataAdapter? groups) => groups?.AnyTagEndsWith("_payer") == true;

    private static bool IsSubscriber(ISegmentationPersistedDataAdapter? groups) => groups?.AnyTagEndsWith("_subscriber") == true;
}
