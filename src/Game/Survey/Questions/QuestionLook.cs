/*
 * Builds one template for each QuestionType, under the path that Section puts together from the
 * type's name. Each method makes the controls, hands them to the question component and lets Make
 * set the title above the answer. The positions are worked out for a width of 650, so a change to
 * Width means going through the numbers below as well.
 */
using Global.PlayerSurvey;

namespace Game.Survey;

/// <summary>The five kinds of question: a title over what answers it.</summary>
internal static class QuestionLook
{
    private const string Folder = PlayerSurveyUtil.QUESTIONS_RES_DIR;
    /// <summary>
    /// What a section's card leaves between its paddings: 702 - 2 * 26.
    /// </summary>
    private const float Width = 650;

    /// <summary>
    /// nameof ties the path to the enum, so renaming a member changes both sides together.
    /// </summary>
    [Template(Folder + nameof(QuestionType.Binary))]
    public static SceneObject Binary()
    {
        var toggles = Toggles();
        return Make(new BinaryQuestion { Title = Title(), Toggles = toggles }, toggles.Object);
    }

    [Template(Folder + nameof(QuestionType.MultipleChoice))]
    public static SceneObject MultipleChoice()
    {
        var toggles = Toggles();
        return Make(new MultipleChoiceQuestion { Title = Title(), Toggles = toggles }, toggles.Object);
    }

    [Template(Folder + nameof(QuestionType.DropDown))]
    public static SceneObject List()
    {
        var field = new DropDown();
        return Make(new DropdownQuestion { Title = Title(), Field = field }, new SceneObject("SurveyList", Box.Sized(Width, 62)) { field });
    }

    [Template(Folder + nameof(QuestionType.Slider))]
    public static SceneObject Slider()
    {
        var question = new SliderQuestion
        {
            Title = Title(),
            Slider = new SurveySlider(),
            MinLabel = Soft(Align.Left),
            CentralLabel = Soft(Align.Centre),
            MaxLabel = Soft(Align.Right),
        };
        // The slider is 56 high and the labels begin at 60, which gives 60 + 32 = 92 in all. The
        // labels span 14 to 214, 225 to 425 and 436 to 636, so the middle one is centred on 325,
        // half the width.
        return Make(question, new SceneObject("Scale", Box.Sized(Width, 92))
        {
            new SceneObject("SurveySlider", Box.At(0, 0, Width, 56)) { question.Slider },
            new SceneObject("Least", Box.At(14, 60, 200, 32)) { question.MinLabel },
            new SceneObject("Middle", Box.At(225, 60, 200, 32)) { question.CentralLabel },
            new SceneObject("Most", Box.At(436, 60, 200, 32)) { question.MaxLabel },
        });
    }

    [Template(Folder + nameof(QuestionType.Text))]
    public static SceneObject Writing()
    {
        // The right padding of 110 keeps the writing clear of the character count, which begins at
        // 650 - 110 = 540 and ends at 626, 24 from the edge like the text on the left.
        var input = new InputField { Radius = 20, Font = Fonts.Subheading, Padding = new Edges(24, 0, 110, 0) };
        // It lies over the input, so it must let clicks through to it.
        var outline = new Panel { Fill = SKColors.Transparent, Radius = 20, BorderWidth = 3, TakesHits = false };
        var question = new TextQuestion { Title = Title(), Field = input.Field, Outline = outline, CharacterCount = Soft(Align.Right) };
        return Make(question, new SceneObject("SurveyText", Box.Sized(Width, 66))
        {
            input,
            new SceneObject("Outline") { outline },
            new SceneObject("Count", Box.At(540, 0, 86, 66)) { question.CharacterCount },
        });
    }

    /// <summary>
    /// The question component sits on the outer object, where Section looks for it with
    /// Get&lt;Question&gt;.
    /// </summary>
    private static SceneObject Make(Question question, SceneObject answer) => new("Question")
    {
        new Column { Spacing = 8, Beside = Place.Stretch },
        new LayoutPart { Width = Width },
        new SceneObject("Title") { question.Title },
        answer,
        question,
    };

    /// <summary>
    /// Marks is on because the star of a required question is written with a colour tag.
    /// </summary>
    private static Text Title() =>
        new() { Font = Fonts.Label with { Size = Fonts.Body.Size }, Align = Align.Left, Wraps = true, Marks = true };

    private static Text Soft(Align align) => new() { Font = Fonts.Label, Colour = Colours.TextSoft, Align = align };

    private static SurveyQuestionToggles Toggles()
    {
        // Two cells and the gap fill the width: 2 * 317 + 16 = 650. SurveyQuestionToggles goes
        // over to one column of 650 if a label needs more than 317.
        var grid = new Grid { Cell = new(317, 60), Columns = 2, Spacing = 16 };
        var group = new ChoiceGroup();
        return new SceneObject("Choices")
        {
            grid,
            group,
            new SurveyQuestionToggles { Grid = grid, Group = group },
        }.Get<SurveyQuestionToggles>()!;
    }
}
