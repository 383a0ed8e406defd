/*
 * Switches the chat page between the conversation and the panel for a blocked opponent.
 * CheckBlockStatus asks Complaints about the current match's opponent and SetBlockStatus applies
 * the answer; the panel's two buttons lead to ChatController and back to the previous slide.
 */
namespace Global.ChatSystem;

/// <summary>Stands in place of the conversation while the opponent is blocked.</summary>
public sealed class ChatBlockManager : SceneComponent
{
    public required SceneObject Panel { get; init; }

    public required Portrait Face { get; init; }

    public required SceneObject ChatParentArea { get; init; }

    public required SceneObject OptionsButton { get; init; }

    public required Button UnblockButton { get; init; }

    public required Button CloseButton { get; init; }

    public static bool IsOpponentBlocked() => Complaints.HasBlocked(LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().ID);

    public void CheckBlockStatus() => SetBlockStatus(IsOpponentBlocked());

    /// <summary>
    /// The panel is the exact opposite of the chat area and the options button, so one of the two
    /// sides is in view.
    /// </summary>
    public void SetBlockStatus(bool blocked)
    {
        (Panel.Active, ChatParentArea.Active, OptionsButton.Active) = (blocked, !blocked, !blocked);
        Face.Show(LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
    }

    public void BtnPressUnblock() => ChatController.Instance?.UnblockPlayer();

    public void BtnPressClose() => SlidesScript.getInstance().GoBack();

    protected override void Wake()
    {
        UnblockButton.Clicked += BtnPressUnblock;
        CloseButton.Clicked += BtnPressClose;
    }
}
