/*
 * Writes the chat's log lines at info level, all under one prefix.
 */
namespace Global.ChatSystem;

public static class ChatDebug
{
    public static void Log(string text) => Base.Log.Info("[ChatSystem] " + text);
}
