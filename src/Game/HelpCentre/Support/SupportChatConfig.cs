/*
 * Holds how far players must have gone through the questions before they may write to support,
 * with one mode for payers and subscribers and one for everybody else.
 */
namespace KovCenterTool;

/// <summary>When players may write to support.</summary>
public sealed class SupportChatConfig
{
    public enum ContactUsMode
    {
        Always = 0,
        AfterViewingFaqs = 1,
        AfterMarkingAnswerUnhelpful = 2,
        Never = 3,
    }

    public ContactUsMode EnableContactUsDefault { get; set; } = ContactUsMode.AfterMarkingAnswerUnhelpful;

    public ContactUsMode EnableContactUsPayer { get; set; } = ContactUsMode.AfterViewingFaqs;

    public bool EnableLogging { get; set; }
}
