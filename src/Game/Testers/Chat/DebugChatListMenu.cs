/*
 * Lists the chat threads in which a given opponent takes part, one DebugChatItem to a row.
 */
using BrastelApi;
using Game.Testers;

namespace Global.ChatSystem.DebugUI;

internal sealed class DebugChatListMenu : SceneComponent
{
    public required ScrollList List { get; init; }

    /// <summary>
    /// If the service or its chat methods are missing, the list is shown empty. Each row is filled
    /// before its object is handed to the list.
    /// </summary>
    public void InstantiateList(long opponentId) => List.Show(
        Brastel.Instance?.Get<ChatMethods>()?.GetAllChatThreads().FindAll(thread => thread.Participants.Contains(opponentId)) ?? [],
        thread =>
        {
            var item = ChatDebugLook.Item();
            item.SetChatThread(thread);
            return item.Object;
        });
}
