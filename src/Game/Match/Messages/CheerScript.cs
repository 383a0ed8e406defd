namespace MatchMain;

/// <summary>Celebrates a good word or a full card.</summary>
public sealed class CheerScript : PassingMessage
{
    private const int Pieces = 36;

    public required Text Message { get; init; }

    /// <summary>The points of a full card, on their way to the score.</summary>
    public required Text Whoosh { get; init; }

    public required Particles Confetti { get; init; }

    public void ShowMessageAndPlay(CheerType cheerType, EventGameType eventGameType)
    {
        var (sound, voice) = cheerType switch
        {
            CheerType.Nice => ("Nice", "CheerNice_"),
            CheerType.Great => ("Great", "CheerGreat_"),
            CheerType.Amazing => ("Amazing", "CheerAmazing_"),
            CheerType.Spectacular => ("Spectacular", "CheerSpectacular_"),
            CheerType.Roldo => ("Roldo", "CheerQuintle_"),
            _ => throw new ArgumentOutOfRangeException(nameof(cheerType)),
        };
        Message.Content = ScoreUtil.GetCheerMessage(cheerType);
        Headlines.Fit(Message);
        var language = LocaleUtil.GetSpreadsheetLanguageCode(UserStateUtil.Data.Preferences.PlayerLocale);
        AudioManager.instance?.PlaySound(sound);
        AudioManager.instance?.PlaySound(voice + language);
        if (cheerType == CheerType.Roldo)
        {
            Whoosh.Content = $"+{MatchModel.getInstance().roldeeBonus}";
            Clips.Default = eventGameType switch
            {
                EventGameType.Leaderboard => CheerClips.SinglePlayerQuintle,
                EventGameType.Journey => CheerClips.SoloJourneysQuintle,
                _ => CheerClips.PvpQuintle,
            };
        }

        PlayAnim();
    }

    public void PlayAnim()
    {
        Confetti.Burst(Pieces);
        TileCanvasScript.getInstance()?.Bag.Cheer();
        Clips.Play();
    }

    /// <summary>Called by the animation.</summary>
    public void BonusAnimFinished() => MatchScreen.getInstance().PlayerBonusAnimCallback();
}
