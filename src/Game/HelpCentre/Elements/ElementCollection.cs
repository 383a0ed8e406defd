namespace KovCenterTool;

/// <summary>What a screen has made, so that it can clear it away.</summary>
public sealed class ElementCollection
{
    private readonly List<BaseElement> elements = [];

    public int Count => elements.Count;

    public IReadOnlyList<BaseElement> List => elements;

    public ElementCollection Add(BaseElement element)
    {
        elements.Add(element);
        return this;
    }

    public ElementCollection Remove(BaseElement element)
    {
        elements.Remove(element);
        return this;
    }

    public void Clear() => elements.DestroyAll();
}
