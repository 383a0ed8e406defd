/*
 * Lets two players finish a challenge of five rounds and then reads what the service has stored
 * for them. Robin's log is searched by event name through the local function Named and compared
 * with the match report. Both logs together are used for the tracked events, which have to agree
 * on the match.
 */
namespace Journeys;

/// <summary>Robin and Kim play a match. What the service then knows of it is complete, in its order, and names one match.</summary>
public sealed class TheUnseenPart : Journey
{
    /// <summary>
    /// The keys in the order in which they must arrive. These are 22, and the check below adds
    /// GameWon, is_victory and Score to reach 25.
    /// </summary>
    private const string MatchKeys =
        "EventName, EventTagLine, OpponentType, OpponentUserID, IsFriend, RoomID, RecordedGame, GameType, AvailableLanguages, "
        + "RodloBonus, IsTutorial, Amount of swaps, WordLengths, WordLengthsFilled, IsSwapReset, TimerValue, TimePassed, "
        + "TimePassedThisTime, PlayerLevel, PlayerLanguage, player_level, player_language";

    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        kim.Accept();
        for (var round = 1; round <= 5; round++)
        {
            robin.PlayRound();
            kim.PlayRound(longest: 3);
        }

        // Both have to see the result before the logs are read, or the events of the end could
        // still be missing.
        robin.AwaitResult();
        kim.AwaitResult();
        var (player, report) = (robin.Player, robin.Report);
        var his = ServiceLog.Of(player);
        var hers = ServiceLog.Of(kim.Player);

        // A round without a word leaves an empty entry in the report. It is dropped here, because
        // the comparison below goes word by word and in order.
        var words = report.RoundData1.Select(round => round.Word).Where(word => !string.IsNullOrEmpty(word));
        player.Expect("it was begun and started once", Named("GameBegun").Count == 1 && Named("GameStarted").Count == 1);
        player.Expect("each word is there", Named("WordEntered").Select(entered => entered["WordPlayed"]).SequenceEqual(words));

        // Single also fails the journey when either event is missing or was sent twice.
        var (whole, cut) = (Named("GameFinished").Single(), Named("Analytics/GameFinished").Single());
        player.Expect("the analytics service has the first 25 values", cut.Keys == MatchKeys + ", GameWon, is_victory, Score");
        player.Expect("the log has all", whole.Keys.StartsWith(cut.Keys + ", RoldoAchieved, OpponentsScore, OpponentRoldoAchieved, EndCondition"));
        player.Expect("each spells a flag in its way", (whole["IsFriend"], cut["IsFriend"]) == ("False", "false"));
        player.Expect("score and opponent are right", (whole["Score"], whole["OpponentUserID"]) == ($"{report.TotalScore1}", $"{kim.Id}"));

        var tracked = his.Concat(hers).Where(entry => entry.Name is "game_started" or "game_round_finished" or "game_finished").ToList();
        // One start, five rounds and one end make 7 for a player, so 14 for the two.
        player.Expect("both have tracked start, rounds and end", tracked.Count == 2 * 7);
        // All 14 entries must boil down to one id that isn't null. Had the players' games named
        // the match differently, two would be left.
        player.Expect("and call the match alike", tracked.Select(entry => entry["game_id"]).Distinct().ToList() is [not null]);

        List<StoredEvent> Named(string name) => his.FindAll(entry => entry.Name == name);
    }
}
