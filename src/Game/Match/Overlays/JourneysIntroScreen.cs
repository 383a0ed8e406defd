/// <summary>Opens a journey's round with the score to reach.</summary>
public sealed class JourneysIntroScreen : IntroScreen;
