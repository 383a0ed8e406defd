/*
 * Shows the testers facts about chat threads and is refreshed each time it is enabled. Enable
 * passes the chat's current thread to the details and the opponent's id to the list, so both views
 * are filled whichever one is in front. The swap button changes the view; the close button and
 * Escape switch the popup off.
 */
namespace Global.ChatSystem.DebugUI;

/// <summary>The facts of the chat's thread, or all threads with the opponent.</summary>
internal sealed class ChatDebugPopup : SceneComponent, ITakesEscape
{
    public required DebugChatRootMenu RootMenu { get; init; }

    public required DebugChatListMenu ListMenu { get; init; }

    public required Clickable SwapButton { get; init; }

    public required Clickable CloseButton { get; init; }

    /// <summary>
    /// Both states are read before either is set, so details on and list off become details off and
    /// list on.
    /// </summary>
    public void BtnPressSwap() => (RootMenu.Object.Active, ListMenu.Object.Active) = (ListMenu.Object.Active, RootMenu.Object.Active);

    bool ITakesEscape.Escaped()
    {
        Object.Active = false;
        return true;
    }

    protected override void Wake()
    {
        SwapButton.Clicked += BtnPressSwap;
        CloseButton.Clicked += () => Object.Active = false;
    }

    protected override void Enable()
    {
        RootMenu.SetChatThread(ChatController.Instance?.GetChatThread());
        // Without a room or an opponent the id is 0, and the list looks for threads with
        // participant 0.
        ListMenu.InstantiateList(MatchController.getInstance().GetCurrentRoom()?.OtherPlayer()?.UserId ?? 0);
    }
}
