/// <summary>The settings document "Happening_LocalNotifications".</summary>
public sealed class HappeningsNotifications
{
    /// <summary>
    /// The setter turns null into an empty list, so a document that holds null here can still be
    /// looped over.
    /// </summary>
    public List<NotificationGroup> Groups { get; set => field = value ?? []; } = [];

    /// <summary>The reminders of one type of happening.</summary>
    public sealed class NotificationGroup
    {
        /// <summary>
        /// Compared with a happening's Type; if two groups name the same type, the first one
        /// counts.
        /// </summary>
        public string? GameSpecificType { get; set; }

        /// <summary>
        /// A group that is off schedules nothing, but its old reminders are still cancelled.
        /// </summary>
        public bool Enabled { get; set; }

        /// <summary>How many announced happenings get their start told.</summary>
        public int MaxUpcoming { get; set; } = 5;

        public LocalNotificationType StartType { get; set; }

        public LocalNotificationType EndType { get; set; }

        public List<Notification> StartNotifications { get; set => field = value ?? []; } = [];

        public List<Notification> EndNotifications { get; set => field = value ?? []; } = [];
    }

    public sealed class Notification
    {
        public string TitleKey { get; set; } = "";

        public string BodyKey { get; set; } = "";

        /// <summary>
        /// Subtracted from the time that is left, so 0.5 means half an hour before.
        /// </summary>
        public float OffsetBeforeInHours { get; set; }
    }
}
