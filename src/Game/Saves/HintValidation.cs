/*
 * Brings the hint counters and tutorial flags of a player's document into line with the hint
 * settings and with what the player has evidently done already. Both public methods change the
 * document in place and return whether they did; writing it is left to the caller. A hint has a
 * value and a level, and -1 in both means that it is over. Hints are ended through End, which
 * passes over one without counters, so a missing hint can be created and ended in one go only if
 * ValidateHandyHintData runs first.
 */
using BrastelApi;

/// <summary>Fits a document's hints to the settings, and spares players the lessons that they have outgrown.</summary>
internal static class HintValidation
{
    private const string Value = TutorialTerms.COUNTER_VALUE;
    private const string Level = TutorialTerms.COUNTER_LEVEL;

    /// <summary>Gives each hint its counters, and moves those that settings have left without a tier.</summary>
    public static bool ValidateHandyHintData(QvPrivateUserStateData data)
    {
        var changed = false;
        foreach (var hint in GameData.Instance.ProgressionSettings.HandyHintSettingsList)
        {
            var last = hint.Tiers.Length - 1;
            // A hint that the document doesn't know starts at the first tier with nothing counted.
            if (data.HandyHints.GetValueOrDefault(hint.HintName) is not { } counters)
            {
                data.HandyHints[hint.HintName] = new() { [Value] = 0, [Level] = 0 };
                changed = true;
            }
            else if (counters.GetValueOrDefault(Level) is var level && (level > last || (level < 0 && hint.LoopLastTier)))
            {
                // With three tiers the last is 2. A stored level of 3 becomes 2 with value 0 if
                // the hint loops, else -1 in both. A looping hint at -1 comes back the same way,
                // while one that doesn't loop stays ended.
                counters[Level] = hint.LoopLastTier ? last : -1;
                counters[Value] = hint.LoopLastTier ? 0 : -1;
                var kind = hint.LoopLastTier ? "LOOPABLE" : "UNLOOPABLE";
                Log.Info($"[TutorialManager]:<color=yellow> Updated maxed {kind} hint - {hint.HintName}</color>");
                changed = true;
            }
        }

        return changed;
    }

    public static bool ValidateTutorialMigrationData(QvPrivateUserStateData data)
    {
        var changed = false;
        var isPastFirstSteps = data.CurrentLevel > 2
            || data.ClaimedFirstTileback
            || data.TotalPvpGamesPlayed > 1
            || data.TotalGamesPlayed > 2
            || data.CompletedMenuMatchTutorial;
        // True only if all five flags are set; a single missing one has the whole group set below.
        var hasSeenFirstSteps = data is
        {
            CompletedGameTutorial: true,
            CompletedTobiroChallengeTutorial: true,
            CompletedCurrencyTutorial: true,
            CompletedMenuMatchTutorial: true,
            ClaimedTutorialGems: true,
        };
        if (isPastFirstSteps && !hasSeenFirstSteps)
        {
            data.CompletedGameTutorial = data.CompletedTobiroChallengeTutorial = data.CompletedCurrencyTutorial = true;
            data.CompletedMenuMatchTutorial = data.ClaimedTutorialGems = true;
            Repaired("#0f0", "tutorial migration values.");
        }

        if (!data.CompletedNotificationTutorial)
        {
            data.CompletedNotificationTutorial = true;
            Repaired("#0f0", "tutorial notification value.");
        }

        // The single | makes both calls run. With || the second hint would stay alive whenever the
        // first was newly ended.
        if (data.ClaimedFirstTileback
            && (End(TutorialTerms.HINT_FIRST_CARD_PACK, data) | End(TutorialTerms.HINT_FIRST_TILE_UNLOCK, data)))
        {
            Repaired("green", "first card pack/tile hints.");
        }

        // End stands first so that the hint is ended even where the tickets' flag is missing too.
        // The second half lets a missing flag count as a repair when the hint was over already.
        if ((data.EventMatchesWon > 0 || data.ClaimedTutorialTickets)
            && (End(TutorialTerms.HINT_LEADERBOARD_TICKETS, data) || !data.ClaimedTutorialTickets))
        {
            data.ClaimedTutorialTickets = true;
            Repaired("green", "event hints/tutorial tickets.");
        }

        if (!data.ChangedNameFromGuest
            && !UsernameUtil.IsGuestUsername(Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.GetUsernameForTag()))
        {
            data.ChangedNameFromGuest = true;
            Repaired("green", "player guest status - is not guest.");
        }

        // Comes after the check of the name, so a flag set just above ends the hint in the same
        // pass.
        if (data.ChangedNameFromGuest && End(TutorialTerms.HINT_EDIT_PROFILE, data))
        {
            Repaired("green", "player guest hints.");
        }

        return changed;

        void Repaired(string colour, string what)
        {
            Log.Info($"[TutorialManager]:<color={colour}> Validated {what}</color>");
            changed = true;
        }
    }

    /// <summary>The hint never comes again; says whether that is new.</summary>
    private static bool End(string hint, QvPrivateUserStateData data)
    {
        // Nothing to do for a hint without counters or one already at -1 in both, so a repeated
        // validation reports no change.
        if (data.HandyHints.GetValueOrDefault(hint) is not { } counters
            || (counters.GetValueOrDefault(Value), counters.GetValueOrDefault(Level)) == (-1, -1))
        {
            return false;
        }

        counters[Value] = counters[Level] = -1;
        return true;
    }
}
