/*
 * Replaces the number on a badge with the count given.
 */
namespace Global.ChatSystem.UI;

public sealed class UnreadChatCountIcon : SceneComponent
{
    public required Badge Count { get; init; }

    public void UpdateMessageCount(int count) => Count.Number = count;
}
