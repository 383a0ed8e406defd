/*
 * Runs the conversation screen on top of a SupportThread, which holds the messages and drafts.
 * While the screen is open, each change of the thread calls Draw, which builds all rows anew
 * through ConversationLook. Send turns the typed text into a request with the function from the
 * latest Open and leaves the rest to the thread. Forget swaps in an empty thread, so that the next
 * player starts afresh.
 */
using Global.ChatSystem.UI;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>The player's messages to support and its replies, the newest at the bottom.</summary>
public sealed class SupportConversation : AbstractViewWrapper, ITakesEscape
{
    private SupportThread thread = new();
    private Func<string, SupportMessageRequest> wrap = _ => new();
    /// <summary>
    /// The number of rows at the last Draw; rows beyond it are new.
    /// </summary>
    private int shown;

    public required ScrollList List { get; init; }

    public required InputField Line { get; init; }

    public required Button SendButton { get; init; }

    public required Button BackButton { get; init; }

    public required Button DoneButton { get; init; }

    /// <param name="makeRequest">Wraps what the player has written.</param>
    public void Open(Language language, Func<string, SupportMessageRequest> makeRequest)
    {
        // Replaced even when the screen is already open, so the next message carries the newest
        // tags and fields.
        wrap = makeRequest;
        if (!Object.Active)
        {
            Open(language);
        }
    }

    /// <summary>For another player.</summary>
    public void Forget()
    {
        // Must come before the swap, or a late answer to the old thread would still redraw this
        // screen.
        thread.Changed -= Draw;
        (thread, shown, Line.Field.Value) = (new SupportThread(), 0, "");
        if (IsOn)
        {
            Close();
        }
    }

    public bool Escaped()
    {
        Close();
        return true;
    }

    protected override void Wake()
    {
        Line.Field.Changed += _ => ShowSendButton();
        Line.Field.Submitted += _ => Send();
        SendButton.Clicked += Send;
        BackButton.Clicked += Close;
        DoneButton.Clicked += CloseAll;
    }

    protected override void Enable()
    {
        thread.Changed += Draw;
        thread.Refresh();
        Draw();
        ShowSendButton();
        After(0, Line.Field.Focus);
    }

    protected override void Disable() => thread.Changed -= Draw;

    protected override void Frame()
    {
        // Runs every frame, but the thread reports a change only while a draft still waits for its
        // answer, so an outage doesn't redraw endlessly.
        if (!ConnectionManager.HasConnection)
        {
            thread.NoteOutage();
        }
    }

    private static DateTime TimeOf(SupportMessage message) => Clock.Current.ToLocal(DateTime.UnixEpoch.AddMilliseconds(message.time));

    private void Send()
    {
        // The field's own submit also ends up here, past the button, so this check is what keeps
        // blank messages out.
        if (SendButton.Interactable)
        {
            thread.Write(wrap(Line.Field.Value.Trim()));
            Line.Field.Value = "";
            ShowSendButton();
        }

        After(0, Line.Field.Focus);
    }

    private void CloseAll()
    {
        Close();
        if (KovCenter.HelpCenter.IsOn)
        {
            KovCenter.HelpCenter.Close();
        }
    }

    /// <summary>
    /// Escape passes through the field only when it is quite empty; with nothing but spaces in it,
    /// both values are false.
    /// </summary>
    private void ShowSendButton() =>
        (SendButton.Interactable, Line.Field.PassesEscape) = (!string.IsNullOrWhiteSpace(Line.Field.Value), Line.Field.Value == "");

    private void Draw()
    {
        var rows = Rows().ToList();
        List.Show(rows, row => row);
        // With 5 rows shown before and 7 now, the last two rise. A draft that becomes a stored
        // message leaves the count alone and doesn't move.
        rows.Skip(shown).ToList().ForEach(ConversationLook.Rise);
        shown = rows.Count;
        List.View.Scrolled = List.View.Range;
    }

    private IEnumerable<SceneObject> Rows()
    {
        yield return ConversationLook.Theirs(Texts.Get("support_greeting"), null);
        DateTime? day = null;
        foreach (var message in thread.Messages)
        {
            var time = TimeOf(message);
            // Compares local dates, so 23:50 and 00:10 fall under different headings. The first
            // message meets null and always gets one.
            if (time.Date != day)
            {
                yield return ConversationLook.Day(ChatBubbleSpawner.DateText(time));
            }

            day = time.Date;
            yield return message.fromPlayer ? ConversationLook.Stored(message.text, time) : ConversationLook.Theirs(message.text, time);
        }

        // Drafts have no time and stand under today, which needs a heading unless the last message
        // was from today.
        if (thread.Drafts.Count > 0 && day != Clock.Current.LocalNow.Date)
        {
            yield return ConversationLook.Day(ChatBubbleSpawner.DateText(Clock.Current.LocalNow));
        }

        foreach (var draft in thread.Drafts)
        {
            var retry = new ButtonArea();
            retry.Clicked += () => thread.Send(draft);
            yield return draft.IsUnsent
                ? ConversationLook.Unsent(draft.Request.text!, draft.IsOneTooMany ? "support_enough" : "support_unsent", retry)
                : ConversationLook.OnItsWay(draft.Request.text!);
        }
    }
}
