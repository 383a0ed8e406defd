namespace KovCenterTool;

/// <summary>What a screen of the help centre is about.</summary>
public interface IViewModel
{
    long Id { get; set; }

    /// <summary>The screen's title.</summary>
    string Name { get; set; }

    string Description { get; set; }
}

/// <summary>A screen of the help centre: a column of elements, made when it is first asked for.</summary>
public abstract class ViewController : SceneComponent
{
    public event Action? OnWillShow;

    public event Action? OnShown;

    public event Action? OnWillHide;

    public event Action? OnHidden;

    /// <summary>Given with every push.</summary>
    public IViewModel Model { get; set; } = null!;

    public ElementCollection Collection { get; } = new();

    public ElementFactory Factory => field ??= new ElementFactory(KovCenter.HelpCenter.ElementSource);

    protected NavigationController Navigation => Object.FindAbove<NavigationController>()!;

    public virtual void Show()
    {
        KovCenter.Report($"View_{Model.Name}");
        OnWillShow?.Invoke();
        Object.Active = true;
    }

    public virtual void Hide()
    {
        Navigation.HidePreloader();
        OnWillHide?.Invoke();
        Object.Active = false;
    }

    /// <summary>Makes an element with these words at the end of the screen, and keeps it in the collection.</summary>
    protected T Add<T>(string text) where T : TextElement
    {
        var element = Factory.AddElement<T>(Object)!;
        element.Text = text;
        Collection.Add(element);
        return element;
    }

    protected override void Enable() => OnShown?.Invoke();

    protected override void Disable() => OnHidden?.Invoke();

    protected override void Destroyed() => Collection.Clear();
}
