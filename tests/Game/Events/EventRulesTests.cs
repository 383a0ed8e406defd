/*
 * Checks the rules of events that need no match: endings of places, the parts of an event id,
 * fallback rules for a broken setting and unlock levels. Each test calls the static helpers or a
 * new EventController directly and compares plain values.
 */
using Global;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class EventRulesTests
{
    [Fact]
    public void Places_get_their_endings()
    {
        using var game = new TestGame();
        // 11, 12, 13 and 111 take "th" although they end in 1, 2 or 3, while 21, 22, 23 and 101
        // follow their last digit.
        int[] places = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 101, 111];
        Assert.Equal(
            "1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 101st 111th",
            string.Join(' ', places.Select(place => place + EventUtil.GetNumberSuffix(place, forLeaderboard: true))));
    }

    [Fact]
    public void An_event_id_carries_language_and_end()
    {
        var id = EventUtil.GetEventID("Cup;sv;3", neverEnding: true, new DateTime(2023, 3, 5, 14, 7, 9));

        // The end is written from seconds up to the year, without leading zeros: 14:07:09 on 5
        // March 2023 becomes 9,7,14,5,3,2023. GetEndDateFromEventID turns the order round again.
        Assert.Equal("Cup;sv;3;NeverEnd;9,7,14,5,3,2023", id);
        Assert.Equal(("sv", "2023-3-5 14:7:9"), (EventUtil.GetLanguageFromEventID(id), EventUtil.GetEndDateFromEventID(id)));
        Assert.Contains("Cup;pt;3;NeverEnd;9,7,14,5,3,2023", EventUtil.GetOtherLanguageEventIds(id));
    }

    [Fact]
    public void A_daily_challenge_setting_of_the_wrong_kind_leaves_playable_rules()
    {
        // The setting is emptied before the game starts, so the controller made below finds none
        // of its values and must fall back, and the error has to name the setting.
        using var game = StartWithEvents(table => table.EditSetting("DailyChallengeEvent", daily => daily.AsObject().Clear()));
        var rules = new EventController().DailyChallengeEventConfiguration;

        Assert.Equal((TileOrderTypes.SetLettersDynamic, 25, 5), (rules.TileOrderSettings.OrderType, rules.GetTotalPlayableTiles(), rules.SwapCost[0]));
        Assert.Contains(game.Errors, error => error.Contains("DailyChallengeEvent"));
    }

    [Fact]
    public void An_unlock_names_the_event_that_is_on()
    {
        using var game = StartWithEvents();

        Assert.Equal("totaliser", EventController.GetFeatureUnlockInfo(QVEventType.Totaliser).HappeningData!.Type);
        Assert.Equal(EventController.GetUnlockLevel(QVEventType.Highscore), EventController.GetEarliestEventUnlockLevel());
    }
}
