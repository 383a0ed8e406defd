/// <summary>The tour for players who were moved to the progression road.</summary>
public sealed class ProgressionMigrationUserstate
{
    public const int TOUR_TOAST_NOT_ACTIVATED = -1;
    public const int TOUR_TOAST_ACTIVE = 0;
    public const int TOUR_COMPLETED = 1;

    /// <summary>When the tour is no longer offered, by the service's clock.</summary>
    public DateTime EndDate { get; set; }

    public int TourStatus { get; set; } = TOUR_TOAST_NOT_ACTIVATED;

    /// <summary>A tour that is taken again brings no second gift.</summary>
    public bool ClaimedTourGems { get; set; }
}
