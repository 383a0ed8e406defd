/*
 * Decides which chat button a match offers and connects the message thread to the slide, the
 * previews, the unread badge and the block and report requests. Wake publishes the instance and
 * hooks up the buttons, then Start runs TestChatAvailability, which picks the opponent and starts
 * the thread once chatting is allowed. From then on thread updates arrive in OnChatThreadUpdate,
 * which refreshes an open page and the badge. Most actions aim at Thread.OtherPlayerID, so they
 * need a started thread.
 */
using BrastelApi;
using Global.ChatSystem;
using Global.ChatSystem.UI;
using MorlenConnector;

/// <summary>Joins a match against a person to the chat with them: who may chat, and what is said, blocked and reported.</summary>
public sealed class ChatController : SceneComponent
{
    /// <summary>
    /// Caps how many characters of a message go into a keyword alert.
    /// </summary>
    private const int LongestAlert = 400;

    /// <summary>
    /// An empty user until TestChatAvailability finds a live opponent.
    /// </summary>
    private DisplayUser opponent = new();

    /// <summary>Null while there is no match on the screen.</summary>
    public static ChatController? Instance => World.Current.Find<ChatController>();

    public required Button ChatButton { get; init; }

    /// <summary>In its place while something is missing for a chat.</summary>
    public required Button ChatExplanationButton { get; init; }

    /// <summary>In its place while nobody is there to chat with.</summary>
    public required Button ChatToolTipButton { get; init; }

    public required UnreadChatCountIcon NewMessageAlert { get; init; }

    public required ChatThreadManager Thread { get; init; }

    public required ChatPreviewBubbleManager PreviewBubbles { get; init; }

    public bool ChatInitialized { get; private set; }

    private static SlidesScript Slides => SlidesScript.getInstance();

    /// <summary>
    /// Both null-forgiving marks make this a precondition: the service instance has to exist before
    /// blocking is used.
    /// </summary>
    private static UserMethods Users => Brastel.Instance!.Get<UserMethods>()!;

    private static bool MayChat => UserStateUtil.PublicData.ChatPermissionLevel > 0;

    /// <summary>
    /// Wins of both sides added up, so 3 and 1 make 4 matches. An opponent without a record counts
    /// as 0.
    /// </summary>
    private int MatchesPlayedAgainstRival =>
        SaveDataManager.Instance.UserVersusInfos.GetValueOrDefault(opponent.ID) is { } record ? record.YourWins + record.TheirWins : 0;

    public static ChatSettings GetChatSettings() => ClientProperties.Get("ChatSettings", new ChatSettings());

    public static string GetUnlockKey() => GetChatSettings().ChatUnlockKey;

    public static int GetUnlockLevel() =>
        GameData.Instance.UnlockLevelOf(GetUnlockKey(), GetChatSettings().ChatXPLevelRequired);

    public static bool IsUnlocked() => UserStateUtil.Data.CurrentLevel >= GetUnlockLevel();

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        UnlockPopupTitleKey = "feature_level_unlocked_title_chat",
        UnlockPopupDescKey = "feature_level_unlocked_desc_chat",
        UnlockPopupImageName = "popupUnlock_chat_newtobiro",
        RewardRoadTitleKey = "chat_setting",
        RewardRoadIconName = "icon_unlock_chat",
    };

    /// <summary>
    /// Goes from the hardest obstacle to the mildest, and each outcome ends in one call of Offer:
    /// no button, the tip, the explanation or the chat itself.
    /// </summary>
    public void TestChatAvailability()
    {
        var settings = GetChatSettings();
        var room = MatchController.getInstance().GetCurrentRoom();
        // A super user gets past a disabled chat, but not past locked matches or a missing room.
        if (!MatchController.IsUnlocked() || !(settings.ChatEnabled || SuperUser.IS_SUPER_USER) || room == null)
        {
            Offer(null);
            return;
        }

        // A tester sees by the colour that others have no chat now.
        ChatButton.Kind = settings.ChatEnabled ? ButtonKind.Secondary : ButtonKind.Primary with { Face = SKColors.Red };
        if (room.LiveOpponent() is not { } person)
        {
            Offer(ChatToolTipButton);
            return;
        }

        opponent = LocalProfileManager.Instance.GetDisplayUserFromRoomParticipant(person);
        // With LocalChatSettingEnabled off, neither the permission nor the match count is asked
        // for. With it on and 5 matches required, 4 played lead to the explanation.
        if (settings.LocalChatSettingEnabled && (!MayChat || MatchesPlayedAgainstRival < settings.ChatRivalryMatchesRequired))
        {
            Offer(ChatExplanationButton);
            if (Slides.ChatIsVisible)
            {
                // The chat may have been open when the permission went away, so it is closed along
                // with the button.
                Slides.CloseAllSlides();
            }

            return;
        }

        Offer(ChatButton);
        InitializeThread();
    }

    public void OpenChat()
    {
        // Asks for the opponent's permission, not the player's own, which TestChatAvailability
        // looks at.
        if (LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().PublicWriteData is not { ChatPermissionLevel: > 0 })
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("chat_setting_opponent_description"));
        }
        else if (!Slides.IsShowing(SlideType.Chat))
        {
            Slides.ShowChat();
            Slides.GetChatMessageManager()?.ShowHistory(Thread.Messages, GetChatSettings().MessageHistoryLimit);
            // Read marks and waiting previews are cleared once the page shows the history, and the
            // badge is updated last so that it sees the result.
            Thread.MarkAsRead();
            PreviewBubbles.ForgetWaiting();
            UpdateAlertIcon();
        }
    }

    public void ShowChatExplanation() => PopupManager.Instance?.ShowChatChecklistPopup(
        MayChat,
        UserStateUtil.Data.CurrentLevel,
        GetUnlockLevel(),
        MatchesPlayedAgainstRival,
        GetChatSettings().ChatRivalryMatchesRequired,
        opponent);

    public void SendChat(string message)
    {
        // The message goes out before the keywords are looked at, so an alert never holds it back.
        Thread.SendChatMessage(message);
        var alerts = ClientProperties.Get("ChatAlertSettings", new ChatAlertSettings());
        // Keywords match inside words and in either case: "art" is found in "PARTY".
        if (alerts.AlertsEnabled && alerts.AlertKeywords.Exists(word => message.Contains(word, StringComparison.OrdinalIgnoreCase)))
        {
            AnalyticsInterface.Instance.OnSendChatKeywordAlert(Thread.OtherPlayerID, message[..Math.Min(message.Length, LongestAlert)]);
        }
    }

    public void SendAgain(string refused)
    {
        // The refused message is withdrawn before the same text goes out as a new one.
        GetChatThread()?.Withdraw(refused);
        SendChat(refused);
    }

    public void BlockPlayer()
    {
        // Taken once up front, so the log line and the request name the same player.
        var id = Thread.OtherPlayerID;
        Log.Info($"[ChatController] Block Player pressed (id: {id})");
        ChangeBlock(blocked: true, Complaints.Block(id));
    }

    public void UnblockPlayer()
    {
        var id = Thread.OtherPlayerID;
        Log.Info($"[ChatController] Unblock Player pressed (id: {id})");
        // The analytics event waits for the request to succeed; a failed one goes to TellOfFailure
        // instead.
        ChangeBlock(blocked: false, Users.UnblockUserRequest(id).Then(_ => AnalyticsInterface.Instance.OnUnblockedUser(id)));
    }

    /// <summary>Every report also blocks. The promise settles with the report.</summary>
    public Promise ReportPlayer(ReportContext context)
    {
        var id = Thread.OtherPlayerID;
        ChatDebug.Log($"Report Player pressed (id: {id}) (reason: {context.type})");
        // The report and the block are separate requests. A failed block is told by ChangeBlock,
        // while a failed report is left to whoever holds the returned promise.
        var report = Complaints.Report(id, context);
        BlockPlayer();
        return report;
    }

    public void ChatSlideDestroyed() => Thread.SendAnalyticsDataAndReset();

    public long CurrentThreadID() => Thread.ThreadId;

    public ChatThread? GetChatThread() => Thread.GetChatThread;

    public void ForceChatThread(ChatThread thread) => Thread.ForceChatThread(thread);

    /// <summary>
    /// The details go to the debug log, and the player sees only a general text.
    /// </summary>
    internal static void TellOfFailure(Exception error)
    {
        ChatDebug.Log(error.Message);
        PopupManager.Instance?.ShowError("chat_request_failed");
    }

    protected override void Wake()
    {
        World.Current.Set(this);
        ChatButton.Clicked += OpenChat;
        ChatExplanationButton.Clicked += ShowChatExplanation;
    }

    protected override void Start()
    {
        TestChatAvailability();
        UpdateAlertIcon();
    }

    protected override void Destroyed() => World.Current.Remove<ChatController>();

    /// <summary>The page shows it at once, and afterwards what the service made of it.</summary>
    private static void ChangeBlock(bool blocked, Promise request)
    {
        Slides.GetChatBlockManager()?.SetBlockStatus(blocked);
        // Finally runs after success and failure alike, so a status shown too early is checked
        // again. The block manager is fetched anew because the page may have closed meanwhile.
        request.Catch(TellOfFailure).Finally(() => Slides.GetChatBlockManager()?.CheckBlockStatus());
    }

    private static void TellOfUnsent(string message)
    {
        // An open page marks the message itself. Otherwise an error pops up, unless another popup
        // is open, in which case nothing is shown.
        if (Slides.GetChatMessageManager() is { } page)
        {
            page.MarkUnsent(message);
        }
        else if (!PopupManager.IsPopupOpen)
        {
            PopupManager.Instance?.ShowError("chat_message_not_sent");
        }
    }

    private void Offer(Button? offered)
    {
        foreach (var button in new[] { ChatButton, ChatExplanationButton, ChatToolTipButton })
        {
            // Null equals none of the buttons, so Offer(null) hides all three.
            button.Object.Active = button == offered;
        }
    }

    private void InitializeThread()
    {
        // TestChatAvailability may run again during a match; without this guard each handler would
        // be attached twice and answer every update twice.
        if (ChatInitialized)
        {
            return;
        }

        ChatInitialized = true;
        // Handlers are attached before Initialize, so updates raised while it runs are heard. They
        // run in this order, so an open page has marked messages as read before the previews are
        // told.
        Thread.OnChatThreadManagerUpdate += (_, _) => OnChatThreadUpdate();
        Thread.OnChatThreadManagerUpdate += PreviewBubbles.OnChatThreadUpdated;
        Thread.MessageRefused += TellOfUnsent;
        Thread.Initialize(MatchController.getInstance().MyUserId, opponent.ID);
    }

    private void OnChatThreadUpdate()
    {
        if (Slides.IsShowing(SlideType.Chat))
        {
            Slides.GetChatMessageManager()?.UpdateMessageList(Thread.Messages);
            // Has to come before UpdateAlertIcon, so that the thread's unread count is settled
            // when the badge is drawn.
            Thread.MarkAsRead();
        }

        UpdateAlertIcon();
    }

    /// <summary>
    /// With 3 unread messages the badge gets 3 while the chat is closed and 0 while it is open.
    /// </summary>
    private void UpdateAlertIcon() => NewMessageAlert.UpdateMessageCount(Slides.IsShowing(SlideType.Chat) ? 0 : Thread.UnreadCount);
}
