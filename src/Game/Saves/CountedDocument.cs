using System.Text.Json.Serialization;
using BrastelApi.UserState;

/// <summary>A document that knows which writes it holds. Two copies tell by that whether one of them has all of the other.</summary>
public abstract class CountedDocument : UserStateData
{
    // More than anybody has: a copy that has dropped one no longer passes for holding what was written there.
    private const int MachinesKept = 100;

    /// <summary>Raised by each write on a disk.</summary>
    [JsonPropertyName("_userstateVersion"), JsonPropertyOrder(-1)]
    public int UserstateVersion { get; set; }

    /// <summary>By machine: the version of its newest write in this copy. Games of before wrote without it.</summary>
    [JsonPropertyName("_writes"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public Dictionary<string, int>? Writes { get; set; }

    /// <summary>The last write was counted too, if there was one.</summary>
    [JsonIgnore]
    public bool IsCounted => UserstateVersion == (Writes?.Values.DefaultIfEmpty().Max() ?? 0);

    public void CountWrite(string machine)
    {
        UserstateVersion++;
        Writes = new((Writes ?? []).OrderByDescending(write => write.Value).Take(MachinesKept)) { [machine] = UserstateVersion };
    }

    /// <summary>All that is in the other copy has gone into this one.</summary>
    public bool Holds(CountedDocument other) => other.IsCounted && (other.Writes ?? []).All(write => Newest(write.Key) >= write.Value);

    /// <summary>For a copy that two others have gone into.</summary>
    public void HoldBoth(CountedDocument one, CountedDocument other, string machine)
    {
        UserstateVersion = Math.Max(one.UserstateVersion, other.UserstateVersion);
        Writes = (one.Writes ?? []).Keys.Union((other.Writes ?? []).Keys)
            .ToDictionary(each => each, each => Math.Max(one.Newest(each), other.Newest(each)));
        CountWrite(machine);
    }

    private int Newest(string machine) => Writes?.GetValueOrDefault(machine) ?? 0;
}
