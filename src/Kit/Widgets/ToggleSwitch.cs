namespace Game.Widgets;

/// <summary>Flips when it is pressed, and shows one of two objects when it has them.</summary>
public class ToggleSwitch : Clickable
{
    private bool isToggled;

    public SceneObject? OnObject { get; init; }

    public SceneObject? OffObject { get; init; }

    public bool IsToggled
    {
        get => isToggled;
        set
        {
            if (isToggled != value)
            {
                SetQuietly(value);
                Changed?.Invoke(value);
            }
        }
    }

    public event Action<bool>? Changed;

    protected override bool ClicksOnPress => true;

    /// <summary>Sets the state without raising the event.</summary>
    public void SetQuietly(bool toggled)
    {
        isToggled = toggled;
        Update();
    }

    protected override void Enable() => Update();

    /// <summary>Shows the state.</summary>
    protected virtual void Update()
    {
        if (OnObject != null)
        {
            OnObject.Active = isToggled;
        }

        if (OffObject != null)
        {
            OffObject.Active = !isToggled;
        }
    }

    protected override void OnClick() => IsToggled = !isToggled;
}
