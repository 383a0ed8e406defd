/*
 * Switches a help screen's object on and off, and tells both the screen's own listeners and those
 * shared by all screens. The shared handlers live in an Events object that belongs to the current
 * world, so a subscription made through the static events lasts with that world and not with the
 * process.
 */
namespace KovCenterTool;

/// <summary>A screen of the help centre. The first one that opens brings the overlay, the last one takes it away.</summary>
public abstract class AbstractViewWrapper : SceneComponent
{
    public static event Action<AbstractViewWrapper, ICorePlayerPersistedDataAdapter, Language> OnWrapperOpened
    {
        add => All.Opened += value;
        remove => All.Opened -= value;
    }

    public static event Action<AbstractViewWrapper> OnWrapperClosed
    {
        add => All.Closed += value;
        remove => All.Closed -= value;
    }

    public event Action? OnOpened;

    public event Action? OnClosed;

    protected Language Language { get; set; }

    private static Events All => World.Current.Get<Events>();

    public virtual void Open(Language language)
    {
        // Set before the events are raised, so that handlers already find the new language.
        Language = language;
        Object.Active = true;
        Object.Place = int.MaxValue;
        All.Opened?.Invoke(this, KovCenter.Instance!.PlayerData, language);
        OnOpened.Raise($"[{GetType().Name}] opened");
    }

    public virtual void Close()
    {
        // The screen's own listeners run while the object is still active, the shared ones only
        // after it is switched off.
        OnClosed.Raise($"[{GetType().Name}] closed");
        Object.Active = false;
        All.Closed?.Invoke(this);
    }

    private sealed class Events
    {
        public Action<AbstractViewWrapper, ICorePlayerPersistedDataAdapter, Language>? Opened { get; set; }

        public Action<AbstractViewWrapper>? Closed { get; set; }
    }
}
