using System.Text.Json;

namespace Global.PlayerSurvey;

/// <summary>The settings document "PlayerIntelSurvey": whether a survey is on, what it asks and what it pays.</summary>
public sealed class SurveyConfig
{
    public string SurveyId { get => field ?? ""; set; }

    public bool Enabled { get; set; }

    public int MinimumAge { get; set; } = 13;

    /// <summary>Nobody is asked about things that are still locked.</summary>
    public int MinimumLevel { get; set; }

    public int MaxPopupCount { get; set; }

    public int DaysUntilNextPopup { get; set; }

    public EventReward? PlayerSurveyReward { get; set; }

    public List<PageConfig> Pages { get => field ??= []; set; }

    /// <summary>Throws <see cref="InvalidDataException"/> for a document that can't be used.</summary>
    public static SurveyConfig Import(string rawData)
    {
        try
        {
            var config = JsonSerializer.Deserialize<SurveyConfig>(rawData, PlayerSurveyUtil.GetJsonSettings());
            var isWhole = config != null && config.Pages.All(page => page != null && page.Sections.All(section => section != null));
            return isWhole ? config! : throw new JsonException("It has gaps.");
        }
        catch (JsonException error)
        {
            throw new InvalidDataException("[SURVEY] Survey json parse error: " + error.Message);
        }
    }
}

public sealed class PageConfig
{
    public List<SectionConfig> Sections { get => field ??= []; set; }

    public string? ButtonLabelKey { get; set; }
}

public sealed class SectionConfig
{
    public List<QuestionConfig?> Questions { get => field ??= []; set; }

    public string? HeaderKey { get; set; }

    public string? FooterKey { get; set; }
}
