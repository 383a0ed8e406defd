/*
 * Builds the survey's slide and the parts its pages share. Make puts the information page and the
 * birth date page side by side in a page view, and hands the slide script the same buttons and
 * pages that it places in the scene. Signup gives a page its sheet, picture, title and main
 * button, and Prize makes the pill that a SurveyRewardStrip fills later.
 */
using Global.PlayerSurvey;
using KovCenterTool;

namespace Game.Survey;

internal static class SurveyLook
{
    /// <summary>Pages begin below the title.</summary>
    public const float Top = 96;

    [Template(SlidesScript.SLIDE_RES_DIR + nameof(SlideType.PlayerSurvey))]
    public static SceneObject Make()
    {
        var (back, close) = (Buttons.Sign("arrow-left-bold").Backwards(), Buttons.Sign("x-bold").Backwards());
        // Their order here is also the order of SignupPages.
        SceneObject[] signup = [Information(), BirthDateLook.Make()];
        var pages = new SceneObject("Pages") { signup };
        // Drags do not turn the pages, so a player cannot swipe past one.
        var view = new PageView { Pages = pages, TakesDrags = false };
        var slide = new PlayerSurveySlide
        {
            ScrollSnap = view,
            BackButton = back,
            CloseButton = close,
            SignupPages = [.. signup.Select(page => page.Get<SurveySignupPage>()!)],
        };
        var survey = PageLook.Make(
            slide,
            null,
            new SceneObject("View") { new Mask(), view, pages },
            House.Label("survey_make_quintle_better_title", Box.At(96, 22, 558, 60), Fonts.PopupTitle),
            new SceneObject("SurveyBack", Box.At(24, 22, 60, 60)) { back },
            new SceneObject("SurveyClose", Box.At(666, 22, 60, 60)) { close });
        survey.Add(new Layer { Level = Levels.PageWithoutBalances });
        return survey;
    }

    /// <summary>A page before the questions: a white sheet with a picture and a title, and the button.</summary>
    public static SceneObject Signup(
        SurveySignupPage page, string button, string picture, string title, params IEnumerable<SceneObject> things) =>
        new(page.GetType().Name)
        {
            new SceneObject("Sheet", Box.At(24, 106, 702, 1040)) { House.Card() },
            new SceneObject("Head", Box.At(34, 116, 682, 380))
            {
                new Mask { Radius = Radii.ActionButton },
                new Picture { Name = picture, Fit = PictureFit.Cover },
            },
            House.Label(title, Box.At(50, 532, 650, 70), Fonts.PopupTitle),
            things,
            new SceneObject(button, Box.At(155, 1186, 440, 104)) { page.MainButton },
            page,
        };

    /// <summary>
    /// The button must be set on the page before Signup is called, because Signup places
    /// page.MainButton in the scene.
    /// </summary>
    public static Button MainButton(string? term = "survey_button_continue") => Buttons.Primary(term).Large();

    /// <summary>The survey's prize on a pill.</summary>
    public static SceneObject Prize(SKColor ground)
    {
        // Both are made first because they go to two places: into the row to be seen, and to the
        // SurveyRewardStrip, which sets their text, icon and amount.
        var (label, prize) = (new Text { Font = Fonts.Name }, new IconAmount(48));
        prize.Text.Font = Fonts.Answer;
        // The width starts at 0 and comes from the row, which fits itself to the label and the
        // amount.
        return new SceneObject("Prize", Box.Sized(0, 68))
        {
            new Panel { Fill = ground, Radius = Radii.Pill },
            new Row { FitsWidth = true, Padding = new Edges(24, 0), Spacing = 8, Beside = Place.Middle },
            new SceneObject("Label") { label },
            new SceneObject("Amount", Box.Sized(116, 68)) { prize },
            new SurveyRewardStrip { Label = label, Prize = prize },
        };
    }

    private static SceneObject Information()
    {
        var paragraphs = new SceneObject("Paragraphs", Box.At(74, 610, 602, 490))
        {
            new Column { Spacing = 30, Along = Place.Middle, Beside = Place.Stretch },
        };
        // The numbers run from 1 to 3 because they end the text keys, as in
        // survey_intro_page_description_1.
        for (var i = 1; i <= 3; i++)
        {
            paragraphs.Add(new SceneObject("Paragraph")
            {
                new Text
                {
                    Key = $"survey_intro_page_description_{i}",
                    Font = Fonts.Body with { Size = Fonts.Heading.Size },
                    Wraps = true,
                },
            });
        }

        // This must follow the loop: the last child is then the third paragraph, the only one
        // given links. "terms" is the name by which its text refers to the address.
        paragraphs.Children[^1].Add(new HyperlinkText { Links = [new("terms", KovCenterSettings.TermsPageUrl)] });
        return Signup(
            new InformationPage { MainButton = MainButton() }, "SurveyBegin", "own/head-survey",
            "survey_intro_page_banner", paragraphs);
    }
}
