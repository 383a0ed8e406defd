/// <summary>The two columns of toasts beside the matches, and the managers that fill them.</summary>
public sealed class ToastsContainer : SceneComponent
{
    /// <summary>Null outside the home screen.</summary>
    public static ToastsContainer? Instance => InScene<ToastsContainer>.Instance;

    public required SceneObject LeftSideContainer { get; init; }

    public required SceneObject RightSideContainer { get; init; }

    public required IReadOnlyList<ToastsManagerBase> ToastManagers { get; init; }

    /// <summary>Seconds between two idle movements of a toast.</summary>
    public int IdleMinInterval { get; init; } = 6;

    /// <summary>
    /// The upper bound is exclusive where the toast draws its countdown, so 6 and 16 give 6 to 15
    /// seconds. A toast's own nonzero override takes precedence.
    /// </summary>
    public int IdleMaxInterval { get; init; } = 16;

    // Managers may make toasts as they wake.
    protected override int Order => -1;

    public SceneObject GetContainerForAlignment(ToastAlignment alignment) => alignment switch
    {
        ToastAlignment.Left => LeftSideContainer,
        ToastAlignment.Right => RightSideContainer,
        _ => throw new ArgumentOutOfRangeException(nameof(alignment)),
    };

    /// <summary>
    /// A new list at each call, so callers may change it freely; each manager first drops its
    /// toasts that are no longer alive.
    /// </summary>
    public List<ToastControllerBase> GetAllToasts() => [.. ToastManagers.SelectMany(manager => manager.GetAllToasts())];

    public ToastControllerBase? GetToastWithID(string id) => GetAllToasts().Find(toast => toast.SourceId == id);

    /// <summary>
    /// Searches by id first and casts afterwards, so a toast of another type under that id gives
    /// null.
    /// </summary>
    public T? GetToastWithID<T>(string id) where T : ToastControllerBase => GetToastWithID(id) as T;

    /// <summary>
    /// Finds the manager through the toasts it holds now, so a disappearing toast has to ask before
    /// it is removed.
    /// </summary>
    public ToastsManagerBase? GetToastManager(string? id) =>
        ToastManagers.FirstOrDefault(manager => manager.GetAllToasts().Exists(toast => toast.SourceId == id));

    /// <summary>
    /// Also accepts a manager derived from T, and takes the first in the list.
    /// </summary>
    public T? GetToastManager<T>() where T : ToastsManagerBase => ToastManagers.OfType<T>().FirstOrDefault();

    /// <summary>Of exactly that type.</summary>
    public T? GetManager<T>() where T : ToastsManagerBase => (T?)ToastManagers.FirstOrDefault(manager => manager.GetType() == typeof(T));

    /// <summary>
    /// Null when there are no managers at all, but an empty list when merely none stands on that
    /// side; SortToasts takes both as nothing to sort.
    /// </summary>
    public List<ToastsManagerBase>? GetManagersForAlignment(ToastAlignment alignment) =>
        ToastManagers.Count == 0 ? null : [.. ToastManagers.Where(manager => manager.Alignment == alignment)];

    public void SortAllToasts()
    {
        SortLeftToasts();
        SortRightToasts();
    }

    public void SortLeftToasts() => SortToasts(GetManagersForAlignment(ToastAlignment.Left));

    public void SortRightToasts() => SortToasts(GetManagersForAlignment(ToastAlignment.Right));

    /// <summary>
    /// Puts the toasts that are always first on top, then those by duration, longest first, then
    /// those by end, latest first. Of toasts ending at 14:00, at 18:00 and never, the endless one
    /// leads, as its date is the largest, and 14:00 comes last. Equal ones keep their managers'
    /// order.
    /// </summary>
    public void SortToasts(IReadOnlyList<ToastsManagerBase>? managers)
    {
        ToastControllerBase[] sorted =
        [
            .. Gather(SortOrderType.AlwaysFirst),
            .. Gather(SortOrderType.OrderByEventDuration).OrderByDescending(toast => toast.Duration),
            .. Gather(SortOrderType.OrderByTimeLeft).OrderByDescending(toast => toast.EndDateTime),
        ];
        for (var place = 0; place < sorted.Length; place++)
        {
            // Places count from 0 within one column, which is why left and right are sorted
            // separately.
            sorted[place].Object.Place = place;
        }

        IEnumerable<ToastControllerBase> Gather(SortOrderType order) =>
            (managers ?? []).Where(manager => manager.SortOrderType == order).SelectMany(manager => manager.GetAllToasts());
    }

    protected override void Wake() => InScene<ToastsContainer>.Instance = this;
}
