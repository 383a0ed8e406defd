/*
 * Writes the facts of one chat thread into the rows of the testers' details view. SetChatThread
 * first puts question marks in place of the count, the dates and the participants, and then
 * overwrites them if there is a thread. The texts belong to the rows that ChatDebugLook builds.
 */
using BrastelApi;

namespace Global.ChatSystem.DebugUI;

internal sealed class DebugChatRootMenu : SceneComponent
{
    public required Text RandomWordsText { get; init; }

    public required Text ChatIDText { get; init; }

    public required Text ChatTypeText { get; init; }

    public required Text MessageCountText { get; init; }

    public required Text FirstMessageDateText { get; init; }

    public required Text LastMessageDateText { get; init; }

    public required Text ParticipantsText { get; init; }

    public void Reset()
    {
        MessageCountText.Content = FirstMessageDateText.Content = LastMessageDateText.Content = "?";
        ParticipantsText.Content = "???";
    }

    public void SetChatThread(ChatThread? thread)
    {
        Reset();
        if (thread == null)
        {
            return;
        }

        // A thread may lack an id; it then shows question marks here and no words below.
        ChatIDText.Content = thread.Id is { } id ? $"{id.LongId}" : "???";
        ChatTypeText.Content = thread.Type ?? "";
        RandomWordsText.Content = thread.Id is { } seed ? ThreadWords.GenerateRandomString(seed.LongId) : "";
        MessageCountText.Content = $"{thread.Messages.Count}";
        // First and last go by the order of the message list, not by comparing times. An empty
        // list gives null, which TimeOf turns into "n/a".
        FirstMessageDateText.Content = TimeOf(thread.Messages.FirstOrDefault());
        LastMessageDateText.Content = TimeOf(thread.Messages.LastOrDefault());
        // One participant to a line, each followed by a line break, the last one too.
        ParticipantsText.Content = string.Concat(thread.Participants.Select(participant => $"{participant}\n"));
    }

    /// <summary>
    /// The timestamp is in Unix milliseconds and is shown in the clock's time zone, to the second.
    /// </summary>
    private static string TimeOf(BrastelApi.ChatMessage? message) =>
        message == null ? "n/a" : ThreadWords.Time(message.Timestamp, "d MMM - HH:mm:ss");
}
