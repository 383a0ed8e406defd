namespace Global;

/// <summary>Counts the occasions at which the player may be asked to allow notifications.</summary>
public sealed class IOSPermissionChecks
{
    /// <summary>The occasions at which the question is put.</summary>
    public static readonly IReadOnlyList<int> CountDownStages = [2, 6, 21, 51, 101, 201, 501, 1001];

    public bool HasSaidYes { get; set; }

    public int CountsToEventAsk { get; set; }

    public int CountsToPvPAsk { get; set; }
}
