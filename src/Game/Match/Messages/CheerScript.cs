/*
 * Shows a cheer with its sound and voice, then starts the clip; the base class destroys the object
 * once that has played. ShowMessageAndPlay prepares words and clip before PlayAnim. A full card,
 * CheerType.Roldo, takes its own path with another clip and with sounds that wait for moments in
 * it.
 */
namespace MatchMain;

/// <summary>Celebrates a good word or a full card.</summary>
public sealed class CheerScript : PassingMessage
{
    private const int Pieces = 36;

    public required Text Message { get; init; }

    /// <summary>The points of a full card, on their way to the score.</summary>
    public Text? Whoosh { get; init; }

    /// <summary>Flies at once.</summary>
    public Particles? Confetti { get; init; }

    public void ShowMessageAndPlay(CheerType cheerType, EventGameType eventGameType)
    {
        // An unknown type throws here, before anything is shown or heard.
        var (sound, voice) = cheerType switch
        {
            CheerType.Nice => ("Nice", "CheerNice_"),
            CheerType.Great => ("Great", "CheerGreat_"),
            CheerType.Amazing => ("Amazing", "CheerAmazing_"),
            CheerType.Spectacular => ("Spectacular", "CheerSpectacular_"),
            CheerType.Roldo => ("Roldo", "CheerQuintle_"),
            _ => throw new ArgumentOutOfRangeException(nameof(cheerType)),
        };
        var language = LocaleUtil.GetSpreadsheetLanguageCode(UserStateUtil.Data.Preferences.PlayerLocale);
        if (cheerType == CheerType.Roldo)
        {
            ShowFullCard(eventGameType);
            // Timed from this call, which also starts the clip below, so both sounds keep step
            // with the animation.
            After(QuintleClips.Bursts, () => AudioManager.instance?.PlaySound(sound));
            After(QuintleClips.Speaks, () => AudioManager.instance?.PlaySound(voice + language));
        }
        else
        {
            Message.Content = ScoreUtil.GetCheerMessage(cheerType);
            Headlines.Fit(Message);
            AudioManager.instance?.PlaySound(sound);
            AudioManager.instance?.PlaySound(voice + language);
        }

        PlayAnim();
    }

    public void PlayAnim()
    {
        Confetti?.Burst(Pieces);
        TileCanvasScript.getInstance()?.Bag.Cheer();
        Clips.Play();
    }

    /// <summary>Called by the animation.</summary>
    public void BonusAnimFinished() => MatchScreen.getInstance().PlayerBonusAnimCallback();

    private void ShowFullCard(EventGameType eventGameType)
    {
        Message.Key = "hint_quintle";
        // Allows more than the usual 1.35, but still no more than 640 in width: words measuring
        // 400 get 1.42, those measuring 500 get 640 / 500 = 1.28.
        Headlines.Fit(Message, largest: 1.42f);
        Whoosh?.Content = $"+{MatchModel.getInstance().roldeeBonus}";
        // Has to be set before PlayAnim, which names no clip when it plays.
        Clips.Default = eventGameType switch
        {
            EventGameType.Leaderboard => QuintleClips.SinglePlayer,
            EventGameType.Journey => QuintleClips.SoloJourneys,
            _ => QuintleClips.Pvp,
        };
    }
}
