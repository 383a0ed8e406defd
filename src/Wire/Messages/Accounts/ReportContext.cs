/*
 * Says on what ground a player is reported; the factories set the type and only the fields that go
 * with it.
 */
namespace MorlenConnector;

/// <summary>
/// Sent as numbers, so existing values must keep theirs. A context whose type isn't set counts as
/// BAD_USERNAME, which is 0.
/// </summary>
public enum ReportContextType
{
    BAD_USERNAME = 0,
    CHAT_ABUSE = 1,
    BAD_PROFILE_IMAGE = 2,
    OTHER = 3,
}

/// <summary>What a report of another player is about.</summary>
public sealed class ReportContext
{
    public ReportContextType type { get; set; }

    public string? message { get; set; }

    public long chatThreadId { get; set; }

    public static ReportContext createChatReport(long chatThreadId) =>
        new() { type = ReportContextType.CHAT_ABUSE, chatThreadId = chatThreadId };

    public static ReportContext createBadProfileImageReport() => new() { type = ReportContextType.BAD_PROFILE_IMAGE };

    public static ReportContext cretaeBadUsernameReport() => new() { type = ReportContextType.BAD_USERNAME };

    public static ReportContext createGenericReport(string message) =>
        new() { type = ReportContextType.OTHER, message = message };
}
