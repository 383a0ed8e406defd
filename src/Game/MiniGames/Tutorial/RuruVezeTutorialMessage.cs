/*
 * Puts the guide's bubble at one of three heights, fills it with the text of a key and hangs the
 * button below it.
 */
namespace RuruVeze;

/// <summary>The guide with his bubble, and the button below it.</summary>
public sealed class RuruVezeTutorialMessage : SceneComponent
{
    private const float ButtonGap = 24;

    public required NpcChatItem Chat { get; init; }

    public required SceneObject ContinueButton { get; init; }

    public static Vector2 GetMessagePosition(RuruVezeTutorialTextPosition position) => new(0, Stage.Height / 2 - position switch
    {
        RuruVezeTutorialTextPosition.Top => 250,
        RuruVezeTutorialTextPosition.Bottom => 860,
        _ => 560,
    });

    public void ShowMessage(string textKey, RuruVezeTutorialTextPosition position, bool showContinue)
    {
        Box.Position = GetMessagePosition(position);
        Chat.ShowChat(Texts.Get(textKey));
        // Half of both heights is the distance between the two middles: a bubble 200 high and a
        // button 84 high give -142, and the gap makes it -166. It is read after ShowChat, once the
        // new text is set.
        ContinueButton.Box.Y = -(Chat.Bubble.Box.Height + ContinueButton.Box.Height) / 2 - ButtonGap;
        ContinueButton.Active = showContinue;
        ContinueButton.PopIn(Motion.PopupIn);
    }

    public void HideMessage() => Chat.HideChat();
}
