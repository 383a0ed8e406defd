/// <summary>Opens the daily challenge with the day of the streak.</summary>
public sealed class DailyChallengeIntroScreen : IntroScreen;
