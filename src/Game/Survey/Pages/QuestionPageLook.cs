/*
 * Builds the scene objects for a question page and for a section, registered under the paths that
 * PlayerSurveySlide and QuestionPage hand to Templates.Make. Each method makes the parts first and
 * then passes the same instances both to the scene tree and to the component that drives them. The
 * widths depend on each other and on QuestionLook, so they have to be changed together.
 */
using Global.PlayerSurvey;

namespace Game.Survey;

internal static class QuestionPageLook
{
    private static readonly SKColor MarkerGround = SKColor.Parse("#FFE0F4");
    private static readonly SKColor MarkerInk = SKColor.Parse("#A0106A");

    [Template(PlayerSurveyUtil.PAGE_RES_DIR)]
    public static SceneObject Page()
    {
        var button = SurveyLook.MainButton(null);
        var prize = SurveyLook.Prize(SKColors.White);
        prize.Add(new LayoutPart { GapBefore = 18 });
        var sections = Stack("Sections", 702, 18);
        // The height starts at 0 and follows from the column, which PageFooterSpacer relies on
        // when it compares the content with the view.
        var content = new SceneObject("Content", Box.At(0, 0, 750, 0).HeldAt(0.5f, 1))
        {
            new Column { FitsHeight = true, Padding = new Edges(0, 10, 0, 44) },
        };
        var scroll = new ScrollView { Content = content };
        var view = new SceneObject("Scroll", Box.Inset(0, SurveyLook.Top, 0, 0)) { new Mask(), scroll, content };
        // The children come last because the spacer needs both the view and the content, and the
        // view itself holds the content. Their order puts the slack between the questions and the
        // prize: with a view 1200 high and content of 900, the spacer grows from 0 to 300 and
        // pushes prize and button down.
        content.Add(
        [
            sections,
            new SceneObject("Spacer", Box.Sized(1, 0)) { new PageFooterSpacer { Viewport = view, ContentRoot = content } },
            prize,
            new SceneObject("SurveyContinue", Box.Sized(440, 104)) { button, new LayoutPart { GapBefore = 18 } },
        ]);
        return new SceneObject("QuestionPage")
        {
            view,
            new QuestionPage
            {
                MainButton = button,
                Scroll = scroll,
                SectionHolder = sections,
                RewardStrip = prize.Get<SurveyRewardStrip>()!,
            },
        };
    }

    [Template(PlayerSurveyUtil.SECTION_RES_DIR)]
    public static SceneObject Section()
    {
        var header = new Text { Font = Fonts.Heading, Align = Align.Left, Wraps = true };
        var footer = new Text { Font = Fonts.Label, Colour = Colours.TextSoft, Align = Align.Left, Wraps = true };
        // The card is 702 wide with a padding of 26 on either side, which leaves 702 - 52 = 650,
        // the width of a question and of the marker.
        var questions = Stack("Questions", 650, 20);
        var marker = Marker();
        return new SceneObject("Section")
        {
            House.Card(),
            new Column { Padding = new Edges(26, 20, 26, 18), Spacing = 8, Beside = Place.Stretch },
            new LayoutPart { Width = 702 },
            new SceneObject("Header") { header },
            questions,
            marker,
            new SceneObject("Footer") { footer },
            new Section { Header = header, Footer = footer, QuestionHolder = questions, RequiredHighlight = marker },
        };
    }

    private static SceneObject Stack(string name, float width, float spacing) =>
        new(name) { new Column { Spacing = spacing }, new LayoutPart { Width = width } };

    private static SceneObject Marker()
    {
        var marker = new SceneObject("Required", Box.Sized(650, 48))
        {
            new Panel { Fill = MarkerGround, Radius = Radii.Pill },
            new LayoutPart { GapBefore = 8 },
            new SceneObject("Sign", Box.At(12, 10, 28, 28)) { new Picture { Name = "signs/warning-circle-fill", Tint = MarkerInk } },
            new SceneObject("Words", Box.Inset(50, 0, 16, 0))
            {
                new Text { Key = "survey_required_marker", Font = Fonts.Name, Colour = MarkerInk, Align = Align.Left },
            },
        };
        // Hidden until Section.IsSectionComplete finds a required question without an answer.
        marker.Active = false;
        return marker;
    }
}
