/// <summary>
/// Makes and keeps the toasts of one kind. A template below "Toasts/Managers/" with such a component on top joins the
/// home screen by itself.
/// </summary>
public abstract class ToastsManagerBase : SceneComponent
{
    private readonly List<ToastControllerBase> toasts = [];

    public ToastSortSettings SortSettings { get; init; } = new();

    public ToastAlignment Alignment => SortSettings.Alignment;

    public SortOrderType SortOrderType => SortSettings.SortOrderType;

    public int ToastCount => toasts.Count;

    public List<ToastControllerBase> GetAllToasts()
    {
        toasts.RemoveAll(toast => !toast.Alive());
        return [.. toasts];
    }

    public List<T> GetAllToasts<T>() where T : ToastControllerBase
    {
        var all = GetAllToasts();
        if (all.Find(toast => toast is not T) is { } other)
        {
            Log.Error($"[{GetType().Name}]: A {other.GetType().Name} is no {typeof(T).Name}.");
            return [];
        }

        return [.. all.Cast<T>()];
    }

    public T? GetToastWithID<T>(string id) where T : ToastControllerBase => GetAllToasts().Find(toast => toast.SourceId == id) as T;

    public void AddToast(ToastControllerBase? toast, bool sort = true)
    {
        if (toast == null || toasts.Contains(toast))
        {
            return;
        }

        toasts.Add(toast);
        if (sort)
        {
            ToastsContainer.Instance?.SortAllToasts();
        }
    }

    public void RemoveToast(ToastControllerBase? toast, bool destroy = true)
    {
        if (toast != null && toasts.Remove(toast) && destroy)
        {
            toast.Object.Destroy();
        }
    }

    /// <summary>Initialises the toast of that id again, or makes it from the template and puts it into its column.</summary>
    protected T? ShowToast<T>(string id, string template, Action<T> initialise) where T : ToastControllerBase
    {
        var column = ToastsContainer.Instance?.GetContainerForAlignment(Alignment);
        var toast = GetToastWithID<T>(id) ?? (column == null ? null : Templates.Make(template, column)?.Get<T>());
        if (toast != null)
        {
            initialise(toast);
            AddToast(toast);
        }

        return toast;
    }
}
