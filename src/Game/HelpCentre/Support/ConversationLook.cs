/*
 * Builds the scene objects of the support conversation and keeps no state of its own. Make
 * assembles the whole screen and returns the SupportConversation that runs it, which then asks for
 * one row per day, message or draft. Message rows all come from Bubble, which fits the bubble to
 * its text and leaves a strip of NoteHeight below it. Note fills that strip with the hour, a sign
 * or a reason.
 */
using System.Globalization;
using Game.Chat;

namespace KovCenterTool;

/// <summary>The conversation with support: its bubbles lie on the left, the player's on the right.</summary>
internal static class ConversationLook
{
    private const float Width = 702;
    private const float WidestText = 468;
    private const float Padding = 26;
    private const float BesideFace = 88;
    private const float NoteHeight = 36;
    private const int LongestMessage = 2000;

    private static readonly SKColor Failed = SKColor.Parse("#A5330A");

    public static SupportConversation Make()
    {
        var list = new ScrollList(new Column { Padding = new Edges(24, 20, 24, 44), Spacing = 14 });
        var line = new InputField
        {
            Font = Fonts.Subheading,
            Back = Colours.SurfaceQuiet,
            Grows = true,
            MostLines = 4,
            Padding = new Edges(28, 22, 28, 22),
            Placeholder = { Key = "support_placeholder" },
            Field = { Limit = LongestMessage },
        };
        var send = new Button { Kind = ButtonKind.Primary, Icon = "signs/paper-plane-right-fill" };
        var (back, done) = (BarLooks.Back(), BarLooks.Done());
        // Get picks the controller out of the components just added, so the caller receives that
        // and not the root object.
        return new SceneObject("Conversation")
        {
            PageLook.Ground(),
            new SceneObject("Messages", Box.At(0, 104, 750, 1118).HeldAt(0.5f, 1)) { list },
            House.Label("support_title", Box.At(100, 0, 550, 104), Fonts.PopupTitle),
            back.Object,
            done.Object,
            new SceneObject("Writing", Box.At(0, 1198, 750, 136).HeldAt(0.5f, 0))
            {
                new SceneObject("Ground", Box.Inset(0, 0, 0, -Radii.Mat)) { new Panel { Radius = Radii.Mat, Shadow = Shadows.Card } },
                new SceneObject("Line", FromBottom(24, 26, 596)) { line },
                new SceneObject("Send", FromBottom(638, 30, 88)) { send },
                new WritingBar { Line = line, List = list },
            },
            new SlidesIn(),
            new SupportConversation { List = list, Line = line, SendButton = send, BackButton = back.Button, DoneButton = done.Button },
        }.Get<SupportConversation>()!;
    }

    public static SceneObject Day(string day) => ChatBubbleLook.Date(day);

    public static SceneObject Theirs(string text, DateTime? time)
    {
        var row = Bubble(text, isMine: false);
        // The face ends level with the bubble, above the note strip: for a bubble 100 high the row
        // is 136, and the face spans 24 to 100.
        row.Add(new SceneObject("Face", Box.At(0, row.Box.Height - NoteHeight - 76, 76, 76))
        {
            new Ellipse { Fill = Colours.Surface }, House.Picture("own/guide-portrait", Box.Sized(68, 68)),
        });
        // Without a time, as for the greeting, the note is just the name.
        return Note(row, Place.Start, Words(Texts.Get("support_name") + (time is { } at ? " · " + Hour(at) : ""), Colours.Text));
    }

    /// <summary>
    /// The strip for the note stays empty, so the row keeps its height when the message is later
    /// shown as stored or unsent.
    /// </summary>
    public static SceneObject OnItsWay(string text) => Bubble(text, isMine: true);

    public static SceneObject Stored(string text, DateTime time) =>
        Note(OnItsWay(text), Place.End, Words(Hour(time), Colours.Text), Sign("check-bold", Colours.Text));

    /// <summary>
    /// The reason is a key for Texts, not the words themselves. What a click on the retry area does
    /// is up to the caller.
    /// </summary>
    public static SceneObject Unsent(string text, string reason, ButtonArea retry)
    {
        var row = Note(OnItsWay(text), Place.End, Sign("warning-circle-fill", Failed), Words(Texts.Get(reason), Failed));
        row.Add(new SceneObject("Retry") { retry });
        return row;
    }

    public static void Rise(SceneObject row)
    {
        row.Opacity = 0;
        // As part runs from 0 to 1, the shift goes from -24 to 0, so the row comes to rest without
        // any shift.
        row.Count(0, 1, Motion.PopupIn, part => (row.Opacity, row.Box.Shift) = (part, new Vector2(0, 24 * (part - 1)))).With(Ease.OutQuart);
    }

    private static SceneObject Bubble(string text, bool isMine)
    {
        var (fill, ink) = isMine ? (Colours.DarkBlue, Colours.Surface) : (Colours.Surface, Colours.Text);
        var words = new Text { Content = text, Colour = ink, Align = Align.Left, Wraps = true, Fits = false, BreaksEvenly = false };
        // A text that fits on one line sets the width itself: 300.4 measured gives 301 + 2 = 303.
        // Above 468, as with 466.2 giving 469, the text wraps and Narrowed finds the width.
        var inner = MathF.Ceiling(words.Measure().X) + 2 is <= WidestText and var oneLine ? oneLine : Narrowed(words);
        var (width, height) = (inner + 2 * Padding, words.HeightAt(inner) + 34);
        return new SceneObject("Message", Box.Sized(Width, height + NoteHeight))
        {
            new SceneObject("Bubble", Box.At(isMine ? Width - width : BesideFace, 0, width, height))
            {
                new Panel { Fill = fill, Radius = Radii.ActionButton },
                new SceneObject("Corner", Box.At(isMine ? width - 40 : 0, height - 40, 40, 40)) { new Panel { Fill = fill, Radius = 10 } },
                new SceneObject("Words", Box.Inset(Padding, 0, Padding, 0)) { words },
            },
        };
    }

    /// <summary>The least width in which a text takes no more lines than in the widest bubble.</summary>
    private static float Narrowed(Text text)
    {
        const float Step = 10;
        var width = WidestText;
        var height = text.HeightAt(width);
        // Goes down in steps of 10 until the next one would add a line. If a text needs two lines
        // down to a width of 390, it stops at 398, as 388 would take three. The first condition
        // keeps the width above zero.
        while (width > Step && text.HeightAt(width - Step) <= height)
        {
            width -= Step;
        }

        return width;
    }

    /// <summary>
    /// Changes the row it is given and returns the same one. The row's height must already include
    /// the strip, as it does from Bubble, or the note would cover the text.
    /// </summary>
    private static SceneObject Note(SceneObject row, Place side, params IEnumerable<SceneObject> parts)
    {
        row.Add(new SceneObject("Note", Box.At(BesideFace + 10, row.Box.Height - NoteHeight, Width - BesideFace - 18, NoteHeight))
        {
            new Row { Along = side, Spacing = 6 }, parts,
        });
        return row;
    }

    private static SceneObject Words(string text, SKColor colour) =>
        new("Words") { new Text { Content = text, Font = Fonts.Small, Colour = colour } };

    private static SceneObject Sign(string name, SKColor colour) =>
        new("Sign", Box.Sized(22, 22)) { new Picture { Name = "signs/" + name, Tint = colour } };

    private static string Hour(DateTime time) => time.ToString("HH:mm", CultureInfo.InvariantCulture);

    /// <summary>
    /// Here x is the left edge, though the pivot is in the middle: 24 with a width of 596 puts the
    /// centre at 322. Anchoring to the bottom keeps the field and the button in place while
    /// WritingBar makes the bar taller.
    /// </summary>
    private static Box FromBottom(float x, float y, float width) =>
        new()
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = Vector2.Zero,
            Pivot = new(0.5f, 0),
            Offset = new(x + width / 2, y),
            Size = new(width, 84),
        };
}
