namespace Global.ChatSystem.UI;

/// <summary>The guide greets a chat in which nothing has been said, until the player does anything there.</summary>
public sealed class ChatWelcomeMessage : SceneComponent
{
    private bool canShow = true;
    private bool isShown;

    public void Show()
    {
        if (canShow)
        {
            isShown = true;
            NpcGuideManager.getInstance().ShowNpcChat(
                NpcPosition.MiddleTop, $"<color=#7A3B8F>{Texts.Get("chat_welcome_01")}</color>\n{Texts.Get("chat_welcome_02")}");
        }
    }

    public void HideMessage(bool instant = false)
    {
        if (isShown && NpcGuideManager.HasInstance)
        {
            NpcGuideManager.getInstance().HideNpcChat(instant);
        }

        canShow = isShown = false;
    }

    protected override void Start() => Show();

    protected override void Disable() => HideMessage(instant: true);
}
