namespace MatchMain;

/// <summary>While a collection event runs, things to collect lie on the squares of matches against others.</summary>
internal static class Collectibles
{
    private static CollectionEventMethods Event => CollectionEventMethods.Get();

    public static bool AreActive(MatchReport report) => report.MatchType == MatchType.standAloneOnline && Event.HasActiveHappening();

    /// <summary>Once for each event; they go when it has ended.</summary>
    public static void LayOut(MatchReport report)
    {
        if (!AreActive(report))
        {
            // Before the happenings have arrived nobody knows that the event is over.
            if (report.CollectiblesID != null && QuintleHappeningsMethods.Get() is { Initialised: true })
            {
                report.SetEmptyCollectibles();
            }
        }
        else if (Event.GetActiveHappening()!.Type is { } type && report.CollectiblesID != type)
        {
            report.SetNewCollectibles(type, Event.GetActiveEventContent<CollectionEventContent>()?.ForceRight ?? true);
        }
    }

    /// <summary>A swap that is paid for puts some on an empty square of a free line.</summary>
    public static void AddNewCollectible(MatchModel model)
    {
        var lines = model.scoreLines1.FindAll(line => !line.IsUsed && EmptySlots(line).Count > 0);
        if (lines.Count == 0
            || Event.GetActiveEventContent<CollectionEventContent>() is not { } content
            || Amount(content) is not { } amount)
        {
            return;
        }

        var line = lines[Luck.Current.Random.Next(lines.Count)];
        var slots = EmptySlots(line);
        var slot = slots[Luck.Current.Random.Next(slots.Count)];
        line.collectibles[slot] += amount;
        ScoreCardCanvasScript.getInstance().AddNewCollectible(line, slot);
    }

    private static List<int> EmptySlots(ScoreLineData line) =>
        [.. Enumerable.Range(0, line.maxLetterCount).Where(slot => line.collectibles[slot] == 0)];

    private static int? Amount(CollectionEventContent content)
    {
        var weights = content.PaidSwapItemWeights.Take(content.MaxItemsPerPaidSwap).Select(weight => Math.Max(0, weight)).ToList();
        var drawn = Luck.Current.Random.Next(weights.Sum());
        var index = weights.FindIndex(weight => (drawn -= weight) < 0);
        return index < 0 ? null : index + 1;
    }
}
