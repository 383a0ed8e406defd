using System.Text.Json;
using System.Text.Json.Serialization;
using MorlenConnector;

namespace Global.PlayerSurvey;

public static class PlayerSurveyUtil
{
    public const string PAGE_RES_DIR = "Prefabs/Slides/PlayerSurvey/Page";
    public const string SECTION_RES_DIR = "Prefabs/Slides/PlayerSurvey/Section";
    public const string QUESTIONS_RES_DIR = "Prefabs/Slides/PlayerSurvey/Questions/";

    private static readonly JsonSerializerOptions Json = new(WireJson.Options)
    {
        PropertyNameCaseInsensitive = true,
        Converters = { new QuestionReader(), new JsonStringEnumConverter() },
    };

    public static JsonSerializerOptions GetJsonSettings() => Json;

    internal static void Tell(string line) => Log.Info(Marked(line));

    internal static string Marked(string line) => $"<color=green>[Survey] {line}</color>";

    /// <summary>The document may be newer than this game's texts, so a term that we lack is shown as it stands.</summary>
    internal static string Words(string? term) => string.IsNullOrEmpty(term) ? "" : Texts.Current.Find(term) ?? term;

    /// <summary>Changes what the player's document knows of a survey, also of one that a tester opened.</summary>
    internal static void Record(SurveyConfig survey, Action<SurveyUserStateData> change)
    {
        var data = UserStateUtil.Data;
        change(data.SurveyData[survey.SurveyId] = data.SurveyData.GetValueOrDefault(survey.SurveyId) ?? new());
        UserStateUtil.WriteDataToDisk(data);
    }
}
