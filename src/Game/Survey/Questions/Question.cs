/*
 * Gives all questions a common way to be set up, checked and read. Section works with the untyped
 * Question, while Question<TConfig> holds the typed config and leaves the controls and the answer
 * text to its subclasses. PlayerSurveySlide collects the responses through ISurveyResponse when
 * the survey is complete.
 */
namespace Global.PlayerSurvey;

/// <summary>One question of a survey with the means to answer it.</summary>
public abstract class Question : SceneComponent, ISurveyResponse
{
    public required Text Title { get; init; }

    public abstract void Initialize(QuestionConfig questionConfig);

    public abstract bool IsQuestionComplete();

    public abstract ResponseData? GetQuestionResponse();
}

public abstract class Question<TConfig> : Question where TConfig : QuestionConfig
{
    protected TConfig Config { get; private set; } = null!;

    /// <summary>As the player sees it.</summary>
    protected abstract string Answer { get; }

    protected abstract bool IsAnswered { get; }

    public override void Initialize(QuestionConfig questionConfig)
    {
        // A template that doesn't match the config's type fails here with an InvalidCastException.
        Config = (TConfig)questionConfig;
        Title.Content = Text.AsTyped(PlayerSurveyUtil.Words(Config.TitleKey)) + (Config.RequiredField ? "<color=#FF5BC5> *</color>" : "");
        InitQuestionVisuals();
        // Comes last, because ShowAnswer needs the controls that InitQuestionVisuals has filled.
        TryLoadSavedConfidentialResponse();
    }

    public override bool IsQuestionComplete() => !Config.RequiredField || IsAnswered;

    /// <summary>
    /// Any level but Normal makes a confidential response, and for those levels alone a saved
    /// answer is looked up in PersonalData.
    /// </summary>
    public override ResponseData GetQuestionResponse() => Config.ResponseLevel == ResponseLevel.Normal
        ? new QuestionResponseData(Config.Id, Answer)
        : new ConfidentialQuestionResponseData(Config.Id, Answer);

    protected abstract void InitQuestionVisuals();

    protected abstract void ShowAnswer(string answer);

    private void TryLoadSavedConfidentialResponse()
    {
        if (Config.ResponseLevel != ResponseLevel.Normal && UserStateUtil.Data.PersonalData.GetValueOrDefault(Config.Id) is { } saved)
        {
            ShowAnswer(saved);
        }
    }
}
