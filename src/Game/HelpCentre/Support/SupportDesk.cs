/*
 * Carries out support requests with the game's own screens: the browser for the articles and
 * SupportConversation for the messages. Login and Logout decide whose conversation is kept. The
 * language code set here goes into each message and selects the language of the articles; until
 * SetLanguage is called it is "en".
 */
using System.Globalization;
using MorlenConnector;

namespace KovCenterTool;

public sealed record SupportUser(string UserId, string? UserName, string? UserEmail);

/// <param name="EnableContactUs">From when the questions screen offers the way to the conversation.</param>
/// <param name="Tags">Go with every message, like the fields.</param>
public sealed record ConversationConfig(
    SupportChatConfig.ContactUsMode EnableContactUs, List<string> Tags, IReadOnlyDictionary<string, object> CustomIssueFields);

public interface ISupportDesk
{
    void Login(SupportUser user);

    void ShowFAQs(ConversationConfig config);

    void ShowConversation(ConversationConfig config);

    /// <param name="code">Two small letters.</param>
    void SetLanguage(string code);

    void Logout();
}

/// <summary>The game's own desk: the articles, and a conversation that the service keeps for the player of the session.</summary>
public sealed class SupportDesk(HelpCenterWrapper browser, SupportConversation conversation) : ISupportDesk
{
    private SupportUser? player;
    private string language = "en";

    public void Login(SupportUser user)
    {
        Say($"Login of {user.UserId}");
        // A repeated login of the same player keeps the messages and drafts. After a logout, or at
        // the first login, there is no player to match and the conversation starts empty.
        if (player?.UserId != user.UserId)
        {
            conversation.Forget();
        }

        player = user;
    }

    public void ShowFAQs(ConversationConfig config)
    {
        Say($"Questions, contact {config.EnableContactUs}");
        browser.Browse(Localisation.ToLanguage(language), config.EnableContactUs);
    }

    public void ShowConversation(ConversationConfig config)
    {
        Say($"Conversation, tagged {string.Join(", ", config.Tags)}");
        // The function runs once for each message sent, so it reads the language at that moment,
        // while the tags and fields stay those of this call. Values are written in the invariant
        // culture: 1.5 is "1.5" on every machine.
        conversation.Open(Localisation.GetCurrentLanguage(), text => new SupportMessageRequest
        {
            text = text,
            language = language,
            tags = config.Tags,
            fields =
            [
                .. config.CustomIssueFields.Select(field =>
                    new KeyValue(field.Key, Convert.ToString(field.Value, CultureInfo.InvariantCulture))),
            ],
        });
    }

    public void SetLanguage(string code) => language = code;

    public void Logout()
    {
        player = null;
        conversation.Forget();
    }

    private void Say(string line)
    {
        if (KovCenterSettings.SupportChatConfig.EnableLogging)
        {
            KovLogger.Log(line, this);
        }
    }
}
