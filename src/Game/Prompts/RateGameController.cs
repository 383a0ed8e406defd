/// <summary>Decides whether the player may be asked for a rating.</summary>
public sealed class RateGameController
{
    public const string MinimumVersionToEnable = "1.55";
    /// <summary>
    /// The lowest rating that leads to the store: 3 passes, 2 doesn't.
    /// </summary>
    public const int MinimumRating = 3;

    /// <summary>
    /// True while a callback waits for the open popups to close, so that repeated calls don't queue
    /// a second question.
    /// </summary>
    private bool awaitsLastPopup;

    public static RateGameController Instance => World.Current.Get<RateGameController>();

    /// <summary>After the first offer, the second and the third. The fourth is the last.</summary>
    public static IReadOnlyList<float> CooldownInHours { get; } = [72, 168, 336];

    private static SaveDataManager Saves => SaveDataManager.Instance;

    public bool CanRateGame()
    {
        // A version that is too old is refused without a line in the log.
        if (Versions.Running < Versions.Read(MinimumVersionToEnable))
        {
            return false;
        }

        var data = UserStateUtil.Data;
        // Besides the tutorial, one of two counts is enough: 4 classic games or 4 event wins. With
        // 3 of each the answer is still no.
        if (!data.CompletedGameTutorial || (data.TotalClassicGamesPlayed <= 3 && data.EventMatchesWon < 4))
        {
            return Say(false, $"Player can't rate game, rated game: {Saves.RatedGame}, completed tutorial: {data.CompletedGameTutorial}, "
                + $"classic games played: {data.TotalClassicGamesPlayed}, eventMatchesPlayed: {data.EventMatchesWon}");
        }

        // The order matters: a given rating ends the matter, earlier offers must have cooled down,
        // and only a player without a record of offers is accepted at once.
        return Saves.RatedGame ? Say(false, "Player has already rated the game")
            : Saves.RateGameData is { } offers ? HasCooledDown(offers)
            : Say(true, "Player can rate the game");
    }

    /// <summary>Asks when the popups that are open now have been closed, if it still may then.</summary>
    internal void AskAfterLastPopup()
    {
        // Without a popup manager the flag stays false, so a later call can try again.
        if (!awaitsLastPopup && CanRateGame() && PopupManager.Instance is { } popups)
        {
            awaitsLastPopup = true;
            popups.AfterLastPopup(() =>
            {
                awaitsLastPopup = false;
                // The answer may have changed while the popups were open, so it is worked out
                // again.
                if (CanRateGame())
                {
                    popups.ShowRateGamePopup();
                }
            });
        }
    }

    /// <summary>
    /// Both ways of answering the popup come through here, so a refusal starts a cooldown as well.
    /// The first call creates the record.
    /// </summary>
    internal static void CountOffer()
    {
        var offers = Saves.RateGameData ?? new();
        offers.LastOfferedTime = new() { Date = Clock.Current.LocalNow };
        offers.AmountOffered++;
        Saves.SaveRateGameData(offers);
    }

    private static bool HasCooledDown(RateGameData offers)
    {
        // A record without a date falls back on the separately saved one; with neither there is
        // nothing to count from, and the answer is no.
        if ((offers.LastOfferedTime?.Date ?? Saves.RateGameOffered) is not { } last)
        {
            return Say(false, "Player can't rate game 3");
        }

        // Three past offers still pass and lead to the fourth; four are more than the three
        // cooldowns, and end the asking.
        if (offers.AmountOffered > CooldownInHours.Count)
        {
            return Say(false, "Player offered all rate games that we can");
        }

        // One past offer reads index 0, 72 hours; two read 168 and three 336. Max keeps a count of
        // 0 on the first entry instead of index -1.
        var hours = CooldownInHours[Math.Max(1, offers.AmountOffered) - 1];
        var next = last.AddHours(hours);
        return !Clock.Current.LocalNow.IsBefore(next, TimeSpan.FromHours(hours))
            ? Say(true, $"Player can rate game 2, cooldown: {hours}")
            : Say(false, $"Player can't rate game 2, cooldown: {hours}, nextShowAt: {next}");
    }

    /// <summary>
    /// Returns the answer it logs, so that a reason can be given inside a conditional expression.
    /// </summary>
    private static bool Say(bool answer, string reason)
    {
        Log.Info($"[{nameof(RateGameController)}]: {reason}");
        return answer;
    }
}
