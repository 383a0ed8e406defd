namespace Global.ChatSystem.UI;

/// <summary>A message that is a sticker's name between colons is shown as its picture.</summary>
public static class ChatStickerHandler
{
    private static readonly Dictionary<string, string> Pictures = new()
    {
        [":wave:"] = "waving-hand",
        [":luck:"] = "four-leaf-clover",
        [":wow:"] = "star-struck",
        [":clap:"] = "clapping-hands",
        [":love:"] = "smiling-face-with-hearts",
        [":grr:"] = "face-with-steam-from-nose",
        [":crown:"] = "crown",
        [":trophy:"] = "trophy",
        [":sun:"] = "sun-with-face",
    };

    public static string? TryGetSticker(string text) => Pictures.TryGetValue(text, out var name) ? "objects/" + name : null;
}
