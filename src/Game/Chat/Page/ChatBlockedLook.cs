/*
 * Builds the panel that covers the chat page for a blocked opponent, and the ChatBlockManager that
 * shows and hides it. Make receives the chat area and the options button because the manager
 * switches them off while the panel is on. The panel starts hidden.
 */
using Game.Match.Tiles;
using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Game.Chat;

internal static class ChatBlockedLook
{
    public static ChatBlockManager Make(SceneObject chatArea, SceneObject optionsButton)
    {
        var (unblock, close, face) = (Buttons.White("chat_unblock"), Buttons.Primary("chat_back_to_match"), new Portrait());
        unblock.Kind = ButtonKind.OnBlue;
        unblock.Shadow = close.Shadow = Shadows.ButtonOnMat;
        unblock.Text.ShrinkTo = close.Text.ShrinkTo = 0.7f;
        var mat = MatLook.Ground();
        // The same shift that ChatBubbleScrollArea gives the page's mat while the shelf is down
        // and the field has one line, so the ground doesn't jump when the panel appears.
        mat.Box.Shift = new Vector2(0, -ChatBubbleScrollArea.ShelfHeight);
        // The face has an object of its own so that the opacity pales nothing else. Its middle is
        // 251 + 100 and 272 + 100, the centre (351, 372) of the two large discs.
        var paled = new SceneObject("Face", Box.At(251, 272, 200, 200)) { face };
        paled.Opacity = 0.6f;
        // Order matters, as later pieces cover earlier ones: 352 below 276 leaves a ring of 38,
        // and 104 below 88 a white rim of 8 around the sign.
        var panel = new SceneObject("Blocked")
        {
            mat,
            new SceneObject("Sheet", Box.At(24, 148, 702, 962))
            {
                new Panel { Radius = Radii.Panel, Shadow = Shadows.ScoreCard },
                Disc(new(351, 372), 352, Colours.Page),
                Disc(new(351, 372), 276, Colours.Locked),
                paled,
                Disc(new(436, 446), 104, SKColors.White),
                Disc(new(436, 446), 88, Colours.DarkBlue),
                new SceneObject("Sign", Box.Around(new(436, 446), 58))
                {
                    new Picture { Name = "signs/prohibit-bold", Tint = SKColors.White },
                },
                OpponentNameText.Label("chat_blocked_title", Box.At(40, 580, 622, 60), Fonts.PopupTitle),
                new SceneObject("Words", Box.At(60, 640, 582, 76)) { new Text { Key = "chat_blocked", Wraps = true, MaxLines = 2 } },
            },
            new SceneObject("Unblock", Box.At(24, 1170, 300, 92)) { unblock },
            new SceneObject("BackToMatch", Box.At(338, 1170, 388, 92)) { close },
        }.Hidden();
        // The manager is returned without being put into the panel. The caller places it
        // elsewhere, so it isn't inactive along with what it controls.
        return new ChatBlockManager
        {
            Panel = panel,
            Face = face,
            ChatParentArea = chatArea,
            OptionsButton = optionsButton,
            UnblockButton = unblock,
            CloseButton = close,
        };
    }

    private static SceneObject Disc(SKPoint middle, float size, SKColor colour) =>
        new("Disc", Box.Around(middle, size)) { new Panel { Fill = colour, Radius = Radii.Pill } };
}
