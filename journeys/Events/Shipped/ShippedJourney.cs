/*
 * Plays one journey's rounds until only the goal is left, then goes home and checks what was
 * given. Travel opens the map and calls PlayRound, which reads the map's promise, starts the match
 * and compares result and progress with it. The prizes of won rounds gather in a list, and Travel
 * looks for their popups in the diary at the end. The sitting carries the state between these
 * steps: the player, the person's wit and the announced prizes.
 */
using BrastelApi.Happenings;
using Global;

namespace Journeys;

/// <summary>A shipped journey, from its card to the goal. Some rounds are lost first.</summary>
internal sealed class ShippedJourney(HappeningData journey, Sitting at, TextWriter pages)
{
    /// <summary>
    /// A lost round is played again, so the number of matches has no limit of its own; this one
    /// ends a journey that gets nowhere.
    /// </summary>
    private const int MostMatches = 40;

    private readonly List<EventReward> prizes = [];

    private static JourneysMatchEventMethods Journeys => JourneysMatchEventMethods.Get();

    private MapEventConfiguration Map => Journeys.GetEventContent<MapEventConfiguration>(journey)!;

    private MapProgressUserState Progress => Journeys.GetCreateJourneysProgressUserState(journey, writeMissingToServer: false);

    private Player Player => at.Player;

    public void Travel(int seed)
    {
        Open();
        // The last configuration is the goal: with ten of them, nine rounds are played.
        for (var matches = 0; Progress.RoundsCompleted < Map.RoundConfigurations.Count - 1 && Progress.TotalMapCompletions == 0; matches++)
        {
            Player.Expect("the goal comes nearer", matches < MostMatches);
            if (!at.AwaitMap())
            {
                // A new level has led over the road.
                at.GoHome();
                Open();
                Player.Expect("the next round is offered", at.AwaitMap());
            }

            var isNew = !Progress.EventRoundsPlayed.Contains(Progress.RoundsCompleted);
            // With seed 1, the rounds at index 3 and 7 are met with a low wit at first. Once
            // played they are no longer new, so the second try has the full wit and the journey
            // can go on.
            at.Person.Wit = isNew && (Progress.RoundsCompleted + seed) % 4 == 0 ? 2 : 7;
            PlayRound();
        }

        at.Person.Wit = 7;
        var goal = Map.GetEventCompletionRewards();
        at.GoHome();
        Player.Expect("the goal's prize was claimed", Progress.TotalMapCompletions == 1);
        Player.Expect("its tiles are the player's", goal.TrueForAll(prize => prize.Currency != EventCurrencies.TileBack || RewardUtil.IsUnlockableAcquired(prize.ItemId, UserStateUtil.Data)));
        var shown = at.Person.Diary.AllRuns.SelectMany(run => run).ToList();
        // Prizes of different kinds can share a popup, so they are counted by popup. More popups
        // than prizes are allowed, since other things may open them too.
        foreach (var kind in prizes.Concat(goal).GroupBy(PopupOf))
        {
            Player.Expect($"{kind.Count()} x {kind.Key} for {string.Join(", ", kind)}", shown.Count(popup => popup == kind.Key) >= kind.Count());
        }
    }

    private static PopupTypes PopupOf(EventReward prize) => prize.Currency switch
    {
        EventCurrencies.TileBack => PopupTypes.TileUnlockedPopup,
        EventCurrencies.CardPackCommon or EventCurrencies.CardPackRare or EventCurrencies.CardPackEpic => PopupTypes.CardPackPopup,
        _ => PopupTypes.CurrencyChestPopup,
    };

    private void Open() => Player.Expect("the journey has a card", at.OpenEvent(card => card.Happening?.Id == journey.Id));

    private void PlayRound()
    {
        var promise = MapPromise.Read(Player);
        var (round, rules) = (promise.Round, Map.RoundConfigurations[promise.Round]);
        Player.Expect($"round {round + 1} is on", round == Progress.RoundsCompleted);
        at.Start("PlayRound");
        Player.Until("the match has begun", () => Hand.IsMyTurn || Hand.IsOver, 60);
        promise.CheckMatch(Player);

        // The witness keeps adding to this list, so it must be empty before the result for the
        // comparison below to hold this round's prizes alone.
        at.Witness.Announced.Clear();
        at.GoOnUntil("the result is there", () => at.IsAtResult, staysOnPage: true);
        var report = Hand.Report;
        // Against a target, reaching it is enough: 200 points win a target of 200.
        var won = promise.Target == "" ? report.IsWon() : report.TotalScore1 >= int.Parse(promise.Target);
        Player.Expect("a missed target is named", won || promise.Target == "" || Player.Reads($" {promise.Target} "));
        at.GoOnUntil("the match is over", () => !at.IsInMatch, staysOnPage: true);

        Player.Expect($"the round is {(won ? "won" : "still to be won")}", Progress.RoundsCompleted == round + (won ? 1 : 0));
        var given = at.Witness.Announced.Where(prize => prize.Screen == "Result").Select(prize => (prize.Currency, prize.Amount));
        // Only these two currencies are expected on the result, in the configured order. After a
        // lost round nothing is due, so nothing may have been shown.
        var due = won ? rules.Rewards.Where(prize => prize.Currency is EventCurrencies.XP or EventCurrencies.CraftingDust) : [];
        Player.Expect("the result gives what the round has", given.SequenceEqual(due.Select(prize => (prize.Currency, prize.Amount))));
        if (won && promise.Prize != null)
        {
            prizes.Add(promise.Prize);
        }

        pages.WriteLine($"{Map.EventName} {round + 1}: {report.TotalScore1} against "
            + $"{(promise.Target == "" ? $"{promise.Opponent ?? "somebody"}'s {report.TotalScore2}" : promise.Target)}, {(won ? "won" : "lost")}");
    }
}
