/// <summary>Whether and when a survey may ask the player again.</summary>
public sealed class SurveyUserStateData
{
    /// <summary>By the service's clock, in UTC.</summary>
    public long NextShowDateInTicks { get; set; }

    public int PopupCount { get; set; }

    public bool SurveyComplete { get; set; }

    /// <summary>The player is too young for it.</summary>
    public bool SurveyBlocked { get; set; }
}
