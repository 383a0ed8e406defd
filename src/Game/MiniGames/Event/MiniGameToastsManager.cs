/*
 * Decides when the mini-game's toast stands on the home screen. Start shows it for an active
 * happening whose intro has been seen, and other code can ask for it or remove it by happening.
 * When the last slide unloads or the connection returns, the home popups are triggered again.
 */
using BrastelApi.Happenings;

/// <summary>Keeps the mini-game's toast on the home screen, from its intro on.</summary>
public sealed class MiniGameToastsManager : ToastsManagerBase
{
    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    public MiniGameToastController? GetOrCreateToastForHappening(HappeningData? happening)
    {
        Log.Info("GetOrCreateToastForHappening");
        // Null when there is no happening, when it has no id, or when no template is found for it.
        return happening?.Id is { } id && Methods.LoadHomeToastPrefab(happening) is { } template
            ? ShowToast<MiniGameToastController>(id, template, toast => toast.Initialise(happening))
            : null;
    }

    public void RemoveToastForHappening(HappeningData happening) => RemoveToast(GetToastWithID<MiniGameToastController>(happening.Id!));

    protected override void Start()
    {
        SlidesScript.getInstance().LastSlideUnloaded += WhileAlive(CatchUp);
        ConnectionManager.getInstance().AppReConnected += WhileAlive(CatchUp);
        // While the intro is up, no toast is made here: its Continue asks for one itself.
        if (QuintleHappeningsMethods.Get() is { Initialised: true }
            && Methods.HasActiveHappening(out var happening)
            && Methods.SeenHappeningIntroPopupForThisEvent(happening)
            && PopupManager.Instance?.CurrentPopupType is not (PopupTypes.MiniGamesIntroPopup or PopupTypes.MiniGamesExplanationPopup))
        {
            GetOrCreateToastForHappening(happening);
        }
    }

    /// <summary>A chapter ends on its map, or offline, where the next one can't be announced.</summary>
    private static void CatchUp()
    {
        if (HomeScreen.getInstance() is { IsReadyForPopups: true })
        {
            Methods.TriggerHomeScenePopups(refreshBefore: false);
        }
    }
}
