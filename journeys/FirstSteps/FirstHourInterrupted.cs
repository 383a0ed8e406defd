/*
 * Kills the game at one point after another in a newcomer's first hour and checks what each
 * restart brings back. Interrupt kills, joins again from the same data folder and waits for the
 * expected place; Follow then lets the guide lead on to the next bad moment. Both use the captured
 * variable robin, which Interrupt replaces, so later conditions look at the new player. The chosen
 * language is checked after each Interrupt, while words, games and gems are noted before a kill
 * and compared after it.
 */
using Game;
using Global;

namespace Journeys;

/// <summary>Somebody chooses the other English, and the game is killed at five bad moments: only the match that was begun first begins anew.</summary>
public sealed class FirstHourInterrupted : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer();
        robin.Tap("AcceptTerms");
        robin.Until("the languages are offered", () => robin.Sees("FirstLanguageSelect/Done") != null);
        // Picks an English that is surely not the current one: en_GB gives en_US, and anything
        // else gives en_GB. Otherwise the choice could pass without a change.
        var chosen = UserStateUtil.Data.Preferences.PlayerLocale == LocaleUtil.LOCALE.en_GB
            ? LocaleUtil.LOCALE.en_US
            : LocaleUtil.LOCALE.en_GB;
        while (UserStateUtil.Data.Preferences.PlayerLocale != chosen)
        {
            robin.Tap("Next");
        }

        robin.Tap("FirstLanguageSelect/Done");
        robin.Until("the first puzzle", () => robin.Stage.Scenes.Active == SceneNames.GuessTheWord);
        robin.Wait(2);

        Interrupt("the puzzle begins anew", () => robin.Stage.Scenes.Active == SceneNames.GuessTheWord);
        Follow("the first word is laid", () => HasLaid(1));

        // One word was laid before the kill, so HasLaid(0) proves that this match starts over and
        // isn't resumed.
        Interrupt("the first match begins anew", () => robin.Stage.Scenes.Active == SceneNames.Match && HasLaid(0));
        Follow("its result is shown", () => robin.Sees("Outro") != null);

        robin = table.Join(dataFolder: table.Kill(robin), isAlone: true);
        robin.Until("home needs no service any more", () => robin.Stage.Scenes.Active == SceneNames.Home);
        Interrupt("the first match is behind", () => robin.Stage.Scenes.Active == SceneNames.Home);
        robin.Expect("and counts", UserStateUtil.Data is { TotalGamesPlayed: 1, CompletedGameTutorial: true });
        Follow("two words against the guide", () => robin.Stage.Scenes.Active == SceneNames.Match && HasLaid(2));
        // Noted before the kill; the second match has to go on with the very same words, unlike
        // the first.
        var words = Words();

        Interrupt("the player is back", () => robin.Stage.Scenes.Active is SceneNames.Home or SceneNames.Match);
        Follow("the match goes on", () => robin.Stage.Scenes.Active == SceneNames.Match && Hand.IsMyTurn);
        robin.Expect($"with the words {words}, not {Words()}", Words() == words);
        Follow("its result is shown", () => robin.Sees("Outro") != null);
        // Copied as plain values, because the properties will speak of the restarted game after
        // the next kill.
        var (games, gems) = (UserStateUtil.Data.TotalGamesPlayed, Purse.Gems.Amount);

        Interrupt("home again", () => robin.Stage.Scenes.Active is SceneNames.Home or SceneNames.Match);
        robin.Expect("with what was won", (UserStateUtil.Data.TotalGamesPlayed, Purse.Gems.Amount) == (games, gems) && games == 2);
        // Either sign will do: the guide has let go, or the tutorial of the match from the menu is
        // complete.
        Follow("the first hour ends well", () => new Pupil(robin).IsFree || UserStateUtil.Data.CompletedMenuMatchTutorial);

        void Interrupt(string what, Func<bool> isSo)
        {
            robin = table.Join(dataFolder: table.Kill(robin));
            robin.Until(what, isSo, 60);
            robin.Expect("in the language that was chosen", UserStateUtil.Data.Preferences.PlayerLocale == chosen);
        }

        // A new Pupil each time, since the one before would still hold the player who was killed.
        void Follow(string what, Func<bool> isSo) => new Pupil(robin).FollowUntil(what, isSo);
    }

    private static string Words() => string.Join(' ', MatchModel.getInstance().GetPlayedWords(1));

    /// <summary>
    /// Without a report the comparison with null is false, so even HasLaid(0) waits until a match
    /// is there.
    /// </summary>
    private static bool HasLaid(int words) => Hand.Report?.RoundData1.Count == words;
}
