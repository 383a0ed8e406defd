namespace Global.ChatSystem.UI;

/// <summary>The shelf of phrases. It rises over the tray, and makes room for the conversation once one is sent.</summary>
public sealed class PresetMessageContainer : SceneComponent
{
    private const float Rising = 0.3f;

    private Tween? movement;

    public required IReadOnlyList<ChatOption> ChatOptions { get; init; }

    /// <summary>The smiley in the field.</summary>
    public required Clickable StickerButton { get; init; }

    public bool OnScreen { get; private set; }

    /// <summary>From 0, gone, to 1, all there.</summary>
    public float Risen { get; private set; }

    public void ToggleActive()
    {
        if (OnScreen)
        {
            SetDisabled();
        }
        else
        {
            SetEnabled();
        }
    }

    public void SetEnabled() => Move(onScreen: true, "UIClickForward", "ChatMenuAppear");

    public void SetDisabled() => Move(onScreen: false, "UIClickBackward", "ChatMenuDisappear");

    public void MakeRoom()
    {
        if (OnScreen)
        {
            SetDisabled();
        }
    }

    public void ChatPressed(ChatMessages message)
    {
        // The second half of a double click finds the shelf on its way out.
        if (OnScreen)
        {
            ChatDebug.Log($"Chat pressed index: {message}");
            SlidesScript.getInstance().GetChatMessageManager()?.SendMessageFromSelf(Texts.Get(ChatOption.TermOf(message)));
            SetDisabled();
            ChatMobileKeyboard.OpenKeyboard();
        }
    }

    protected override void Wake()
    {
        StickerButton.Clicked += ToggleActive;
        foreach (var option in ChatOptions)
        {
            option.Init();
            option.Button.Clicked += () => ChatPressed(option.ChatMessage);
        }

        Move(onScreen: true, "ChatMenuAppear");
    }

    private void Move(bool onScreen, params string[] sounds)
    {
        OnScreen = onScreen;
        Array.ForEach(sounds, sound => AudioManager.instance?.PlaySound(sound));
        movement?.Stop();
        movement = Object.Count(Risen, onScreen ? 1 : 0, Rising, part => Risen = part).With(Ease.OutQuart);
    }
}
