namespace Service.Store;

/// <summary>A room as it is stored. Times are milliseconds since 1970.</summary>
public sealed class RoomRow
{
    public string Id { get; init; } = "";

    public string Template { get; init; } = "";

    public string GameType { get; init; } = "";

    public bool Finished { get; set; }

    public long Created { get; init; }

    /// <summary>Stands still once the room is finished: clients show it as the time of the end.</summary>
    public long Updated { get; set; }

    /// <summary>Grows with every change.</summary>
    public long Changed { get; set; }

    public long LatestCommand { get; set; }

    /// <summary>When something happens by itself: a deadline passes, an event ends, a finished room is forgotten.</summary>
    public long Due { get; set; }

    /// <summary>Where matchmaking finds the room; null when it takes nobody more.</summary>
    public string? Pool { get; set; }

    public string? Seed { get; init; }

    /// <summary>The game state's document.</summary>
    public string State { get; set; } = "";

    public List<Seat> Seats { get; set; } = [];
}

public enum Standing
{
    Present = 0,
    Invited = 1,
    Gone = 2,

    /// <summary>Only an earlier match of this player is played back; they know nothing of the room.</summary>
    Recorded = 3,
}

/// <summary>A player's part in a room.</summary>
public sealed class Seat
{
    public const long ForNow = long.MaxValue;

    public long PlayerId { get; init; }

    public Standing Standing { get; set; }

    /// <summary>Until when the player's refreshes bring the room.</summary>
    public long ListedUntil { get; set; } = ForNow;

    /// <summary>What the player asked for, so that asking again leads to the same seat.</summary>
    public string? Origin { get; set; }
}
