namespace MatchMain;

/// <summary>Says that the opponent has filled the card.</summary>
public sealed class OpponentBonusScript : PassingMessage
{
    public required Text Message { get; init; }

    /// <summary>The points on their way to the opponent's score.</summary>
    public required Text Points { get; init; }

    public void ShowMessageAndPlay(int points)
    {
        Points.Content = $"+{points}";
        Message.Content = $"+{points} {Texts.Get("ingame_points")}";
        Headlines.Fit(Message);
        var language = LocaleUtil.GetSpreadsheetLanguageCode(UserStateUtil.Data.Preferences.PlayerLocale);
        AudioManager.instance?.PlaySound($"CheerQuintle_{language}");
        PlayAnim();
    }

    public void PlayAnim() => Clips.Play();

    /// <summary>Called by the animation.</summary>
    public void BonusAnimFinished() => MatchScreen.getInstance().OpponentBonusAnimCallback();
}
