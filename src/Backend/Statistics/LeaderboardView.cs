/*
 * Gives read access to one leaderboard reply and makes its callers check that there is one. The
 * constructor copies the reply into entries; IsOnline and DoesExist then note that they were
 * asked, and the getters go through Guarded, which throws until both were called and both answered
 * true. IsChanged can be read at any time.
 */
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// A leaderboard around one owner. Whoever reads it must first have asked whether it is online and exists, and both
/// must be so.
/// </summary>
public sealed class LeaderboardView
{
    private readonly LeaderboardInfo? leaderboardInfo;
    private readonly LeaderboardEntry? entry;
    private readonly LeaderboardEntryList topEntries = [];
    private readonly LeaderboardEntryList aboveEntries = [];
    private readonly LeaderboardEntryList belowEntries = [];
    private readonly bool online;
    private readonly bool exists;
    private readonly bool changed;
    private bool checkedOnline;
    private bool checkedExists;

    public LeaderboardView(LeaderboardInfo? leaderboardInfo, LeaderboardPositionResponse? positions, bool online, bool exists, bool changed)
    {
        this.leaderboardInfo = leaderboardInfo;
        this.online = online;
        this.exists = exists;
        this.changed = changed;
        entry = positions?.entry == null ? null : new LeaderboardEntry(positions.entry);
        // Null positions leave the lists empty, so the getters return an empty list and not null.
        belowEntries.AddRange(positions?.belowEntries);
        aboveEntries.AddRange(positions?.aboveEntries);
        topEntries.AddRange(positions?.topList);
    }

    /// <summary>
    /// For a view without data, such as one that is offline or doesn't exist.
    /// </summary>
    public LeaderboardView(bool online, bool exists) : this(null, null, online, exists, changed: false)
    {
    }

    public bool IsOnline()
    {
        checkedOnline = true;
        return online;
    }

    public bool DoesExist()
    {
        checkedExists = true;
        return exists;
    }

    public bool IsChanged() => changed;

    /// <summary>The owner's own row; null without a place.</summary>
    public LeaderboardEntry? GetEntry() => Guarded(entry);

    public LeaderboardEntryList GetTopEntries() => Guarded(topEntries);

    public LeaderboardEntryList GetAboveEntries() => Guarded(aboveEntries);

    public LeaderboardEntryList GetBelowEntries() => Guarded(belowEntries);

    public LeaderboardInfo? GetLeaderboardInfo() => Guarded(leaderboardInfo);

    /// <summary>
    /// Without an own row this is false at once, even before the checks; with one, GetTopEntries
    /// applies them and may throw.
    /// </summary>
    public bool IsInTopList() => entry != null && GetTopEntries().Exists(top => top.Owner == entry.Owner);

    private T Guarded<T>(T value)
    {
        // Looks at whether the questions were asked, not at the answers. After IsOnline() &&
        // DoesExist() on an offline view, the second call never ran, so a getter throws this
        // message and not the offline one.
        if (!checkedOnline || !checkedExists)
        {
            throw new InvalidOperationException("you need to check IsOnline() and DoesExist() before you can get the LeaderboardPosition");
        }

        if (!online)
        {
            throw new InvalidOperationException("leaderboard offline");
        }

        return exists ? value : throw new InvalidOperationException("leaderboard does not exist");
    }
}
