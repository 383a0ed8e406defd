/// <summary>Keeps the toast of the day's tasks on the home screen, from the level on at which they are counted.</summary>
public sealed class DailyTasksToastManager : ToastsManagerBase
{
    public const string DAILY_TASKS_TOAST_ID = "daily_tasks_toast";

    public DailyTasksToastController? GetOrCreateToast()
    {
        if (!DailyTasksController.Settings.Enabled || !StatsManager.IsUnlocked())
        {
            return null;
        }
        if (GetToastWithID<DailyTasksToastController>(DAILY_TASKS_TOAST_ID) is { } shown)
        {
            return shown;
        }
        StatsManager.Instance.TrackLoginStat();
        return ShowToast<DailyTasksToastController>(
            DAILY_TASKS_TOAST_ID,
            DailyTasksToastLook.Template,
            toast => toast.Initialise(DAILY_TASKS_TOAST_ID, UserStateUtil.Data.DailyTasksUserstate.ResetDateTime));
    }

    protected override void Start()
    {
        var (show, renew) = (WhileAlive(() => GetOrCreateToast()), WhileAlive(Renew));
        GameEvents.Current.SettingsChanged += show;
        ProgressionManager.Instance.ExpUpdated += show;
        GameEvents.Current.DocumentsMerged += renew;
        DailyTasksController.Instance?.OnTasksReset += renew;
        GetOrCreateToast();
    }

    /// <summary>A toast keeps the end that it began with.</summary>
    private void Renew()
    {
        RemoveToast(GetToastWithID<DailyTasksToastController>(DAILY_TASKS_TOAST_ID));
        GetOrCreateToast();
    }
}
