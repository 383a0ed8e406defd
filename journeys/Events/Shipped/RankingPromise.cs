/*
 * Reads a ranking's page before the match starts, and compares the match's report and header with
 * it once the match is open. Read must come first, as it needs the page and its button on screen.
 */
using Engine;
using Game.Rewards;
using Game.Widgets;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>What a ranking's page says before a match: the price, the clock, and what the winner gets.</summary>
internal sealed record RankingPromise(string Description, Purse? Purse, int Price, List<EventReward> FirstPrize)
{
    private const int Place = 1;

    public static RankingPromise Read(Player player)
    {
        var page = Find.First<LeaderboardEventSlide>()!;
        // A hidden fee counts as none, which gives no purse and a price of 0.
        var fee = player.Sees("PlayEvent")!.Find("Fee") is { ActiveInScene: true } pill ? pill.Get<Chip>() : null;
        Purse? purse = fee == null ? null : fee.Icon.Contains("gem") ? Purse.Gems : Purse.Tickets;
        var prizes = page.Ranking.Podium[Place - 1].Prizes.FindAll<PrizePicture>().Select(picture => picture.Reward!);
        return new(page.Description.Content, purse, int.Parse(fee?.Label ?? "0"), [.. prizes]);
    }

    /// <summary>In the match that the page has led to.</summary>
    public void CheckMatch(Player player)
    {
        var report = Hand.Report;
        player.Expect("nobody else plays in the match of a ranking", !MainCanvasScript.getInstance().Opponent.IsOn && report.Opponent == OpponentType.None);
        // The spaces around the number keep a limit of 60 from being found in 160. Without a
        // limit, the description must not hold a digit at all.
        player.Expect(
            $"the clock of {report.TimeLimit} s is the one in '{Description}'",
            report.TimeLimitType == TimeLimitTypes.None ? !Description.Any(char.IsDigit) : Description.Contains($" {report.TimeLimit} "));
    }
}
