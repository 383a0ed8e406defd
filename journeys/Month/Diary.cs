/*
 * Gathers one player's month and writes it out. During a visit Listen, Count, CameHome and Played
 * collect money, deeds, popups and matches; Write then prints the visit and clears what belongs to
 * it alone, and SumUp prints the totals. The public collections are never cleared, as AMonth
 * judges the month by them.
 */
using Base;
using Game.Analytics;
using Global;

namespace Journeys;

/// <summary>What a designer wants to know of a player's month: a few lines a visit, and the sums at the end.</summary>
internal sealed class Diary(string name, TextWriter pages)
{
    private readonly Dictionary<string, int> today = [];
    /// <summary>
    /// Keys read like "gems from X" or "tickets spent on X". SumUp takes them apart at these very
    /// words, so both places must change together.
    /// </summary>
    private readonly SortedDictionary<string, int> money = new(StringComparer.Ordinal);
    private readonly List<string> news = [];
    private readonly Dictionary<string, string> styles = [];
    private readonly List<List<PopupTypes>> runs = [];
    /// <summary>
    /// The highest level already noted. It starts at 1, so MatchesToLevel begins with level 2.
    /// </summary>
    private int level = 1;
    private int matches;

    /// <summary>All that was done, over all visits.</summary>
    public Dictionary<string, int> Deeds { get; } = [];

    /// <summary>
    /// Shares its inner lists with runs. Write clears only the outer list of runs, so the popups
    /// here stay.
    /// </summary>
    public List<List<PopupTypes>> AllRuns { get; } = [];

    /// <summary>How many matches it took to each level.</summary>
    public Dictionary<int, int> MatchesToLevel { get; } = [];

    /// <summary>In characters, after each visit.</summary>
    public List<int> DocumentSizes { get; } = [];

    /// <summary>Follows the money of the game that has just been started.</summary>
    public void Listen() => Reports.Current.Added += report =>
    {
        if (report is { Channel: ReportChannel.EventLog, Name: "OnGiveCurrencyComplete" or "OnSpendCurrencyComplete" })
        {
            // Told from the product's name, and whatever has neither word counts as tickets. That
            // includes product_coins_1, which is the ticket product in Books, while the coins are
            // the dust.
            var purse = report["Product"]!.Contains("gem") ? "gems" : report["Product"]!.Contains("dust") ? "coins" : "tickets";
            var line = $"{purse} {(report.Name.Contains("Give") ? "from" : "spent on")} {report["PurchaseFrom"]}";
            money[line] = money.GetValueOrDefault(line) + int.Parse(report["Amount"]!);
        }
    };

    public void Count(string deed)
    {
        today[deed] = today.GetValueOrDefault(deed) + 1;
        Deeds[deed] = Deeds.GetValueOrDefault(deed) + 1;
    }

    /// <summary>The popups since the home screen was last free.</summary>
    public void CameHome(List<PopupTypes> popups)
    {
        if (popups.Count > 0)
        {
            // A copy, so the caller may empty and reuse its own list.
            runs.Add([.. popups]);
            AllRuns.Add(runs[^1]);
        }
    }

    public void Played(MatchReport report)
    {
        // Comes before the count goes up: levels gained since the last look belong to the matches
        // already counted, and would otherwise be noted one match too late.
        NoteLevel();
        matches++;
        // The first test that fits decides. The very first match is the tutorial whatever it
        // reports, and an event's match against a bot counts for the event, not as "Bot".
        var kind = matches == 1 ? "Tutorial"
            : report.EventGameType != EventGameType.Standard ? $"{report.EventGameType}"
            : report.Opponent == OpponentType.Bot ? "Bot"
            : report.InterstitialType == InterstitialGameType.Instant ? "Recording"
            : "Duel";
        Count(kind);
        news.Add($"{kind} {report.TotalScore1}:{report.TotalScore2}");
    }

    public void Write()
    {
        var data = UserStateUtil.Data;
        // Catches levels that the visit's last match has brought.
        NoteLevel();
        foreach (var style in data.Unlockables.Where(style => style.Value))
        {
            // TryAdd keeps the first date, so a style stays with the visit in which it was first
            // seen.
            styles.TryAdd(style.Key.Replace(RewardTerms.TILEBACK_PREFIX, ""), $"{Clock.Current.UtcNow:d MMM}");
        }

        DocumentSizes.Add(MorlenConnector.WireJson.Write(data).Length);
        pages.WriteLine(
            $"{Clock.Current.UtcNow:ddd dd MMM HH:mm:ss} {name}: level {level} after {matches} matches; {Purse.Gems.Amount} gems, "
            + $"{Purse.Coins.Amount} coins, {Purse.Tickets.Amount} tickets, "
            + $"{data.Unlockables.Count(tiles => tiles.Value)} styles; document {DocumentSizes[^1]}");
        pages.WriteLine($"    {string.Join(", ", news)} | {List(today)}");
        pages.WriteLine($"    {string.Join(" | ", runs.Select(run => string.Join(' ', run.Select(Short))))}");
        runs.Clear();
        today.Clear();
        news.Clear();
    }

    public void SumUp()
    {
        pages.WriteLine($"\n{name} in {DocumentSizes.Count} visits: {List(Deeds)}");
        pages.WriteLine($"  level (matches): {string.Join(", ", MatchesToLevel.Select(pair => $"{pair.Key} ({pair.Value})"))}");
        pages.WriteLine($"  tile styles: {string.Join(", ", styles.Select(pair => $"{pair.Key} ({pair.Value})"))}");
        pages.WriteLine($"  popups: {List(AllRuns.SelectMany(run => run).CountBy(Short).ToDictionary())}");
        // Groups by what stands before the preposition: "gems from X" gives "gems", and "gems
        // spent on X" gives "gems spent", so income and spending get a line each.
        foreach (var way in money.GroupBy(line => line.Key[..line.Key.IndexOf(line.Key.Contains(" from ") ? " from " : " on ")]))
        {
            // What follows the group's name starts with a space, so " from X" splits into an empty
            // part, "from" and "X". The limit of three keeps further spaces within the last part.
            var lines = way.ToDictionary(line => line.Key[way.Key.Length..].Split(' ', 3)[2], line => line.Value);
            pages.WriteLine($"  {lines.Values.Sum()} {way.Key}: {List(lines)}");
        }
    }

    /// <summary>A star is a prize that flies home and asks for no click.</summary>
    private static string Short(PopupTypes popup) =>
        popup is PopupTypes.UnclaimedRewardPopup or PopupTypes.GlobalLeaderboardScoreAwardPopup ? "*" : $"{popup}".Replace("Popup", "");

    private static string List(Dictionary<string, int> counts) =>
        string.Join(", ", counts.OrderByDescending(pair => pair.Value).Select(pair => $"{pair.Value} {pair.Key}"));

    private void NoteLevel()
    {
        // Several levels gained at once all get the same count: from 3 to 5 after nine matches,
        // both 4 and 5 are noted with 9.
        while (level < UserStateUtil.Data.CurrentLevel)
        {
            MatchesToLevel[++level] = matches;
        }
    }
}
