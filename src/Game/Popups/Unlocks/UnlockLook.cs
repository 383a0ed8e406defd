/*
 * Builds the two unlock popups as templates that PopupManager finds by path. Each method first
 * makes its texts, pictures and buttons, then hands the same objects to the builder, which lays
 * them out, and to the popup, which fills them and hooks them up. Both let their main picture
 * arrive with one shared clip.
 */
namespace Game.Popups;

internal static class UnlockLook
{
    /// <summary>
    /// Both tracks run from 0.2 to 0.7 seconds, so the growing and the turning end together;
    /// OutBack overshoots a little before it settles.
    /// </summary>
    private static readonly Clip Arrive = new("UnlockArrive", 0.7f)
    {
        ClipTrack.Scale("", (0.2f, 0), (0.7f, 1, Ease.OutBack)),
        ClipTrack.Angle("", (0.2f, -20), (0.7f, 0, Ease.OutBack)),
    };

    /// <summary>
    /// Must stay POPUP_RES_DIR plus the name of the PopupTypes value, or Show finds no template and
    /// throws.
    /// </summary>
    [Template("Prefabs/Popups/LevelFeatureUnlockedPopup")]
    public static SceneObject Feature()
    {
        var (title, description, picture) = (new Text(), new Text(), new Picture());
        // All three start as primary buttons; Initialise hides the ways that the feature lacks and
        // quiets Continue if one remains.
        var (goOn, toEvent, toTab) = (Buttons.Primary("button_continue"), Buttons.Primary("start_play"), Buttons.Primary("unlock_show_me"));
        return new PopupBuilder(up: -50)
            .Close()
            .Headline("unlock_headline")
            .Behind(Confetti.Make())
            .Art(new Panel { Fill = Colours.Mat }, 300, Rays.Make(Box.Sized(760, 760)), Arriving(picture, 200))
            .Title(title)
            .Body(description)
            .Button(toEvent, "GoToEvent", 400)
            .Button(toTab, "GoToTab", 400)
            .Button(goOn, "Continue", 400)
            .Build(new FeatureUnlockedPopup
            {
                Title = title,
                Description = description,
                FeatureImage = picture,
                ContinueButton = goOn,
                GoToEventButton = toEvent,
                GoToTabButton = toTab,
            });
    }

    [Template("Prefabs/Popups/FrameUnlockedPopup")]
    public static SceneObject Frame()
    {
        var (ground, name, goOn) = (new Panel { Fill = Colours.Sky }, new Text(), Buttons.Primary("button_continue"));
        return new PopupBuilder(up: -50)
            .Headline("unlock_frame_headline")
            .Behind(Confetti.Make())
            .Art(ground, 360, Rays.Make(Box.Sized(760, 760)), Arriving(new Avatar { IsMine = true }, 256))
            .Title(name)
            .Body("unlock_frame_desc")
            .Button(goOn)
            .Build(new FrameUnlockedPopup { ProgressionBackground = ground, FrameName = name, ContinueButton = goOn });
    }

    /// <summary>
    /// The clip sits on a wrapper around the thing, apart from the rays behind it.
    /// </summary>
    private static SceneObject Arriving(Drawable thing, float size) =>
        new("Thing", Box.Sized(size, size)) { thing, new ClipPlayer(Arrive) { PlaysAtOnce = true } };
}
