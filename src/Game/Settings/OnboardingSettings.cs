namespace Global;

/// <summary>The settings document "OnboardingSettings": how a player's first games go.</summary>
public sealed class OnboardingSettings
{
    public int FirstGameXP { get; set; } = 50;

    public float SecondGameBotDifficulty { get; set; } = 10;

    /// <summary>The chance of letters that make a long word.</summary>
    public float SecondGameNiceStartChance { get; set; }

    public int SecondGameWonXP { get; set; } = 50;

    public int SecondGameLostXP { get; set; } = 50;

    public bool PushToInstantGame { get; set; } = true;

    /// <summary>From this level on nobody is spared any more.</summary>
    public int InstantFirstGamesScalingCutoffLevel { get; set; } = 10;

    /// <summary>The points that the opponents of the first games aim at; 0 for as many as the player makes.</summary>
    public int[] InstantFirstGamesScoreTargets { get; set => field = value ?? []; } = [];

    public float[] InstantFirstGamesNiceStartChances { get; set => field = value ?? []; } = [];

    public bool VariableLengthNiceStartWords { get; set; }

    public bool ShuffleNiceStartWords { get; set; }

    public bool GraduationCardPackEnabled { get; set; }

    public int MatchesToGraduationCardPack { get; set; }

    public int NameChangeRecommendationLevel { get; set; }

    public int NameChangeRecommendationRewardGems { get; set; }

    public string NameChangeUnlockKey { get; set; } = "UnlockNameChange";

    public float[] JourneysFirstGamesScaling { get; set => field = value ?? []; } = [];
}
