namespace KovCenterTool;

public interface IHelpCenter
{
    event Action? OnOpened;

    event Action? OnClosed;

    void Open(Language language, IReadOnlyDictionary<string, object>? customIssueFields);

    void Close();
}

/// <summary>Questions and answers. What is shown is up to support.</summary>
[Awaits(Feature.Help, "Navigation, the browser's NavigationController")]
public sealed class HelpCenterWrapper : AbstractViewWrapper, IHelpCenter
{
    public const string Tag = "Help Center";

    public required ElementSource ElementSource { get; init; }

    public void Open(Language language, IReadOnlyDictionary<string, object>? customIssueFields)
    {
        Language = language;
        var support = KovCenter.Instance!.SupportChatApi;
        support.SetLanguage(language);
        support.ShowFAQs(customIssueFields);
    }
}
