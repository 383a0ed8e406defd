/// <summary>Offers a tour of the road to players who were moved to it, for a week.</summary>
public sealed class ProgressionMigrationToastsManager : ToastsManagerBase
{
    /// <summary>
    /// Used both to find a shown toast and to create one, so the two must agree or a second toast
    /// would appear.
    /// </summary>
    public const string PROGRESSION_MIGRATION_TOAST_ID = "progression_migration_toast";

    private const string Toast = "Toasts/ProgressionMigration";

    /// <summary>
    /// Gives back the toast that is already up, so repeated calls don't stack toasts. Otherwise it
    /// makes one if the tour is on offer, else returns null.
    /// </summary>
    public ProgressionMigrationToastController? GetOrCreateToast()
    {
        if (GetToastWithID<ProgressionMigrationToastController>(PROGRESSION_MIGRATION_TOAST_ID) is { } shown)
        {
            return shown;
        }
        // TourStatus starts as not activated, so players who were never offered the tour get no
        // toast.
        var tour = UserStateUtil.Data.ProgressionMigrationUserstate;
        return tour.TourStatus == ProgressionMigrationUserstate.TOUR_TOAST_ACTIVE && ServerTimeUtil.GetServerTime().IsBefore(tour.EndDate, TimeSpan.FromDays(7))
            ? ShowToast<ProgressionMigrationToastController>(
                PROGRESSION_MIGRATION_TOAST_ID, Toast, toast => toast.Initialise(PROGRESSION_MIGRATION_TOAST_ID, tour.EndDate))
            : null;
    }

    protected override void Start() => GetOrCreateToast();

    [Template("Toasts/Managers/ProgressionMigration")]
    private static SceneObject Make() =>
        new("ProgressionMigration") { new ProgressionMigrationToastsManager { SortSettings = new(ToastAlignment.Left) } };

    [Template(Toast)]
    private static SceneObject MakeToast()
    {
        // The controller keeps the same parts that build its scene.
        var parts = new Game.Home.ToastParts("objects/compass");
        return parts.Build(new ProgressionMigrationToastController { Parts = parts });
    }
}
