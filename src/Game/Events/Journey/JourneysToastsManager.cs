/*
 * Keeps the toasts in step with the journeys: each refresh of the happenings cache removes those
 * of completed journeys and creates or updates those of active ones. The happening's id ties a
 * toast to its journey.
 */
using BrastelApi.Happenings;

/// <summary>A toast for each journey that is on; that of a finished one goes.</summary>
public sealed class JourneysToastsManager : ToastsManagerBase
{
    private static JourneysMatchEventMethods Journeys => JourneysMatchEventMethods.Get();

    public JourneysToastController? GetOrCreateToastForHappening(HappeningData? happening)
    {
        if (happening == null)
        {
            return null;
        }

        // A known toast is only updated, so repeated refreshes make no second one.
        if (GetToastWithID<JourneysToastController>(happening.Id!) is { } known)
        {
            known.UpdateJourneyProgress();
            return known;
        }

        // A missing template is logged and gives null; the other journeys still get their toasts.
        if (Journeys.LoadToastPrefab(happening) is not { } template)
        {
            Log.Error($"[{GetType().Name}]: The toast prefab for the journey {happening.Id} is null");
            return null;
        }

        return ShowToast<JourneysToastController>(happening.Id!, template, toast => toast.Initialise(happening));
    }

    protected override void Start()
    {
        Journeys.OnHappeningsCacheRefreshed += WhileAlive(FollowJourneys);
        // The first refresh may have happened before this subscription, so the toasts are caught
        // up at once.
        if (QuintleHappeningsMethods.Get() is { Initialised: true })
        {
            FollowJourneys();
        }
    }

    private void FollowJourneys()
    {
        foreach (var happening in Journeys.GetAllEvents().Where(Journeys.IsCompleted))
        {
            RemoveToast(GetToastWithID<JourneysToastController>(happening.Id!));
        }

        foreach (var happening in Journeys.GetActiveHappenings())
        {
            GetOrCreateToastForHappening(happening);
        }
    }
}
