namespace Global.PlayerSurvey;

/// <summary>Something on a survey's page that gives an answer.</summary>
public interface ISurveyResponse
{
    ResponseData? GetQuestionResponse();
}

/// <summary>Sends the ordinary answers to analytics, and keeps the confidential ones in the player's own data.</summary>
public sealed class SurveyResponseDataController(string surveyId)
{
    public void RecordSurveyResponses(IEnumerable<ISurveyResponse> surveyResponses)
    {
        var answers = surveyResponses.Select(source => source.GetQuestionResponse()).ToList();
        if (answers.OfType<QuestionResponseData>().ToList() is { Count: > 0 } ordinary)
        {
            AnalyticsInterface.Instance.OnPlayerSurveySubmit(surveyId, ordinary);
        }

        if (answers.OfType<ConfidentialQuestionResponseData>().ToList() is { Count: > 0 } confidential)
        {
            confidential.ForEach(answer => UserStateUtil.Data.PersonalData[answer.Key] = answer.Data);
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }
}
