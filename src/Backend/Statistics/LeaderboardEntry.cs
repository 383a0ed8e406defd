/*
 * Turns the rows of a leaderboard reply into the game's own objects. Each LeaderboardEntry copies
 * its row when it is made, with a LeaderboardUser inside if the row brings one, and
 * LeaderboardEntryList gathers the entries for LeaderboardView.
 */
using MorlenConnector;

namespace BrastelApi;

/// <summary>One row of a leaderboard.</summary>
public sealed class LeaderboardEntry(LeaderboardEntryResponse row)
{
    public StatisticOwner Owner { get; set; } = new(row.ownerType, row.ownerId);

    public long Rank { get; set; } = row.rank;

    public int Value { get; set; } = row.value;

    /// <summary>
    /// Empty rather than null when the conversion gives nothing, so readers can look up keys
    /// without a check.
    /// </summary>
    public Dictionary<string, string?> ValueMetadata { get; set; } = MorlenConnector.Utils.ToDictionary(row.metadata) ?? [];

    /// <summary>On this device's wall clock.</summary>
    public DateTime Timestamp { get; set; } = Utils.ToDateTime(row.timestamp);

    /// <summary>
    /// Null when the reply carries no user for the owner, so check it before showing a name.
    /// </summary>
    public LeaderboardUser? LeaderboardUser { get; set; } = row.ownerAsUser == null ? null : new LeaderboardUser(row.ownerAsUser);
}

public sealed class LeaderboardEntryList : List<LeaderboardEntry>
{
    /// <summary>The first rows, at most that many.</summary>
    public List<LeaderboardEntry> RequestRange(int limit) => [.. this.Take(limit)];

    /// <summary>
    /// A missing list adds nothing. The inner call gets a sequence of entries and so goes to the
    /// AddRange of List, not back to this method.
    /// </summary>
    internal void AddRange(List<LeaderboardEntryResponse>? rows) => AddRange((rows ?? []).Select(row => new LeaderboardEntry(row)));
}

/// <summary>The player behind a row.</summary>
public sealed class LeaderboardUser(MorlenConnector.LeaderboardUser user)
{
    public long UserId { get; } = user.userId;

    public string? Username { get; } = user.username;

    public string? UsernameDigitTag { get; } = user.usernameDigitTag;

    public string? UsernameForTag { get; } = user.usernameForTag;

    public int AvatarId { get; } = user.avatarId;

    public string? AvatarUrl { get; } = user.avatarUrl;

    public string? PublicClientReadWriteState { get; } = user.publicClientReadWriteState;

    public string? PublicClientReadState { get; } = user.publicClientReadState;
}
