/*
 * Writes one player's statistics into texts, rings, tiles and a chart that were built elsewhere
 * and handed in. Show fills everything except the rings, for which it only stores the win share;
 * the count started by Enable turns that share into arcs. Show therefore belongs before that count
 * ends, or the rings keep the earlier share until the next Enable.
 */
using BrastelApi;

namespace Game.Statistics;

/// <summary>The panels that tell how one player has done.</summary>
public sealed class PlayerFigures : SceneComponent
{
    private const float RingSeconds = 0.35f;
    private const string Unknown = "-";

    /// <summary>
    /// Between 0 and 1, and a half when wins equal losses, so also before the first match.
    /// </summary>
    private float winShare;

    /// <summary>Each plain number with the statistic that it shows.</summary>
    public required IReadOnlyList<(Text Text, Func<RegularStats, StatisticEntry> Of)> Numbers { get; init; }

    public required Ring Wins { get; init; }

    public required Ring Losses { get; init; }

    public required Text BestWordScore { get; init; }

    public required IReadOnlyList<LetterTile> BestWordTiles { get; init; }

    public required LineChart Chart { get; init; }

    public required Text QuintleRate { get; init; }

    /// <summary>Gold, silver and bronze.</summary>
    public required IReadOnlyList<Text> Medals { get; init; }

    public void Show(RegularStatsBundle bundle, QvPublicUserStateData? document, bool isOwnPage)
    {
        var all = bundle.RegularStats[0];
        foreach (var (text, of) in Numbers)
        {
            // A best place below 1 means that there is none yet. The entry is recognised by
            // reference, so a zero in the other numbers is still written as a zero.
            var isUnknown = ReferenceEquals(of(all), all.LeaderboardHighestPlace) && of(all).Value < 1;
            Write(text, isUnknown ? null : of(all).Value);
        }

        foreach (var (place, medal) in Medals.Index())
        {
            // The index is the key to the medals, so the texts must keep their order. Without a
            // document each shows the dash.
            Write(medal, document?.CollectionEventMedals[place]);
        }

        winShare = Figures.Share(all.TotalWins.Value, all.TotalLosses.Value);
        // The cast comes first, so the whole sum is done in long and can't overflow an int.
        var matches = (long)all.TotalWins.Value + all.LeaderboardMatchesPlayed.Value + all.TotalLosses.Value;
        QuintleRate.Content = Figures.QuintleRate(all.QuintlesAchieved.Value, matches);
        // The chart's labels decide how many days are asked for, which keeps both counts equal.
        // Days that are missing come back as null.
        var averages = Figures.Points(bundle.RegularStatsOverTime.Select(day => day.AverageGameScore), Chart.Labels.Count);
        // Hides the whole panel around the chart, so the chart must already have a parent when
        // Show runs.
        Chart.Object.Parent!.Active = averages.Any(average => average != null);
        Chart.Show(averages);
        ShowBestWord(all.BestWord, document, isOwnPage);
    }

    internal static void Write(Text text, int? value)
    {
        if (value is { } known)
        {
            text.Number = known;
        }
        else
        {
            text.Content = Unknown;
        }
    }

    /// <summary>
    /// The losses begin where the wins will end, and only the lengths grow. With a share of 0.75,
    /// the losses start at -180 and reach 0.25 while the wins reach 0.75.
    /// </summary>
    protected override void Enable() => Object.Count(0, 1, RingSeconds, part =>
        (Wins.Amount, Losses.From, Losses.Amount) = (winShare * part, 90 - 360 * winShare, (1 - winShare) * part));

    private void ShowBestWord(StatisticEntry best, QvPublicUserStateData? document, bool isOwnPage)
    {
        var word = Texts.Current.Upper(best.Metadata?.GetValueOrDefault("word_submitted") ?? "");
        // The player's present tile style goes before the one stored with the word. Another player
        // without a stored word gets the classic style, even if the document names one.
        var tileback = isOwnPage || best.Metadata != null
            ? document?.CurrentTileback ?? best.Metadata?.GetValueOrDefault("equipped_tileback")
            : null;
        var style = RewardUtil.GetUnlockable(tileback ?? RewardTerms.TILEBACK_CLASSIC_ID)?.Style ?? TileStyle.Classic;
        BestWordScore.Translate("stats_points", best.Value);
        foreach (var (place, tile) in BestWordTiles.Index())
        {
            // A word of five letters hides the last two of seven tiles; with no word, they all
            // stay and show the dash.
            tile.Object.Active = word == "" || place < word.Length;
            (tile.Letter, tile.Style) = (place < word.Length ? $"{word[place]}" : Unknown, style);
        }
    }
}
