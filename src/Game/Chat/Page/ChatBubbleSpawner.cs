/*
 * Stacks the conversation in the scroll view from top to bottom. PutMessageOnScreen either
 * completes a bubble that waits for the service or adds a new one through Append, which moves
 * currentBubbleY down and scrolls to the end. Messages must come in the order in which they are to
 * be read, as each is compared only with the one before.
 */
using Game.Chat;

namespace Global.ChatSystem.UI;

/// <summary>Puts bubbles below each other, with a date wherever a day begins.</summary>
public sealed class ChatBubbleSpawner : SceneComponent
{
    private const float BetweenMessages = 12;
    private const float BetweenSpeakers = 28;
    private const float AroundDate = 22;
    private const float BelowLast = 24;

    private readonly List<ChatBubble> tempLocalBubbles = [];
    private ChatMessage? previousMessage;
    private float currentBubbleY;
    private float viewHeight;
    private bool hasBeenSeen;

    /// <summary>Its content holds the note at first, and grows below it.</summary>
    public required ScrollView View { get; init; }

    public required ChatWelcomeMessage WelcomeMessage { get; init; }

    public void PutMessageOnScreen(ChatMessage message)
    {
        WelcomeMessage.HideMessage();
        // The service's copy of a typed message takes over the waiting bubble, matched by its
        // text. Without this the player's words would stand there twice.
        if (message is { isFromLocalPlayer: true, isTempMessage: false } && WaitingFor(message.messageContent) is { } typed)
        {
            tempLocalBubbles.Remove(typed);
            typed.SetMessage(message);
            return;
        }

        // For the first message the comparison with null fails, which gives the wide gap and a
        // date.
        var gap = message.isFromLocalPlayer == previousMessage?.isFromLocalPlayer ? BetweenMessages : BetweenSpeakers;
        if (message.dateSent.Date != previousMessage?.dateSent.Date)
        {
            Append(ChatBubbleLook.Date(DateText(message.dateSent)), AroundDate);
            // After a date the speaker counts as new, so the face is shown again.
            gap = BetweenSpeakers;
        }

        previousMessage = message;
        // The gap also tells whether a face is due. hasBeenSeen is false until the first
        // LateFrame, so messages put in before that appear without a clip.
        var bubble = ChatBubbleLook.Make(message, gap == BetweenSpeakers ? SenderOf(message) : null, isNew: hasBeenSeen);
        bubble.SetMessage(message);
        Append(bubble.Object, gap);
        if (message.isTempMessage)
        {
            tempLocalBubbles.Add(bubble);
        }
    }

    /// <summary>The oldest bubble with that text that is on its way to the service.</summary>
    public ChatBubble? WaitingFor(string text) => tempLocalBubbles.Find(bubble => bubble.TextMatches(text) && !bubble.IsUnsent);

    /// <summary>
    /// Starts below the note, at the height that the content was built with.
    /// </summary>
    protected override void Wake() => currentBubbleY = View.Content.Box.Height;

    /// <summary>The newest message stays in view while the shelf or the field takes room.</summary>
    protected override void LateFrame()
    {
        hasBeenSeen = true;
        // Only a change of height scrolls, so the player can otherwise scroll back undisturbed.
        if (viewHeight != View.Box.Height)
        {
            viewHeight = View.Box.Height;
            ShowNewest();
        }
    }

    private static DisplayUser SenderOf(ChatMessage message) => message.isFromLocalPlayer
        ? LocalProfileManager.Instance.GetLocalDisplayUser()
        : LocalProfileManager.Instance.GetDisplayUserForCurrentMatch();

    /// <summary>
    /// Compares calendar days, not hours: a message from 23:59 is yesterday's at 00:01. A date
    /// ahead of the local clock falls to the last case.
    /// </summary>
    internal static string DateText(DateTime date) => (Clock.Current.LocalNow.Date - date.Date).Days switch
    {
        0 => Texts.Get("chat_date_today"),
        1 => Texts.Get("chat_date_yesterday"),
        _ => date.ToString("d MMM", Texts.Current.Culture),
    };

    private void Append(SceneObject piece, float gap)
    {
        // Offsets grow upwards, so going down subtracts. From 84, a date with gap 22 and height 36
        // lies at 106 and moves currentBubbleY to 142; the content becomes 166 high.
        piece.Box.Offset -= new Vector2(0, currentBubbleY + gap);
        currentBubbleY += gap + piece.Box.Height;
        View.Content.Add(piece);
        View.Content.Box.Height = currentBubbleY + BelowLast;
        ShowNewest();
    }

    private void ShowNewest()
    {
        // A scroll still in motion would otherwise carry the view away from the end.
        View.StopMoving();
        View.Scrolled = View.Range with { X = 0 };
    }
}
