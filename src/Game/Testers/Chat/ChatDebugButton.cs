/*
 * Opens the chat's debug popup at a click. It switches only its own object off for other players,
 * and reads the tester status once, at Start.
 */
namespace Global.ChatSystem.DebugUI;

/// <summary>On the chat page, for testers only.</summary>
internal sealed class ChatDebugButton : SceneComponent
{
    public required Clickable Button { get; init; }

    public required ChatDebugPopup Popup { get; init; }

    public void ButtonPress() => Popup.Object.Active = true;

    protected override void Wake() => Button.Clicked += ButtonPress;

    protected override void Start() => Object.Active = SuperUser.IS_SUPER_USER;
}
