/// <summary>Whether events may come forward at home by themselves, with their popups and toasts.</summary>
public sealed class EventAnnouncements
{
    public static EventAnnouncements Current => World.Current.Get<EventAnnouncements>();

    /// <summary>The events run all the same, and their pages open.</summary>
    public bool IsWithheld { get; set; }
}
