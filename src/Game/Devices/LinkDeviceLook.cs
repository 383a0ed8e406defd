/*
 * Builds the scene objects of the linking menu and of three pages with a text field. Each template
 * method makes a slide component and hands it the very buttons and field that are placed on the
 * page, so that the slide hears what the player does there. The menu goes straight to
 * PageLook.Make, while the typing pages go through Form, which adds the onlookers, the hill and
 * the card. What follows a click or a typed letter is left to the slides.
 */
using Game.SettingsPage;

namespace Game.Devices;

/// <summary>The menu of linking, and the pages on which something is typed.</summary>
internal static class LinkDeviceLook
{
    private const string Folder = SlidesScript.SLIDE_RES_DIR;

    /// <summary>
    /// X and Y are the middle of each picture, since Form puts a box of 136 around them.
    /// </summary>
    private static readonly (string Name, float X, float Y)[] Onlookers =
        [("rabbit-face", 154, 1116), ("panda", 306, 1136), ("koala", 464, 1164), ("frog", 618, 1174)];

    /// <summary>
    /// Starts and ends at 0, so the tiles rest in their own place again after swinging 8 to either
    /// side.
    /// </summary>
    private static readonly Clip Wrong = new("WrongCode", 0.3f)
    {
        ClipTrack.ShiftX("", (0, 0), (0.05f, -8), (0.125f, 8), (0.2f, -8), (0.3f, 0)),
    };

    /// <summary>
    /// The path is made from the name of the SlideType member, so renaming that member changes the
    /// path of the template too.
    /// </summary>
    [Template(Folder + nameof(SlideType.LinkDeviceMain))]
    public static SceneObject Menu()
    {
        var slide = new LinkDeviceSlide
        {
            CodeDisplayButton = SettingsLook.Way("ShowCode", "qr-code-bold", "syncing_show_code", Box.At(24, 706, 702, 104)),
            CodeInputButton = SettingsLook.Way("TypeCode", "keyboard-fill", "syncing_type_code", Box.At(24, 836, 702, 104)),
            RegisterEmailButton = SettingsLook.Way("RegisterEmail", "at-bold", "syncing_register_title", Box.At(24, 966, 702, 104)),
            RecoverFromEmailButton = SettingsLook.Way(
                "RecoverByEmail", "envelope-simple-fill", "syncing_recover_title", Box.At(24, 1096, 702, 104)),
        };
        return PageLook.Make(
            slide,
            "settings_link_device",
            Card(490, "syncing_description", 100, isComing: false),
            slide.CodeDisplayButton.Object,
            slide.CodeInputButton.Object,
            slide.RegisterEmailButton.Object,
            slide.RecoverFromEmailButton.Object);
    }

    [Template(Folder + nameof(SlideType.LinkDeviceCodeInput))]
    public static SceneObject CodeInput()
    {
        var shake = new ClipPlayer(Wrong);
        // The row carries the same player that the slide is given, which lets the slide shake the
        // tiles.
        var code = new SceneObject("Code", Box.At(0, 446, 702, 62)) { new Row { Along = Place.Middle, Spacing = 5 }, shake };

        // The tiles show what is typed; the field over them only listens.
        var unseen = new Text { Colour = SKColors.Transparent };
        var field = new TextField { Text = unseen, CaretColour = SKColors.Transparent, SelectionColour = SKColors.Transparent };
        var slide = new LinkDeviceCodeInput { Field = field, ConfirmButton = Confirm("syncing_link"), Code = code, Shake = shake };
        // Reaches 20 above and 20 below the tiles, from 426 to 528 against their 446 to 508. It
        // comes after them in the form so that it lies on top.
        var listener = new SceneObject("CodeField", Box.At(0, 426, 702, 102))
        {
            field,
            new SceneObject("Room") { new Mask(), new SceneObject("Words") { unseen } },
        };
        return Form(slide, "syncing_type_code", "syncing_find_code", 50, code, listener);
    }

    [Template(Folder + nameof(SlideType.LinkDeviceRegisterEmail))]
    public static SceneObject RegisterEmail()
    {
        var input = Address();
        var slide = new LinkDeviceRegisterEmail { Field = input.Field, ConfirmButton = Confirm("syncing_save") };
        return Form(slide, "syncing_register_title", "syncing_register_description", 90, input.Object);
    }

    [Template(Folder + nameof(SlideType.LinkDeviceRecoverFromEmail))]
    public static SceneObject RecoverFromEmail()
    {
        var input = Address();
        var slide = new LinkDeviceRecoverFromEmail { Field = input.Field, ConfirmButton = Confirm("syncing_send_code") };
        return Form(slide, "syncing_recover_title", "syncing_recover_description", 90, input.Object);
    }

    /// <summary>
    /// The order is from back to front: onlookers, hill, card. The confirm button is put into the
    /// card after the fields, so a page passes only its fields.
    /// </summary>
    private static SceneObject Form(LinkDeviceForm slide, string title, string term, float textHeight, params SceneObject[] fields) =>
        PageLook.Make(
            slide,
            title,
            [
                .. Onlookers.Select(friend => House.Picture("objects/" + friend.Name, Box.Around(new(friend.X, friend.Y), 136))),
                PageLook.Hill(),
                Card(750, term, textHeight, isComing: slide is not LinkDeviceRegisterEmail, [.. fields, slide.ConfirmButton.Object]),
            ]);

    /// <summary>
    /// At a width of 702, a description that starts at 36 and is 630 wide leaves 36 free on the
    /// right as well.
    /// </summary>
    private static SceneObject Card(float height, string term, float textHeight, bool isComing, params IEnumerable<SceneObject> things) =>
        new("Card", Box.At(24, PageLook.Top, 702, height))
        {
            House.Card(),
            LinkDeviceCodeLook.Art(isComing),
            new SceneObject("Description", Box.At(36, 372, 630, textHeight)) { new Text { Key = term, Wraps = true } },
            things,
        };

    /// <summary>
    /// The pages need both the field, to read it, and the object, to place it. Returning the input
    /// gives them both, through Field and Object.
    /// </summary>
    private static InputField Address()
    {
        var input = new InputField
        {
            Back = Colours.SurfaceQuiet,
            Placeholder = { Key = "syncing_email_placeholder" },
            Field = { Limit = 254 },
        };
        return new SceneObject("Email", Box.At(36, 474, 630, 76)) { input }.Get<InputField>()!;
    }

    /// <summary>
    /// Centred on the card: (702 - 420) / 2 = 141. LinkDeviceForm turns the object on and off,
    /// beginning in its Start, according to CanSend.
    /// </summary>
    private static Button Confirm(string term) =>
        new SceneObject("Send", Box.At(141, 582, 420, 104).HeldAt(0.5f, 0.5f)) { Buttons.Primary(term).Large() }.Get<Button>()!;
}
