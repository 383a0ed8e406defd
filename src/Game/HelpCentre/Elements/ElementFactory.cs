namespace KovCenterTool;

/// <summary>The looks of the elements that screens make while they run, by their kinds.</summary>
public sealed class ElementSource(IReadOnlyDictionary<Type, Func<SceneObject>> templates)
{
    public Func<SceneObject>? Get<T>() where T : BaseElement => templates.GetValueOrDefault(typeof(T));
}

public sealed class ElementFactory(ElementSource? source) : IDisposable
{
    /// <summary>Null for a kind without a look, and once disposed.</summary>
    /// <param name="siblingIndex">By default the last place.</param>
    public T? AddElement<T>(SceneObject container, int? siblingIndex = null) where T : BaseElement
    {
        if (source?.Get<T>()?.Invoke() is not { } made)
        {
            return null;
        }

        container.Add(made);
        made.Place = siblingIndex ?? made.Place;
        return made.Get<T>();
    }

    public void Dispose() => source = null;
}
