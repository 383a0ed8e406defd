/*
 * Puts the league's toast on the left of the home screen, for the happening that is active once
 * the league is ready.
 */
using BrastelApi.Happenings;

public sealed class GlobalLeaderboardToastsManager : EventToastsManager<GlobalLeaderboardToastController>
{
    protected override string Kind => "global leaderboard";

    private static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    protected override void Start() => Run(ShowOnceKnown());

    protected override string? TemplateOf(HappeningData happening) => League.LoadHomeToastPrefab(happening);

    protected override void Initialise(GlobalLeaderboardToastController toast, HappeningData happening) => toast.Initialise(happening);

    [Template("Toasts/Managers/GlobalLeaderboard")]
    private static SceneObject Make() =>
        new("GlobalLeaderboardToasts") { new GlobalLeaderboardToastsManager { SortSettings = new(ToastAlignment.Left) } };

    private IEnumerable<Wait?> ShowOnceKnown()
    {
        // The active happening is read after this wait and not in Start, as it may not be known
        // before League is initialised; withheld announcements hold the toast back too.
        yield return Wait.Until(() => League.Initialised && !EventAnnouncements.Current.IsWithheld);
        GetOrCreateToastForHappening(League.GetActiveHappening());
    }
}
