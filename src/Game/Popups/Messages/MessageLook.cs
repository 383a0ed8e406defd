/*
 * Builds the scene objects of the plain message popups. Each method makes the buttons it needs,
 * stacks them under the art and texts with PopupBuilder, and hands the same objects to the popup
 * component, so that what the component fills in or listens to is what the player sees. Texts that
 * depend on the caller stay empty here and are set when the popup is initialized.
 */
namespace Game.Popups;

/// <summary>How plain messages look.</summary>
internal static class MessageLook
{
    [Template("Prefabs/Popups/GenericMessage")]
    public static SceneObject GenericMessage()
    {
        var (head, ok) = (new MessageHead(), Buttons.Primary("popup_ok"));
        return head.Begin().Button(ok).Build(new GenericMessagePopup { Message = head, ContinueButton = ok });
    }

    /// <summary>
    /// The end of the path has to follow the spelling of the PopupTypes member, which differs from
    /// the method's name.
    /// </summary>
    [Template("Prefabs/Popups/UnDissmissableMessage")]
    public static SceneObject UnDismissableMessage()
    {
        // With neither a button nor Close(), CloseButton stays null, so a click beside the popup
        // does nothing either.
        var head = new MessageHead();
        return head.Begin().Build(new UnDismissableMessagePopup { Message = head });
    }

    [Template("Prefabs/Popups/QuitRestartPopup")]
    public static SceneObject QuitRestart()
    {
        var (head, quit) = (new MessageHead(), Buttons.Primary("popup_quit"));
        return head.Begin().Button(quit, width: 460).Build(new QuitRestartPopup { Message = head, ContinueButton = quit });
    }

    [Template("Prefabs/Popups/GenericYesNo")]
    public static SceneObject GenericYesNo()
    {
        // The two buttons get no words here, because InitializeWithTitle sets their labels.
        // Close() adds a third way out that runs neither action.
        var (head, deny, confirm) = (new MessageHead(), Buttons.Quiet(), Buttons.Primary());
        return head.Begin().Close().Buttons(deny, confirm)
            .Build(new GenericYesNoPopup { Message = head, ConfirmButton = confirm, DenyButton = deny });
    }

    [Template("Prefabs/Popups/ForceUpdate")]
    public static SceneObject ForceUpdate()
    {
        var (head, later, download) = (new MessageHead(), Buttons.Later(), Buttons.Primary("popup_download"));
        return head.Begin().Buttons(later, download)
            .Build(new ForceUpdatePopup { Message = head, DownloadButton = download, LaterButton = later });
    }

    [Template("Prefabs/Popups/NoAsyncOpponent")]
    public static SceneObject NoAsyncOpponent() => Notice("own/message-sad", "popup_no_opponent_title", "popup_no_opponent_desc");

    [Template("Prefabs/Popups/TutorialComplete")]
    public static SceneObject TutorialComplete() => Notice("own/message-glad", "popup_all_learnt_title", "popup_all_learnt_desc");

    /// <summary>
    /// The texts are fixed terms, so no MessageHead is needed and the popup can be shown without a
    /// set-up call.
    /// </summary>
    private static SceneObject Notice(string art, string title, string body)
    {
        var ok = Buttons.Primary("popup_ok");
        return new PopupBuilder().Art(art, 216).Title(title).Body(body).Button(ok).Build(new NoticePopup { ContinueButton = ok });
    }
}
