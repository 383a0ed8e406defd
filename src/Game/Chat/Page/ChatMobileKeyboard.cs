namespace Global.ChatSystem;

/// <summary>The keyboard as the open chat has it. On a desktop nothing comes up: the field only gets the keys.</summary>
public static class ChatMobileKeyboard
{
    public const int CharacterLimit = 450;

    public static bool isActive => Field is { HasKeyboard: true };

    private static TextField? Field => SlidesScript.getInstance().GetChatMessageManager()?.ChatInput.Line.Field;

    public static void OpenKeyboard() => Field?.Focus();

    /// <summary>What was written stays, unsent.</summary>
    public static void CloseKeyboard() => Field?.Leave();
}
