/*
 * Sets out what the game can ask of support: who is playing, in which language, and which of the
 * two screens to open. The stub answers each call by doing nothing, so callers can use a help
 * centre without support in the same way.
 */
namespace KovCenterTool;

/// <summary>The questions screen and the conversation with support.</summary>
public interface ISupportChatApi
{
    void LoginSupportChat();

    /// <summary>
    /// The fields may be null when there is nothing to add.
    /// </summary>
    void ShowFAQs(IReadOnlyDictionary<string, object>? customIssueFields);

    void Init(ISegmentationPersistedDataAdapter segmentation, ICorePlayerPersistedDataAdapter player);

    void SetLanguage(Language language);

    void Logout();

    void ContactSupport(IReadOnlyDictionary<string, object>? customIssueFields);
}

/// <summary>For a help centre without support.</summary>
public sealed class SupportChatApiStub : ISupportChatApi
{
    public void LoginSupportChat() { }

    public void ShowFAQs(IReadOnlyDictionary<string, object>? customIssueFields) { }

    public void Init(ISegmentationPersistedDataAdapter segmentation, ICorePlayerPersistedDataAdapter player) { }

    public void SetLanguage(Language language) { }

    public void Logout() { }

    public void ContactSupport(IReadOnlyDictionary<string, object>? customIssueFields) { }
}
