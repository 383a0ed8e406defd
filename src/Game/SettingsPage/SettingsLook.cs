/*
 * Builds the settings page as a tree of scene objects and hands its live parts to a SettingsSlide.
 * Make creates the slide first, because Row, Way and AdFree return parts that already sit in
 * objects of their own; it then groups those objects into a card of switches, the language
 * selector and a grid of buttons, and PageLook.Make puts the page together. What the parts show
 * and do is decided later, by SettingsSlide. Positions are fixed numbers on a page 750 wide: 24 +
 * 702 + 24.
 */
using Game.Start;

namespace Game.SettingsPage;

internal static class SettingsLook
{
    /// <summary>
    /// The key is built from the name of the enum member, so renaming SlideType.Settings changes
    /// the key too.
    /// </summary>
    [Template(SlidesScript.SLIDE_RES_DIR + nameof(SlideType.Settings))]
    public static SceneObject Make()
    {
        // Made ahead of the slide because two places share it: AdFree shows the chip, and the
        // slide sets the end of its countdown.
        var timeLeft = new CountdownChip(TimeBy.Server, "time_left");
        var slide = new SettingsSlide
        {
            Sound = Row("Sound", "speaker-high-volume", Colours.SurfaceQuiet, "settings_sound", "settings_sound_description"),
            Challenges = Row("Challenges", "handshake", Colours.OwnRow, "settings_challenges", "settings_challenges_description"),
            Chat = Row("Chat", "speech-balloon", Colours.Pink, "chat_setting", "chat_setting_description"),
            DeviceSyncButton = Way("LinkDevice", "devices-fill", "settings_link_device"),
            HelpCentreButton = Way("HelpCentre", "question-fill", "settings_help_centre"),
            UnblockPlayersButton = Way("BlockedPlayers", "prohibit-bold", "settings_blocked_players"),
            PrivacyControlsButton = Way("Privacy", "shield-check-fill", "settings_privacy"),
            LicencesButton = new Button { Font = Fonts.Chip, Text = { Key = "settings_licences" } },
            AdFree = AdFree(timeLeft),
            AdFreeTimeLeft = timeLeft.Countdown,
            Version = new Text { Font = Fonts.Small },
            UserId = new Text { Font = Fonts.Small },
        };
        // Sound, Challenges and Chat are components, so their Object is added here, which brings
        // the whole row along.
        var switches = new SceneObject("Switches")
        {
            House.Card(),
            new Column { Padding = new Edges(0, 19) },
            slide.Sound.Object,
            slide.Challenges.Object,
            slide.Chat.Object,
        };
        var language = new SceneObject("Language", Box.Sized(702, 126))
        {
            new Panel { Radius = Radii.Pill, Shadow = Shadows.Card },
            LanguageSelectorLook.Make(Box.Fill).Object,
        };
        // Two cells of 342 and the gap of 18 make 702, the width of the cards above.
        var ways = new SceneObject("Ways")
        {
            new Grid { Cell = new(342, 104), Columns = 2, Spacing = 18, RowSpacing = 26 },
            slide.DeviceSyncButton.Object,
            slide.HelpCentreButton.Object,
            slide.UnblockPlayersButton.Object,
            slide.PrivacyControlsButton.Object,
        };
        // LicencesButton, Version and UserId were made without an object, so they get one here.
        // The last two lines touch: 1240 + 28 = 1268.
        return PageLook.Make(
            slide,
            "settings_title",
            PageLook.Hill(),
            new SceneObject("Rows", Box.At(24, PageLook.Top, 702, 960)) { new Column { Spacing = 22 }, switches, language, ways, slide.AdFree },
            new SceneObject("ShowLicences", Box.At(275, 1170, 200, 52)) { slide.LicencesButton },
            new SceneObject("Version", Box.At(24, 1240, 702, 28)) { slide.Version },
            new SceneObject("UserId", Box.At(24, 1268, 702, 28)) { slide.UserId });
    }

    /// <summary>A white button with a sign and its name at the left.</summary>
    public static Button Way(string name, string sign, string term, Box? box = null)
    {
        // The button, the picture and the label share one object, and Get returns the button from
        // it. A caller that places the button must therefore add its Object, not the button
        // itself.
        var button = new Button { Kind = ButtonKind.Secondary, Radius = Radii.ActionButton };
        var label = new Text { Key = term, Font = Fonts.Subheading, Align = Align.Left, Wraps = true, LineHeight = 1.1f };
        return new SceneObject(name, box)
        {
            button,
            House.Picture("signs/" + sign, Box.At(24, 30, 44, 44)),
            new SceneObject("Name", Box.Inset(82, 0, 28, 0)) { label },
        }.Get<Button>()!;
    }

    private static SettingsRow Row(string name, string picture, SKColor disc, string title, string description)
    {
        // The row keeps its toggle and both texts, so that Lock can change them after the page is
        // built.
        var row = new SettingsRow
        {
            Toggle = new Toggle(),
            Title = new Text { Key = title, Font = Fonts.Heading, Align = Align.Left },
            Description = new Text { Key = description, Font = Fonts.Note, Align = Align.Left },
        };
        // Everything is set out for a height of 112: the disc takes 20 + 72 + 20 and the switch 28
        // + 56 + 28. The switch ends at 572 + 104 = 676, which leaves 26 at the right, as much as
        // the disc has at the left. The description ends at 118 + 444 = 562, 10 short of the
        // switch.
        return new SceneObject(name + "Row", Box.Sized(702, 112))
        {
            new SceneObject("Disc", Box.At(26, 20, 72, 72)) { new Ellipse { Fill = disc }, House.Picture("objects/" + picture, Box.Sized(50, 50)) },
            new SceneObject("Title", Box.At(118, 20, 440, 42)) { row.Title },
            new SceneObject("Description", Box.At(118, 58, 444, 32)) { row.Description },
            new SceneObject(name + "Switch", Box.At(572, 28, 104, 56)) { row.Toggle },
            row,
        }.Get<SettingsRow>()!;
    }

    /// <summary>
    /// The label ends at 94 + 340 = 434, 12 before the time left.
    /// </summary>
    private static SceneObject AdFree(CountdownChip timeLeft) => new("AdFree", Box.Sized(702, 96))
    {
        new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Pill },
        new LayoutPart { GapBefore = 18 },
        House.Picture("objects/television", Box.At(26, 22, 52, 52)),
        House.Label("settings_no_adverts", Box.At(94, 0, 340, 96), Fonts.Subheading, Align.Left),
        new SceneObject("TimeLeft", Box.At(446, 28, 230, 40).HeldAt(1, 0.5f)) { timeLeft },
    };
}
