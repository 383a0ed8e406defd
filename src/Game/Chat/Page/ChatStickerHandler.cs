namespace Global.ChatSystem.UI;

/// <summary>A message that is a sticker's name between colons is shown as its picture.</summary>
public static class ChatStickerHandler
{
    private static readonly string[] Names = ["smile", "love", "wow", "cool", "sad", "sleepy"];

    public static string? TryGetSticker(string text) =>
        text is [':', .. var name, ':'] && Names.Contains(name) ? "own/sticker-" + name : null;
}
