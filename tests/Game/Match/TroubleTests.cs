/*
 * Puts matches into awkward situations and checks that they survive: a missing word list, a change
 * of language, several matches at once, a day that becomes known late, and a full chest. Each test
 * starts matches through the shared MatchTable or directly through Matches, disturbs them, and
 * then looks at the running matches or the board.
 */
using Base;
using Global;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class TroubleTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void Without_its_words_a_match_waits_for_a_better_day()
    {
        // A reader that returns null leaves the dictionary without words. The match must stay on
        // the list, with a popup shown and the scene unchanged.
        World.Current.Set(new DictionaryManager { ReadAsset = _ => null });
        Matches.StartBotMatch(DictionaryCode.sv);
        table.Until(() => PopupManager.Instance!.HasPopup);
        Assert.Equal("Default", table.Game.Stage.Scenes.Active);
        Assert.Equal(DictionaryCode.sv, Assert.Single(Matches.RunningMatches).DictionaryCode);
    }

    /// <summary>The language may also change by itself, when a login brings the player's settings.</summary>
    [Fact]
    public void A_match_keeps_its_words_when_the_language_changes()
    {
        table.StartBotMatch();
        // The shell turns to German, while the board's dictionary has to stay English for the
        // match under way.
        GameShell.getInstance().ToggleLanguage(LocaleUtil.LOCALE.de);
        Assert.Equal(DictionaryCode.en, DictionaryManager.getInstance().CurrentBoardLanguageSetting!.GetDictionaryCode());
        Assert.True(DictionaryManager.getInstance().InPrimaryDictionary("THE"));
    }

    [Fact]
    public void Matches_in_two_languages_wait_side_by_side()
    {
        table.StartBotMatch();
        var english = Report;
        Matches.StartBotMatch(DictionaryCode.sv);
        Matches.StartBotMatch(DictionaryCode.sv);
        // The second Swedish match replaced the first one, so one per language is left, the newest
        // in front.
        Assert.Equal([Report, english], Matches.RunningMatches);

        Matches.StartBotMatch(DictionaryCode.en);
        Assert.Equal(2, Matches.RunningMatches.Count);
        Assert.DoesNotContain(english, Matches.RunningMatches);
    }

    /// <summary>Without the service nobody knows for sure yet which day it is.</summary>
    [Fact]
    public void A_challenge_that_begins_before_its_day_is_known_goes_on_afterwards()
    {
        Matches.StartDailyChallenge(StartLocation.HomeScreen);
        table.UntilMyTurn();
        var challenge = Report;
        // Saving an offset makes the day known only after the challenge has begun; the check of
        // the reset date must not throw it away.
        SaveDataManager.Instance.SaveLocalTimeOffset(TimeSpan.FromSeconds(1));
        table.Game.GoTo("Default");
        DailyChallengeController.GetInstance().CheckResetDate();
        Assert.Equal([challenge], Matches.RunningMatches);
    }

    [Fact]
    public void A_full_chest_holds_nothing_up()
    {
        table.StartBotMatch();
        var data = UserStateUtil.Data;
        (data.PvPChestLevel, data.PvPChestValue) = (0, GameData.Instance.RewardTable.PvPChests[0].Threshold);
        table.Play();
        // Popups are dismissed on every pass, as the chest may bring up one that would hold up
        // round 2.
        table.Until(() =>
        {
            PopupManager.Instance!.DismissAllPopups();
            return Board.currentRound == 2;
        });
        Assert.Equal(1, data.PvPChestLevel);
    }
}
