/*
 * Builds the testers' chat tools: a bug button, and a popup with a sheet that holds either the
 * facts of one thread or a list of threads. Make is the entry and returns both under one object,
 * with the popup closed. Details and Item create the texts and hand them to the components that
 * fill them later. Each component is added to the object it controls, so that its Object leads
 * back to that object.
 */
using Game.Match.Header;
using Global.ChatSystem.DebugUI;

namespace Game.Testers;

internal static class ChatDebugLook
{
    /// <summary>
    /// The width of a thread's row. The sheet is 24 wider, which leaves a margin of 12 at each
    /// side.
    /// </summary>
    private const float Width = 620;

    public static SceneObject Make()
    {
        // The popup is built first because the button's component needs it in order to open it.
        var (button, popup) = (HeadLook.Disc("signs/bug-fill"), Popup());
        return new SceneObject("ChatDebug")
        {
            new SceneObject("ChatDebugButton", Box.At(40, 164, 60, 60)) { button, new ChatDebugButton { Button = button, Popup = popup } },
            popup.Object,
        };
    }

    public static DebugChatItem Item()
    {
        var item = new DebugChatItem
        {
            Button = new ClickArea(),
            ItemBg = Plain.Card(),
            RoomTypeText = Plain.Label(align: Align.Centre),
            RandomWordsText = Plain.Label(),
            ChatIdText = new Text { Font = Plain.Small, Colour = Colours.TextSoft, Align = Align.Left },
            MsgCountText = Plain.Label(align: Align.Right),
        };
        // The new object needs no variable: the item is added to it, and callers reach it through
        // item.Object.
        _ = new SceneObject("Thread", Box.Sized(Width, 76))
        {
            item.ItemBg,
            item.Button,
            new SceneObject("Type", Box.At(14, 14, 48, 48)) { new Panel { Fill = Colours.Pale, Radius = 10 }, item.RoomTypeText },
            new SceneObject("Words", Box.At(76, 8, 450, 32)) { item.RandomWordsText },
            new SceneObject("Id", Box.At(76, 38, 450, 30)) { item.ChatIdText },
            new SceneObject("Count", Box.At(530, 0, 74, 76)) { item.MsgCountText },
            item,
        };
        return item;
    }

    private static ChatDebugPopup Popup()
    {
        var (swap, close) = (Plain.Button("Details / Threads"), Plain.Button("Close", sign: "x-bold"));
        var list = new DebugChatListMenu { List = new ScrollList() };
        var popup = new ChatDebugPopup { RootMenu = Details(), ListMenu = list, SwapButton = swap, CloseButton = close };
        // The later parts lie over the earlier ones: the dimmed ground, then the sheet with its
        // contents. Details and Threads fill the same area, which ends 72 above the sheet's bottom
        // to leave room for the two buttons at 400.
        _ = new SceneObject("ChatDebugPopup")
        {
            new Panel { Fill = Colours.Dim },
            new SceneObject("Sheet", Box.Sized(Width + 24, 460))
            {
                new Panel { Fill = Plain.Ground, Radius = 22 },
                popup.RootMenu.Object,
                new SceneObject("Threads", Box.Inset(12, 12, 12, 72)) { list.List, list },
                new SceneObject("Swap", Box.At(12, 400, 305, Plain.RowHeight)) { swap },
                new SceneObject("Close", Box.At(327, 400, 305, Plain.RowHeight)) { close },
            },
            popup,
        };
        // The popup starts closed with the details in front. Exactly one of the two views must be
        // active here, because the swap button only exchanges their states. This has to come after
        // both components have been placed in objects.
        list.Object.Active = popup.Object.Active = false;
        return popup;
    }

    private static DebugChatRootMenu Details()
    {
        var card = new SceneObject("Details", Box.Inset(12, 12, 12, 72)) { Plain.Card() };
        var menu = new DebugChatRootMenu
        {
            RandomWordsText = Row("Words", 0),
            ChatIDText = Row("Thread", 1),
            ChatTypeText = Row("Type", 2),
            MessageCountText = Row("Messages", 3),
            FirstMessageDateText = Row("First", 4),
            LastMessageDateText = Row("Last", 5),
            ParticipantsText = Row("Participants", 6),
        };
        // Placing the menu on the card makes the card its Object, which Popup puts on the sheet
        // and the swap button turns on and off.
        card.Add(menu);
        return menu;

        // Adds a label and an empty value side by side to the card and returns the value for the
        // menu to fill. The place counts rows from 0, so the first row starts at 10 and each next
        // one a row height lower.
        Text Row(string label, int place)
        {
            var (value, top) = (Plain.Page(), 10 + place * Plain.RowHeight);
            value.Font = Fonts.Note;
            card.Add(new SceneObject("Label", Box.At(16, top, 160, Plain.RowHeight)) { Plain.Label(label) });
            card.Add(new SceneObject(label, Box.At(180, top + 8, 424, 90)) { value });
            return value;
        }
    }
}
