using System.Text;

namespace BrastelApi;

/// <summary>The base of the records in which the game receives statistics: one window of time.</summary>
public abstract class Stats
{
    public string? Suffix { get; set; }

    public StatisticAggregationPeriod AggregationPeriod { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime From { get; set; }

    public DateTime To { get; set; }

    public int Offset { get; set; }

    public override string ToString()
    {
        var text = new StringBuilder($"{{{GetType().Name}, Suffix={Suffix}, From={From}, To={To}, Offset={Offset}Entries=[\n");
        foreach (var stat in StatisticAttributeUtil.GetStatEntries(GetType()))
        {
            text.Append($"  {StatisticName.Of(stat.Prefix, Suffix)}={stat.GetStatisticEntry(this)?.ToString() ?? "null"}\n");
        }

        return text.Append("]}").ToString();
    }
}

/// <summary>The base of the records in which the game collects changes of statistics.</summary>
public abstract class StatTransaction;
