/*
 * Makes the questions of one SectionConfig, and shows or hides the marker for missing answers.
 * Initialize runs once, before anything asks whether the section is complete. From then on
 * IsSectionComplete sets the marker, first when the page's button is pressed and then from Frame
 * for as long as the marker shows.
 */
namespace Global.PlayerSurvey;

/// <summary>Questions under one heading.</summary>
public sealed class Section : SceneComponent
{
    private readonly List<Question> questions = [];

    public required Text Header { get; init; }

    public required Text Footer { get; init; }

    public required SceneObject QuestionHolder { get; init; }

    public required SceneObject RequiredHighlight { get; init; }

    public void Initialize(SectionConfig sectionConfig)
    {
        Header.Content = PlayerSurveyUtil.Words(sectionConfig.HeaderKey);
        Footer.Content = PlayerSurveyUtil.Words(sectionConfig.FooterKey);
        // A missing or empty text comes back from Words as "", and its object is then switched
        // off.
        Header.Object.Active = Header.Content != "";
        Footer.Object.Active = Footer.Content != "";
        // OfType leaves out null entries, which SurveyConfig.Import lets through.
        foreach (var config in sectionConfig.Questions.OfType<QuestionConfig>())
        {
            // The type's name ends the template path, so each QuestionType needs a template of
            // that name in QuestionLook.
            var question = Templates.Make(PlayerSurveyUtil.QUESTIONS_RES_DIR + config.QuestionType, QuestionHolder)!.Get<Question>()!;
            question.Initialize(config);
            questions.Add(question);
        }
    }

    /// <summary>Asks every question, so that each can show what it lacks.</summary>
    public bool IsSectionComplete()
    {
        // Count visits the whole list, where Any or Exists would stop at the first open question.
        // A section without questions is complete.
        var isComplete = questions.Count(question => !question.IsQuestionComplete()) == 0;
        RequiredHighlight.Active = !isComplete;
        return isComplete;
    }

    /// <summary>What was asked for goes as soon as it is given.</summary>
    protected override void Frame()
    {
        // Only a marker that already shows is checked again, so no player is warned before
        // pressing the button.
        if (RequiredHighlight.Active)
        {
            IsSectionComplete();
        }
    }
}
