/*
 * Plays the shipped events of one week in two sittings and compares what is paid with what the
 * pages promised. The first sitting does the daily challenge, the journeys, two rankings and the
 * collection; the second, after the clock has moved, collects the rankings' prizes. PlayRanking
 * notes these prizes in a shared list, which Play compares with the reward popups. The rankings
 * must therefore be played before the skip.
 */
using BrastelApi.Happenings;
using Engine;
using Global;
using static Journeys.Pastimes;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>
/// A week of the shipped calendar, played from its pages: on Monday the journeys to their goals, a match of everything else,
/// and on Saturday what has ended meanwhile. All of it is held to what the pages said.
/// </summary>
public sealed class ShippedWeek(QuickTable table, int week, TextWriter pages)
{
    private static readonly TimeSpan UntilSaturday = TimeSpan.FromDays(5.5);

    // Every other player is new to journeys, and can't pay with tickets.
    private readonly Person robin = new(table, "Robin", wit: 7, pages)
    {
        Past = new Prepared { Level = week % 2 == 0 ? 8 : 20, Tickets = week % 2 == 0 ? 0 : 5, Gems = 40 },
    };

    private readonly List<EventReward> prizes = [];

    public void Play()
    {
        var at = robin.Arrive();
        // Held from the first sitting, because by the second another league may be active.
        var month = League.GetActiveHappening()!;
        at.Do(SolveChallenge);
        at.Player.Expect("the challenge is done", UserStateUtil.Data.DailyChallengeStreak == 1);
        // The list is fixed before the first journey is played, so what happens on the way can't
        // change the loop.
        foreach (var journey in JourneysMatchEventMethods.Get().GetActiveHappenings().ToList())
        {
            // The endless one is the same every week.
            if (!Rules<MapEventConfiguration>(journey).NeverEnding || week == 1)
            {
                at.Do(_ => new ShippedJourney(journey, at, pages).Travel(week));
            }
        }

        at.Do(_ => PlayRanking(at, QVEventType.Highscore), _ => PlayRanking(at, QVEventType.Totaliser), PlayForTheLeague);
        robin.Leave(at);

        table.Skip(UntilSaturday);
        at = robin.Arrive();
        at.OpenTab("EventsTab");
        at.GoHome();
        var paid = at.Witness.Announced.Where(prize => prize.Screen == $"{PopupTypes.LeaderboardRewardPopup}");
        // Both sides are sorted, so the order of the popups doesn't matter, but a prize paid twice
        // or left out still shows.
        at.Player.Expect(
            $"the winner's prizes are {string.Join(", ", prizes)}, and not {string.Join(", ", paid)}",
            prizes.Select(prize => (prize.Currency, prize.Amount)).Order().SequenceEqual(paid.Select(prize => (prize.Currency, prize.Amount)).Order()));
        at.Player.Expect("last month's league is settled", !League.HasRewardHappening(out _));
        // Two medals are asked for only if that league has ended by now; otherwise the limit is 0
        // and the check holds by itself.
        at.Player.Expect(
            "and has given a medal for the world and one for the language",
            UserStateUtil.PublicData.CollectionEventMedals[0] >= (HappeningsTimeUtil.TimeUntilEnds(month) < TimeSpan.Zero ? 2 : 0));
        robin.Leave(at);
    }

    private static T Rules<T>(HappeningData happening) where T : EventConfigurationBase =>
        QuintleHappeningsMethods.Get()!.GetMethodsOwner(happening)!.GetEventContent<T>(happening)!;

    /// <summary>Twice what costs nothing, and then once for its price.</summary>
    private void PlayRanking(Sitting at, QVEventType type)
    {
        // The points run on over the matches of one ranking, as its page does.
        var (player, points, isPaid) = (at.Player, 0, false);
        while (!isPaid)
        {
            player.Expect($"the {type} has a card", at.OpenEvent(type));
            var promise = RankingPromise.Read(player);
            var before = promise.Purse?.Amount;
            // The page's fee decides, not a count: free matches go on until a price is shown, and
            // the match that costs it is the last.
            isPaid = promise.Purse != null;
            at.Start("PlayEvent");
            player.Until("the match has begun", () => Hand.IsMyTurn);
            promise.CheckMatch(player);
            // For a free match both sides are null and compare as equal; for a fee of 3 tickets, 5
            // must have become 2.
            player.Expect($"it costs {promise.Price}", promise.Purse?.Amount == before - promise.Price);
            at.GoOnUntil("the match is over", () => !at.IsInMatch, staysOnPage: true);

            var score = Hand.Report.TotalScore1;
            // After 120 and 90 points a highscore stays at 120, while a totaliser stands at 210.
            points = type == QVEventType.Highscore ? Math.Max(points, score) : points + score;
            var page = Find.First<LeaderboardEventSlide>;
            // The player is expected in first place, which is why the first prize is the one noted
            // below.
            player.Until($"the ranking says {points}", () => page()?.Ranking.Podium[0].Score.Content == $"{points}");
            pages.WriteLine($"{page()!.Title.Content}: {score} points for {(isPaid ? $"{promise.Price} {promise.Purse!.Currency}" : "nothing")}");
            if (isPaid)
            {
                prizes.AddRange(promise.FirstPrize);
            }

            at.GoHome();
        }
    }

    /// <summary>Until the collection's first prize. What the results show as won for it and the league is there afterwards.</summary>
    private void PlayForTheLeague(Sitting at)
    {
        var toast = Find.First<CollectionToastController>()!;
        // The counter reads like 0/12, of which the part after the slash is the goal. The prize is
        // read now, as the toast may name the next one once this is won.
        var (needed, promised) = (int.Parse(toast.Counter.Content.Split('/')[1]), toast.NextPrize.Reward!);
        var collection = Collection.GetActiveHappening()!;
        // The sums below run over the whole list, so results from the journeys and rankings must
        // not be in it.
        at.Witness.Announced.Clear();
        while (Collection.GetObtainedCollectables(collection) < needed)
        {
            PlayAtOnce(at);
            at.GoOnUntil("the match is over", () => !at.IsInMatch);
            at.GoHome();
        }

        // What the result screens showed is added up over the matches and must equal the stored
        // totals, so a gift that is shown but not booked fails here. Zero fails as well, since it
        // would prove nothing.
        var (league, things) = (Shown(EventCurrencies.GlobalLeaderboardPoint), Shown(EventCurrencies.Collectable));
        at.Player.Expect($"the league has the {league} points", league > 0 && PointsInTheLeague() == league);
        at.Player.Expect($"the collection has the {things} things", things > 0 && Collection.GetObtainedCollectables(collection) == things);
        at.Player.Expect($"{needed} things have brought {promised}", at.Witness.Announced.Exists(prize =>
            prize.Screen == $"{PopupTypes.CollectionRewardPopup}" && (prize.Currency, prize.Amount) == (promised.Currency, promised.Amount)));

        int Shown(EventCurrencies currency) => at.Witness.Announced
            .Where(prize => prize.Screen == "Result" && prize.Currency == currency).Sum(prize => prize.Amount);

        // Null if no view or entry is cached, which equals no sum and so fails the check.
        long? PointsInTheLeague() => League.GetCachedHandler(League.GetActiveHappening()!, GlobalLeaderboardHandler.Size.Global)
            .ViewCache?.GetEntry()?.Value;
    }
}
