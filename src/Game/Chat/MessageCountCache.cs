namespace Global.ChatSystem;

/// <summary>For each thread the time of the newest message that has popped up, so that none does so twice.</summary>
public static class MessageCountCache
{
    private static Dictionary<long, long> Times => SaveDataManager.Instance.MessageCountCache;

    public static long GetTimeOfLastPreviewedMessage(long threadId) => Times.GetValueOrDefault(threadId);

    public static void SetTimeOfLastPreviewedMessage(long threadId, long time)
    {
        Times[threadId] = Math.Max(time, GetTimeOfLastPreviewedMessage(threadId));
        SaveDataManager.Instance.SaveMessageCountCache(Times);
    }
}
