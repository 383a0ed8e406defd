/// <summary>Starts the tour of the road.</summary>
public sealed class ProgressionMigrationToastController : ToastControllerBase
{
    public override void Initialise(string sourceId, DateTime end)
    {
        Object.Tag = TutorialTerms.TAG_AREA_PROGRESSION_MIGRATION_TOAST;
        base.Initialise(sourceId, end);
    }

    /// <summary>
    /// The base class handles the click before the tour starts; this method itself leaves
    /// TourStatus as it is.
    /// </summary>
    public override void OnClickHandler()
    {
        base.OnClickHandler();
        TutorialManager.Instance.StartProgressionMigrationTourTutorial();
    }
}
