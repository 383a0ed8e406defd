/*
 * Stands between the game and the support desk, and lets most calls through only after a login to
 * Brastel. Wake reads the settings and listens for that login, which sets IsLoggedIn and passes
 * the player on to the desk. Init and the login may come in either order, since the later of the
 * two completes the desk's login. Both screens get their tags, fields and contact mode from
 * Configure.
 */
using System.Globalization;
using BrastelApi;
using Kov.Core.Utils;

namespace KovCenterTool;

/// <summary>Tells the support desk who is playing, and opens its screens once the player is logged in.</summary>
public sealed class SupportChatApi : SceneComponent, ISupportChatApi
{
    public const string BrastelNotLoggedInErrorText = "Brastel not logged in yet!";

    private SupportChatSettings settings = null!;
    private ISegmentationPersistedDataAdapter? groups;
    private ICorePlayerPersistedDataAdapter? account;

    public required ISupportDesk Desk { get; init; }

    /// <summary>A login has succeeded since the game was started.</summary>
    public bool IsLoggedIn { get; private set; }

    public void Init(ISegmentationPersistedDataAdapter segmentation, ICorePlayerPersistedDataAdapter player)
    {
        (groups, account) = (segmentation, player);
        if (IsLoggedIn)
        {
            LoginSupportChat();
        }
    }

    /// <summary>A login that comes before <see cref="Init"/> is made up for there.</summary>
    public void LoginSupportChat()
    {
        // Before the login this logs an error; before Init it ends quietly, as there is no account
        // to read yet.
        if (CheckLogin() && account != null)
        {
            var id = account.GetUserId().ToString(CultureInfo.InvariantCulture);
            Desk.Login(new SupportUser(id, account.GetUsername(), account.GetEmail()));
        }
    }

    public void ShowFAQs(IReadOnlyDictionary<string, object>? customIssueFields)
    {
        if (CheckLogin())
        {
            Desk.ShowFAQs(Configure(customIssueFields));
        }
    }

    public void ContactSupport(IReadOnlyDictionary<string, object>? customIssueFields)
    {
        if (CheckLogin())
        {
            Desk.ShowConversation(Configure(customIssueFields));
        }
    }

    public void SetLanguage(Language language)
    {
        if (CheckLogin())
        {
            // Keeps only the part before the underscore: PT_BR becomes "pt", and ES becomes "es".
            Desk.SetLanguage(language.ToString().ToLowerInvariant().Split('_')[0]);
        }
    }

    public void Logout() => Desk.Logout();

    protected override void Wake()
    {
        settings = new SupportChatSettings(KovCenterSettings.SupportChatConfig);
        // Without a Brastel instance nothing is subscribed, and IsLoggedIn stays false.
        Brastel.Instance?.Get<UserMethods>()!.OnLoginSuccess += WhileAlive<LoginResult>(_ =>
        {
            IsLoggedIn = true;
            LoginSupportChat();
        });
    }

    private bool CheckLogin()
    {
        if (!IsLoggedIn)
        {
            CoreLogger.LogError(BrastelNotLoggedInErrorText, nameof(CoreLogger));
        }

        return IsLoggedIn;
    }

    /// <summary>
    /// Copies the fields, so the caller's dictionary stays as it was. The address from the account
    /// replaces a "userEmail" given by the caller, and is empty when unknown.
    /// </summary>
    private ConversationConfig Configure(IReadOnlyDictionary<string, object>? fields) => new(
        settings.GetEnableContactUsSetting(groups),
        [SupportChatSettings.GetPayerSubscriberTag(groups)],
        new Dictionary<string, object>(fields ?? new Dictionary<string, object>()) { ["userEmail"] = account?.GetEmail() ?? "" });
}
