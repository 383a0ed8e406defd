/*
 * Builds the tab for the player's document: a scrolling page in a card with its bar beside it,
 * four buttons below, and the controller that gets the text, the view and the buttons.
 */
using KOV.Quintle.Debug;

namespace Game.Testers;

internal static class UserstateLook
{
    public static SceneObject Make()
    {
        var text = Plain.Page();
        var view = Plain.Scrolling(text);
        // Made into a list at once, so that the buttons placed below are the same objects that the
        // controller gets.
        var buttons = new[] { "Top", "Page up", "Page down", "Bottom" }.Select(label => Plain.Button(label)).ToList();
        return new SceneObject("UserstateTab")
        {
            new SceneObject("Document", Box.Inset(0, 12, 0, 72))
            {
                new SceneObject("Card", Box.Inset(12, 0, 12, 0)) { Plain.Card(), new Mask(), view, view.Content },
                ScrollBar.Beside(view),
            },
            buttons.Select((button, i) => new SceneObject(button.Label, Box.At(12 + i * 183.5f, 1142, 175.5f, Plain.RowHeight)) { button }),
            new UserstateTabController
            {
                UserStateText = text,
                View = view,
                ScrollToTopButton = buttons[0],
                PageUpButton = buttons[1],
                PageDownButton = buttons[2],
                ScrollToBottomButton = buttons[3],
            },
        };
    }
}
