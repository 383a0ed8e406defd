/*
 * Composes the bars that frame the help screens: navigation, search, loading notice and footer.
 * Each method builds its texts and buttons first, because the same instances go both into the
 * object tree, where they are seen, and into the bar's element, which steers them. Round makes the
 * sign buttons for all of them, and Flat alters those for back and done.
 */
namespace KovCenterTool;

/// <summary>What stays in its place while the help centre's screens scroll.</summary>
internal static class BarLooks
{
    public static SceneObject NavBar()
    {
        var title = new Text { ShrinkTo = 0.7f };
        var (back, done) = (Back(), Done());
        // The title keeps 100 free at either side, which clears the buttons: they take up 24 to 84
        // and 666 to 726 of the 750.
        return new("NavBar", Box.At(0, 0, 750, 104))
        {
            new SceneObject("Title", Box.Inset(100, 0, 100, 0)) { title },
            back.Object,
            done.Object,
            new NavBarElement { Label = title, BackButton = back, DoneButton = done },
        };
    }

    public static GenericButton Back() => Flat(Round("Back", "arrow-left-bold", Box.At(24, 22, 60, 60)));

    public static GenericButton Done() => Flat(Round("Done", "x-bold", Box.At(666, 22, 60, 60)));

    public static SceneObject Search()
    {
        // The padding of 96 ends the text at 606 of the 702, before the search button, which
        // starts at 626.
        var field = new InputField { Font = Fonts.Subheading, Padding = new Edges(32, 0, 96, 0), Field = { Limit = 100 } };
        // The button lies inside the field, so it gets a side colour of its own and no shadow.
        var button = Round("DoSearch", "magnifying-glass-bold", Box.At(626, 10, 64, 64));
        (button.Button.Kind, button.Button.Shadow) = (button.Button.Kind with { Side = Colours.SideDarkBlue }, null);
        return new("Search", Box.At(24, 110, 702, 88))
        {
            field,
            button.Object,
            new SearchElement { InputField = field, SearchButton = button },
        };
    }

    public static SceneObject Preloader()
    {
        var (pill, text) = (new Panel { Radius = Radii.Pill }, new Text { ShrinkTo = 0.7f });
        // 115 on either side of 520 makes up the 750, so the notice is centred.
        return new("Preloader", Box.At(115, 212, 520, 56))
        {
            pill,
            new SceneObject("Words", Box.Inset(20, 0, 20, 0)) { text },
            new PreloaderElement { Background = pill, Label = text },
        };
    }

    public static SceneObject Footer()
    {
        var (heading, words) = (new Text { Align = Align.Left, Font = Fonts.Heading }, new Text { Align = Align.Left, ShrinkTo = 0.7f });
        // The title leaves its colours to the footer, while the body takes its own from the theme.
        var (title, body) = (new TitleElement { Label = heading, AutoApplyTheme = false }, new TextElement { Label = words });
        var button = new Button
        {
            Kind = ButtonKind.Primary,
            Icon = "signs/chat-circle-dots-fill",
            IconGap = 12,
            Text = { ShrinkTo = 0.6f },
        };
        // Wraps the text that the button already has, so that a change through the element shows
        // on the button.
        var contact = new ContactButtonElement { Button = button, Label = button.Text, AutoApplyTheme = false };
        // Buttons of 72 at steps of 86 end at 172 + 72 = 244, the width of the box they are put
        // into.
        var social = new SocialBarElement
        {
            NewsButton = Round("News", "at-bold", Box.At(0, 0, 72, 72), isThemed: true),
            CommunityButton = Round("Community", "users-three-fill", Box.At(86, 0, 72, 72), isThemed: true),
            WebsiteButton = Round("Website", "globe-fill", Box.At(172, 0, 72, 72), isThemed: true),
        };
        var ground = new Panel { Radius = Radii.Mat, Shadow = Shadows.Card };
        // The ground's negative inset lets it reach below the footer by its corner radius, so only
        // the upper corners look round.
        return new("Footer", Box.At(0, 1106, 750, 228))
        {
            new SceneObject("Ground", Box.Inset(0, 0, 0, -Radii.Mat)) { ground },
            new SceneObject("Title", Box.At(36, 18, 678, 44)) { heading, title },
            new SceneObject("Body", Box.At(36, 60, 678, 36)) { words, body },
            new SceneObject("Contact", Box.At(32, 116, 400, 84)) { button, contact },
            new SceneObject("Social", Box.At(474, 122, 244, 72))
            {
                social.NewsButton.Object, social.CommunityButton.Object, social.WebsiteButton.Object, social,
            },
            new FooterBarElement { Background = ground, TitleText = title, BodyText = body, SocialBar = social, ContactButton = contact },
        };
    }

    /// <summary>
    /// Changes the button in place and returns the same element, so that the call can be wrapped
    /// around Round.
    /// </summary>
    private static GenericButton Flat(GenericButton way)
    {
        way.Button.Backwards();
        return way;
    }

    /// <param name="isThemed">Off for one that its bar colours.</param>
    private static GenericButton Round(string name, string sign, Box box, bool isThemed = false)
    {
        // The button is attached to its object before the element is returned, as callers put the
        // element's Object into their own tree.
        var button = Buttons.Sign(sign);
        var element = new GenericButton { Button = button, Label = button.Text, AutoApplyTheme = isThemed };
        return new SceneObject(name, box) { button, element }.Get<GenericButton>()!;
    }
}
