using static KovCenterTool.SupportChatConfig;

namespace KovCenterTool;

public interface IHelpCenter
{
    event Action? OnOpened;

    event Action? OnClosed;

    void Open(Language language, IReadOnlyDictionary<string, object>? customIssueFields);

    void Close();
}

/// <summary>Questions and answers. The game asks support for them, and support shows this browser.</summary>
public sealed class HelpCenterWrapper : AbstractViewWrapper, IHelpCenter
{
    public const string Tag = "Help Center";

    // A view that has loaded nothing yet has the id 0.
    private const long MainId = 1;

    private ContactUsMode contactMode;

    public required ElementSource ElementSource { get; init; }

    public required NavigationController Navigation { get; init; }

    /// <summary>Holds the footer, and is off while the player may not write to support.</summary>
    public required SceneObject WayToSupport { get; init; }

    public void Open(Language language, IReadOnlyDictionary<string, object>? customIssueFields)
    {
        Language = language;
        var support = KovCenter.Instance!.SupportChatApi;
        support.SetLanguage(language);
        support.ShowFAQs(customIssueFields);
    }

    /// <summary>Opens the articles at their first screen.</summary>
    public void Browse(Language language, ContactUsMode contact)
    {
        (contactMode, WayToSupport.Active) = (contact, false);
        if (!Object.Active)
        {
            Open(language);
        }

        Reach(ContactUsMode.Always);
        Navigation.Push<HelpCenterMainViewController>(new HelpCenterViewModel(MainId, Localisation.GetString("help_title"), ""));
    }

    /// <summary>The player has tried so much on their own; that may open the way to support.</summary>
    public void Reach(ContactUsMode step) => WayToSupport.Active |= step >= contactMode;
}
