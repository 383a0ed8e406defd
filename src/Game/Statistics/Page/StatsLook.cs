/*
 * Builds the statistics page as a tree of scene objects and wires its pieces into a StatsSlide.
 * Make creates head, figures, rivalry panels and buttons, stacks them in a scrolling list, and
 * hands the slide references to whatever it must switch or move later. Head, Pencil and Actions
 * each build one piece, using the boxes and sheets of StatsParts. Nothing here knows the player:
 * the slide fills the pieces in once its Init runs.
 */
using static Game.Statistics.StatsParts;

namespace Game.Statistics;

internal static class StatsLook
{
    /// <summary>
    /// The content starts this far down and is shortened by the same amount, so its lower edge
    /// stays at Stage.Height: with a height of 1000 it runs from 98 to 1000.
    /// </summary>
    private const float Strip = 98;

    [Template("Prefabs/Slides/Stats")]
    public static SceneObject Make()
    {
        // One Text object goes to both the head and the figures. Head only stores the reference
        // and doesn't place it in its own tree.
        var title = new Text { Font = Fonts.Heading, Align = Align.Left };
        var (head, figures, rivalry, actions) = (Head(title), new PlayerFiguresLook().Make(title), RivalryPanelsLook.Make(), Actions());
        var list = new ScrollList(new Column { Spacing = Gap, Padding = new Edges(0, 10, 0, 48) });
        var toCome = FiguresToCome.Make();
        // StatsSlide relies on this order: it sets the head's Place to 0 or 1 to swap it with the
        // rivalry panels.
        list.Content.Add([head.Object, rivalry.Object, figures.Object, toCome]);
        head.Object.Add(actions.Object);
        var content = new SceneObject("Panels", Box.At(0, Strip, 750, Stage.Height - Strip)) { list };
        var (loading, retry) = (Spinner.Make(Box.Sized(96, 96)), Buttons.Primary("button_try_again"));
        var failure = Sheet(
            "Failure",
            Box.Sized(640, 420),
            House.Picture("objects/sun-behind-cloud", Box.At(250, 26, 140, 140)),
            Words(new Text { Key = "stats_failed", Font = Fonts.Heading, Wraps = true }, Box.At(36, 170, 568, 96)),
            new SceneObject("Retry", Box.At(140, 284, 360, 88)) { retry });
        // Only the spinner is left showing. The slide drops answers while Content is active, so
        // the content has to start hidden.
        content.Active = failure.Active = false;
        var slide = new StatsSlide
        {
            Loading = loading,
            Failure = failure,
            RetryButton = retry,
            Content = content,
            Head = head,
            Figures = figures,
            FiguresToCome = toCome,
            Rivalry = rivalry,
            Actions = actions,
        };
        return PageLook.Make(slide, null, content, loading, failure);
    }

    private static PlayerHead Head(Text sectionTitle)
    {
        var head = new PlayerHead
        {
            Ground = new Picture { Radius = Radii.Rack },
            Portrait = new Portrait { Ring = 6, Shadow = Shadows.Pill },
            Name = new Text { Font = Fonts.Title, Align = Align.Left, ShrinkTo = 0.55f },
            Tag = new Text { Font = Fonts.Heading, Align = Align.Left },
            PortraitPencil = Pencil(ProfileAvatarNameInitType.Avatar, Box.Around(new(188, 164), 56)),
            NamePencil = Pencil(ProfileAvatarNameInitType.Name, Box.Sized(52, 52)),
            SectionTitle = sectionTitle,
            Level = new Text { Font = Fonts.Subheading, Colour = SKColors.White },
            Experience = new Bar { Back = Colours.Track, Shadow = null },
        };
        // The head component is added to the outermost object, so that head.Object is the whole
        // panel and the buttons can be put below its top part.
        Growing(
            "Player",
            296,
            new SceneObject("Art", Box.At(8, 8, 686, 200)) { head.Ground },
            Face(head.Portrait, Box.Around(new(124, 108), 164)),
            head.PortraitPencil,
            new SceneObject("NameLine", Box.At(240, 42, 440, 76))
            {
                new Row { Spacing = 16 },
                new SceneObject("Name") { head.Name },
                head.NamePencil,
            },
            Words(head.Tag, Box.At(240, 108, 300, 44)),
            new SceneObject("Experience", Box.At(70, 233, 606, 36)) { head.Experience },
            new SceneObject("Level", Box.Around(new(57, 251), 62))
            {
                // The level's badge spans 26 to 88 across and the bar begins at 70, so they
                // overlap by 18; the badge comes after the bar among the children for that reason.
                new Blossom { Border = SKColors.White, BorderWidth = 3 },
                head.Level,
            }).Add(head);
        return head;
    }

    private static SceneObject Pencil(ProfileAvatarNameInitType what, Box box)
    {
        // The same button is shown and given to the edit component, which has to know what it
        // edits.
        var button = Buttons.Sign("pencil-simple-fill", 28);
        return new SceneObject($"Edit{what}", box) { button, new EditProfileComponent { InitType = what, EditButton = button } };
    }

    private static StatsActions Actions()
    {
        var match = new Button { Font = Fonts.Answer, Text = { ShrinkTo = 0.6f } };
        var friend = new Button { Kind = ButtonKind.Quiet, IconSize = 34, Text = { ShrinkTo = 0.7f } };
        // The heights add up: 10 + 88 + 26 = 124. The component is returned instead of its object
        // because the slide needs its buttons; Get finds it since it was put in just above.
        return new SceneObject("Actions", Box.Sized(Width, 124))
        {
            new Row { Along = Place.Middle, Spacing = 14, Padding = new Edges(0, 10, 0, 26) },
            new SceneObject("Match", Box.Sized(370, 88)) { match },
            new SceneObject("Friendship", Box.Sized(274, 88)) { friend },
            new StatsActions { MatchButton = match, FriendButton = friend },
        }.Get<StatsActions>()!;
    }
}
