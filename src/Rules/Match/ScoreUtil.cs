using Base;

namespace MatchMain;

public enum CheerType
{
    None = 0,
    Nice = 1,
    Great = 2,
    Amazing = 3,
    Spectacular = 4,

    /// <summary>The whole card is full.</summary>
    Roldo = 5,
}

/// <summary>How a score is celebrated.</summary>
public static class ScoreUtil
{
    /// <summary>The cheer for a word, by its points before the round's multiplier.</summary>
    public static CheerType GetCheerType(int baseScore) => baseScore switch
    {
        >= 50 => CheerType.Spectacular,
        >= 30 => CheerType.Amazing,
        >= 10 => CheerType.Great,
        >= 7 => CheerType.Nice,
        _ => CheerType.None,
    };

    public static string GetCheerMessage(CheerType cheerType) => cheerType switch
    {
        CheerType.Nice => Translations.Get("cheer_message_nice"),
        CheerType.Great => Translations.Get("cheer_message_great"),
        CheerType.Amazing => Translations.Get("cheer_message_amazing"),
        CheerType.Spectacular => Translations.Get("cheer_message_spectacular"),
        CheerType.Roldo => $"+{MatchModel.getInstance().roldeeBonus} {Translations.Get("ingame_points")}",
        _ => throw new ArgumentOutOfRangeException(nameof(cheerType)),
    };

    /// <summary>Seconds that a score takes to count up.</summary>
    public static float GetScoreTickUpTime(int currentScore, int targetScore) =>
        Math.Min((targetScore - currentScore) * 0.015f, 0.6f);
}
