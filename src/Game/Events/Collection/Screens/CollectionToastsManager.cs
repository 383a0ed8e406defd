/*
 * Makes a toast at the start for the active collection event, but only once the player has seen
 * its intro popup. The overrides tell the base class which template to load and pass the happening
 * on to the new toast's controller.
 */
using BrastelApi.Happenings;

public sealed class CollectionToastsManager : EventToastsManager<CollectionToastController>
{
    protected override string Kind => "collection";

    protected override void Start()
    {
        var collection = CollectionEventMethods.Get();
        if (collection.HasActiveHappening(out var happening) && collection.SeenHappeningIntroPopup(happening))
        {
            GetOrCreateToastForHappening(happening);
        }
    }

    protected override string? TemplateOf(HappeningData happening) => CollectionEventMethods.Get().LoadHomeToastPrefab(happening);

    protected override void Initialise(CollectionToastController toast, HappeningData happening) => toast.Initialise(happening);

    [Template("Toasts/Managers/Collection")]
    private static SceneObject Make() => new("CollectionToasts") { new CollectionToastsManager() };
}
