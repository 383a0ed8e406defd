/*
 * Builds the toast for a tracked step and holds the timeline that runs it. Make wires the parts
 * into two components, and once Activate plays the clip, its timed entries call back into
 * TrackedStatNotification by method name, down to the clean-up that destroys the toast.
 */
namespace Game.Match.Overlays;

internal static class TrackedStatLook
{
    /// <summary>
    /// The second at which the panel starts to slide out. Leave jumps here but never backwards:
    /// from 0.9 it goes to 2.5, while at 2.6 it stays at 2.6.
    /// </summary>
    public const float Leaves = 2.5f;

    /// <summary>
    /// The clean-up at 2.78 lies between the end of the slide at 2.75 and the clip's end at 2.8, so
    /// the panel is out before the toast is destroyed.
    /// </summary>
    private static readonly Clip Passes = new("TrackedStatCompleted", 2.8f)
    {
        ClipTrack.ShiftY("Panel", (0, 220), (0.35f, 0, Ease.OutBack), (Leaves, 0), (2.75f, 220, Ease.InCubic)),
        { 0.45f, nameof(TrackedStatNotification.TriggerProgressBarAnim) },
        { 1.1f, nameof(TrackedStatNotification.TriggerTransitionToCompletedAnim) },
        { 2.78f, nameof(TrackedStatNotification.CleanUpOverlay) },
    };

    [Template(OverlayNames.Folder + OverlayNames.TrackedStatCompleted)]
    public static SceneObject Make()
    {
        var description = new Text { Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.7f };
        var icon = new Picture { TakesHits = false };
        var progress = new Bar { Back = Colours.Unfilled, Shadow = null };
        var completed = new SceneObject("Completed", Box.At(66, 62, 44, 44))
        {
            new Ellipse { Fill = Colours.DarkBlue, Border = SKColors.White, BorderWidth = 4, TakesHits = false },
            new SceneObject("Tick", Box.Inset(10, 10, 10, 10))
            {
                new Picture { Name = "signs/check-bold", Tint = SKColors.White, TakesHits = false },
            },
            new ClipPlayer(OutroClips.Pop) { PlaysAtOnce = true },
        };
        var panel = new SceneObject("Panel", Box.At(55, 20, 640, 126))
        {
            new Panel { Radius = Radii.Panel, Shadow = Shadows.Toast, TakesHits = false },
            new SceneObject("Icon", Box.At(24, 23, 80, 80)) { icon },
            new SceneObject("Description", Box.At(128, 16, 488, 44)) { description },
            new SceneObject("Progress", Box.At(128, 66, 488, 36)) { progress },
            completed,
        };
        var goal = new DailyTasksCompletedNotification
        {
            Icon = icon,
            Description = description,
            Progress = progress,
            Completed = completed,
        };
        panel.Add(goal);
        var clips = new ClipPlayer(Passes);
        // The player and the notification sit beside the panel, not in it, because Initialise
        // switches the panel off until Activate.
        return new SceneObject("TrackedStat")
        {
            new Layer { Level = Levels.ReachedGoal, TakesInput = false },
            panel,
            clips,
            new TrackedStatNotification { Root = panel, Clips = clips, CompletedNotification = goal },
        };
    }
}
