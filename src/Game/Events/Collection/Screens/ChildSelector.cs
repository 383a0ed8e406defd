/// <summary>Shows one of its object's children at a time.</summary>
public sealed class ChildSelector : SceneComponent
{
    /// <summary>An index that none has hides them all.</summary>
    public void SelectChild(int index)
    {
        foreach (var (place, child) in Object.Children.Index())
        {
            child.Active = place == index;
        }
    }
}
