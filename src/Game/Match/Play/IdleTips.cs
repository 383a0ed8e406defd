/*
 * Watches the player through three loops that Start sets going on the screen, each looking once a
 * second until the match is complete. A loop counts seconds while its condition holds, falls back
 * to 0 when it doesn't, and shows its tip when the count is reached. Other tips hang on events:
 * EndRound keeps the hints' counters up to date, and ShowTipsAboutTiles offers those about the
 * meter and the wildcard.
 */
namespace MatchMain;

/// <summary>Offers tips at the right moment: with new tiles, and when a player does nothing for a while.</summary>
internal sealed class IdleTips(MatchModel model, MatchReport report, MatchScreen screen)
{
    /// <summary>
    /// Seconds of idling before the tip about swaps; the other two loops take theirs from the
    /// settings.
    /// </summary>
    private const int SecondsInVain = 15;

    /// <summary>Seconds with an empty rack.</summary>
    public float HintMakeWordsCountdown { get; set; }

    /// <summary>Seconds with a word on the rack that could be played.</summary>
    public float HintSubmitWordsCountdown { get; set; }

    /// <summary>
    /// A single tile on the rack ends the idling, and so does anything that covers the board.
    /// </summary>
    private bool IsIdle =>
        screen.IsBuilding && screen.IsInView && model.GetRackTiles().Count == 0 && UserStateUtil.Data.CompletedCurrencyTutorial;

    public void Start()
    {
        if (UserStateUtil.Data.CompletedGameTutorial && !report.IsDailyChallenge)
        {
            screen.Run(HintSequenceMakeSwaps());
            screen.Run(HintSequenceMakeWords());
            screen.Run(HintSequenceSubmitWords());
        }
    }

    /// <summary>
    /// The count for the swap tip is local to its loop and isn't reset here.
    /// </summary>
    public void BeginRound() => HintMakeWordsCountdown = HintSubmitWordsCountdown = 0;

    /// <summary>The tip about swaps counts the rounds without one. Whoever has laid a word needs no tip how.</summary>
    public void EndRound(bool hasWord)
    {
        var (tutorial, hasSwapped) = (TutorialManager.Instance, model.SwapsUsedThisRound > 0);
        if (hasWord)
        {
            tutorial.OutgrowHint(TutorialTerms.HINT_MAKE_WORDS, UserStateUtil.Data);
            tutorial.OutgrowHint(TutorialTerms.HINT_SUBMIT_WORDS, UserStateUtil.Data);
        }

        // The third argument decides whether the number replaces the counter or changes it. Three
        // rounds without a swap add 1 each; a round with one sets the counter to 0.
        tutorial.UpdateHandyHint(
            TutorialTerms.HINT_MAKE_SWAPS, hasSwapped ? 0 : 1, hasSwapped, checkShow: false, UserStateUtil.Data);
    }

    public void ShowTipsAboutTiles()
    {
        var tutorial = TutorialManager.Instance;
        if (QuintleMeterScript.getInstance().IsMeterActive)
        {
            tutorial.CheckShowHandyHint(TutorialTerms.HINT_QUINTLE_METER, UserStateUtil.Data);
            tutorial.CheckShowHandyHint(TutorialTerms.HINT_QUINTLE, UserStateUtil.Data);
        }

        // Needs a wildcard that is both available and owned, so the tip never points to a button
        // the player has no use for.
        if (UserStateUtil.Data.CompletedTobiroChallengeTutorial
            && WildcardController.Instance.IsWildcardAvailable
            && WildcardController.Instance.Owned > 0)
        {
            tutorial.UpdateHandyHint(TutorialTerms.HINT_WILDCARD_BUTTON, 1, false, checkShow: true, UserStateUtil.Data);
        }
    }

    /// <summary>Other letters help whoever finds no word with these.</summary>
    private IEnumerable<Wait?> HintSequenceMakeSwaps()
    {
        for (var idle = 0; model.matchState != MatchModel.MatchState.complete;)
        {
            yield return Wait.Seconds(1);
            idle = IsIdle ? idle + 1 : 0;
            // Equality makes the tip come once per idle spell: at 16 seconds and later nothing
            // happens until the count has fallen to 0 and reached 15 again. If the swap button is
            // absent at that second, the spell passes without a tip.
            if (idle == SecondsInVain && Find.Tag(TutorialTerms.TAG_AREA_SWAP_BUTTON) != null)
            {
                TutorialManager.Instance.CheckShowHandyHint(TutorialTerms.HINT_MAKE_SWAPS, UserStateUtil.Data);
            }
        }
    }

    private IEnumerable<Wait?> HintSequenceMakeWords()
    {
        // The tier is read anew each second, so a changed level counts at once, and a hint that is
        // completed or switched off ends the loop.
        while (model.matchState != MatchModel.MatchState.complete && TierOf(TutorialTerms.HINT_MAKE_WORDS) is { } seconds)
        {
            yield return Wait.Seconds(1);
            HintMakeWordsCountdown = IsIdle ? HintMakeWordsCountdown + 1 : 0;
            if (HintMakeWordsCountdown >= seconds)
            {
                ShowTip(TutorialTerms.HINT_MAKE_WORDS, seconds);
                // The next tip needs a full wait again.
                HintMakeWordsCountdown = 0;
            }
        }
    }

    private IEnumerable<Wait?> HintSequenceSubmitWords()
    {
        while (model.matchState != MatchModel.MatchState.complete && TierOf(TutorialTerms.HINT_SUBMIT_WORDS) is { } seconds)
        {
            yield return Wait.Seconds(1);
            // IsIdle would not do here, since it asks for an empty rack and this tip needs a
            // playable word on it.
            HintSubmitWordsCountdown = screen.IsBuilding && screen.IsInView && screen.OurWordIsValid ? HintSubmitWordsCountdown + 1 : 0;
            if (HintSubmitWordsCountdown >= seconds)
            {
                ShowTip(TutorialTerms.HINT_SUBMIT_WORDS, seconds);
                HintSubmitWordsCountdown = 0;
            }
        }
    }

    private static void ShowTip(string hint, int seconds) => TutorialManager.Instance.UpdateHandyHint(
        hint, seconds, modifierSetsValueDirectly: true, checkShow: true, UserStateUtil.Data);

    /// <summary>The seconds after which the tip comes next; null when it never comes again.</summary>
    private static int? TierOf(string hint)
    {
        var data = UserStateUtil.Data;
        if (!TutorialManager.Instance.HandyHintEnabled(hint, data) || TutorialManager.Instance.HandyHintCompleted(hint, data))
        {
            return null;
        }

        var tiers = GameData.Instance.ProgressionSettings.HandyHintSettingsList.Find(settings => settings.HintName == hint)!.Tiers;
        // Levels beyond the list stay at its last tier: with 3 tiers, level 5 uses index 2. The
        // hint must be in the settings and have at least one tier, or this throws.
        return tiers[Math.Clamp(data.GetHandyHintData(hint, TutorialTerms.COUNTER_LEVEL), 0, tiers.Length - 1)];
    }
}
