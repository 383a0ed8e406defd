/*
 * Assembles the chat page and wires its components to each other. Make builds the parts in the
 * order in which they need one another, puts them into one tree and hands them to ChatSlide,
 * ChatMessageManager and ChatBubbleScrollArea. The helpers below each build one region and return
 * its component, whose Object is the piece to place. Positions fit the state with the shelf up;
 * ChatBubbleScrollArea changes them while it moves.
 */
using Game.Match.Card;
using Game.Match.Header;
using Game.Match.Tiles;
using Global.ChatSystem;
using Global.ChatSystem.UI;

namespace Game.Chat;

/// <summary>The match's screen as a conversation: the card holds what was said, the mat the phrases and the field.</summary>
internal static class ChatLook
{
    /// <summary>
    /// Phrase picks by position, so the order must follow the values of ChatMessages, and each
    /// value needs a picture; a missing one would throw while the page is built.
    /// </summary>
    private static readonly string[] PhrasePictures =
        ["waving-hand", "four-leaf-clover", "star-struck", "clapping-hands", "smiling-face-with-hearts", "face-with-steam-from-nose"];

    [Template(SlidesScript.SLIDE_RES_DIR + nameof(SlideType.Chat))]
    public static SceneObject Make()
    {
        // The smiley is made first because two parts share it: the input shows it, and the shelf
        // takes it as its StickerButton.
        var (view, smiley) = (Conversation(), new ClickArea());
        var (input, shelf) = (Input(smiley), Shelf(smiley));
        var sheet = Sheet(view.Object);
        // The phrases are children of the mat, so they move along when ChatBubbleScrollArea shifts
        // it.
        var mat = new SceneObject("Mat") { MatLook.Ground(), shelf.Object };
        // One parent for all that a block hides: ChatBlockManager switches this object as a whole.
        var area = new SceneObject("ChatArea") { mat, sheet, input.Object };
        var (dots, close) = (HeadLook.Disc("signs/dots-three-bold"), HeadLook.Disc("signs/x-bold"));
        var more = new SceneObject("ChatOptions", Box.At(20, 44, 60, 60)) { dots };
        var (titleBar, block, welcome) = (TitleBar(), ChatBlockedLook.Make(area, more), new ChatWelcomeMessage());
        // Built from last to first, since the report takes the completion sheet and the options
        // take the report.
        var complete = ChatSheetsLook.Complete();
        var report = ChatSheetsLook.Report(complete);
        var options = ChatSheetsLook.Options(report);
        var spawner = new ChatBubbleSpawner { View = view, WelcomeMessage = welcome };
        var messages = new ChatMessageManager { ChatInput = input, Spawner = spawner };
        close.Sound = "UIClickBackward";
        // The order is also that of the layers: the block panel covers the chat area, the title
        // bar and its buttons stay above both, and the sheets lie over these. ChatBlockManager is
        // added to the page itself, outside the panel that it hides.
        return new SceneObject("ChatPage")
        {
            new Panel { Fill = Colours.Sky },
            area,
            block.Panel,
            titleBar.Object,
            more,
            new SceneObject("CloseChat", ChatButtonLook.ButtonPlace) { close },
            options.Object,
            report.Object,
            complete.Object,
            Testers.ChatDebugLook.Make(),
            spawner,
            messages,
            block,
            welcome,
            new ChatBubbleScrollArea { Sheet = sheet, Mat = mat, Shelf = shelf, Line = input.Line },
            new ChatSlide
            {
                TitleBar = titleBar,
                WelcomeMessage = welcome,
                Messages = messages,
                Shelf = shelf,
                BlockManager = block,
                Options = options,
                OptionsButton = dots,
                CloseButton = close,
            },
        };
    }

    /// <summary>
    /// Held at its top, so a new height moves only the lower edge. With the shelf down it is 520 +
    /// 442 = 962 high, the size of the sheet in ChatBlockedLook.
    /// </summary>
    private static SceneObject Sheet(SceneObject conversation) => new("Sheet", Box.At(24, 148, 702, 520).HeldAt(0.5f, 1))
    {
        new Panel { Radius = Radii.Panel, Shadow = Shadows.ScoreCard },
        conversation,
    };

    private static ChatTitleBar TitleBar()
    {
        var bar = new ChatTitleBar
        {
            Player = PlayerHeaderLook.Make("Player", Align.Left, Colours.Orange),
            Opponent = PlayerHeaderLook.Make("Opponent", Align.Right, Colours.Purple),
            Multiplier = new Text(),
            RoundLabel = new Chip(),
        };
        // Adding bar to this object makes it bar.Object, which Make places; the discarded variable
        // isn't needed. The tabs come first to lie behind the headers, and take no hits.
        _ = new SceneObject("TitleBar")
        {
            new SceneObject("Tabs") { new BothTabs { TakesHits = false } },
            bar.Player.Object,
            bar.Opponent.Object,
            HeadLook.Blossom(bar.Multiplier),
            ScoreCardLook.RoundLabel(bar.RoundLabel),
            bar,
        };
        return bar;
    }

    private static ScrollView Conversation()
    {
        var note = new Text { Key = "chat_be_respectful", Colour = Colours.TextSoft, Wraps = true, MaxLines = 2 };
        // The height of 84 is the start for ChatBubbleSpawner, which puts the first piece below it
        // and lets the column grow.
        var column = new SceneObject("Messages", Box.At(0, 0, ChatBubbleLook.Width, 84))
        {
            new SceneObject("Note", Box.At(131, 14, 440, 76)) { note },
        };
        var view = new ScrollView { Content = column };
        _ = new SceneObject("Conversation", Box.Inset(0, 20, 0, 0)) { new Mask { Radius = Radii.Panel }, view, column };
        return view;
    }

    private static PresetMessageContainer Shelf(Clickable smiley)
    {
        // Select passes each value's index along, which Phrase uses for place and picture.
        var shelf = new PresetMessageContainer { ChatOptions = [.. Enum.GetValues<ChatMessages>().Select(Phrase)], StickerButton = smiley };
        _ = new SceneObject("Phrases") { shelf.ChatOptions.Select(option => option.Object), shelf };
        return shelf;
    }

    private static ChatOption Phrase(ChatMessages message, int place)
    {
        var option = new ChatOption
        {
            ChatMessage = message,
            Button = new Button { Radius = Radii.Panel, Shadow = Shadows.ButtonOnMat, Sound = "" },
            MyText = new Text { Font = Fonts.Button, Align = Align.Left, ShrinkTo = 0.7f },
        };
        // Two columns, filled row by row. Place 3 gives 3 % 2 = 1 and 3 / 2 = 1, so it lies at 24
        // + 358 = 382 and 728 + 140 = 868.
        _ = new SceneObject($"Say {message}", Box.At(24 + place % 2 * 358, 728 + place / 2 * 140, 344, 108))
        {
            option.Button,
            House.Picture("objects/" + PhrasePictures[place], Box.At(24, 22, 64, 64)),
            new SceneObject("Words", Box.At(100, 24, 216, 56)) { option.MyText },
            option,
        };
        return option;
    }

    private static ChatInputLine Input(ClickArea smiley)
    {
        var input = new ChatInputLine
        {
            Line = new InputField { Grows = true, Padding = new Edges(84, 0, 28, 0), Placeholder = { Key = "chat_placeholder" } },
            SendButton = new Button { Kind = ButtonKind.Primary, Icon = "signs/paper-plane-right-fill", Shadow = Shadows.ButtonOnMat },
        };
        _ = new SceneObject("Input")
        {
            new SceneObject("ChatField", Box.At(24, 1170, 594, 92).HeldAt(0.5f, 0)) { input.Line },
            new SceneObject("Smiley", Box.At(30, 1176, 76, 80)) { smiley, House.Picture("signs/smiley-fill", Box.Sized(44, 44, 3, 0)) },
            new SceneObject("Send", Box.At(634, 1170, 92, 84)) { input.SendButton },
            input,
        };
        return input;
    }

    /// <summary>Both players' tabs, white as the sheet that they grow from.</summary>
    private sealed class BothTabs : Shape
    {
        protected override SKPath MakeOutline(SKRect rect)
        {
            // The tabs span 92 to 340 and 410 to 658, with feet that curve outwards to 70 and 680.
            // They end at 152, 4 below the sheet's top at 148, so that no seam shows between them.
            using var drawn = SKPath.ParseSvgPathData(
                "M70 148a22 22 0 0 0 22-22V54a30 30 0 0 1 30-30H310a30 30 0 0 1 30 30V148H410V54a30 30 0 0 1 30-30H628"
                + "a30 30 0 0 1 30 30V126a22 22 0 0 0 22 22V152H70z");
            using var placed = new SKPathBuilder();
            // The path is drawn from the origin and has to be moved to where the shape lies.
            placed.AddPath(drawn, SKMatrix.CreateTranslation(rect.Left, rect.Top));
            return placed.Detach();
        }
    }
}
