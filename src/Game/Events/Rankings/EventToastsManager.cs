/*
 * Gives each happening one toast, found again by the happening's id. A toast that exists comes
 * back as it is; otherwise the subclass names the template and Initialise fills the new toast.
 * Callers must expect null, both without a happening and without a template.
 */
using BrastelApi.Happenings;

/// <summary>Keeps the toast of a kind of event whose content names its look.</summary>
public abstract class EventToastsManager<T> : ToastsManagerBase where T : ToastControllerBase
{
    public T? GetOrCreateToastForHappening(HappeningData? happening)
    {
        if (happening == null)
        {
            return null;
        }

        if (GetToastWithID<T>(happening.Id!) is { } toast)
        {
            return toast;
        }

        if (TemplateOf(happening) is not { } template)
        {
            // A missing template is reported with the event's kind and id, and the caller goes on
            // without a toast.
            TableCheck.Report($"[{GetType().Name}]: The toast prefab for the {Kind} event {happening.Id} is null");
            return null;
        }

        return ShowToast<T>(happening.Id!, template, made => Initialise(made, happening));
    }

    public void DestroyToast(T? toast) => RemoveToast(toast);

    /// <summary>As the log calls the event.</summary>
    protected abstract string Kind { get; }

    protected abstract string? TemplateOf(HappeningData happening);

    protected abstract void Initialise(T toast, HappeningData happening);
}
